/** Bytes 80 to 9F, where Windows-1252 differs from Latin-1. The five bytes without a character keep their number. */
const WINDOWS_1252_HIGH = '€\u0081‚ƒ„…†‡ˆ‰Š‹Œ\u008dŽ\u008f\u0090‘’“”•–—˜™š›œ\u009džŸ';

/** Node 20's own decoder for this encoding reads plain Latin-1, and so loses the euro sign and curly quotes. */
export function decodeWindows1252(bytes: Uint8Array): string {
  const units = new Uint16Array(bytes);
  units.forEach((unit, at) => {
    if (unit >= 0x80 && unit < 0xa0) units[at] = WINDOWS_1252_HIGH.charCodeAt(unit - 0x80);
  });
  return new TextDecoder('utf-16le').decode(units);
}

/** Nothing when the bytes hold a malformed sequence. A byte-order mark is not part of the text. */
export function decodeStrictUtf8(bytes: Uint8Array): string | undefined {
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes);
  } catch {
    return undefined;
  }
}
