import { FileQuestionMark } from 'lucide-react';
import { Card } from '../../shell/kit/layout/cards/Card';
import { EmptyState } from '../../shell/kit/layout/EmptyState';
import { useT } from '../../shell/language/useT';

/** Stands in for what would be shown of a snapshot whose file is gone or unreadable. */
export function SnapshotMissing() {
  const { reports } = useT();
  return (
    <Card>
      <EmptyState compact icon={FileQuestionMark} title={reports.insights.noJson} />
    </Card>
  );
}
