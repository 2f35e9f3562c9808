import { readPreference, writePreference } from '../../shell/store/preferences';

export type LayoutMode = 'grid' | 'list';

const MODE_KEY = 'qua.profilesMode';

/** The layout that the customers page had last. */
export function readMode(): LayoutMode {
  return readPreference(MODE_KEY) === 'grid' ? 'grid' : 'list';
}

export function writeMode(mode: LayoutMode): void {
  writePreference(MODE_KEY, mode);
}
