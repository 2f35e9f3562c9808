// Lines of a name and a value: header comments, parameters, and lines that are only kept as source.

import { lc } from '../../core/text';
import { HEAVY } from '../sizeBudget';
import { maskRange } from './keptLines';
import { type Reading, sourceLine, warn } from './reading';
import { isLicenceComment, isObfuscated, isSecretName, MASK, scrubSecrets } from './secrets';
import type { Place } from './statement';
import { foldTableName } from './syntax';

const HEADER_KEY = /^[A-Za-z][\w ./()-]*$/;
const COMMENT_REST = /^\s+[^\s;=[][^=[]*$/;
const PARAM_NAME = /^[A-Za-z_][\w.-]*$/;
const QUOTED_LIST = /^(["']).*?\1\s*,\s*\1/;

export function readComment(reading: Reading, line: number): void {
  reading.commentLines++;
  const source = sourceLine(reading, line);
  const colon = source.indexOf(':');
  const key = colon < 0 ? '' : source.slice(source.indexOf(';') + 1, colon).trim();
  if (reading.structureSeen || !HEADER_KEY.test(key)) {
    maskUnread(reading, { line, column: 0 });
    return;
  }
  reading.budget.spend(HEAVY);
  const value = source.slice(colon + 1).trim();
  const secret = value !== '' && isSecretName(key) && !isLicenceComment(value);
  if (secret) {
    reading.maskedCount++;
    maskRange(reading.replacements, { line, column: colon + 1 }, { line, column: source.length }, ` ${MASK}`);
  }
  reading.header.push({ key, value: secret ? MASK : scrubSecrets(value), line });
}

/** A device in Azure goes on with a comment of the header on indented lines. Answers the last of them. */
export function readCommentRest(reading: Reading, comment: number): number {
  const entry = reading.header.at(-1);
  let last = comment;
  while (COMMENT_REST.test(sourceLine(reading, last + 1))) {
    const mask = reading.replacements.has(last) ? maskRestOfLine : maskUnread;
    last++;
    mask(reading, { line: last, column: 0 });
    if (entry?.line !== comment || reading.replacements.has(last)) continue;
    const text = scrubSecrets(sourceLine(reading, last).trim());
    entry.value += entry.value ? ` ${text}` : text;
  }
  return last;
}

export function readParam(reading: Reading, line: number): void {
  const source = sourceLine(reading, line);
  const equals = source.indexOf('=');
  const name = equals < 0 ? '' : source.slice(0, equals).trim();
  if (!PARAM_NAME.test(name)) {
    warn(reading, 'unparsable-line', line);
    maskCommand(reading, line);
    maskUnread(reading, { line, column: 0 });
    return;
  }
  reading.understood[line] = 1;
  const { value, quote } = unquote(source.slice(equals + 1));
  const sensitive = value !== '' && (isSecretName(name) || isObfuscated(value));
  if (sensitive) {
    reading.maskedCount++;
    maskRestOfLine(reading, { line, column: equals + 1 });
    if (quote === '' && /^["']/.test(value)) reading.afterwards.push(() => maskContinuation(reading, line));
  } else if (value === '' && quote === '' && isSecretName(name)) {
    reading.afterwards.push(() => maskValueBelow(reading, line));
  }
  const first = reading.paramLines.get(lc(name));
  if (first === undefined) reading.paramLines.set(lc(name), line);
  else warn(reading, 'duplicate-param', line, undefined, { name, first });

  const section = reading.sections.at(-1);
  if (section) section.paramCount++;
  reading.budget.spend(1, section?.name);
  const param = { name, value: sensitive ? MASK : scrubSecrets(value), quoted: quote !== '', line, sensitive };
  reading.params.push(section ? { section: section.name, ...param } : param);
}

/** A line of a script has its secret behind a blank, as in `auth-key "…"`. */
function maskCommand(reading: Reading, line: number): void {
  const source = sourceLine(reading, line);
  for (const { 0: word, index } of source.matchAll(/[^\s=:]+/g)) {
    const column = index + word.length;
    if (!isSecretName(word) || !/^\s+[^\s=:]/.test(source.slice(column))) continue;
    maskRestOfLine(reading, { line, column });
    return;
  }
}

/** A comment or a skipped line may still assign a secret, or be a row of a table that holds some. */
export function maskUnread(reading: Reading, { line, column }: Place): void {
  const text = sourceLine(reading, line).slice(column);
  const separator = text.search(/[=:]/);
  if (separator < 0) return;
  const name = text
    .slice(0, separator)
    .replace(/^[\s;]+/, '')
    .trimEnd();
  const value = { line, column: column + separator + 1 };
  if (isLicenceComment(text)) return;
  if (isSecretName(name)) {
    maskRestOfLine(reading, value);
    return;
  }
  const table = /^(\S+)\s+\S+$/.exec(name)?.[1];
  if (table === undefined) return;
  reading.budget.spend(HEAVY);
  reading.afterwards.push(() => {
    if (!reading.secretTables.has(foldTableName(table))) return;
    maskRestOfLine(reading, value);
    maskContinuation(reading, line);
  });
}

/** A secret that was broken off goes on in the comments and skipped lines after it, up to a line that is understood. */
export function maskContinuation(reading: Reading, after: number): void {
  for (let line = after + 1; reading.understood[line] === 0; line++) {
    reading.understood[line] = 1;
    const column = sourceLine(reading, line).search(/[^\s;]/);
    if (column >= 0) maskRestOfLine(reading, { line, column });
  }
}

/** A secret may also be empty, so only skipped lines are taken for its value: a comment ends the search. */
function maskValueBelow(reading: Reading, after: number): void {
  for (let line = after + 1; reading.understood[line] === 0; line++) {
    if (sourceLine(reading, line).trimStart().startsWith(';')) return;
    maskRestOfLine(reading, { line, column: 0 });
  }
}

/** The blanks and the quotes around the text stay. */
export function maskRestOfLine(reading: Reading, { line, column }: Place): void {
  const rest = sourceLine(reading, line).slice(column);
  const { value, quote } = unquote(rest);
  if (value === '') return;
  reading.budget.spend(HEAVY);
  const from = { line, column: column + rest.search(/\S/) };
  const to = { line, column: column + rest.trimEnd().length };
  maskRange(reading.replacements, from, to, quote + MASK + quote);
}

/** A list of quoted texts, as in "'pvc', 'afl'", is no quoted text. */
function unquote(written: string): { value: string; quote: string } {
  const text = written.trim();
  const quote = text.charAt(0);
  const quoted =
    (quote === '"' || quote === "'") && text.length >= 2 && text.endsWith(quote) && !QUOTED_LIST.test(text);
  return quoted ? { value: text.slice(1, -1), quote } : { value: text, quote: '' };
}
