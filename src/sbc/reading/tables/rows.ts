/*
 * Takes a table row apart into cells, notes its faults and masks its secrets. The statement is
 * split at its first "=", its values are tokenized and checked, and the row joins the open table.
 * Filling the cells also does the masking. For a row whose values may stand under the wrong
 * column, or whose name differs from the table's, this waits until the whole file has been walked,
 * when the set of secret tables is complete.
 */
import { lc } from '../../../core/text';
import type { SbcColumn, SbcIssueArgs, SbcIssueCode } from '../../record';
import { HEAVY } from '../../sizeBudget';
import { maskContinuation, maskRestOfLine, maskUnread } from '../assignments';
import { maskRange } from '../keptLines';
import type { SbcCell } from '../raw';
import { type OpenTable, type Reading, sourceLine, warn } from '../reading';
import { isObfuscated, isSecretName, MASK, scrubSecrets } from '../secrets';
import { placeAfter, placeOf, type SbcStatement } from '../statement';
import { foldTableName } from '../syntax';
import { type SbcValueToken, tokenize } from './tokenize';

/** A row statement, taken apart. */
interface WrittenRow {
  readonly statement: SbcStatement;
  readonly name: string;
  readonly index: string;
  readonly tokens: readonly SbcValueToken[];
}

/**
 * May be filled long after the row was added, so the row has to share this same map and array.
 */
interface RowValues {
  readonly columns: readonly SbcColumn[];
  readonly cells: Map<string, SbcCell>;
  readonly extra: string[];
}

export function readRow(reading: Reading, table: OpenTable, statement: SbcStatement, name: string, rest: string): void {
  const equals = rest.indexOf('=');
  const valuePart = rest.slice(equals + 1);
  spendOnValues(reading, table, valuePart);
  // The values are the tail of the statement, so the difference in length is their offset in it,
  // which placeOf needs later.
  const tokens = tokenize(valuePart, statement.text.length - valuePart.length);
  const index = scrubSecrets(rest.slice(0, equals).trim());
  const written = { statement, name: scrubSecrets(name), index, tokens };
  reportFaults(reading, table, written);

  const values: RowValues = { columns: columnsFor(table, tokens), cells: new Map(), extra: [] };
  const misaligned = mayBeMisaligned(reading, table, written);
  const stray = foldTableName(name) !== table.foldedName;
  const fill = () => {
    // Decided only when fill runs: for "T 0 = a, hush;" above "FORMAT i = A, Pwd;", the later
    // FORMAT makes T secret, and both cells are masked.
    const maskAll = (misaligned && reading.secretTables.has(table.foldedName)) || (stray && namesSecret(reading, name));
    fillValues(reading, written, values, maskAll);
  };
  if (misaligned || stray) reading.afterwards.push(fill);
  else fill();
  if (!statement.terminated) reading.afterwards.push(() => maskBrokenOff(reading, table, written));

  // Has to follow reportFaults, or each row would be reported as its own duplicate.
  table.indexes.add(index);
  table.rows.push({
    index,
    indexNum: /^-?\d+$/.test(index) ? Number(index) : undefined,
    position: table.rows.length,
    line: statement.line,
    endLine: statement.endLine,
    ...values,
  });
}

function reportFaults(reading: Reading, table: OpenTable, { statement, name, index, tokens }: WrittenRow): void {
  const report = (code: SbcIssueCode, args?: SbcIssueArgs) => warn(reading, code, statement.line, table.name, args);
  if (foldTableName(name) !== table.foldedName) report('row-table-mismatch', { found: name });
  if (index === '') report('row-bad-index');
  if (table.indexes.has(index)) report('duplicate-index', { index });
  if (!table.format && table.rows.length === 0) {
    reading.issues.push({ level: 'error', code: 'no-format', line: table.startLine, table: table.name });
  }
  if (tokens.at(-1)?.unclosed) report('unclosed-quote');
  // Without FORMAT no number is expected, so neither too many nor too few values are reported.
  const [expected, found] = [table.columns.length, tokens.length];
  if (expected > 0 && found !== expected) {
    report(found > expected ? 'too-many-values' : 'too-few-values', { index, expected, found });
  }
}

function spendOnValues({ budget }: Reading, { columns }: OpenTable, valuePart: string): void {
  for (const { raw, key } of columns) budget.spend(1, raw, key);
  // Commas stand in for the values, which are not tokenized yet; those within quotes count too.
  // Five commas under two columns cost three times HEAVY.
  const commas = valuePart.length - valuePart.replaceAll(',', '').length;
  budget.spend(HEAVY * Math.max(0, commas - columns.length));
}

function columnsFor(table: OpenTable, tokens: readonly SbcValueToken[]): readonly SbcColumn[] {
  if (table.columns.length > 0) return table.columns;
  // Successive rows with equally many values share one array; two values give "#1" and "#2".
  if (table.positional?.length !== tokens.length) {
    table.positional = tokens.map((_, at) => ({ raw: `#${at + 1}`, key: `#${at + 1}`, sensitive: false }));
  }
  return table.positional;
}

/** In such a row a secret may stand under any column. */
function mayBeMisaligned(reading: Reading, table: OpenTable, { statement, tokens }: WrittenRow): boolean {
  // Without FORMAT there are no columns, so a single value is already too many and the row has to
  // wait. Too few values alone do not count.
  return (
    tokens.length > table.columns.length ||
    tokens.some((token) => token.unclosed || token.text.includes('"')) ||
    isCutShort(reading, statement)
  );
}

/** A stray ";" ends a statement early, which leaves its own behind on the line. */
function isCutShort(reading: Reading, statement: SbcStatement): boolean {
  const { line, column } = placeAfter(statement);
  // For "T 0 = a;, hush;" this is ", hush;", which ends in ";" and holds more than that. A comment
  // like "; ok" does not end so, and an unterminated statement leaves nothing here.
  const rest = sourceLine(reading, line).slice(column);
  return rest.trimEnd().endsWith(';') && /[^\s;]/.test(rest);
}

/** After a lost end mark, what reads as a row may be a parameter, or a row of another table. */
function namesSecret(reading: Reading, rowName: string): boolean {
  return isSecretName(rowName) || reading.secretTables.has(foldTableName(rowName));
}

function fillValues(reading: Reading, { statement, tokens }: WrittenRow, values: RowValues, maskAll: boolean): void {
  values.columns.forEach(({ key, sensitive }, at) => {
    // A short row runs out of tokens, yet its remaining columns still get a cell, marked as
    // missing.
    const token = tokens[at];
    const cell = token ? cellOf(reading, statement, token, maskAll || sensitive) : missingCell(statement);
    values.cells.set(lc(key), cell);
  });
  for (const token of tokens.slice(values.columns.length)) {
    values.extra.push(cellOf(reading, statement, token, maskAll).text);
  }
  // The rest of a damaged row may follow its ";".
  if (maskAll) maskRestOfLine(reading, placeAfter(statement));
  else maskUnread(reading, placeAfter(statement));
}

function maskBrokenOff(reading: Reading, table: OpenTable, { statement, name, tokens }: WrittenRow): void {
  const secret = reading.secretTables.has(table.foldedName) || namesSecret(reading, name);
  // The lines below may still belong to the broken value: after "$1$a with its quote left open,
  // the next line is masked even if the table has no secret column.
  if (secret || isObfuscated(tokens.at(-1)?.text ?? '')) maskContinuation(reading, statement.endLine);
}

function cellOf(reading: Reading, statement: SbcStatement, token: SbcValueToken, secret: boolean): SbcCell {
  const { text, quoted } = token;
  const from = placeOf(statement, token.start);
  // An empty value is neither masked nor counted, so it still shows as empty.
  const masked = text !== '' && (secret || isObfuscated(text));
  if (masked) {
    reading.maskedCount++;
    // The range takes in the quotes, so the mask brings its own pair, even where the closing one
    // was lost.
    maskRange(reading.replacements, from, placeOf(statement, token.end), quoted ? `"${MASK}"` : MASK);
  }
  const state = text === '' ? 'empty' : 'value';
  return { text: masked ? MASK : scrubSecrets(text), quoted, state, masked, line: from.line };
}

function missingCell({ line }: SbcStatement): SbcCell {
  return { text: '', quoted: false, state: 'missing-in-row', masked: false, line };
}
