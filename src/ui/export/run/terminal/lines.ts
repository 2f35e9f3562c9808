/**
 * Turns raw lines into rows for display. Each line is tried against the step, ok and error markers
 * in turn, and one that fits none stays whole as plain. The resulting tone decides the prefix, the
 * colour and which filters let the row through.
 */
export type LineTone = 'step' | 'ok' | 'err' | 'plain';

export interface ParsedLine {
  readonly text: string;
  readonly tone: LineTone;
}

export interface TerminalRow extends ParsedLine {
  readonly key: string;
}

export type LineFilter = 'all' | 'steps' | 'errors';

type ItemsText = (count: string) => string;

export const tonePrefix: Readonly<Record<LineTone, string>> = { step: '›', ok: '✓', err: '✕', plain: ' ' };

export const toneColor: Readonly<Record<LineTone, string>> = {
  step: 'var(--ink)',
  ok: 'var(--ok)',
  err: 'var(--fail)',
  plain: 'var(--log-ink)',
};

export const PASSES: Readonly<Record<LineFilter, (line: ParsedLine) => boolean>> = {
  all: () => true,
  steps: ({ tone }) => tone !== 'plain',
  errors: ({ tone }) => tone === 'err',
};

/** Makes the markers of the collection script readable. */
export function parse(line: string, items: ItemsText): ParsedLine {
  const [, step] = /^##STEP##(.+)$/s.exec(line) ?? [];
  if (step) return { tone: 'step', text: step };
  // The count stays text, so '007' keeps its zeros, and whatever follows the digits is dropped.
  const [, name, count] = /^##OK##([^#]+)##(\d+)/.exec(line) ?? [];
  if (count) return { tone: 'ok', text: `${name} — ${items(count)}` };
  // The subject may not hold a '#', so '##FATAL##Error #5' matches nothing here and stays plain.
  // The message may hold them.
  const [, subject, message] = /^##(?:ERR|FATAL)##([^#]+)(?:##(.*))?$/s.exec(line) ?? [];
  if (subject) return { tone: 'err', text: message ? `${subject} — ${message}` : subject };
  return { tone: 'plain', text: line };
}

/** Keyed by content: when old lines drop off the front the other rows stay, and with them the reader's place. */
export function terminalRows(lines: readonly string[], items: ItemsText): TerminalRow[] {
  const seen = new Map<string, number>();
  return lines.map((line) => {
    const repeats = seen.get(line) ?? 0;
    seen.set(line, repeats + 1);
    return { ...parse(line, items), key: `${repeats} ${line}` };
  });
}
