/*
 * Draws the badge of one customer from three sources: the profile, its latest export and the
 * export that is running, if there is one.
 */
import type { CustomerProfile } from '../../../../core/profiles/record';
import { Badge } from '../../../shell/kit/figures/Badge';
import { useT } from '../../../shell/language/useT';
import { customerStatus } from './customerStatus';
import { useExporting } from './useExporting';
import { useLatestExports } from './useLatestExports';

/** How a customer's last export went, or that one is running. */
export function StatusBadge({ profile }: { readonly profile: CustomerProfile }) {
  const { status } = useT().profiles;
  const running = useExporting(profile.id);
  const latest = useLatestExports().get(profile.id);
  // A running export hides the earlier result; customerStatus is not asked until it ends.
  const { tone, label } = running
    ? ({ tone: 'info', label: status.running } as const)
    : customerStatus(profile, latest);
  return (
    <Badge tone={tone} dot live={running}>
      {label}
    </Badge>
  );
}
