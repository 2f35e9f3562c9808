/*
 * Provides the texts around a customer's import folder: choosing and confirming it, the outcome of
 * a scan, why a file is waiting or refused, and the line shown at export. Fixed wording is stored
 * as strings, and the few sentences with a name or counts are functions with typed arguments.
 * Those functions are called directly by key with every argument present, unlike the coded
 * sentences that go through codedText. Each language chooses its own word forms from the counts,
 * so callers pass bare numbers and no words.
 */
import { defineMessages, plural, pluralFr } from '../../../../core/messages/table';
import { fullStop } from '../../../../core/text';
import { RETENTION_DAYS } from '../../../dataset/retention';

/**
 * periodA and periodB are two halves of one sentence with the number of hours between them, so
 * they have to be translated together. The reason entries are strings, not functions, and so do
 * not fit codedText; their RETENTION_DAYS is filled in when the module loads. The code refused
 * occurs under both reason and entryStatus with different wording: the first explains the refusal,
 * the second is a short label. The status key is needs-review, while the matching count in result
 * and exportLine is called needsReview.
 */
export const folderMessages = defineMessages({
  nl: {
    folder: {
      title: 'Importmap',
      body: 'Bewaar de oproepexports van deze klant in één map: nieuwe bestanden worden bij elke export ingelezen.',
      choose: 'Map kiezen',
      change: 'Andere map',
      remove: 'Ontkoppelen',
      scan: 'Nu scannen',
      none: 'Nog geen importmap ingesteld.',
      missing: 'Map niet gevonden.',
      // The customer name stands in the middle of the Dutch sentence, so the closing full stop can
      // be written out here. The argument types given in this block are the ones the French and
      // English versions rely on, as those leave their parameters unannotated.
      confirm: ({ customer }: { customer: string }) =>
        `Ik bevestig dat alle bestanden in deze map van ${customer} komen.`,
      periodA: 'Mijn exports bevatten altijd de laatste',
      periodB: 'uur tot het moment waarop ze bewaard worden (optioneel).',
      periodHint:
        'Zonder periode (hier of in parameters.json) kan de app niet zeggen welk deel van het venster gedekt is.',
      save: 'Opslaan',
      // Just the noun follows the count; "nog te verwerken" fits any number. The waiting part is
      // printed at zero as well, so 3 files with none waiting give "3 bestanden, 0 nog te
      // verwerken".
      status: ({ files, waiting }: { files: number; waiting: number }) =>
        `${files} ${plural(files, 'bestand', 'bestanden')}, ${waiting} nog te verwerken`,
      lastScan: 'Laatste scan',
      // The Record type makes all five counts required, so a caller that leaves one out fails to
      // compile instead of printing undefined. The rows belong to the imported files and stand in
      // brackets behind them. Dutch participles such as "geïmporteerd" do not change with the
      // number, which leaves the word for rows as the one form to choose.
      result: ({
        imported,
        rows,
        unchanged,
        needsReview,
        refused,
      }: Record<'imported' | 'rows' | 'unchanged' | 'needsReview' | 'refused', number>) =>
        `${imported} geïmporteerd (${rows} ${plural(rows, 'rij', 'rijen')}), ${unchanged} zonder nieuws, ${needsReview} in afwachting, ${refused} geweigerd.`,
      howTitle: 'Wanneer gaat het vanzelf?',
      how: [
        'TAC-exports en Graph-JSON: meteen. Hun tijden zijn in UTC en de periode staat in parameters.json.',
        'Call Flow Details uit Power BI: na één handmatige import van zo’n bestand. Kolommapping, UTC-offset en datumvolgorde worden onthouden.',
        'Andere of vertaalde bestanden: op dezelfde manier, per kolomindeling. Er wordt niets geraden; wat niet bevestigd is, blijft wachten.',
      ],
      waitingTitle: 'Wacht op bevestiging',
      waitingHint: 'Importeer zo’n bestand één keer zelf, of bevestig de map voor deze klant; daarna gaat het vanzelf.',
      reason: {
        'not-recognised': 'niet herkend',
        'time-zone-unconfirmed': 'tijdzone nog niet bevestigd',
        'date-format-ambiguous': 'datumvolgorde dubbelzinnig',
        'tenant-unconfirmed': 'map niet bevestigd voor deze klant',
        'too-old': `alle rijen ouder dan ${RETENTION_DAYS} dagen`,
        'earlier-import-stays': `eerdere import blijft staan (meer oproepen van de laatste ${RETENTION_DAYS} dagen)`,
        refused: 'geweigerd (geaggregeerd, onleesbaar of andere tenant)',
        empty: 'leeg bestand',
        'too-large': 'te groot',
        unreadable: 'onleesbaar',
      },
      entryStatus: {
        imported: 'geïmporteerd',
        unchanged: 'niets nieuws',
        'needs-review': 'wacht',
        refused: 'geweigerd',
      },
      auto: 'automatisch',
      notFolder: 'Dat is geen map.',
      // Two steps, because the part about waiting files is optional while the sentence around it
      // is not.
      exportLine: ({ imported, needsReview }: Record<'imported' | 'needsReview', number>) => {
        // The fragment brings its own leading comma and no full stop, so that an empty string
        // leaves a well-formed sentence behind.
        const waiting = needsReview > 0 ? `, ${needsReview} in afwachting van bevestiging op het tabblad Oproepen` : '';
        // Adjective and noun are passed to plural as one phrase since both change in Dutch: "nieuw
        // bestand" against "nieuwe bestanden". With 2 imported and 1 in review the line reads
        // "Importmap: 2 nieuwe bestanden om in de export op te nemen, 1 in afwachting van
        // bevestiging op het tabblad Oproepen."
        return `Importmap: ${imported} ${plural(imported, 'nieuw bestand', 'nieuwe bestanden')} om in de export op te nemen${waiting}.`;
      },
      exportNone: 'Geen importmap ingesteld — dat kan op het tabblad Oproepen van de klant.',
    },
  },
  fr: {
    folder: {
      title: "Dossier d'import",
      body: "Enregistrez les exports d'appels de ce client dans un même dossier : les nouveaux fichiers sont lus à chaque export.",
      choose: 'Choisir un dossier',
      change: 'Autre dossier',
      remove: 'Dissocier',
      scan: 'Analyser maintenant',
      none: "Pas encore de dossier d'import.",
      missing: 'Dossier introuvable.',
      // In French the name comes last, and a name such as one ending in "S.A." brings its own full
      // stop. The template therefore ends without one and leaves the ending to fullStop; a stop
      // typed here could appear twice.
      confirm: ({ customer }) =>
        fullStop(`Je confirme que tous les fichiers de ce dossier proviennent du client ${customer}`),
      periodA: 'Mes exports contiennent toujours les dernières',
      periodB: "heures jusqu'au moment de leur enregistrement (facultatif).",
      periodHint:
        "Sans période (ici ou dans parameters.json), l'application ne peut pas dire quelle partie de la fenêtre est couverte.",
      save: 'Enregistrer',
      // French treats 0 as singular where Dutch and English use the plural, so counts in this
      // block belong with pluralFr and not with plural.
      status: ({ files, waiting }) => `${files} ${pluralFr(files, 'fichier', 'fichiers')}, ${waiting} en attente`,
      lastScan: 'Dernière analyse',
      // French participles agree in number, so imported and refused each choose a form next to the
      // one for rows. "sans nouveauté" and "en attente" stay the same for any count and need no
      // choice.
      result: ({ imported, rows, unchanged, needsReview, refused }) =>
        `${imported} ${pluralFr(imported, 'importé', 'importés')} (${rows} ${pluralFr(rows, 'ligne', 'lignes')}), ${unchanged} sans nouveauté, ${needsReview} en attente, ${refused} ${pluralFr(refused, 'refusé', 'refusés')}.`,
      howTitle: 'Quand est-ce automatique ?',
      how: [
        'Exports TAC et JSON Graph : tout de suite. Leurs heures sont en UTC et la période figure dans parameters.json.',
        "Call Flow Details de Power BI : après un import manuel d'un tel fichier. La correspondance des colonnes, le décalage UTC et l'ordre de la date sont mémorisés.",
        "Autres fichiers ou fichiers traduits : de même, par disposition de colonnes. Rien n'est deviné ; ce qui n'est pas confirmé reste en attente.",
      ],
      waitingTitle: 'En attente de confirmation',
      waitingHint:
        "Importez une fois un tel fichier à la main, ou confirmez le dossier pour ce client ; ensuite, c'est automatique.",
      reason: {
        'not-recognised': 'non reconnu',
        'time-zone-unconfirmed': 'fuseau horaire pas encore confirmé',
        'date-format-ambiguous': 'ordre de date ambigu',
        'tenant-unconfirmed': 'dossier non confirmé pour ce client',
        'too-old': `toutes les lignes ont plus de ${RETENTION_DAYS} jours`,
        'earlier-import-stays': `import précédent conservé (plus d'appels des ${RETENTION_DAYS} derniers jours)`,
        refused: 'refusé (agrégé, illisible ou autre tenant)',
        empty: 'fichier vide',
        'too-large': 'trop volumineux',
        unreadable: 'illisible',
      },
      entryStatus: {
        imported: 'importé',
        unchanged: 'rien de nouveau',
        'needs-review': 'en attente',
        refused: 'refusé',
      },
      auto: 'automatique',
      notFolder: "Ce n'est pas un dossier.",
      // Same structure as the Dutch line, with the same two counts; a change to when the waiting
      // part appears has to be made in all three languages.
      exportLine: ({ imported, needsReview }) => {
        // Zero gives an empty string here, so an export with nothing waiting does not mention
        // confirmation at all.
        const waiting = needsReview > 0 ? `, ${needsReview} en attente de confirmation dans l'onglet Appels` : '';
        // The adjective agrees with the noun, so the whole phrase "nouveau fichier" or "nouveaux
        // fichiers" is chosen at once. The space before the colon is normal French typography and
        // should stay.
        return `Dossier d'import : ${imported} ${pluralFr(imported, 'nouveau fichier', 'nouveaux fichiers')} à inclure dans l'export${waiting}.`;
      },
      exportNone: "Pas de dossier d'import — définissez-en un dans l'onglet Appels du client.",
    },
  },
  en: {
    folder: {
      title: 'Import folder',
      body: 'Save this customer’s call exports in one folder: new files are read at every export.',
      choose: 'Choose folder',
      change: 'Other folder',
      remove: 'Unlink',
      scan: 'Scan now',
      none: 'No import folder set yet.',
      missing: 'Folder not found.',
      // The name ends the English sentence too, so fullStop closes it as in the French version.
      // Rewording it with the name elsewhere would remove the need for that call.
      confirm: ({ customer }) => fullStop(`I confirm that every file in this folder comes from ${customer}`),
      periodA: 'My exports always hold the last',
      periodB: 'hours up to the moment they are saved (optional).',
      periodHint:
        'Without a period (here or in parameters.json) the app cannot say which part of the window is covered.',
      save: 'Save',
      // For 1 file and 0 waiting this reads "1 file, 0 waiting"; the second count needs no plural
      // form because no noun follows it.
      status: ({ files, waiting }) => `${files} ${plural(files, 'file', 'files')}, ${waiting} waiting`,
      lastScan: 'Last scan',
      // Every count is shown even when it is zero, so the reader can see that nothing was refused.
      // With 1 imported, 40 rows, 2 unchanged and zero for the rest it reads "1 imported (40
      // rows), 2 with nothing new, 0 waiting, 0 refused."
      result: ({ imported, rows, unchanged, needsReview, refused }) =>
        `${imported} imported (${rows} ${plural(rows, 'row', 'rows')}), ${unchanged} with nothing new, ${needsReview} waiting, ${refused} refused.`,
      howTitle: 'When does it go by itself?',
      how: [
        'TAC exports and Graph JSON: at once. Their times are UTC and the period is in parameters.json.',
        'Call Flow Details from Power BI: after one manual import of such a file. Its column mapping, UTC offset and date order are remembered.',
        'Other or localised files: likewise, per column layout. Nothing is guessed; whatever is unconfirmed is left waiting.',
      ],
      waitingTitle: 'Waiting for confirmation',
      waitingHint:
        'Import such a file by hand once, or confirm the folder for this customer; after that it goes by itself.',
      reason: {
        'not-recognised': 'not recognised',
        'time-zone-unconfirmed': 'time zone not confirmed yet',
        'date-format-ambiguous': 'ambiguous date order',
        'tenant-unconfirmed': 'folder not confirmed for this customer',
        'too-old': `all rows older than ${RETENTION_DAYS} days`,
        'earlier-import-stays': `earlier import stays (more calls of the last ${RETENTION_DAYS} days)`,
        refused: 'refused (aggregated, unreadable or another tenant)',
        empty: 'empty file',
        'too-large': 'too large',
        unreadable: 'unreadable',
      },
      entryStatus: {
        imported: 'imported',
        unchanged: 'nothing new',
        'needs-review': 'waiting',
        refused: 'refused',
      },
      auto: 'automatic',
      notFolder: 'That is not a folder.',
      // needsReview counts files apart from imported: they appear in the tail as waiting and are
      // not added to the number of new files.
      exportLine: ({ imported, needsReview }) => {
        // The comparison decides on the count alone, so the tail also appears when imported is 0
        // and files are merely waiting.
        const waiting = needsReview > 0 ? `, ${needsReview} waiting for confirmation on the Calls tab` : '';
        // "new" stays outside the plural call because English adjectives do not change. With 0
        // imported and 2 waiting the line becomes "Import folder: 0 new files to be included in
        // the export, 2 waiting for confirmation on the Calls tab."
        return `Import folder: ${imported} new ${plural(imported, 'file', 'files')} to be included in the export${waiting}.`;
      },
      exportNone: 'No import folder set — you can set one on the customer’s Calls tab.',
    },
  },
});
