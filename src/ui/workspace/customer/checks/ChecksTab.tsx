/*
 * Shows the health checks of a snapshot in two columns: the score with its explanation, and the
 * findings with chips to filter them by category. The score is drawn from the whole set of checks,
 * so filtering the findings doesn't alter it. The chosen category lives in the findings part
 * alone.
 */
import { ListChecks, ShieldCheck } from 'lucide-react';
import { useState } from 'react';
import { groupBy } from '../../../../core/collections';
import { categoryLabel } from '../../../../snapshot/health/checks';
import { healthScore } from '../../../../snapshot/health/score';
import type { Snapshot } from '../../../../snapshot/record';
import { Chip } from '../../../shell/kit/controls/Chip';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../../shell/kit/layout/cards/CardHeader';
import { EmptyState } from '../../../shell/kit/layout/EmptyState';
import { useT } from '../../../shell/language/useT';
import { HealthList } from '../../health/HealthList';
import { ScoreSummary } from '../../health/ScoreSummary';
import styles from './ChecksTab.module.css';

interface ChecksTabProps {
  readonly snapshot: Snapshot;
}

export function ChecksTab({ snapshot }: ChecksTabProps) {
  const { customer } = useT();
  const checks = snapshot.healthChecks;
  // Without this, an empty list would show a score and chips for nothing.
  if (checks.length === 0) {
    return <EmptyState compact icon={ShieldCheck} title={customer.noChecks} body={customer.noChecksBody} />;
  }
  // A coverage of 0 makes the summary blank, so that a score without any basis isn't shown as a
  // result.
  return (
    <div className={styles.columns}>
      <Card className={styles.score}>
        <CardHeader icon={ShieldCheck} title={customer.healthScore} />
        <ScoreSummary checks={checks} blank={healthScore(checks).coverage === 0} />
        <p className={styles.explanation}>
          {customer.scoreExplainA} <b>{customer.scoreExplainB}</b>
          {customer.scoreExplainC}
        </p>
      </Card>
      <Findings snapshot={snapshot} />
    </div>
  );
}

/**
 * Takes the errors along with the checks, as the list is given both.
 */
function Findings({ snapshot: { healthChecks, errors } }: ChecksTabProps) {
  const { customer, lang } = useT();
  // Holds a category or the word 'all', which stands for no filter.
  const [chosen, setChosen] = useState('all');
  // An empty category becomes undefined, so it doesn't form a group under an empty name. Such
  // checks still count in the first chip and are listed under 'all'.
  const categories = groupBy(healthChecks, ({ category }) => category || undefined);
  // Each chip counts its whole group whatever is chosen: of 10 checks with 4 in one category, the
  // chips keep saying 10 and 4, while choosing that category narrows the list to its 4. The list
  // gets all checks and a filter, not a shortened array.
  return (
    <Card>
      <CardHeader icon={ListChecks} title={customer.findings} subtitle={customer.findingsSub} />
      <div className={styles.chips}>
        <Chip active={chosen === 'all'} count={healthChecks.length} onClick={() => setChosen('all')}>
          {customer.all}
        </Chip>
        {[...categories].map(([category, { length }]) => (
          <Chip key={category} active={chosen === category} count={length} onClick={() => setChosen(category)}>
            {categoryLabel(category, lang)}
          </Chip>
        ))}
      </div>
      <div className={styles.findings}>
        <HealthList
          checks={healthChecks}
          errors={errors}
          filter={({ category }) => chosen === 'all' || category === chosen}
        />
      </div>
    </Card>
  );
}
