/*
 * Converts the raw tables of a parse into objects keyed by id, plus a summary for each table that
 * lists those ids in row order. The catalogue entry is looked up once per table and passed on to
 * the naming, the fields and the summary. A table without an entry is still converted, under
 * category 'other' and with an issue of level info.
 */
import { lc } from '../../core/text';
import { type Draft, definedFields } from '../../core/values';
import { plainValue } from '../accessors';
import { type CatalogEntry, specFor } from '../catalog/lookup';
import type { SbcRawParse, SbcRawRow, SbcRawTable } from '../reading/raw';
import type { SbcField, SbcIssue, SbcObject, SbcTableSummary } from '../record';
import { fieldReader } from './fields';

export interface SbcNormalized {
  /** Their references are still to be resolved. */
  readonly objects: Record<string, Draft<SbcObject>>;
  readonly tables: readonly SbcTableSummary[];
  readonly issues: readonly SbcIssue[];
}

/** Turns every row into an object, with the names, labels and defaults that the catalogue has for its table. */
export function normalize(parse: SbcRawParse): SbcNormalized {
  // The ids contain a `#`, so even a table called `__proto__` gives an ordinary key.
  const objects: SbcNormalized['objects'] = {};
  const issues: SbcIssue[] = [];
  // Shared by the tables, because a table can occur twice in a file and its rows must not
  // overwrite earlier ones.
  const idOf = uniqueIds();
  const tables = parse.tables.map((table) => {
    const entry = specFor(table.name);
    if (!entry) issues.push({ level: 'info', code: 'unknown-table', line: table.startLine, table: table.name });
    const fieldsOf = fieldReader(table, entry);
    const objectIds = table.rows.map((row) => {
      const id = idOf(table, row);
      objects[id] = objectOf(id, table, entry, row, fieldsOf(row));
      return id;
    });
    return summaryOf(table, entry, objectIds);
  });
  return { objects, tables, issues };
}

export function objectName(
  table: SbcRawTable,
  entry: CatalogEntry | undefined,
  fields: readonly SbcField[],
  index: string,
): string {
  const nameColumn = entry?.spec.nameColumn?.toLowerCase();
  // Skips fields for which `plainValue` gives nothing, so the search goes on to the next
  // candidate.
  const firstValue = (fits: (key: string) => boolean) =>
    fields.find((field) => plainValue(field) !== undefined && fits(lc(field.key)))?.text;
  return (
    firstValue((key) => key === nameColumn) ?? firstValue((key) => key.endsWith('name')) ?? `${table.name} ${index}`
  );
}

/** A repeated id gains the row's position and, when even that is taken, a number: "SRD#1", "SRD#1@0", "SRD#1@0~2". */
function uniqueIds(): (table: SbcRawTable, row: SbcRawRow) => string {
  // The keys are the ids in use, and the value is the next number to try for that id.
  const nextNumbers = new Map<string, number>();
  return (table, row) => {
    const plain = `${table.name}#${row.index}`;
    const wanted = nextNumbers.has(plain) ? `${plain}@${row.position}` : plain;
    let id = wanted;
    let number = nextNumbers.get(wanted) ?? 2;
    // After `T#1@1` and `T#1@1~2`, the number stored for `T#1@1` is 3, so another repeat gets `~3`
    // without trying 2 again.
    while (nextNumbers.has(id)) id = `${wanted}~${number++}`;
    nextNumbers.set(id, 2).set(wanted, number);
    return id;
  };
}

/**
 * `refs` and `usedBy` start as fresh empty arrays for each object, to be filled when the
 * references are resolved.
 */
function objectOf(
  id: string,
  table: SbcRawTable,
  entry: CatalogEntry | undefined,
  { index, position, line, endLine, extra }: SbcRawRow,
  fields: SbcField[],
): Draft<SbcObject> {
  return {
    id,
    table: table.name,
    index,
    position,
    name: objectName(table, entry, fields, index),
    category: entry?.spec.category ?? 'other',
    line,
    endLine,
    fields,
    refs: [],
    usedBy: [],
    extra: [...extra],
  };
}

function summaryOf(table: SbcRawTable, entry: CatalogEntry | undefined, objectIds: string[]): SbcTableSummary {
  // Limits the summary to columns that the table has. They keep the catalogue's order and
  // spelling: a file with `type` and `Name` gives `Name`, `Type`.
  const keys = new Set(table.columns.map(({ key }) => lc(key)));
  return definedFields<SbcTableSummary>({
    name: table.name,
    title: entry?.name,
    category: entry?.spec.category ?? 'other',
    known: entry !== undefined,
    rowCount: table.rows.length,
    columnCount: table.columns.length,
    startLine: table.startLine,
    endLine: table.endLine,
    hasEnd: table.hasEnd,
    hasFormat: table.formatLine !== undefined,
    summaryColumns: entry?.spec.summary.filter((key) => keys.has(lc(key))) ?? [],
    columns: table.columns,
    objectIds,
  });
}
