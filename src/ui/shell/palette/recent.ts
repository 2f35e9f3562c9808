import { distinct } from '../../../core/collections';
import { isText, parseOrNothing } from '../../../core/values';
import { readPreference, writePreference } from '../store/preferences';

const KEY = 'qua.recentCommands';
const RECENT_LIMIT = 5;

/** The ids of the commands launched last, newest first. Some may no longer exist. */
export function readRecent(): string[] {
  const stored = parseOrNothing(readPreference(KEY) ?? '[]');
  return Array.isArray(stored) ? stored.filter(isText) : [];
}

export function pushRecent(id: string): void {
  writePreference(KEY, JSON.stringify(distinct([id, ...readRecent()]).slice(0, RECENT_LIMIT)));
}
