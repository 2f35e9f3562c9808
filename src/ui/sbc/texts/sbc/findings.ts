/*
 * Holds the texts for findings, errors and finished actions in Dutch, French and English. The
 * wording of the findings themselves is spread in from FINDING_TEXT, after the local keys, so an
 * equal key there would replace a local one.
 */
import { defineMessages, plural, pluralFr } from '../../../../core/messages/table';
import { FINDING_TEXT } from '../../../../sbc/findingTexts';

/** What the reader found in a file, and how a request ended. */
export const findingMessages = defineMessages({
  nl: {
    issues: {
      filterAll: 'Alle',
      none: 'Geen meldingen.',
      // Only the Dutch entry writes out the parameter type; the other languages take it from
      // defineMessages.
      atLine: (line: number) => `regel ${line}`,
      ...FINDING_TEXT.nl.issues,
    },
    errors: {
      read: 'Het bestand kon niet gelezen worden.',
      tooLarge: 'Het bestand is groter dan 20 MB en wordt niet gelezen.',
      notFile: 'Dit is geen bestand.',
      pdf: 'De PDF kon niet gemaakt worden.',
    },
    toast: {
      // The count picks the noun: 1 gives 'tabel', 3 gives 'tabellen'.
      imported: (count: number) => `${count} ${plural(count, 'tabel', 'tabellen')} ingelezen`,
      pdf: 'PDF opgeslagen',
    },
  },
  fr: {
    issues: {
      filterAll: 'Tout',
      none: 'Aucune remarque.',
      atLine: (line) => `ligne ${line}`,
      ...FINDING_TEXT.fr.issues,
    },
    errors: {
      read: 'Le fichier n’a pas pu être lu.',
      tooLarge: 'Le fichier dépasse 20 Mo et ne sera pas lu.',
      notFile: 'Ceci n’est pas un fichier.',
      pdf: 'Le PDF n’a pas pu être créé.',
    },
    toast: {
      // Noun and participle change together in French, so both are inside each form.
      imported: (count) => `${count} ${pluralFr(count, 'table lue', 'tables lues')}`,
      pdf: 'PDF enregistré',
    },
  },
  en: {
    issues: {
      filterAll: 'All',
      none: 'No findings.',
      atLine: (line) => `line ${line}`,
      ...FINDING_TEXT.en.issues,
    },
    errors: {
      read: 'The file could not be read.',
      tooLarge: 'The file is larger than 20 MB and will not be read.',
      notFile: 'This is not a file.',
      pdf: 'The PDF could not be created.',
    },
    toast: {
      // Here 'read' is the same for one or many and stays outside the forms.
      imported: (count) => `${count} ${plural(count, 'table', 'tables')} read`,
      pdf: 'PDF saved',
    },
  },
});
