/**
 * Numbers texts from 0, in order of first appearance; `most` is the most different ones that can come.
 * With a key for every row a `Map` is several times slower: it visits other keys' texts to find one, and to grow.
 */
export function textNumbering(most: number): (text: string) => number {
  const texts: string[] = [];
  // Pairs of a text's hash and its number plus 1. At least half of them stay free.
  const slots = new Int32Array(4 * 2 ** Math.ceil(Math.log2(most + 1)));
  const mask = slots.length - 2;
  // Drawn anew each time, so that no file can be made whose keys all want one slot.
  const seed = (Math.random() * 2 ** 32) | 0;
  return (text) => {
    const hash = hashOf(text, seed);
    for (let at = hash & mask; ; at = (at + 2) & mask) {
      const number = (slots[at + 1] ?? 0) - 1;
      if (number < 0) {
        if (texts.length === most) throw new RangeError(`More than ${most} texts`);
        slots[at] = hash;
        slots[at + 1] = texts.push(text);
        return texts.length - 1;
      }
      if (slots[at] === hash && texts[number] === text) return number;
    }
  };
}

function hashOf(text: string, seed: number): number {
  let hash = seed;
  for (let at = 0; at < text.length; at++) {
    hash = Math.imul(hash ^ text.charCodeAt(at), 0x9e3779b1);
    hash ^= hash >>> 15;
  }
  return hash;
}
