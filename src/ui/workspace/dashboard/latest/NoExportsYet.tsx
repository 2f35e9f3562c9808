/*
 * Fills the place of the latest export with an invitation to make the first one. Its button opens
 * the quick export through the store, as the one in the banner does, and it shares the stylesheet
 * of LatestExport.
 */
import { Phone, Rocket } from 'lucide-react';
import { Button } from '../../../shell/kit/controls/Button';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { EmptyState } from '../../../shell/kit/layout/EmptyState';
import { useT } from '../../../shell/language/useT';
import { store } from '../../../shell/store/useStore';
import styles from './LatestExport.module.css';

export function NoExportsYet() {
  const { dashboard } = useT();
  const start = (
    <Button onClick={() => store().setQuickExportOpen(true)}>
      <Rocket />
      {dashboard.firstExport}
    </Button>
  );
  return (
    <Card className={styles.centred}>
      <EmptyState compact icon={Phone} title={dashboard.noExportsTitle} body={dashboard.noExportsBody} action={start} />
    </Card>
  );
}
