import { distinct } from '../../../core/collections';
import { readPreference, writePreference } from '../store/preferences';

const KEY = 'qua.recentCommands';
const RECENT_LIMIT = 5;

/** The ids of the commands launched last, newest first. Some may no longer exist. */
export function readRecent(): string[] {
  try {
    const stored: unknown = JSON.parse(readPreference(KEY) ?? '[]');
    return Array.isArray(stored) ? stored.filter((id) => typeof id === 'string') : [];
  } catch {
    return [];
  }
}

export function pushRecent(id: string): void {
  writePreference(KEY, JSON.stringify(distinct([id, ...readRecent()]).slice(0, RECENT_LIMIT)));
}
