// How a line begins. Every test takes the line trimmed.

import { lc } from '../../core/text';

/** Two table names are the same name when they fold alike. */
export function foldTableName(name: string): string {
  return lc(name.replace(/\s/g, ''));
}

export function isBlankOrComment(line: string): boolean {
  return line === '' || line.startsWith(';');
}

export function startsFormat(line: string): boolean {
  return /^format\b/i.test(line);
}

export function startsRowOf(line: string, table: string): boolean {
  const after = table.length;
  return /\s/.test(line.charAt(after)) && startsWithAnyCase(line, table) && line.includes('=', after);
}

export function startsWithAnyCase(text: string, start: string): boolean {
  return text.length >= start.length && lc(text.slice(0, start.length)) === lc(start);
}
