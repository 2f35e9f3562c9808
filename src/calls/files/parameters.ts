import { definedFields, parseOrNothing } from '../../core/values';
import { withoutBom } from '../csv/decode';
import { parseSourceTime } from '../time/sourceTime';

/** The period that an export was asked for, as UTC texts. */
export interface CallParameters {
  readonly from?: string;
  readonly to?: string;
  /** The dotted paths of all times in the document. */
  readonly keys: readonly string[];
}

interface FoundTime {
  readonly path: string;
  readonly utc: string;
}

/** A real one is a few lines. The paths in a huge one could fill the memory. */
const MAX_LENGTH = 128 * 1024;

const FROM_WORD = /^(?:start|from|begin)/i;
const TO_WORD = /^(?:end|to|until)/i;
const WORD_BREAK = /\P{L}+|(?<=\p{Ll})(?=\p{Lu})/u;

/** Never throws: a text that is no JSON, or far too long, names no period. */
export function readParametersJson(text: string): CallParameters {
  const times = text.length > MAX_LENGTH ? [] : timesIn(parseOrNothing(withoutBom(text)));
  const firstNamed = (word: RegExp) => times.find(({ path }) => lastWords(path).some((one) => word.test(one)))?.utc;
  return definedFields({ from: firstNamed(FROM_WORD), to: firstNamed(TO_WORD), keys: times.map(({ path }) => path) });
}

/** Depth first, on a stack of its own: a file can nest deeper than calls can. */
function timesIn(document: unknown): FoundTime[] {
  const times: FoundTime[] = [];
  const waiting: { readonly value: unknown; readonly path?: string }[] = [{ value: document }];
  for (let next = waiting.pop(); next; next = waiting.pop()) {
    const { value, path } = next;
    if (typeof value === 'string' && /\d{4}-\d{2}-\d{2}/.test(value)) {
      const { utc } = parseSourceTime(value, { zone: 'UTC', dateFormat: 'iso' });
      if (utc) times.push({ path: path ?? '', utc });
    } else if (typeof value === 'object' && value !== null) {
      for (const [key, inner] of Object.entries(value).reverse()) {
        waiting.push({ value: inner, path: path === undefined ? key : `${path}.${key}` });
      }
    }
  }
  return times;
}

function lastWords(path: string): string[] {
  return path.slice(path.lastIndexOf('.') + 1).split(WORD_BREAK);
}
