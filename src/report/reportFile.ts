import { replaceFile } from '../core/storage/storeFile';

/** Writes a report or a comparison page as UTF-8. When that fails, an earlier page of the name stays whole. */
export function writeReportFile(path: string, html: string): void {
  replaceFile(path, html);
}
