/*
 * Runs a configuration file through reading, parsing, normalising and resolving of references, and
 * assembles the outcome into one record. Each stage works on what the one before it returned, and
 * each reports its own issues. These are merged and sorted, the counts are taken from them, and
 * the status follows from the counts, so that order cannot be changed.
 */
import { sum } from '../../core/numbers';
import { lc } from '../../core/text';
import { definedFields } from '../../core/values';
import { parseIniSyntax } from '../reading/parseIni';
import type { SbcRawParse } from '../reading/raw';
import { readSbcFile } from '../reading/readFile';
import type { SbcCounts, SbcImport, SbcIssue, SbcIssueLevel, SbcStatus, SbcTableSummary } from '../record';
import { resolveReferences } from '../references/resolve';
import { HEAVY, sizeBudget } from '../sizeBudget';
import { normalize } from './normalize';
import { withoutUnreadLines } from './unreadLines';

const LEVEL_RANK: Readonly<Record<SbcIssueLevel, number>> = { error: 0, warning: 1, info: 2 };

/** Whatever is wrong with the file becomes an issue. Only an import that would not fit in memory throws. */
export function importSbcConfig(bytes: Uint8Array, fileName: string, now: Date = new Date()): SbcImport {
  const read = readSbcFile(bytes, fileName);
  const { lines, ...facts } = read.file;
  const parse = parseIniSyntax(lines);
  const normalized = normalize(parse);
  const { objects, tables } = normalized;
  // Links the draft objects in place, so the size check, which reads `refs` and `usedBy`, has to
  // come after it.
  const resolved = resolveReferences(objects);
  refuseHugeImport(objects, resolved.proxyAddresses);

  const issues = [read, parse, normalized, resolved].flatMap((stage) => stage.issues).sort(gravestFirst);
  // Added after the sort, so that it closes the list. Being of level info, it does not affect the
  // status.
  if (parse.maskedCount > 0) issues.push({ level: 'info', code: 'secret-masked', args: { count: parse.maskedCount } });
  const counts = countsOf(parse, tables, issues);
  // `key` must be given in lower case, and the first matching entry wins.
  const headerValue = (key: string) => parse.header.find((entry) => lc(entry.key) === key)?.value;

  const result = definedFields<SbcImport>({
    prototype: true,
    status: statusOf(counts),
    file: { ...facts, lineCount: lines.length },
    importedAt: now.toISOString(),
    header: parse.header,
    softwareVersion: headerValue('software version'),
    board: headerValue('board') ?? headerValue('hw board type'),
    sections: parse.sections,
    params: parse.params,
    haParams: parse.params.filter(({ name }) => /^HA[A-Z]/.test(name)),
    tables,
    objects,
    proxyAddresses: resolved.proxyAddresses,
    routing: resolved.routing,
    issues,
    counts,
    sourceLines: parse.maskedLines,
  });
  return withoutUnreadLines(result);
}

/** Fields and links share their texts in memory, but each is written out in full when the import is stored. */
function refuseHugeImport(objects: SbcImport['objects'], proxyAddresses: SbcImport['proxyAddresses']): void {
  // One budget for the entire import, so many modest objects can exhaust it together.
  const budget = sizeBudget();
  for (const { id, fields, refs } of Object.values(objects)) {
    for (const { key, column } of fields) budget.spend(1, key, column);
    for (const { targetId } of refs) budget.spend(1, id, targetId);
  }
  for (const [setId, addresses] of Object.entries(proxyAddresses)) {
    // A report lists a set's addresses again for each group that uses it.
    const groups = (objects[setId]?.usedBy.length ?? 0) - addresses.length;
    for (const { address, srv } of addresses) budget.spend(1 + HEAVY * groups, address, JSON.stringify(srv));
  }
}

function gravestFirst(left: SbcIssue, right: SbcIssue): number {
  return LEVEL_RANK[left.level] - LEVEL_RANK[right.level] || (left.line ?? 0) - (right.line ?? 0);
}

function countsOf(parse: SbcRawParse, tables: readonly SbcTableSummary[], issues: readonly SbcIssue[]): SbcCounts {
  return {
    tables: tables.length,
    knownTables: tables.filter((table) => table.known).length,
    rows: sum(tables.map((table) => table.rowCount)),
    params: parse.params.length,
    masked: parse.maskedCount,
    unresolved: issues.filter(({ code }) => code === 'unresolved-ref').length,
    warnings: issues.filter(({ level }) => level === 'warning').length,
    errors: issues.filter(({ level }) => level === 'error').length,
  };
}

/**
 * Errors alone do not fail an import: with one table or parameter found, it is
 * 'parsed-with-warnings'.
 */
function statusOf({ tables, params, warnings, errors }: SbcCounts): SbcStatus {
  if (tables + params === 0) return 'failed';
  return warnings + errors > 0 ? 'parsed-with-warnings' : 'parsed';
}
