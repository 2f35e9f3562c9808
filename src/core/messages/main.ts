/*
 * Holds the texts of the back end in three languages and decides which language applies when one
 * is needed. Callers go through mainT, which takes an explicit language or else asks appLang, and
 * returns the whole block of that language; they then read a string from it or call one of its
 * functions with the values to fill in. The only state is a module-wide language override that,
 * once set, takes precedence over the stored settings. Dutch is the fallback both for an unknown
 * language and for settings that cannot be loaded.
 */
import { type Lang, normaliseLang } from '../languages';
import { loadSettings } from '../settings/store';
import { blockOf, defineMessages, plural, pluralFr } from './table';

/** What the back end itself says: errors, dialog titles, file names and the progress of an export. */
export const mainMessages = defineMessages({
  nl: {
    invalidProfileFile: 'Ongeldig profielbestand: verwacht een lijst met klantprofielen.',
    profileNotFound: 'Klantprofiel niet gevonden',
    exportNotFound: 'Export niet gevonden',
    exportsNotFound: 'Exports niet gevonden',
    snapshotMissing: 'De snapshotgegevens van deze export zijn niet meer beschikbaar',
    moduleCheckFailed: 'Kon module-check niet parsen',
    cmdletFailed: 'Cmdlet mislukt',
    savePdf: 'PDF opslaan',
    saveHtml: 'HTML-rapport opslaan',
    saveJson: 'JSON opslaan',
    exportProfiles: 'Klantprofielen exporteren',
    importProfiles: 'Klantprofielen importeren',
    chooseFolder: 'Map kiezen',
    profilesFile: 'klantprofielen.json',
    callsFile: 'oproepen',
    done: 'Klaar',
    connectTimeout:
      'De aanmelding is verlopen. Probeer opnieuw en voltooi het Microsoft-venster binnen de ingestelde timeout.',
    steps: {
      connecting: 'Inloggen bij Microsoft Teams (popup of browser)…',
      resourceAccounts: 'Resource accounts ophalen…',
      autoAttendants: 'Auto attendants ophalen…',
      callQueues: 'Call queues ophalen…',
      phoneNumbers: 'Telefoonnummers ophalen…',
      users: 'Gebruikers met telefonie ophalen…',
      emergencyLocations: 'Noodlocaties ophalen…',
      directRouting: 'Direct Routing-configuratie ophalen…',
      generating: 'Rapport genereren…',
    },
    // A missing folder is tested first, so both counts are ignored in that case. Otherwise the
    // sentence is built from the two counts: 3 and 2 give "Importmap oproepen: 3 bestanden
    // geïmporteerd, 2 wachten op bevestiging in de tab Oproepen." The Dutch functions spell out
    // their parameter types, while the French and English ones leave theirs to be inferred.
    callsFolderScan: (imported: number, review: number, folderMissing: boolean) => {
      if (folderMissing) {
        return 'Importmap voor oproepen niet gevonden — export gaat verder zonder nieuwe oproepdata.';
      }
      // The clause brings its own leading comma and is empty for 0, so the sentence below can add
      // its full stop in either case. The Dutch verb follows the count: 1 gives "wacht", 2 gives
      // "wachten".
      const waiting =
        review === 0 ? '' : `, ${review} ${plural(review, 'wacht', 'wachten')} op bevestiging in de tab Oproepen`;
      return `Importmap oproepen: ${imported} ${plural(imported, 'bestand', 'bestanden')} geïmporteerd${waiting}.`;
    },
    fileInUse: (path: string) =>
      `Kan ${path} niet vervangen. Sluit het bestand in het programma waarin het open staat en probeer opnieuw.`,
    folderNotWritable: (folder: string) =>
      `Kan niet schrijven in de map ${folder}. Controleer of de schijf bereikbaar is, of er genoeg ruimte vrij is en of schrijven in deze map is toegestaan.`,
    // The reason is placed as a sentence of its own, so it must come with its closing punctuation;
    // nothing is added after it but the blank line. The path tells the user where the collected
    // data can still be found.
    exportNotStored: (reason: string, path: string) =>
      `De gegevens zijn opgehaald, maar de export kon niet worden bewaard. ${reason}\n\nDe opgehaalde gegevens staan in ${path}.`,
    exportDone: (name: string) => `Export voor ${name} is voltooid.`,
    // The detail is followed directly by a blank line and the tip, so it may end with or without a
    // full stop.
    connectFatal: (detail: string) =>
      `Kon niet inloggen bij Microsoft Teams: ${detail}\n\nTip: er moet een Microsoft-inlogvenster of browser verschijnen. Kijk op de taakbalk. Bij device-login: open de URL uit het terminalvenster.`,
    // Uses || and not ??, because an empty detail must also give way to the fixed sentence; with
    // ?? the message would stop after the exit code. The code is a string and is shown as given.
    connectFailed: (code: string, detail: string) =>
      `Verbinding mislukt (exit ${code}). ${detail || 'Geen extra details.'}`,
    nothingInTime:
      'De tijd was om voordat er gegevens waren opgehaald. Stel in de instellingen een langere timeout in en probeer opnieuw.',
    powershellMissing:
      'PowerShell 7 ontbreekt op deze computer. Installeer het en probeer opnieuw. Helpt dat niet, start Quorvane dan opnieuw vanuit een nieuw terminalvenster.',
    unsignedScripts:
      'Een beleid op deze computer blokkeert PowerShell-scripts die niet ondertekend zijn, zoals die van Quorvane. Je IT-afdeling kan dat beleid opheffen.',
    constrainedLanguage:
      'AppLocker of App Control beperkt PowerShell op deze computer, waardoor Quorvane het niet kan gebruiken. Je IT-afdeling kan het toestaan.',
    nothingCollected:
      'Het PowerShell-venster is gesloten voordat er gegevens waren opgehaald. Probeer opnieuw en laat het venster open tot de export klaar is.',
  },
  fr: {
    invalidProfileFile: 'Fichier de profils non valide : une liste de profils clients est attendue.',
    profileNotFound: 'Profil client introuvable',
    exportNotFound: 'Export introuvable',
    exportsNotFound: 'Exports introuvables',
    snapshotMissing: "Les données d'instantané de cet export ne sont plus disponibles",
    moduleCheckFailed: "Impossible d'analyser la vérification du module",
    cmdletFailed: 'Échec de la cmdlet',
    savePdf: 'Enregistrer le PDF',
    saveHtml: 'Enregistrer le rapport HTML',
    saveJson: 'Enregistrer le JSON',
    exportProfiles: 'Exporter les profils clients',
    importProfiles: 'Importer des profils clients',
    chooseFolder: 'Choisir un dossier',
    profilesFile: 'profils-clients.json',
    callsFile: 'appels',
    done: 'Terminé',
    connectTimeout: 'La connexion a expiré. Réessayez et terminez la fenêtre Microsoft dans le délai configuré.',
    steps: {
      connecting: 'Connexion à Microsoft Teams (fenêtre ou navigateur)…',
      resourceAccounts: 'Récupération des comptes de ressources…',
      autoAttendants: 'Récupération des standards automatiques…',
      callQueues: "Récupération des files d'attente…",
      phoneNumbers: 'Récupération des numéros de téléphone…',
      users: 'Récupération des utilisateurs avec téléphonie…',
      emergencyLocations: "Récupération des emplacements d'urgence…",
      directRouting: 'Récupération de la configuration Direct Routing…',
      generating: 'Génération du rapport…',
    },
    // Has the same order of checks as the Dutch version: the missing folder comes first and leaves
    // out the counts.
    callsFolderScan: (imported, review, folderMissing) => {
      if (folderMissing) {
        return "Dossier d'import des appels introuvable — l'export continue sans nouvelles données d'appels.";
      }
      // "en attente" does not change with the number, so this clause needs no plural choice,
      // unlike the Dutch one.
      const waiting = review === 0 ? '' : `, ${review} en attente de confirmation dans l'onglet Appels`;
      // The participle has to agree with the noun, so both are chosen together. pluralFr gives the
      // singular for 0, which makes "0 fichier importé", where Dutch and English use the plural.
      return `Dossier d'import des appels : ${imported} ${pluralFr(imported, 'fichier importé', 'fichiers importés')}${waiting}.`;
    },
    fileInUse: (path) =>
      `Impossible de remplacer ${path}. Fermez le fichier dans le programme où il est ouvert, puis réessayez.`,
    folderNotWritable: (folder) =>
      `Impossible d'écrire dans le dossier ${folder}. Vérifiez que le disque est accessible, qu'il reste assez d'espace libre et que l'écriture dans ce dossier est autorisée.`,
    // As in Dutch, the reason must be a complete sentence, since another paragraph follows it
    // straight away.
    exportNotStored: (reason, path) =>
      `Les données ont été récupérées, mais l'export n'a pas pu être enregistré. ${reason}\n\nLes données récupérées se trouvent dans ${path}.`,
    exportDone: (name) => `L'export pour ${name} est terminé.`,
    connectFatal: (detail) =>
      `Impossible de se connecter à Microsoft Teams : ${detail}\n\nAstuce : une fenêtre de connexion Microsoft ou un navigateur doit apparaître. Regardez dans la barre des tâches. Pour la connexion par appareil : ouvrez l'URL affichée dans le terminal.`,
    // An empty detail is replaced by the French sentence, so the message does not end in a bare
    // space after the code.
    connectFailed: (code, detail) =>
      `Échec de la connexion (code ${code}). ${detail || 'Aucun détail supplémentaire.'}`,
    nothingInTime:
      'Le délai a expiré avant que des données aient été récupérées. Augmentez le délai dans les paramètres, puis réessayez.',
    powershellMissing:
      "PowerShell 7 n'est pas installé sur cet ordinateur. Installez-le, puis réessayez. Si cela ne suffit pas, relancez Quorvane depuis une nouvelle fenêtre de terminal.",
    unsignedScripts:
      'Une stratégie de cet ordinateur bloque les scripts PowerShell non signés, comme ceux de Quorvane. Votre service informatique peut la désactiver.',
    constrainedLanguage:
      "AppLocker ou App Control restreint PowerShell sur cet ordinateur, et Quorvane ne peut donc pas l'utiliser. Votre service informatique peut l'autoriser.",
    nothingCollected:
      "La fenêtre PowerShell s'est fermée avant que des données aient été récupérées. Réessayez et laissez la fenêtre ouverte jusqu'à la fin de l'export.",
  },
  en: {
    invalidProfileFile: 'Invalid profile file: expected a list of customer profiles.',
    profileNotFound: 'Customer profile not found',
    exportNotFound: 'Export not found',
    exportsNotFound: 'Exports not found',
    snapshotMissing: 'The snapshot data of this export is no longer available',
    moduleCheckFailed: 'Could not parse the module check',
    cmdletFailed: 'Cmdlet failed',
    savePdf: 'Save PDF',
    saveHtml: 'Save HTML report',
    saveJson: 'Save JSON',
    exportProfiles: 'Export customer profiles',
    importProfiles: 'Import customer profiles',
    chooseFolder: 'Choose folder',
    profilesFile: 'customer-profiles.json',
    callsFile: 'calls',
    done: 'Done',
    connectTimeout: 'Sign-in timed out. Try again and complete the Microsoft window within the configured timeout.',
    steps: {
      connecting: 'Signing in to Microsoft Teams (pop-up or browser)…',
      resourceAccounts: 'Collecting resource accounts…',
      autoAttendants: 'Collecting auto attendants…',
      callQueues: 'Collecting call queues…',
      phoneNumbers: 'Collecting phone numbers…',
      users: 'Collecting voice-enabled users…',
      emergencyLocations: 'Collecting emergency locations…',
      directRouting: 'Collecting Direct Routing configuration…',
      generating: 'Generating report…',
    },
    // For 3, 2 and false this gives "Call import folder: 3 files imported, 2 waiting for
    // confirmation on the Calls tab."
    callsFolderScan: (imported, review, folderMissing) => {
      if (folderMissing) {
        return 'Call import folder not found — the export continues without new call data.';
      }
      // "waiting" fits one item as well as several, so only the file count below goes through
      // plural.
      const waiting = review === 0 ? '' : `, ${review} waiting for confirmation on the Calls tab`;
      // The default rule gives the plural for zero, so an empty import reads "0 files imported."
      return `Call import folder: ${imported} ${plural(imported, 'file', 'files')} imported${waiting}.`;
    },
    fileInUse: (path) => `Cannot replace ${path}. Close the file in the program that has it open, and try again.`,
    folderNotWritable: (folder) =>
      `Cannot write to the folder ${folder}. Check that the drive is available, that it has enough free space and that writing to this folder is allowed.`,
    exportNotStored: (reason, path) =>
      `The data was collected, but the export could not be saved. ${reason}\n\nThe collected data is in ${path}.`,
    exportDone: (name) => `Export for ${name} has finished.`,
    connectFatal: (detail) =>
      `Could not sign in to Microsoft Teams: ${detail}\n\nTip: a Microsoft sign-in window or browser should appear. Check the taskbar. For device login: open the URL shown in the terminal.`,
    // The result for "1" and "Access denied" is "Connection failed (exit 1). Access denied"; no
    // full stop is added after a given detail.
    connectFailed: (code, detail) => `Connection failed (exit ${code}). ${detail || 'No further details.'}`,
    nothingInTime:
      'The time ran out before anything was collected. Set a longer timeout in the settings, and try again.',
    powershellMissing:
      'PowerShell 7 is missing on this computer. Install it and try again. If that does not help, restart Quorvane from a new terminal window.',
    unsignedScripts:
      'A policy on this computer blocks PowerShell scripts that are not signed, such as those of Quorvane. Your IT department can lift that policy.',
    constrainedLanguage:
      'AppLocker or App Control restricts PowerShell on this computer, so Quorvane cannot use it. Your IT department can allow it.',
    nothingCollected:
      'The PowerShell window closed before anything was collected. Try again, and leave the window open until the export has finished.',
  },
});

/**
 * The type of one language block, whichever language it is. Code that receives the texts can
 * depend on this type without knowing which language was picked.
 */
export type MainTexts = (typeof mainMessages)[Lang];

/**
 * Undefined means that the language follows the settings. Once set it holds for the whole module,
 * so it affects all later calls that name no language themselves.
 */
let fixedLang: Lang | undefined;

/** For a run without a UI, which has no business with the settings. */
export function fixAppLang(lang: Lang): void {
  // Call this before the first text is requested: blocks that were already handed out keep their
  // language. The parameter does not accept undefined, so a later call can change the override but
  // not remove it.
  fixedLang = lang;
}

/** The UI language, read anew each time so that a change applies to the next operation. */
export function appLang(): Lang {
  // The try covers both loading and normalising, so an exception from either ends in the Dutch
  // fallback and does not reach the code that wanted to report something.
  try {
    // The ?? skips the right-hand side when an override is set, so loadSettings is not called at
    // all then. Without one, the settings are loaded on each call.
    return fixedLang ?? normaliseLang(loadSettings().language);
  } catch {
    // A failure must still be put into words when the settings are what failed.
    return 'nl';
  }
}

/**
 * The default is evaluated on each call that omits the language or passes undefined, which is how
 * a changed setting takes effect without a restart. Do not keep the result in a long-lived
 * variable, or it will stay in the old language. An explicit language bypasses both the settings
 * and the override.
 */
export function mainT(lang: string = appLang()): MainTexts {
  // An unknown code such as "de" yields the Dutch block, even when the UI is in English. The block
  // comes straight from the table and is not a copy, so callers share it and must not change it.
  return blockOf(mainMessages, lang);
}
