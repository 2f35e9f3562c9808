/*
 * Wraps the export list in a card whose header tells how many exports are kept. From two exports
 * on, the header also offers a button that leads to the reports view for this customer. Without
 * exports a short text takes the place of the list.
 */
import { Archive, GitCompareArrows } from 'lucide-react';
import { Button } from '../../../shell/kit/controls/Button';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../../shell/kit/layout/cards/CardHeader';
import { useT } from '../../../shell/language/useT';
import { store } from '../../../shell/store/useStore';
import { ExportList, type ExportListProps } from './ExportList';

export function ExportsCard({ profileId, exports }: ExportListProps & { readonly profileId: string }) {
  const { customer } = useT();

  function showInReports() {
    // The customer is chosen before the view is switched, so that the reports view does not start
    // out with an earlier choice.
    store().setReportsProfileId(profileId);
    store().setView('reports');
  }

  const compare = exports.length > 1 && (
    <Button variant="ghost" size="sm" onClick={showInReports}>
      <GitCompareArrows />
      {customer.compareInReports}
    </Button>
  );
  return (
    <Card>
      <CardHeader
        icon={Archive}
        title={customer.exports}
        subtitle={customer.exportsKept(exports.length)}
        actions={compare}
      />
      {exports.length > 0 ? <ExportList exports={exports} /> : <p className="faint">{customer.noExports}</p>}
    </Card>
  );
}
