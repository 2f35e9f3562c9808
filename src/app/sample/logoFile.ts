import { readFileSync } from 'node:fs';
import { extname } from 'node:path';
import { safeLogo } from '../../core/profiles/record';

/** The file as a data URL, of the type that its extension names. */
export function readLogoFile(path: string): string {
  const extension = extname(path).slice(1) || 'png';
  const type = extension.toLowerCase() === 'svg' ? 'svg+xml' : extension.replace('jpg', 'jpeg');
  const dataUrl = `data:image/${type};base64,${readFileSync(path).toString('base64')}`;
  if (!safeLogo(dataUrl)) throw new Error(`a browser cannot draw ${path}. Choose a PNG, JPG or SVG as the logo.`);
  return dataUrl;
}
