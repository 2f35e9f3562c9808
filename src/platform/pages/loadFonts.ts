/** Runs in a page, which by itself loads no font before a text on screen needs it. */
export async function loadFonts(): Promise<void> {
  await Promise.allSettled([...document.fonts].map((font) => font.load()));
  await document.fonts.ready;
}
