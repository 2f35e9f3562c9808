export function clip(text: string, length: number): string {
  return text.length > length ? `${text.slice(0, length - 1)}…` : text;
}

/** Longer than any line that a device writes. Laying out a text of megabytes freezes the window for seconds. */
export const LONGEST_TEXT = 10_000;
