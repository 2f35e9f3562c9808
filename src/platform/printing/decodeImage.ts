import { withHeadlessPage } from './headlessBrowser';

/** Mostly for the start of the browser, which a busy machine can stretch to half a minute. */
const LIMIT_MS = 60_000;

/**
 * The pixels of an image in any format that the browser draws, stretched to a square of `size` pixels: row by row, as
 * blue, green, red and alpha. Nothing for a data URL that holds no image.
 */
export async function decodeImage(dataUrl: string, size: number): Promise<Uint8Array | undefined> {
  const rgba = await withHeadlessPage(LIMIT_MS, (page) => page.evaluate(drawImage, { dataUrl, size }));
  if (!rgba) return undefined;
  // A canvas gives red first.
  const pixels = Buffer.from(rgba);
  for (let start = 0; start < pixels.length; start += 4) pixels.subarray(start, start + 3).reverse();
  return pixels;
}

/** Runs in the page. As an image, an SVG runs no script and loads nothing. */
async function drawImage({ dataUrl, size }: { dataUrl: string; size: number }): Promise<Uint8ClampedArray | undefined> {
  const image = new Image();
  image.src = dataUrl;
  const decoded = await image.decode().then(
    () => true,
    () => false,
  );
  const canvas = new OffscreenCanvas(size, size).getContext('2d', { willReadFrequently: true });
  if (!decoded || !canvas) return undefined;
  canvas.imageSmoothingQuality = 'high';
  canvas.drawImage(image, 0, 0, size, size);
  return canvas.getImageData(0, 0, size, size).data;
}
