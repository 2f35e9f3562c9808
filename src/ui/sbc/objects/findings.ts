/*
 * Connects findings with the rows they are about, in both directions. `issuesFor` collects the
 * findings of one row by index or by line, while `subjectFinder` goes from a finding to its row by
 * table and index alone. Indexes are compared as strings, since a finding may carry a number.
 */
import { indexBy } from '../../../core/collections';
import { objectsByIds } from '../../../sbc/accessors';
import type { SbcImport, SbcIssue, SbcIssueCode, SbcObject } from '../../../sbc/record';

/** The other notes are about a table or the whole file. */
const NOTES_ABOUT_ROWS: ReadonlySet<SbcIssueCode> = new Set(['case-only-ref', 'unresolved-ref']);

export function issuesFor(result: SbcImport, object: SbcObject): SbcIssue[] {
  return result.issues.filter((issue) => {
    const { level, code, table, line } = issue;
    if (table !== object.table || (level === 'info' && !NOTES_ABOUT_ROWS.has(code))) return false;
    return rowIndexOf(issue) === object.index || (line !== undefined && line >= object.line && line <= object.endLine);
  });
}

/** Finds the row that a finding is about. A table is indexed when it is first asked for. */
export function subjectFinder(result: SbcImport): (issue: SbcIssue) => SbcObject | undefined {
  // The map lives as long as the returned function, so one finder should serve many findings of
  // the same import.
  const tables = new Map<string, Map<string, SbcObject>>();
  return (issue) => {
    const index = rowIndexOf(issue);
    if (issue.table === undefined || index === undefined) return undefined;
    const rows = tables.get(issue.table) ?? rowsByIndex(result, issue.table);
    tables.set(issue.table, rows);
    return rows.get(index);
  };
}

/**
 * Rows are gathered from each summary with this name, and of rows that repeat an index the first
 * is kept.
 */
function rowsByIndex(result: SbcImport, table: string): Map<string, SbcObject> {
  const ids = result.tables.flatMap(({ name, objectIds }) => (name === table ? objectIds : []));
  return indexBy(objectsByIds(result, ids), ({ index }) => index);
}

function rowIndexOf({ args }: SbcIssue): string | undefined {
  return args?.index?.toString();
}
