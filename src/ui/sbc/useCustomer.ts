import { isDemoExport } from '../../core/history/record';
import type { CustomerProfile } from '../../core/profiles/record';
import type { Snapshot } from '../../snapshot/record';
import { type SnapshotState, useSnapshot } from '../shell/boot/useSnapshot';
import { latestOf } from '../shell/store/history';
import { useStore } from '../shell/store/useStore';

export function useProfile(profileId?: string | null): CustomerProfile | undefined {
  return useStore(({ profiles }) => profiles.find(({ id }) => id === profileId));
}

/** The snapshot of a customer's latest export. Without an export it is neither loading nor failed. */
export function useLatestSnapshot(profileId?: string | null): SnapshotState {
  return useSnapshot(useStore(({ history }) => profileId && latestOf(profileId, history)?.jsonPath));
}

/** A customer without a real export is shown against a demo, whose gateways are made up. */
export function useIsDemo(snapshot: Snapshot | null): boolean {
  return useStore(({ history }) => history.some((entry) => entry.id === snapshot?.id && isDemoExport(entry)));
}
