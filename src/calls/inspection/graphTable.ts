/*
 * Turns the text of a Graph JSON file into a table of text cells. The text becomes a list of
 * pages, and the pages a flat list of entries; the kind is then judged by the context or the first
 * entry, and the profile of that kind fixes the headers and the order of the cells. Text that
 * gives no usable pages comes back as an empty table with one error, whereas an entry of the wrong
 * shape throws.
 */
import { definedFields, isRecord, parseOrNothing } from '../../core/values';
import { withoutBom } from '../csv/decode';
import { MAX_CSV_ROWS } from '../csv/read';
import { counted } from '../dataset/rows/countedIssues';
import type { CallTable } from '../dataset/table';
import type { ImportIssue } from '../issue';
import type { GraphSourceId } from '../sources/profile';
import { PROFILES } from '../sources/profiles';
import { reduceCallRecord } from './callRecords';
import { GraphJsonError, propertiesOf, textOf } from './graphValues';

/** About twice what the largest real file holds. Parsing cannot be stopped once it fills the memory. */
const MAX_VALUES = 10_000_000;

/** Reads a Graph page, a single item, or a list of either. Throws a `GraphJsonError` for items that are none. */
export function tableFromGraphJson(text: string): CallTable {
  const pages = parsePages(text);
  if (!pages) return refused({ level: 'error', code: 'no-header' });
  // This comes before the entries are gathered, because an error can follow pages that hold calls,
  // and their rows alone would pass for the whole answer.
  const error = pages.map(errorOf).find(Boolean);
  if (error) return refused({ level: 'error', code: 'graph-error', args: { error } });
  // An empty `value` list passes here and ends as the `empty-file` notice, not as an error.
  if (!pages.some(holdsItems)) return refused({ level: 'error', code: 'no-graph-items' });
  const entries = pages.flatMap(entriesOf);
  const graphKind = kindOf(contextOf(pages), entries[0]);
  const headers = Object.values(PROFILES[graphKind].columns).flat();
  // Real items are too long to reach the limit within the largest file; empty ones could fill the memory.
  const items = entries.slice(0, MAX_CSV_ROWS).map(propertiesOf);
  const issues: ImportIssue[] = [];
  if (entries.length > items.length)
    issues.push({ level: 'error', code: 'too-many-rows', args: { max: MAX_CSV_ROWS } });
  // Only the last page counts: a link on an earlier one is expected where the list goes on.
  if (linksOn(pages.at(-1))) issues.push({ level: 'warning', code: 'next-page-missing' });
  if (items.length === 0) issues.push({ level: 'info', code: 'empty-file' });
  const graphExtra = graphKind === 'graph-call-record' ? items.map(reduceCallRecord) : undefined;
  const bare = graphExtra?.filter(({ sessions }) => sessions.length === 0) ?? [];
  issues.push(...counted('warning', 'no-sessions', bare.length));
  return definedFields({
    format: 'graph-json',
    headers,
    rows: items.map((item) => headers.map((header) => textOf(item[header]))),
    rowNumbers: items.map((_, at) => at + 1),
    issues,
    graphKind,
    graphExtra,
    versions: items.map(({ version }) => (typeof version === 'number' ? version : undefined)),
  });
}

function refused(issue: ImportIssue): CallTable {
  return { format: 'graph-json', headers: [], rows: [], rowNumbers: [], issues: [issue] };
}

/** The code of what Graph answers when it has no calls to give, such as to a sign-in that has expired. */
function errorOf(page: unknown): string | undefined {
  const error = isRecord(page) ? page.error : undefined;
  // The question mark keeps an error without a readable code truthy, so that the search in
  // `tableFromGraphJson` still finds it.
  return error ? textOf(isRecord(error) ? error.code : error) || '?' : undefined;
}

function holdsItems(page: unknown): boolean {
  // These conditions must match those in `entriesOf`, or a page could pass the check and give no
  // entries.
  return isRecord(page) && (Array.isArray(page.value) || 'id' in page);
}

function parsePages(text: string): unknown[] | undefined {
  // The count must run before the parser, which would already have built all the values.
  if (holdsTooManyValues(text)) return undefined;
  const value = parseOrNothing(withoutBom(text));
  if (value === undefined) return undefined;
  return Array.isArray(value) ? value : [value];
}

function holdsTooManyValues(text: string): boolean {
  let count = 0;
  // Apart from the outermost value, each value follows a comma or is the first in its list or
  // object, so the marks fall short of the values by one at most. For `[{},{}]` they count 4, for
  // 3 values. Marks inside strings count too, which can only raise the number.
  for (const mark of ',[{') {
    for (let at = text.indexOf(mark); at >= 0; at = text.indexOf(mark, at + 1)) if (++count > MAX_VALUES) return true;
  }
  return false;
}

function entriesOf(page: unknown): unknown[] {
  if (!isRecord(page)) return [];
  if (Array.isArray(page.value)) return page.value;
  return 'id' in page ? [page] : [];
}

function contextOf(pages: readonly unknown[]): string {
  return (
    pages
      .filter(isRecord)
      .map((page) => textOf(page['@odata.context']))
      .find(Boolean) ?? ''
  );
}

function linksOn(page: unknown): boolean {
  return isRecord(page) && Array.isArray(page.value) && Boolean(page['@odata.nextLink']);
}

/**
 * An empty list leaves `first` undefined, and the default then makes it a call record unless the
 * context names another kind. A null is not replaced by the default and throws below.
 */
function kindOf(context: string, first: unknown = {}): GraphSourceId {
  if (/directRoutingLogRow/i.test(context)) return 'graph-direct-routing';
  // The `in` checks below would throw a plain TypeError on a bare value.
  if (typeof first !== 'object' || first === null) throw new GraphJsonError('The first item is no object');
  if ('trunkFullyQualifiedDomainName' in first) return 'graph-direct-routing';
  const isPstn = /pstnCallLogRow/i.test(context) || 'licenseCapability' in first || 'callDurationSource' in first;
  return isPstn ? 'graph-pstn' : 'graph-call-record';
}
