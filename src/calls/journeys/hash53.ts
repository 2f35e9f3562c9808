/** A 53-bit hash in base 36. Stored record ids are made with it, so it must never change. */
export function hash53(text: string): string {
  return hashOfJoined([text]);
}

/** The hash of the text that the pieces would make. */
export function hashOfJoined(pieces: readonly string[]): string {
  let low = 0xdeadbeef | 0;
  let high = 0x41c6ce57;
  for (const piece of pieces) {
    for (let at = 0; at < piece.length; at++) {
      const unit = piece.charCodeAt(at);
      low = Math.imul(low ^ unit, 0x9e3779b1);
      high = Math.imul(high ^ unit, 0x5f356495);
    }
  }
  low = mix(low, high);
  high = mix(high, low);
  return base36((high & 0x1fffff) * 2 ** 32 + (low >>> 0));
}

/** In two halves, because `toString` is several times slower for a number beyond 31 bits. */
function base36(value: number): string {
  const tail = ((value % 36 ** 5) | 0).toString(36);
  const head = (value / 36 ** 5) | 0;
  return head === 0 ? tail : head.toString(36) + tail.padStart(5, '0');
}

function mix(word: number, other: number): number {
  return Math.imul(word ^ (word >>> 16), 0x85ebca6b) ^ Math.imul(other ^ (other >>> 13), 0xc2b2ae35);
}
