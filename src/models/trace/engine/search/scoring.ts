/*
 * Scores one node against a parsed query. A query that reads as a phone number is first tried on
 * the node's numbers; if that fails, or there is no number, every word must be found in the node's
 * text or digits. The kind's weight is added to either result, and a reason goes along when the
 * match lies outside the label and sub-line.
 */
import type { TermField, TraceKind } from '../../pack/record';
import type { Hay, HayNumber, MatchReason, TraceHit } from '../record';
import { digits } from './folding';
import type { Query } from './query';

/** Added to the score of every hit. */
export const WEIGHT: Readonly<Record<TraceKind, number>> = {
  aa: 6,
  cq: 6,
  number: 5,
  user: 4,
  external: 3,
  voicemail: 2,
  phone: 2,
  operator: 1,
  announcement: 1,
  directory: 1,
  disconnect: 1,
  unknown: 1,
  none: 1,
};

/** Of terms that match equally well, the one of the highest rank is given as the reason. */
export const FIELD_RANK: Readonly<Record<TermField, number>> = {
  agent: 6,
  menu: 5,
  ra: 4,
  upn: 3,
  ext: 3,
  assigned: 2,
  location: 2,
  greeting: 1,
  id: 0,
};

/**
 * The first four exclude each other; `isLabel` comes on top. Their steps of 20 exceed the spread
 * of the kind weights, so weight alone never lifts a looser match over a closer one.
 */
const NUMBER_SCORE = { equal: 120, ending: 100, beginning: 80, inside: 60, isLabel: 15 };
/**
 * `equal` is added once for the whole query, the others once per word.
 */
const LABEL_SCORE = { beginning: 30, wordStart: 20, inside: 12, equal: 40 };
const TERM_SCORE = { wordStart: 8, inside: 4 };
const SUB_SCORE = 6;
const DIGITS_SCORE = 4;

const MIN_WORD_FOR_DIGITS = 3;

interface Word {
  readonly text: string;
  /** Empty for a word that is not looked for among the digits of numbers. */
  readonly digits: string;
}

interface Match {
  readonly score: number;
  readonly why: MatchReason;
}

/** The test of one node against a query that has words. */
export function scorerFor(query: Query): (hay: Hay) => TraceHit | undefined {
  // Worked out once per query, not per node. The word "104" is also looked for among digits, "10"
  // is not.
  const words = query.words.map((text) => ({ text, digits: text.length >= MIN_WORD_FOR_DIGITS ? digits(text) : '' }));
  return (hay) => hitByNumber(hay, query) ?? hitByWords(hay, words, query.whole);
}

function hitByNumber(hay: Hay, { number, whole }: Query): TraceHit | undefined {
  // Failing here is not final: "777" can still match as a word in a sub-line.
  if (!number || !hay.allDigits.includes(number)) return undefined;
  let best: HayNumber | undefined;
  let bestScore = 0;
  for (const candidate of hay.digits) {
    const score = numberScore(candidate.digits, number);
    // Only a better score replaces the candidate, so the first of equals is the one named.
    if (score <= bestScore) continue;
    best = candidate;
    bestScore = score;
  }
  if (!best) return undefined;
  if (best.isLabel) return hitOf(hay, bestScore + NUMBER_SCORE.isLabel);
  // No reason is given when the label itself holds the query as typed.
  const at = hay.text.indexOf(whole);
  const inLabel = at >= 0 && at + whole.length <= hay.labelEnd;
  return hitOf(hay, bestScore, inLabel ? undefined : { field: 'number', value: best.value });
}

function numberScore(stored: string, number: string): number {
  if (!stored.includes(number)) return 0;
  if (stored === number) return NUMBER_SCORE.equal;
  if (stored.endsWith(number)) return NUMBER_SCORE.ending;
  return stored.startsWith(number) ? NUMBER_SCORE.beginning : NUMBER_SCORE.inside;
}

/**
 * One word that is found nowhere rejects the node. With several matches outside label and
 * sub-line, the last such word supplies the reason.
 */
function hitByWords(hay: Hay, words: readonly Word[], whole: string): TraceHit | undefined {
  let score = 0;
  let why: MatchReason | undefined;
  for (const word of words) {
    // Label, sub-line and terms stand in the text in the order in which they count, so the first place decides.
    const first = hay.text.indexOf(word.text);
    if (first >= 0 && first < hay.subEnd) {
      score += first < hay.labelEnd ? labelScore(hay, word.text, first) : SUB_SCORE;
      continue;
    }
    // Digits are tried only for a word that the text lacks altogether.
    const match = first < 0 ? matchInDigits(hay, word.digits) : matchInTerms(hay, word.text, first);
    if (!match) return undefined;
    score += match.score;
    why = match.why;
  }
  const isLabel = hay.labelEnd === whole.length && hay.text.startsWith(whole);
  return hitOf(hay, isLabel ? score + LABEL_SCORE.equal : score, why);
}

function labelScore({ text, labelEnd }: Hay, word: string, first: number): number {
  if (first === 0) return LABEL_SCORE.beginning;
  // A later place in the label can score better than the first: "desk" in "helpdesk liege-nord
  // (desk)" is found at 4, then at 21 after a bracket, and counts as a word start.
  for (let at = first; at > 0 && at < labelEnd; at = text.indexOf(word, at + 1)) {
    const before = text[at - 1];
    if (before === ' ' || before === '-' || before === '(') return LABEL_SCORE.wordStart;
  }
  return LABEL_SCORE.inside;
}

function matchInTerms({ text, terms }: Hay, word: string, first: number): Match | undefined {
  let wordStart = first;
  // Moves on to the first place after a blank. When there is none, `indexOf` gives -1, which ends
  // the loop and leaves `first` in use. A word start in a low-ranked term thus beats the inside of
  // a high-ranked one.
  while (wordStart > 0 && text[wordStart - 1] !== ' ') wordStart = text.indexOf(word, wordStart + 1);
  const at = wordStart > 0 ? wordStart : first;
  // Term ends ascend, so the first end beyond the place belongs to the term that holds it.
  const term = terms.find(({ end }) => at < end);
  const score = wordStart > 0 ? TERM_SCORE.wordStart : TERM_SCORE.inside;
  return term && { score, why: { field: term.field, value: term.value } };
}

function matchInDigits(hay: Hay, wanted: string): Match | undefined {
  if (!wanted || !hay.allDigits.includes(wanted)) return undefined;
  const found = hay.digits.find((number) => number.digits.includes(wanted));
  return found && { score: DIGITS_SCORE, why: { field: 'number', value: found.value } };
}

function hitOf({ node, weight }: Hay, points: number, why?: MatchReason): TraceHit {
  return { node, score: points + weight, why };
}
