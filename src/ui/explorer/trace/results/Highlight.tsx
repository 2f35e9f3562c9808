/*
 * Wraps the part of a text that matches the query in a mark, or returns the plain text without a
 * match.
 */
import { matchRange } from '../../../../models/trace/engine/search/matchRange';

export function Highlight({ text, query }: { readonly text: string; readonly query: string }) {
  const range = matchRange(text, query);
  if (!range) return text;
  return (
    <>
      {text.slice(0, range.start)}
      <mark>{text.slice(range.start, range.end)}</mark>
      {text.slice(range.end)}
    </>
  );
}
