import { eachInSteps, gradually, type Steps } from '../../core/steps';
import type { SbcImport } from '../../sbc/record';
import { clip, LONGEST_TEXT } from './clip';
import { derivingAhead } from './derived';

/** Null when the stored import cannot be read. */
export async function loadDrawable(id: string): Promise<SbcImport | null> {
  try {
    const result = await window.api.sbcLoad(id);
    return result && (await drawable(result));
  } catch {
    return null;
  }
}

/** Readies an import that has just arrived for the views, without holding up the window. */
export async function drawable(result: SbcImport): Promise<SbcImport> {
  await gradually(clipping(result));
  await gradually(derivingAhead(result));
  return result;
}

/** Clips overlong texts in place, so that no view has to think of them. The stored import stays whole. */
function* clipping(result: SbcImport): Steps<void> {
  for (const [name, member] of Object.entries(result)) {
    if (typeof member === 'object' && member) yield* eachInSteps(keysOf(member), (key) => clipAt(member, key));
    else clipAt(result, name);
  }
}

function clipAt(holder: object, key: string | number): void {
  const value: unknown = Reflect.get(holder, key);
  if (typeof value === 'string' && value.length > LONGEST_TEXT) Reflect.set(holder, key, clip(value, LONGEST_TEXT));
  else if (typeof value === 'object' && value) for (const inner of keysOf(value)) clipAt(value, inner);
}

function keysOf(holder: object): Iterable<string | number> {
  return Array.isArray(holder) ? holder.keys() : Object.keys(holder);
}
