import { statSync } from 'node:fs';
import { logger } from '../../core/log';
import { errorKind } from '../../core/text';
import { newId } from '../../core/values';
import type { FiledAnswer } from '../../platform/bridge/filedAnswer';
import { untilShutdown } from '../../platform/shutdown';
import type { SbcIndexEntry } from '../../sbc/store/entry';
import { addToIndex } from '../../sbc/store/store';
import type { SbcImportAnswer } from '../bridge/sbcAnswers';
import { runJob } from '../thread/runJob';
import { importAnswer } from './importAnswers';

export const MAX_BYTES = 20 * 1024 * 1024;

/**
 * Reads, imports and stores a file of any name. Never fails: the answer says what went wrong.
 * The customer is asked for last, since one can be deleted while the file is read.
 */
export async function importSbcFile(
  path: string,
  customerId: () => string | undefined,
): Promise<SbcImportAnswer | FiledAnswer<SbcImportAnswer>> {
  try {
    const stats = statSync(path);
    if (!stats.isFile()) return { ok: false, error: 'notFile' };
    if (stats.size > MAX_BYTES) return { ok: false, error: 'tooLarge' };
    // A result file that no entry names would never be removed.
    const entry = await untilShutdown(async () =>
      addToIndex(await runJob('writeSbcResult', path, newId()), customerId()),
    );
    logImport(entry);
    return await importAnswer(entry);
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
