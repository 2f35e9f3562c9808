import type { HistoryEntry } from '../../../../core/history/record';
import type { CustomerProfile } from '../../../../core/profiles/record';
import { Avatar } from '../../../shell/kit/brand/Avatar';
import { Badge } from '../../../shell/kit/figures/Badge';
import { useT } from '../../../shell/language/useT';
import { useStore } from '../../../shell/store/useStore';

/** An export outlives its customer's profile. */
export function useCustomerOf(entry: HistoryEntry | undefined): CustomerProfile | undefined {
  return useStore((state) => state.profiles.find(({ id }) => id === entry?.profileId));
}

export function ExportAvatar({ entry, size }: { readonly entry: HistoryEntry; readonly size: number }) {
  return <Avatar profile={useCustomerOf(entry) ?? { id: entry.profileId, name: entry.customerName }} size={size} />;
}

export function ExportBadge({ entry }: { readonly entry: HistoryEntry }) {
  const { common } = useT();
  return (
    <Badge dot tone={entry.partial ? 'warn' : 'ok'}>
      {entry.partial ? common.partial : common.complete}
    </Badge>
  );
}
