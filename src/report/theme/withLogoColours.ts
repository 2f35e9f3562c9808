import { logger } from '../../core/log';
import { safeLogo } from '../../core/profiles/record';
import { decodeImage } from '../../platform/printing/decodeImage';
import { type DecodedLogo, withDecodedLogo } from './brand';

const BITMAP_SIZE = 96;

/**
 * Reads the logo's pixels, and then runs `build`, in which `brandFromLogo` knows them. `build` must not wait for
 * anything. A logo that cannot be read leaves the house colours, and one that cannot be drawn the house mark.
 */
export async function withLogoColours<Page>(logoDataUrl: string | undefined, build: () => Page): Promise<Page> {
  const dataUrl = safeLogo(logoDataUrl);
  return withDecodedLogo(dataUrl ? await decodeLogo(dataUrl) : undefined, build);
}

async function decodeLogo(dataUrl: string): Promise<DecodedLogo | undefined> {
  try {
    return { dataUrl, bitmap: await decodeImage(dataUrl, BITMAP_SIZE) };
  } catch (error) {
    logger.debug('Kon de kleuren van het logo niet lezen', error);
    return undefined;
  }
}
