import { readFileSync } from 'node:fs';
import { extname } from 'node:path';

/** The file as a data URL, of the type that its extension names. */
export function readLogoFile(path: string): string {
  const extension = extname(path).slice(1) || 'png';
  const type = extension.toLowerCase() === 'svg' ? 'svg+xml' : extension.replace('jpg', 'jpeg');
  return `data:image/${type};base64,${readFileSync(path).toString('base64')}`;
}
