/*
 * Finds the snapshot to compare the import with and hands both to TeamsAlignmentView. Until there
 * is one, it shows a placeholder or the reason for its absence.
 */
import { Server } from 'lucide-react';
import type { SbcImport } from '../../../sbc/record';
import { Card } from '../../shell/kit/layout/cards/Card';
import { EmptyState } from '../../shell/kit/layout/EmptyState';
import { Skeleton } from '../../shell/kit/layout/Skeleton';
import { useT } from '../../shell/language/useT';
import { useLatestSnapshot } from '../useCustomer';
import { TeamsAlignmentView } from './TeamsAlignmentView';

interface TeamsAlignmentForCustomerProps {
  readonly result: SbcImport;
  readonly profileId?: string;
  readonly onOpen: (id: string) => void;
}

/** The alignment with the customer's newest export; no older one is tried. */
export function TeamsAlignmentForCustomer({ result, profileId, onOpen }: TeamsAlignmentForCustomerProps) {
  const { sbcUi, reports } = useT();
  const t = sbcUi.teams;
  const { snapshot, loading, failed } = useLatestSnapshot(profileId);
  // A snapshot goes before the other states: once there is one, neither `loading` nor `failed` is
  // looked at.
  if (snapshot) return <TeamsAlignmentView result={result} snapshot={snapshot} onOpen={onOpen} />;
  if (loading) {
    return (
      <div role="status" aria-label={t.loading}>
        <Skeleton height={420} />
      </div>
    );
  }
  // Read just when a customer is chosen; without a profile id the text asks for none of this and
  // names the missing customer.
  const reason = failed ? reports.insights.noJson : t.noExport;
  return (
    <Card>
      <EmptyState compact icon={Server} title={t.title} body={profileId ? reason : t.noCustomer} />
    </Card>
  );
}
