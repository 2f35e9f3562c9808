import type { ImportIssue } from '../../issue';

/** The issue with its count, or none when there is nothing to count. */
export function counted(level: ImportIssue['level'], code: ImportIssue['code'], count: number): ImportIssue[] {
  return count > 0 ? [{ level, code, args: { count } }] : [];
}
