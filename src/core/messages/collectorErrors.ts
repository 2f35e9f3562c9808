import type { Lang } from '../languages';
import { defineMessages } from './table';

/** What can be wrong with the file of a collector. Snapshots hold the Dutch text, whatever the language. */
export const fileErrorMessages = defineMessages({
  nl: {
    missing: (file: string) => `Bestand ontbreekt: ${file}`,
    empty: (file: string) => `Lege output: ${file}`,
    unreadable: (file: string) => `JSON parse fout in ${file} (mogelijk truncated)`,
  },
  fr: {
    missing: (file) => `Fichier manquant : ${file}`,
    empty: (file) => `Fichier vide : ${file}`,
    unreadable: (file) => `Fichier JSON illisible, peut-être tronqué : ${file}`,
  },
  en: {
    missing: (file) => `File missing: ${file}`,
    empty: (file) => `File empty: ${file}`,
    unreadable: (file) => `JSON file unreadable, perhaps cut off: ${file}`,
  },
});

const KINDS = ['missing', 'empty', 'unreadable'] as const;

/** The stored error of a collector, as the reader of that language is to see it. */
export function collectorError(stored: string, lang: Lang): string {
  const file = /\w+\.json/.exec(stored)?.[0] ?? '';
  const kind = KINDS.find((candidate) => fileErrorMessages.nl[candidate](file) === stored);
  return kind ? fileErrorMessages[lang][kind](file) : stored;
}
