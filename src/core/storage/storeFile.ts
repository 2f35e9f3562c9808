import {
  closeSync,
  existsSync,
  fsyncSync,
  mkdirSync,
  openSync,
  readdirSync,
  readFileSync,
  readSync,
  renameSync,
  unlinkSync,
  writeFileSync,
} from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { nowIso } from '../clock';
import { logger } from '../log';
import { errorKind } from '../text';
import { isRecord } from '../values';
import { codeOf, whenReleased } from './heldFiles';
import { parseJsonChunks } from './largeJson';
import { removePath } from './removePath';
import { isUnread, markReplaced, markUnread } from './unreadStores';
import { namingFolder } from './unwritableFolder';

/** A whole text, or its pieces in order when it is too large to hold as one. */
export type FileContent = string | Iterable<string | Buffer>;

const CHUNK_BYTES = 1024 * 1024;

/**
 * The content of a store; nothing when it is missing, unreadable or of the wrong shape. Read before every write.
 * A file that is there but gave nothing is marked, for the user to hear of it, and logged. `onFailure` logs it instead:
 * it is given a `SyntaxError` when the content is to blame.
 */
export function readStore<Content>(
  path: string,
  hasShape: (value: unknown) => value is Content,
  onFailure?: (error: unknown) => void,
): Content | undefined {
  return readChecked(path, () => parseJson(readFileSync(path, 'utf8')), hasShape, onFailure);
}

/** As `readStore`, for a store that may be too large to hold as one text. */
export function readLargeStore<Content>(
  path: string,
  hasShape: (value: unknown) => value is Content,
  onFailure?: (error: unknown) => void,
): Content | undefined {
  return readChecked(path, () => parseJsonChunks(chunksOf(path)), hasShape, onFailure);
}

function readChecked<Content>(
  path: string,
  read: () => unknown,
  hasShape: (value: unknown) => value is Content,
  onFailure?: (error: unknown) => void,
): Content | undefined {
  try {
    const value = whenReleased(read);
    if (hasShape(value)) return value;
    throw new SyntaxError('Unexpected content');
  } catch (error) {
    if (codeOf(error) === 'ENOENT') return undefined;
    if (onFailure) onFailure(error);
    else if (!isUnread(path))
      logger.warn(`Bestand kon niet gelezen worden: ${path}`, codeOf(error) ?? errorKind(error));
    markUnread(path);
    return undefined;
  }
}

/** The records of a store that holds a list. */
export function readListStore<Item>(path: string): Item[] {
  return (readStore(path, Array.isArray) ?? []).filter(isRecord) as Item[];
}

/** Replaces a store by indented JSON. */
export function writeStore(path: string, value: unknown): void {
  replaceFile(path, JSON.stringify(value, null, 2));
}

/**
 * Leaves the old file or the new one, never a part, and creates the folder when it is missing.
 * A store that `readStore` could not read is first kept beside itself; when that fails, so does the write.
 */
export function replaceFile(path: string, content: FileContent): void {
  // One fixed name, so that the next write clears what a crash left behind.
  const temporary = `${path}.writing`;
  const folder = dirname(path);
  ensureFolder(folder);
  try {
    namingFolder(folder, () => writeFlushed(temporary, typeof content === 'string' ? [content] : content));
    if (isUnread(path)) keepAside(path);
    whenReleased(() => renameSync(temporary, path));
    markReplaced(path);
  } catch (error) {
    discard(temporary);
    throw error;
  }
}

/** As safe as `replaceFile`, also when both paths name one file. */
export function copyFile(source: string, target: string): void {
  replaceFile(target, [readFileSync(source)]);
}

/** Also removes what else holds its content: the copies that were kept aside, and a write that a crash broke off. */
export function removeStore(path: string): void {
  const folder = dirname(path);
  const copies = existsSync(folder) ? readdirSync(folder).filter((name) => name.startsWith(`${basename(path)}.`)) : [];
  for (const name of copies) removePath(join(folder, name));
  removePath(path);
}

export function ensureFolder(folder: string): void {
  namingFolder(folder, () => createFolder(folder));
}

/** Node's own recursive `mkdirSync` never returns when the top of the path refuses to hold a folder. */
function createFolder(folder: string): void {
  if (existsSync(folder)) return;
  const parent = dirname(folder);
  if (parent !== folder) createFolder(parent);
  try {
    mkdirSync(folder);
  } catch (error) {
    // A thread may have been faster.
    if (!existsSync(folder)) throw error;
  }
}

/** The path itself, or one with a number behind it where something is there already. */
export function unusedPath(path: string): string {
  let unused = path;
  for (let number = 2; existsSync(unused); number++) unused = `${path}-${number}`;
  return unused;
}

/** Notepad and Windows PowerShell put a byte-order mark before UTF-8, which `JSON.parse` refuses. */
export function parseJson(text: string): unknown {
  return JSON.parse(text.startsWith('\uFEFF') ? text.slice(1) : text);
}

function keepAside(path: string): void {
  let bytes: Buffer;
  try {
    bytes = whenReleased(() => readFileSync(path));
  } catch (error) {
    if (codeOf(error) === 'ENOENT') return;
    throw error;
  }
  const copy = unusedPath(`${path}.unreadable-${nowIso().replace(/[:.]/g, '-')}`);
  writeFlushed(copy, [bytes]);
  logger.warn('Onleesbaar bestand apart bewaard', copy);
}

function* chunksOf(path: string): Generator<Buffer> {
  const file = openSync(path, 'r');
  try {
    for (;;) {
      const chunk = Buffer.allocUnsafe(CHUNK_BYTES);
      const length = readSync(file, chunk);
      if (length === 0) return;
      yield chunk.subarray(0, length);
    }
  } finally {
    closeSync(file);
  }
}

function writeFlushed(path: string, pieces: Iterable<string | Buffer>): void {
  const file = whenReleased(() => openSync(path, 'w'));
  try {
    for (const piece of pieces) writeFileSync(file, piece);
    fsyncSync(file);
  } finally {
    closeSync(file);
  }
}

function discard(path: string): void {
  try {
    unlinkSync(path);
  } catch {
    // The failure of the write is the one to report.
  }
}
