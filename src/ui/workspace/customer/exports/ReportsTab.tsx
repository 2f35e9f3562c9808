/*
 * Shows a customer's exports as a list in a card. With none it returns a compact empty state
 * instead, so ExportList gets no empty array from here.
 */
import { FileText } from 'lucide-react';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { EmptyState } from '../../../shell/kit/layout/EmptyState';
import { useT } from '../../../shell/language/useT';
import { ExportList, type ExportListProps } from './ExportList';

export function ReportsTab({ exports }: ExportListProps) {
  const { customer } = useT();
  if (exports.length === 0) return <EmptyState compact icon={FileText} title={customer.noReports} />;
  return (
    <Card>
      <ExportList exports={exports} />
    </Card>
  );
}
