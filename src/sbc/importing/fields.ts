/*
 * Turns the cells of a raw row into the ordered list of fields that an object shows. The work is
 * split in two: `fieldMakers` decides once per set of columns which fields come out and in what
 * order, and the resulting makers then run for each row. Keys are compared in lower case
 * throughout.
 */
import { lc } from '../../core/text';
import { definedFields } from '../../core/values';
import { type CatalogEntry, lookupCi } from '../catalog/lookup';
import type { SbcCell, SbcRawRow, SbcRawTable } from '../reading/raw';
import type { SbcColumn, SbcField } from '../record';

/** Gives the fields of a table's rows. The catalogue is consulted once for each FORMAT, not for each value. */
export function fieldReader(table: SbcRawTable, entry: CatalogEntry | undefined): (row: SbcRawRow) => SbcField[] {
  const formatColumns = new Map(table.columns.map((column, place) => [lc(column.key), { column, place }]));
  let columns: readonly SbcColumn[] | undefined;
  let makers: FieldMaker[] = [];
  return (row) => {
    // Compared by identity: rows that share one columns array reuse the makers, and another array
    // rebuilds them.
    if (row.columns !== columns) {
      columns = row.columns;
      makers = fieldMakers(columns, formatColumns, entry);
    }
    return makers.map((make) => make(row)).filter((field) => field !== undefined);
  };
}

type FieldMaker = (row: SbcRawRow) => SbcField | undefined;
type FormatColumns = ReadonlyMap<string, { readonly column: SbcColumn; readonly place: number }>;

/** The table's columns, the summary columns that the row lacks, and last what it has from before the last FORMAT. */
function fieldMakers(own: readonly SbcColumn[], format: FormatColumns, entry: CatalogEntry | undefined): FieldMaker[] {
  const fromCell = (column: SbcColumn) => cellField(column, entry);
  const ownKeys = new Set(own.map(({ key }) => lc(key)));
  const absent = entry?.spec.summary.filter((key) => !ownKeys.has(lc(key))).map((key) => absentField(key, entry)) ?? [];
  if (format.size === 0) return [...own.map(fromCell), ...absent];

  // Follows the last FORMAT, in its order and spelling. A row read under `Name, a, B` with a later
  // `B, C, A` gives B, A, the absent summary columns, and then Name. C is skipped, as the row has
  // no such column.
  const listed = [...ownKeys].flatMap((key) => format.get(key) ?? []).sort((a, b) => a.place - b.place);
  const earlier = own.filter(({ key }) => !format.has(lc(key)));
  return [...listed.map(({ column }) => fromCell(column)), ...absent, ...earlier.map(fromCell)];
}

function cellField({ key, raw }: SbcColumn, entry: CatalogEntry | undefined): FieldMaker {
  const cellKey = lc(key);
  const labels = lookupCi(entry?.spec.enums, key);
  const enumSource = entry?.spec.enumSource;
  const fieldOf = ({ text, state, masked }: SbcCell): SbcField => {
    const field = { key, column: raw, text, state, masked };
    // Empty, missing and masked cells get no label, just a real value.
    const enumLabel = state === 'value' && !masked ? lookupCi(labels, text) : undefined;
    if (enumLabel === undefined) return field;
    return enumSource === undefined ? { ...field, enumLabel } : { ...field, enumLabel, enumSource };
  };
  return (row) => {
    const cell = row.cells.get(cellKey);
    return cell && fieldOf(cell);
  };
}

function absentField(key: string, { name, spec }: CatalogEntry): FieldMaker {
  const documentedDefault = lookupCi(spec.defaults, key);
  // Built once and shared by the rows, so it must not be changed. The text stays empty; a default
  // is kept apart in `documentedDefault`.
  const field = definedFields<SbcField>({
    key,
    column: `${name}_${key}`,
    text: '',
    state: 'not-in-file',
    masked: false,
    enumLabel: documentedDefault === undefined ? undefined : lookupCi(lookupCi(spec.enums, key), documentedDefault),
    documentedDefault,
  });
  return () => field;
}
