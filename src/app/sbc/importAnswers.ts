// The back end does not parse a large import for the page: that is handed the stored file.
import { isLargeFileWith } from '../../core/storage/largeFile';
import { FiledAnswer } from '../../platform/bridge/filedAnswer';
import { importSbcConfig } from '../../sbc/importing/importConfig';
import type { SbcImport } from '../../sbc/record';
import type { SbcIndexEntry } from '../../sbc/store/entry';
import { loadSbc, resultPath } from '../../sbc/store/resultFiles';
import type { SbcImportAnswer } from '../bridge/sbcAnswers';

export async function loadAnswer(id: string): Promise<SbcImport | null | FiledAnswer<null>> {
  return (await isLarge(id)) ? filed(null, id) : loadSbc(id);
}

/** Should the stored file be damaged already, the page gets an import that reads as failed. */
export async function importAnswer(entry: SbcIndexEntry): Promise<SbcImportAnswer | FiledAnswer<SbcImportAnswer>> {
  const outline = { ok: true, result: importSbcConfig(new Uint8Array(), entry.fileName), entry } as const;
  if (await isLarge(entry.id)) return filed(outline, entry.id, 'result');
  return { ...outline, result: loadSbc(entry.id) ?? outline.result };
}

/** A file that was not read is for `loadSbc`, which leaves out its lines. */
function isLarge(id: string): Promise<boolean> {
  return isLargeFileWith('{"prototype":true,"status":"parsed', resultPath(id));
}

/** A stored import is never changed, so the page may read it at any time. */
function filed<Answer>(outline: Answer, id: string, at?: 'result'): FiledAnswer<Answer> {
  return new FiledAnswer(outline, { path: resultPath(id), at, whileUnchanged: (read) => read() });
}
