import type { CustomerProfile } from '../../core/profiles/record';
import { type SnapshotState, useSnapshot } from '../shell/boot/useSnapshot';
import { exportsOf } from '../shell/store/history';
import { useStore } from '../shell/store/useStore';

export function useProfile(profileId?: string | null): CustomerProfile | undefined {
  return useStore(({ profiles }) => profiles.find(({ id }) => id === profileId));
}

/** The snapshot of a customer's newest export. Without an export it is neither loading nor failed. */
export function useLatestSnapshot(profileId?: string | null): SnapshotState {
  return useSnapshot(useStore(({ history }) => profileId && exportsOf(profileId, history)[0]?.jsonPath));
}
