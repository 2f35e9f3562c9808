import { safeLogo } from '../../../../core/profiles/record';
import { tr } from '../../../shell/language/useT';

/** Every list of customers carries their logos. */
const LARGE_BYTES = 64 * 1024;

/** Four times the size at which a report shows a logo at most, which is sharp in print. */
const MAX_WIDTH = 4 * 240;
const MAX_HEIGHT = 4 * 64;

/** The image as a data URL. A large bitmap is made smaller first; an SVG is sharp at any size, and stays as it is. */
export async function readLogo(file: File): Promise<string> {
  const isLargeBitmap = file.size > LARGE_BYTES && file.type !== 'image/svg+xml';
  const logo = await dataUrlOf(isLargeBitmap ? await shrunk(file) : file);
  if (!safeLogo(logo) || !(await isDrawn(logo))) throw new Error(tr().profiles.editor.notDrawn);
  return logo;
}

/** Asks the browser itself: an iPhone's HEIC can be called "logo.jpg". */
function isDrawn(dataUrl: string): Promise<boolean> {
  const image = Object.assign(new Image(), { src: dataUrl });
  return image.decode().then(
    () => true,
    () => false,
  );
}

async function shrunk(file: File): Promise<Blob> {
  const image = await createImageBitmap(file).catch(() => undefined);
  // The browser may show what it cannot decode here.
  if (!image) return file;
  const scale = Math.min(1, MAX_WIDTH / image.width, MAX_HEIGHT / image.height);
  const sizeOf = (length: number) => Math.max(1, Math.round(length * scale));
  const canvas = new OffscreenCanvas(sizeOf(image.width), sizeOf(image.height));
  const context = canvas.getContext('2d');
  if (!context) return file;
  context.imageSmoothingQuality = 'high';
  context.drawImage(image, 0, 0, canvas.width, canvas.height);
  // A type that the browser cannot write becomes PNG.
  const small = await canvas.convertToBlob({ type: file.type, quality: 0.9 });
  return small.size < file.size ? small : file;
}

function dataUrlOf(blob: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });
}
