/*
 * Turns files on disk into replies that a `Site` can serve. A file that cannot be read gives
 * undefined instead of an error, and `answer` then aborts the request.
 */
import { readFile } from 'node:fs/promises';
import { extname, join, sep } from 'node:path';
import { entryOf } from '../../core/values';
import type { Reply } from './sites';

const CONTENT_TYPES = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
};

export async function readPageFile(file: string): Promise<Reply | undefined> {
  const body = await readFile(file).catch(() => undefined);
  return body && { contentType: entryOf(CONTENT_TYPES, extname(file)) ?? 'application/octet-stream', body };
}

/** The file that a URL's path names in `folder`; never one outside it. */
export async function readFromFolder(folder: string, path: string): Promise<Reply | undefined> {
  const file = join(folder, path === '/' ? 'index.html' : path);
  // The closing separator keeps out siblings: from "/app/ui", the path "/../ui-old/x" joins to
  // "/app/ui-old/x", which does not start with "/app/ui/".
  return file.startsWith(join(folder, sep)) ? readPageFile(file) : undefined;
}
