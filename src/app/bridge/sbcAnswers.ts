import type { SbcImport } from '../../sbc/record';
import type { SbcIndexEntry } from '../../sbc/store/entry';

export type SbcImportError = 'notFile' | 'tooLarge' | 'read';

/** A file that was read is `ok` whatever it holds; the status of the result tells the rest. */
export type SbcImportAnswer =
  | { readonly ok: true; readonly result: SbcImport; readonly entry: SbcIndexEntry }
  | { readonly ok: false; readonly error: SbcImportError };

/** A failure has no `path` when it came before the save dialog. */
export type SbcPdfResult =
  | { readonly success: true; readonly path: string }
  | { readonly success: false; readonly path?: string; readonly error: 'pdf' };
