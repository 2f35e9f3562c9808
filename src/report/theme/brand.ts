import { safeLogo } from '../../core/profiles/record';
import { DEFAULT_THEME, type ReportTheme } from '../../core/settings/reportThemes';
import { fromBitmap } from './fromBitmap';

export interface PageTheme extends ReportTheme {
  /** Goes last in the page's style element, so that it wins over the style sheet's own colours. */
  readonly css: string;
}

export interface DecodedLogo {
  readonly dataUrl: string;
  /** As `fromBitmap` reads it; nothing for a file that the browser cannot draw. */
  readonly bitmap: Uint8Array | undefined;
}

/** Decoding waits for a browser and a build does not wait, so the pixels are put here for the time of the build. */
let decodedLogo: DecodedLogo | undefined;

export function withDecodedLogo<Page>(logo: DecodedLogo | undefined, build: () => Page): Page {
  decodedLogo = logo;
  try {
    return build();
  } finally {
    decodedLogo = undefined;
  }
}

/** The logo that a page shows. One that is known to draw nothing would leave a broken image. */
export function drawableLogo(logoDataUrl?: string): string | undefined {
  const isBroken = decodedLogo?.dataUrl === logoDataUrl && !decodedLogo?.bitmap;
  return isBroken ? undefined : safeLogo(logoDataUrl);
}

/** The colours of a page: those of its logo inside `withLogoColours`, else the house colours. */
export function brandFromLogo(logoDataUrl?: string): PageTheme {
  const bitmap = decodedLogo?.dataUrl === logoDataUrl ? decodedLogo?.bitmap : undefined;
  const theme = (bitmap && fromBitmap(bitmap)) ?? DEFAULT_THEME;
  return { ...theme, css: brandCss(theme) };
}

export function brandCss({ brand, brandInk, accent, accentInk, deep }: ReportTheme): string {
  return `:root {
  --brand: ${brand};
  --brand-ink: ${brandInk};
  --accent: ${accent};
  --accent-ink: ${accentInk};
  --deep: ${deep};
}`;
}
