import { writeFileSync } from 'node:fs';
import type { HistoryEntry } from '../../../src/core/history/record';
import { addHistoryEntry } from '../../../src/core/history/store';
import { saveSnapshot } from '../../../src/snapshot/files';
import type { Snapshot } from '../../../src/snapshot/record';
import { historyEntry } from './historyEntry';

export const STORED_REPORT = '<p>The stored report</p>';

/** Puts a snapshot into the history of customer "acme", under the snapshot's id and time. */
export function storedExport(folder: string, snapshot: Snapshot): HistoryEntry {
  const entry = historyEntry(snapshot.id, folder, { createdAt: snapshot.createdAt });
  saveSnapshot(folder, snapshot);
  writeFileSync(entry.htmlPath, STORED_REPORT);
  return addHistoryEntry(entry);
}

/** The number of items that a report marks as new. The legend, which also shows the mark, comes before the chapters. */
export function newMarksIn(html: string): number {
  return html.slice(html.indexOf('<main')).split('class="badge new"').length - 1;
}
