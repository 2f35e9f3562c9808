import { ITEMS_PER_SLICE, jsonSlicesOf } from '../../core/storage/jsonSlices';
import { isRecord } from '../../core/values';

/**
 * An answer whose one long list is already JSON. It moves between threads without a copy, the page reads it a slice at
 * a time, and it may outgrow what a single text holds. The page's caller gets the whole answer.
 */
export interface SlicedAnswer<Answer> {
  /** The answer with that list empty. */
  readonly outline: Answer;
  /** The keys that lead to the list. */
  readonly listAt: readonly string[];
  readonly slices: readonly Uint8Array<ArrayBuffer>[];
}

/** An answer without a long list at that place stays as it is. */
export function sliceAnswer<Answer>(answer: Answer, listAt: readonly string[]): Answer | SlicedAnswer<Answer> {
  const list = listAt.reduce<unknown>((value, key) => (isRecord(value) ? value[key] : undefined), answer);
  if (!Array.isArray(list) || list.length <= ITEMS_PER_SLICE) return answer;
  return { outline: emptied(answer, listAt) as Answer, listAt, slices: jsonSlicesOf(list) };
}

export function isSliced(answer: unknown): answer is SlicedAnswer<unknown> {
  return isRecord(answer) && Array.isArray(answer.slices) && answer.slices[0] instanceof Uint8Array;
}

function emptied(value: unknown, [key, ...deeper]: readonly string[]): unknown {
  return key !== undefined && isRecord(value) ? { ...value, [key]: emptied(value[key], deeper) } : [];
}
