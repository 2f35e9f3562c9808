import type { Lang } from '../languages';
import { defineMessages } from './table';

/** What can be wrong with the file of a collector, as snapshots hold it: in Dutch, whatever the language. */
export const STORED_FILE_ERRORS = {
  missing: (file: string) => `Bestand ontbreekt: ${file}`,
  empty: (file: string) => `Lege output: ${file}`,
  unreadable: (file: string) => `JSON parse fout in ${file} (mogelijk truncated)`,
} as const;

/** What the file would have held is always named beside them. */
const fileErrorMessages = defineMessages({
  nl: { noData: 'Geen gegevens ontvangen', unreadable: 'Gegevens onleesbaar, misschien afgebroken' },
  fr: { noData: 'Aucune donnée reçue', unreadable: 'Données illisibles, peut-être tronquées' },
  en: { noData: 'No data received', unreadable: 'Data unreadable, perhaps cut off' },
});

/** The stored error of a collector, as the reader of that language is to see it. */
export function collectorError(stored: string, lang: Lang): string {
  const file = /\w+\.json/.exec(stored)?.[0] ?? '';
  const { missing, empty, unreadable } = STORED_FILE_ERRORS;
  if (stored === missing(file) || stored === empty(file)) return fileErrorMessages[lang].noData;
  return stored === unreadable(file) ? fileErrorMessages[lang].unreadable : stored;
}
