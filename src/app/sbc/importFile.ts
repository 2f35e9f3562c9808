import { readFileSync, statSync } from 'node:fs';
import { basename } from 'node:path';
import { logger } from '../../core/log';
import { errorKind } from '../../core/text';
import { importSbcConfig } from '../../sbc/importing/importConfig';
import type { SbcImport } from '../../sbc/record';
import type { SbcIndexEntry } from '../../sbc/store/entry';
import { saveSbc } from '../../sbc/store/store';
import type { SbcImportAnswer } from '../bridge/sbcAnswers';

export const MAX_BYTES = 20 * 1024 * 1024;

export function readSbcConfig(path: string): SbcImport {
  return importSbcConfig(readFileSync(path), basename(path));
}

/** Reads, imports and stores a file of any name. Never fails: the answer says what went wrong. */
export function importSbcFile(path: string, profileId?: string): SbcImportAnswer {
  try {
    const stats = statSync(path);
    if (!stats.isFile()) return { ok: false, error: 'notFile' };
    if (stats.size > MAX_BYTES) return { ok: false, error: 'tooLarge' };
    const result = readSbcConfig(path);
    const entry = saveSbc(result, profileId);
    logImport(entry);
    return { ok: true, result, entry };
  } catch (error) {
    // Only the kind: a message could quote the file, secrets and all.
    logger.warn('[sbc] ini kon niet gelezen worden', errorKind(error));
    return { ok: false, error: 'read' };
  }
}

function logImport({ counts: { tables, rows, warnings, masked }, profileId }: SbcIndexEntry): void {
  const figures = `${tables} tabellen, ${rows} records, ${warnings} waarschuwingen, ${masked} gemaskeerd`;
  logger.info(`[sbc] ini geïmporteerd: ${figures}${profileId ? ', gekoppeld aan klant' : ''}`);
}
