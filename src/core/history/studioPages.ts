import { existsSync, mkdirSync, readdirSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Lang } from '../languages';
import { logger } from '../log';
import type { ReportProfileKey } from '../settings/reportOptions';
import { removePath } from '../storage/removePath';

/** Holds the reports that were rendered anew from an export, for a preview. */
export function studioFolder(): string {
  return join(tmpdir(), 'quorvane', 'studio');
}

/** The folder exists afterwards; where users share the temporary folder, it is closed to the others. */
export function studioPagePath(historyId: string, preset: ReportProfileKey, lang: Lang): string {
  mkdirSync(studioFolder(), { recursive: true, mode: 0o700 });
  return join(studioFolder(), `${historyId}_${preset}_${lang}.html`);
}

/** A failure is only logged. */
export function removeStudioPages(historyId: string): void {
  const folder = studioFolder();
  try {
    const pages = existsSync(folder) ? readdirSync(folder).filter((name) => name.startsWith(`${historyId}_`)) : [];
    for (const name of pages) removePath(join(folder, name));
  } catch (error) {
    logger.warn("Kon studio-pagina's niet verwijderen", error);
  }
}
