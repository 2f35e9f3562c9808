/** Long enough for a code, a duration or a call type, and too short for a phone number. */
const SHORT_CELL = 8;
const SLOTS = 8192;

/**
 * Cuts cells out of a text, and answers the earlier string for a short one that came before. Half the time that a
 * large file takes goes to the garbage collector, which has to move every string that is kept.
 */
export function cellCutter(text: string): (start: number, end: number) => string {
  const known = new Array<string>(SLOTS).fill('');
  return (start, end) => {
    if (end - start > SHORT_CELL) return text.slice(start, end);
    let slot = 0;
    for (let at = start; at < end; at++) slot = (slot * 31 + text.charCodeAt(at)) & (SLOTS - 1);
    const earlier = known[slot] ?? '';
    if (earlier.length === end - start && standsAt(earlier, text, start)) return earlier;
    const cell = text.slice(start, end);
    known[slot] = cell;
    return cell;
  };
}

/** For a few characters, this is several times quicker than `startsWith`. */
function standsAt(cell: string, text: string, start: number): boolean {
  for (let at = 0; at < cell.length; at++) if (cell.charCodeAt(at) !== text.charCodeAt(start + at)) return false;
  return true;
}
