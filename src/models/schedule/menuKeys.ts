import { capitalised } from '../../core/text';
import { entryOf } from '../../core/values';
import type { MenuOption } from '../../snapshot/record';

const NAMED_KEYS = {
  '': 'auto',
  auto: 'auto',
  automatic: 'auto',
  100: 'auto',
  star: '*',
  10: '*',
  pound: '#',
  11: '#',
};

const VERBS = [
  String.raw`press(?:\s+key)?|dial|key`,
  String.raw`druk(?:\s+op)?|toets|kies|tik`,
  String.raw`appuyez(?:\s+sur)?|tapez|composez|faites(?:\s+le)?`,
].join('|');

/** "Press 1", "druk op de 2", "appuyez sur la touche 3"; the key is the first group. */
export const PRESS = new RegExp(String.raw`(?:${VERBS})\s*(?:(?:de|op|la\s+touche)\s+)?([\d*#])(?!\w)`, 'i');

/** The words that introduce what a key is for. */
export const LEAD = /^(?:(?:and|or|en|of|et|ou)\s+)?(?:for|to|voor|om|pour|si\s+vous\s+souhaitez|als\s+u)\s+/i;

/** Such as the "or" of "Stay on the line for reception, or press 0": what stands before it is not what the key is for. */
const JOINED = /(?:^|[\s,;])(?:and|or|en|of|et|ou)\s*$/i;

/** The "2 for support" of "Press 1 for sales or 2 for support". */
const FURTHER_KEY = /^\s*([\d*#])\s+(?:for|voor|pour)\s+(.+)/i;

const CLAUSE_END = /[,;]|\s+(?:or|of|ou)\s+|$/gi;
const LONGEST_HINT = 40;

/** The key as a caller knows it, or "auto" when none is pressed. */
export function keyOf(option: Pick<MenuOption, 'dtmfResponse'>): string {
  const key = (option.dtmfResponse ?? '').replace(/^tone/i, '');
  return entryOf(NAMED_KEYS, key.toLowerCase()) ?? key;
}

/** What each key is for, as a Dutch, French or English menu prompt says it. The first word on a key stands. */
export function promptHints(prompt?: string): Map<string, string> {
  const hints = new Map<string, string>();
  for (const sentence of (prompt ?? '').split(/[.!?\r\n]+/)) {
    for (const [key, hint] of mentionsIn(sentence)) {
      if (key && hint && !hints.has(key)) hints.set(key, hint);
    }
  }
  return hints;
}

function* mentionsIn(sentence: string): Generator<[key: string | undefined, hint: string]> {
  let pressSeen = false;
  for (const { clause, before } of clausesOf(sentence)) {
    const press = PRESS.exec(clause);
    if (press) {
      pressSeen = true;
      const lead = clause.slice(0, press.index);
      const rest = clause.slice(press.index + press[0].length);
      if (JOINED.test(before + lead)) yield [press[1], tidy(rest)];
      // In "For sales, press 1" the purpose comes first.
      else yield [press[1], tidy(`${lead} ${rest}`) || tidy(before.split(/[,;]/).findLast(Boolean) ?? '')];
    } else if (pressSeen) {
      const [, key, purpose = ''] = FURTHER_KEY.exec(clause) ?? [];
      yield [key, tidy(purpose)];
    }
  }
}

function* clausesOf(sentence: string): Generator<{ clause: string; before: string }> {
  let start = 0;
  for (const end of sentence.matchAll(CLAUSE_END)) {
    yield { clause: sentence.slice(start, end.index), before: sentence.slice(0, start) };
    start = end.index + end[0].length;
  }
}

/** A piece of a prompt as a label; empty when it is too long for one or holds something like a phone number. */
export function tidy(fragment: string): string {
  const label = fragment
    .trim()
    .replace(LEAD, '')
    .replace(/^[\s,;:–-]+|[\s,;:.!?–-]+$/g, '')
    .replace(/\s+/g, ' ')
    .replace(JOINED, '');
  if (label.length > LONGEST_HINT || /\d{3}/.test(label)) return '';
  return capitalised(label);
}
