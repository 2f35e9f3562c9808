import monoLatin from '@fontsource-variable/jetbrains-mono/files/jetbrains-mono-latin-wght-normal.woff2?inline';
import onestLatinExtended from '@fontsource-variable/onest/files/onest-latin-ext-wght-normal.woff2?inline';
import onestLatin from '@fontsource-variable/onest/files/onest-latin-wght-normal.woff2?inline';
import onestMath from '@fontsource-variable/onest/files/onest-math-wght-normal.woff2?inline';

export const onestWoff2: string = onestLatin;
export const monoWoff2: string = monoLatin;

const ONEST = 'font-family: "Onest"; font-weight: 100 900;';
const MONO = 'font-family: "JetBrains Mono"; font-weight: 100 800;';

/** Of the faces of one family the last is tried first; the two before it add names such as Şahin, and the arrows. */
export const fontFace: string = [
  face(ONEST, onestMath, 'U+2190-22FF'),
  face(ONEST, onestLatinExtended, 'U+0100-02FF, U+1E00-1EFF'),
  face(ONEST, onestWoff2),
  face(MONO, monoWoff2),
].join('\n');

function face(family: string, dataUrl: string, characters?: string): string {
  const range = characters ? ` unicode-range: ${characters};` : '';
  return `@font-face { ${family} font-style: normal; font-display: swap;${range} src: url(${dataUrl}) format("woff2"); }`;
}
