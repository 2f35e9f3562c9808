import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { logger } from '../../core/log';
import { userDataFolder } from '../../core/storage/folders';
import { removePath } from '../../core/storage/removePath';
import { parseJson, replaceFile } from '../../core/storage/storeFile';
import { isRecord } from '../../core/values';
import { withoutUnreadLines } from '../importing/unreadLines';
import type { SbcImport } from '../record';

export function sbcFolder(): string {
  return join(userDataFolder(), 'sbc-configs');
}

/** Null when the file is missing, broken or no import. */
export function loadSbc(id: string): SbcImport | null {
  try {
    const result = parseJson(readFileSync(resultPath(id), 'utf8'));
    // Earlier versions kept the lines of a file that they could not read.
    return isImport(result) ? withoutUnreadLines(result) : null;
  } catch {
    return null;
  }
}

export function writeResult(id: string, result: SbcImport): void {
  replaceFile(resultPath(id), JSON.stringify(result));
}

/** For a file that no entry names any more: one that stays behind is no reason to fail. */
export function removeResult(id: string): void {
  try {
    removePath(resultPath(id));
  } catch (error) {
    logger.warn('[sbc] bestand kon niet verwijderd worden', error);
  }
}

/** The ids under which `loadSbc` may find something, whatever the index says. */
export function idsOnDisk(): string[] {
  try {
    return readdirSync(sbcFolder()).flatMap((name) => /^([\w-]+)\.json$/.exec(name)?.[1] ?? []);
  } catch {
    return [];
  }
}

/** Whatever the id holds, the path stays inside the folder. */
export function resultPath(id: string): string {
  return join(sbcFolder(), `${id.replace(/[^\w-]/g, '')}.json`);
}

function isImport(value: unknown): value is SbcImport {
  return isRecord(value) && Array.isArray(value.tables) && isRecord(value.objects);
}
