/*
 * Supplies the fixed texts of the SBC page in Dutch, French and English: heading, banner, drop
 * zone, actions, status and import summary. The three languages repeat the same tree of keys, so a
 * component can read a key without knowing the language. The keys under status and lineEndings are
 * values rather than descriptions, such as 'parsed-with-warnings' or 'crlf', and renaming one
 * breaks a lookup by that value. Menu names of the SBC in the hint stay in English in each
 * language, because they have to match what the device shows.
 */
import { defineMessages, plural, pluralFr } from '../../../../core/messages/table';

/** The head of the page, the drop zone and the summary of an import. */
export const pageMessages = defineMessages({
  nl: {
    eyebrow: 'AudioCodes SBC',
    title: 'SBC-configuratie',
    description:
      'Importeer een geëxporteerd AudioCodes-configuratiebestand (.ini) en bekijk wat erin geconfigureerd is. Het bestand wordt alleen op deze pc gelezen.',
    banner: {
      title: 'Configuratie, geen live status',
      body: 'Dit overzicht toont wat in het bestand staat. Live status, bereikbaarheid, geldige certificaten, de actieve HA-rol of gesprekskwaliteit zijn uit dit bestand niet af te leiden. Wachtwoorden en sleutels worden altijd gemaskeerd.',
    },
    drop: {
      title: 'Sleep een AudioCodes .ini-bestand hierheen',
      or: 'of',
      choose: 'Kies een bestand',
      hint: 'Exporteer het bestand op de SBC via Setup › Administration › Maintenance › Configuration File (“Save INI File”).',
      local: 'Lokaal verwerkt, nooit verstuurd. Alleen een gemaskeerde kopie wordt bewaard.',
      reading: 'Bestand lezen…',
    },
    actions: {
      other: 'Ander bestand',
      clear: 'Sluiten',
      source: 'Bron',
      close: 'Sluiten',
      open: 'Openen',
      exportPdf: 'Overzicht als PDF',
    },
    status: {
      parsed: 'Ingelezen',
      'parsed-with-warnings': 'Ingelezen met meldingen',
      failed: 'Niet ingelezen',
    },
    summary: {
      file: 'Bestand',
      firmware: 'Softwareversie',
      board: 'Apparaat',
      notInFile: 'niet in bestand',
      // Puts the count before the matching noun, so 1 gives '1 regel' and 250 gives '250 regels'.
      // The number goes in as it is, without digit grouping: 12000 reads '12000 regels'. The
      // parameter type stands only here, in the first language; the French and English entries
      // have none of their own and rely on defineMessages to supply it.
      lines: (count: number) => `${count} ${plural(count, 'regel', 'regels')}`,
      lineEndings: {
        crlf: 'CRLF-regeleinden',
        cr: 'CR-regeleinden',
        lf: 'LF-regeleinden',
        mixed: 'gemengde regeleinden',
        none: 'geen regeleinden',
      },
    },
    tabs: {
      topology: 'Topologie',
    },
  },
  fr: {
    eyebrow: 'AudioCodes SBC',
    title: 'Configuration SBC',
    description:
      'Importez un fichier de configuration AudioCodes exporté (.ini) et voyez ce qui y est configuré. Le fichier n’est lu que sur ce PC.',
    banner: {
      title: 'Configuration, pas un état en direct',
      body: 'Cet aperçu montre ce que contient le fichier. L’état en direct, la joignabilité, la validité des certificats, le rôle HA actif ou la qualité des appels ne peuvent pas en être déduits. Les mots de passe et les clés sont toujours masqués.',
    },
    drop: {
      title: 'Déposez ici un fichier .ini AudioCodes',
      or: 'ou',
      choose: 'Choisir un fichier',
      hint: 'Exportez le fichier sur le SBC via Setup › Administration › Maintenance › Configuration File (“Save INI File”).',
      local: 'Traité localement, jamais envoyé. Seule une copie masquée est conservée.',
      reading: 'Lecture du fichier…',
    },
    actions: {
      other: 'Autre fichier',
      clear: 'Fermer',
      source: 'Source',
      close: 'Fermer',
      open: 'Ouvrir',
      exportPdf: 'Aperçu en PDF',
    },
    status: {
      parsed: 'Analysé',
      'parsed-with-warnings': 'Analysé avec remarques',
      failed: 'Non lu',
    },
    summary: {
      file: 'Fichier',
      firmware: 'Version du logiciel',
      board: 'Appareil',
      notInFile: 'absent du fichier',
      // French uses pluralFr instead of plural, since its rule for the singular differs from Dutch
      // and English: zero takes the singular in French. Keep that helper when changing the words,
      // and pass the singular first, as in '1 ligne' and '250 lignes'.
      lines: (count) => `${count} ${pluralFr(count, 'ligne', 'lignes')}`,
      lineEndings: {
        crlf: 'fins de ligne CRLF',
        cr: 'fins de ligne CR',
        lf: 'fins de ligne LF',
        mixed: 'fins de ligne mixtes',
        none: 'sans fin de ligne',
      },
    },
    tabs: {
      topology: 'Topologie',
    },
  },
  en: {
    eyebrow: 'AudioCodes SBC',
    title: 'SBC configuration',
    description:
      'Import an exported AudioCodes configuration file (.ini) and see what is configured in it. The file is only read on this PC.',
    banner: {
      title: 'Configuration, not live status',
      body: 'This overview shows what the file contains. Live status, reachability, valid certificates, the active HA role or call quality cannot be determined from this file. Passwords and keys are always masked.',
    },
    drop: {
      title: 'Drop an AudioCodes .ini file here',
      or: 'or',
      choose: 'Choose a file',
      hint: 'Export the file on the SBC via Setup › Administration › Maintenance › Configuration File (“Save INI File”).',
      local: 'Processed locally, never sent. Only a masked copy is kept.',
      reading: 'Reading file…',
    },
    actions: {
      other: 'Other file',
      clear: 'Close',
      source: 'Source',
      close: 'Close',
      open: 'Open',
      exportPdf: 'Overview as PDF',
    },
    status: {
      parsed: 'Parsed',
      'parsed-with-warnings': 'Parsed with findings',
      failed: 'Not read',
    },
    summary: {
      file: 'File',
      firmware: 'Software version',
      board: 'Device',
      notInFile: 'not in file',
      // Shares the plural helper with Dutch, so 1 gives '1 line' and 250 gives '250 lines'. The
      // function must keep the same single parameter as in the other languages, because the caller
      // does not know which one it gets.
      lines: (count) => `${count} ${plural(count, 'line', 'lines')}`,
      lineEndings: {
        crlf: 'CRLF line endings',
        cr: 'CR line endings',
        lf: 'LF line endings',
        mixed: 'mixed line endings',
        none: 'no line endings',
      },
    },
    tabs: {
      topology: 'Topology',
    },
  },
});
