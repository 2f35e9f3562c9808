import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { importSbcConfig } from '../../sbc/importing/importConfig';
import type { SbcImport } from '../../sbc/record';
import { entryFor, type SbcIndexEntry } from '../../sbc/store/entry';
import { writeResult } from '../../sbc/store/resultFiles';

export function readSbcConfig(path: string): SbcImport {
  return importSbcConfig(readFileSync(path), basename(path));
}

/** The slow half of an import, for a thread. The index is left to the main thread, which alone writes it. */
export function writeSbcResult(path: string, id: string): SbcIndexEntry {
  const result = readSbcConfig(path);
  writeResult(id, result);
  return entryFor(id, result);
}
