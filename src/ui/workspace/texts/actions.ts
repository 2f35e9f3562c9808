/*
 * Gives each message in Dutch, French and English under the same keys, so that code picks a
 * language and then reads one key. A fixed text is a string; a text with a count, name, date or
 * folder is a function that fills it in. Counted nouns get their form from `plural`, or from
 * `pluralFr` in French. Parameter types stand in the Dutch block, and the other two leave them
 * out. Nothing is formatted or escaped here: values land in the sentence as they come.
 */
import { defineMessages, plural, pluralFr } from '../../../core/messages/table';

/** The toasts and confirmations of the actions on customers and exports, and why a customer needs attention. */
export const actionsMessages = defineMessages({
  nl: {
    // A count of 1 gives “1 klant geïmporteerd”, 3 gives “3 klanten geïmporteerd”. The participle
    // stays the same, so it can stand outside `plural`.
    imported: (count: number) => `${count} ${plural(count, 'klant', 'klanten')} geïmporteerd`,
    nothingImported: 'Niets nieuws geïmporteerd',
    // Dutch adjectives change along with the noun, so the whole phrase goes through `plural` and
    // not just “profiel”.
    skipped: (count: number) =>
      `${count} ${plural(count, 'bestaand of ongeldig profiel', 'bestaande of ongeldige profielen')} overgeslagen`,
    importFailed: 'Importeren mislukt',
    profilesExported: 'Klantprofielen geëxporteerd',
    moduleFound: 'MicrosoftTeams-module gevonden',
    moduleNotFound: 'MicrosoftTeams-module niet gevonden',
    installAndRetry: 'Installeer de module en controleer opnieuw.',
    duplicated: 'Klant gedupliceerd',
    deleteCustomerTitle: (name: string) => `“${name}” verwijderen?`,
    deleteCustomerBody:
      'Het klantprofiel en de geïmporteerde oproepdata worden verwijderd. Eerder gemaakte rapporten en exportbestanden blijven bewaard.',
    customerDeleted: 'Klant verwijderd',
    deleteExportTitle: 'Export verwijderen?',
    // `date` arrives as finished text, so the caller has to format it for the language.
    deleteExportBody: (name: string, date: string) =>
      `De export van ${name} (${date}) en de bijhorende bestanden worden definitief verwijderd.`,
    exportDeleted: 'Export verwijderd',
    exportFilesLeft: 'Niet alle bestanden van de export zijn verwijderd',
    deleteFilesLeft: (folder: string) =>
      `In ${folder} staat nog een bestand dat open is. Sluit het en verwijder daarna de map.`,
    compareFailed: 'Vergelijken mislukt',
    attention: {
      never: 'Nog nooit geëxporteerd',
      failed: 'Laatste export mislukt',
      partial: 'Laatste export was gedeeltelijk',
      // The noun is fixed in the plural, so the sentence counts on more than one day: 45 gives
      // “Laatste export 45 dagen geleden”.
      stale: (days: number) => `Laatste export ${days} dagen geleden`,
    },
  },
  fr: {
    // The participle agrees in French, so it belongs inside both forms: “1 client importé”, “3
    // clients importés”.
    imported: (count) => `${count} ${pluralFr(count, 'client importé', 'clients importés')}`,
    nothingImported: "Rien de nouveau n'a été importé",
    skipped: (count) =>
      `${count} ${pluralFr(count, 'profil existant ou invalide ignoré', 'profils existants ou invalides ignorés')}`,
    importFailed: "Échec de l'importation",
    profilesExported: 'Profils clients exportés',
    moduleFound: 'Module MicrosoftTeams trouvé',
    moduleNotFound: 'Module MicrosoftTeams introuvable',
    installAndRetry: 'Installez le module et vérifiez à nouveau.',
    duplicated: 'Client dupliqué',
    deleteCustomerTitle: (name) => `Supprimer « ${name} » ?`,
    deleteCustomerBody:
      "Le profil client et les données d'appels importées sont supprimés. Les rapports et fichiers d'export déjà créés sont conservés.",
    customerDeleted: 'Client supprimé',
    deleteExportTitle: "Supprimer l'export ?",
    // “du client” before the name avoids a bare “de”, which would have to become “d'” before a
    // vowel.
    deleteExportBody: (name, date) =>
      `L'export du client ${name} (${date}) et les fichiers associés seront définitivement supprimés.`,
    exportDeleted: 'Export supprimé',
    exportFilesLeft: "Certains fichiers de l'export n'ont pas été supprimés",
    deleteFilesLeft: (folder) =>
      `Un fichier encore ouvert se trouve dans ${folder}. Fermez-le, puis supprimez le dossier.`,
    compareFailed: 'Échec de la comparaison',
    attention: {
      never: 'Jamais exporté',
      failed: 'Le dernier export a échoué',
      partial: 'Le dernier export était partiel',
      stale: (days) => `Dernier export il y a ${days} jours`,
    },
  },
  en: {
    imported: (count) => `${count} ${plural(count, 'customer', 'customers')} imported`,
    nothingImported: 'Nothing new imported',
    // English adjectives don't change, so `plural` gets the noun alone: “1 existing or invalid
    // profile skipped”.
    skipped: (count) => `${count} existing or invalid ${plural(count, 'profile', 'profiles')} skipped`,
    importFailed: 'Import failed',
    profilesExported: 'Customer profiles exported',
    moduleFound: 'MicrosoftTeams module found',
    moduleNotFound: 'MicrosoftTeams module not found',
    installAndRetry: 'Install the module and check again.',
    duplicated: 'Customer duplicated',
    deleteCustomerTitle: (name) => `Delete “${name}”?`,
    deleteCustomerBody:
      'The customer profile and its imported call data are deleted. Reports and export files created earlier are kept.',
    customerDeleted: 'Customer deleted',
    deleteExportTitle: 'Delete export?',
    deleteExportBody: (name, date) => `The export of ${name} (${date}) and its files will be deleted permanently.`,
    exportDeleted: 'Export deleted',
    exportFilesLeft: 'Not all files of the export were deleted',
    deleteFilesLeft: (folder) => `A file in ${folder} is still open. Close it, then delete the folder.`,
    compareFailed: 'Comparison failed',
    attention: {
      never: 'Never exported',
      failed: 'Last export failed',
      partial: 'Last export was partial',
      stale: (days) => `Last export ${days} days ago`,
    },
  },
});
