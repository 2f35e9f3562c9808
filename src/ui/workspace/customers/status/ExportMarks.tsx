/*
 * Shows whose an export is and how complete it is. The avatar looks up the customer in the store
 * by the entry's profile id, while the badge needs just the entry and takes its color from
 * exportTone.
 */
import { type HistoryEntry, isDemoExport } from '../../../../core/history/record';
import type { CustomerProfile } from '../../../../core/profiles/record';
import { Avatar } from '../../../shell/kit/brand/Avatar';
import { Badge, type BadgeProps } from '../../../shell/kit/figures/Badge';
import type { Tone } from '../../../shell/kit/tone';
import { useT } from '../../../shell/language/useT';
import { useStore } from '../../../shell/store/useStore';

/** An export outlives its customer's profile. */
export function useCustomerOf(entry: HistoryEntry | undefined): CustomerProfile | undefined {
  return useStore((state) => state.profiles.find(({ id }) => id === entry?.profileId));
}

export function ExportAvatar({ entry, size }: { readonly entry: HistoryEntry; readonly size: number }) {
  // Once the profile is gone, the id and name kept in the entry stand in for it.
  return <Avatar profile={useCustomerOf(entry) ?? { id: entry.profileId, name: entry.customerName }} size={size} />;
}

/** Demo data says nothing about a customer, however complete it is. */
export function exportTone(entry: HistoryEntry): Tone {
  return entry.partial || isDemoExport(entry) ? 'warn' : 'ok';
}

/**
 * Demo data wins over partial in the label. The remaining props are spread last, so a caller can
 * override the tone and the dot.
 */
export function ExportBadge({ entry, ...look }: BadgeProps & { readonly entry: HistoryEntry }) {
  const { common, customer } = useT();
  const completeness = entry.partial ? common.partial : common.complete;
  return (
    <Badge dot tone={exportTone(entry)} {...look}>
      {isDemoExport(entry) ? customer.demoData : completeness}
    </Badge>
  );
}
