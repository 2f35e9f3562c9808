import { entryOf } from '../../core/values';

/** The named arguments that a record carries beside its code. */
export type TextArgs = Readonly<Record<string, string | number | undefined>>;

/** The sentence of an issue, explanation, signal or capability code; nothing for a code that the group lacks. */
export function codedText(
  group: Readonly<Record<string, (args: TextArgs) => string>>,
  code: string,
  args: TextArgs = {},
): string | undefined {
  // A name at the end of a sentence can bring a full stop of its own.
  return entryOf(group, code)?.(args).replace(/\.\.$/, '.');
}
