/*
 * Reads the column list of a FORMAT statement into the open table, replacing the columns of an
 * earlier one. Rows already read keep the columns they had.
 */
import { lc } from '../../../core/text';
import type { SbcColumn } from '../../record';
import { HEAVY } from '../../sizeBudget';
import { type OpenTable, type Reading, warn } from '../reading';
import { isSecretName } from '../secrets';
import { startsWithAnyCase } from '../syntax';

export function columnKey(raw: string, table: string): string {
  // In a table T, "T_User" and "t_User" both become "User".
  const prefix = `${table}_`;
  return startsWithAnyCase(raw, prefix) ? raw.slice(prefix.length) : raw;
}

export function readFormat(reading: Reading, table: OpenTable, line: number, indexField: string, list: string): void {
  if (table.format || table.rows.length > 0) warn(reading, 'format-not-first', line, table.name);
  const uniqueKey = uniqueKeys();
  const names = list.split(',').flatMap((piece) => piece.trim() || []);
  reading.budget.spend(HEAVY * names.length);
  table.format = { formatLine: line, indexField };
  table.columns = names.map((raw): SbcColumn => {
    const wanted = columnKey(raw, table.name);
    const key = uniqueKey(wanted);
    if (key !== wanted) warn(reading, 'format-duplicate-column', line, table.name, { column: raw });
    return { raw, key, sensitive: isSecretName(key) };
  });
  // Masking put off to the end of the file looks the table up here, so even a late FORMAT covers
  // earlier rows.
  if (table.columns.some((column) => column.sensitive)) reading.secretTables.add(table.foldedName);
}

/** Gives a key that is taken, in any letter case, the first free number from 2. */
function uniqueKeys(): (wanted: string) => string {
  const nextNumbers = new Map<string, number>();
  return (wanted) => {
    let key = wanted;
    // Going on from the last number spares retrying those in use: A, A, A become A, A#2, A#3.
    // Letter case is ignored because cells are stored under the key in lower case.
    let number = nextNumbers.get(lc(wanted)) ?? 2;
    while (nextNumbers.has(lc(key))) key = `${wanted}#${number++}`;
    nextNumbers.set(lc(key), 2).set(lc(wanted), number);
    return key;
  };
}
