import { mkdirSync, writeFileSync } from 'node:fs';
import type { HistoryEntry } from '../../../src/core/history/record';
import type { CustomerProfile } from '../../../src/core/profiles/record';
import type { Settings } from '../../../src/core/settings/record';
import { snapshotCounts } from '../../../src/snapshot/counts';
import { saveSnapshot } from '../../../src/snapshot/files';
import type { Snapshot } from '../../../src/snapshot/record';
import { historyEntry } from '../../support/stores/historyEntry';
import { STORED_REPORT } from '../../support/stores/storedExport';
import type { Home } from './home';

interface Stores {
  readonly settings?: Partial<Settings>;
  readonly profiles?: readonly CustomerProfile[];
  readonly history?: readonly HistoryEntry[];
}

/** Fills the stores before the start. The program is in English unless told. */
export function seedStores(home: Home, { settings, profiles = [], history = [] }: Stores): Home {
  home.write('settings.json', { language: 'en', ...settings });
  home.write('profiles.json', profiles);
  home.write('history.json', history);
  return home;
}

/** Writes the files of an export, and answers the entry that the history would have for it. */
export function writeExport(folder: string, snapshot: Snapshot, fields: Partial<HistoryEntry> = {}): HistoryEntry {
  const { id, createdAt, partial } = snapshot;
  const entry = historyEntry(id, folder, { createdAt, partial, counts: snapshotCounts(snapshot), ...fields });
  mkdirSync(folder, { recursive: true });
  saveSnapshot(folder, snapshot);
  writeFileSync(entry.htmlPath, STORED_REPORT);
  return entry;
}
