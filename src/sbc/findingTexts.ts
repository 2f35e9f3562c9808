/*
 * Words the problems found while reading an SBC configuration in Dutch, French and English, and
 * turns one stored issue into a sentence. An issue carries just a code and its facts, so the
 * language is chosen when it is shown and not when the file is imported. `issueText` receives the
 * texts of one language, picks the function that belongs to the issue's code and calls it with the
 * table, the line and the arguments. Counted nouns and verbs go through `plural` in Dutch and
 * English and through `pluralFr` in French. The three language blocks must keep the same codes and
 * read the same argument names, or one language would show different facts.
 */
import { defineMessages, plural, pluralFr } from '../core/messages/table';
import { entryOf } from '../core/values';
import type { SbcIssue, SbcIssueArgs, SbcIssueCode, SbcIssueLevel } from './record';

/**
 * What a text function can draw on. The code is left out because it has already chosen the
 * function, and the level because its word comes from `levels`. Each function destructures just
 * the facts that its sentence names, so a fact added here reaches a sentence only when that
 * sentence is changed too, in the three languages.
 */
interface IssueFacts {
  /**
   * Absent for a finding about the whole file, such as 'empty-file'. Texts that name a table
   * insert it without a check, so an issue with such a code must carry one, or the sentence reads
   * "Table undefined". The exception is 'unparsable-line', which may concern a line outside a
   * table: with `SRD` it gives "Line not understood in SRD; skipped.", and without a table "Line
   * not understood; skipped."
   */
  readonly table?: string;
  /**
   * Where the finding itself is. The sentence for 'duplicate-param' points to another line, that
   * of the first occurrence, and takes it from `a.first`; mixing up the two would send the reader
   * to the repeat instead of the original.
   */
  readonly line?: number;
  /**
   * Facts that depend on the code, present even when the issue has none because `issueText` then
   * passes an empty object. The compiler does not tie a code to its keys here, so whoever raises
   * an issue must supply the names that its text reads. One name can mean different things:
   * `found` is a number of values in 'too-many-values', but a table name in 'end-mismatch' and
   * 'row-table-mismatch'. With table `Odd`, index 0, `found` 2 and `expected` 1, the English text
   * starts "Odd 0: 2 values for 1 column."
   */
  readonly a: SbcIssueArgs;
}

/**
 * The shape that one language must fill. Both maps are full records, not partial ones, so a new
 * level or code in the record types is a type error here until it has been worded in each
 * language. That check covers the codes of the present program; an issue read back from storage
 * can still hold another one, which is why the lookup in `issueText` has a fallback.
 */
interface FindingTexts {
  /**
   * The word for a level stands apart from the sentences: `issueText` returns no level, so a
   * caller that wants to show it has to read it here. For `warning` that is "Waarschuwing",
   * "Avertissement" or "Warning". The keys are the stored values and must not be translated.
   */
  readonly levels: Readonly<Record<SbcIssueLevel, string>>;
  /**
   * Fixed sentences are functions as well, so that the caller can treat the entries alike. In the
   * templates, `\\${table}` prints one backslash and then the name, as in `[ \SRD ]`, the way an
   * end mark looks in the file; `$1$` is literal text, since no brace follows the dollar sign.
   * 'unresolved-ref' has two sentences: with `targetPresent` set, the target table exists but has
   * no such row, and otherwise the table itself is not in the file. 'secret-masked' gets a count
   * and no value, so the sentence cannot repeat what was masked.
   */
  readonly text: Readonly<Record<SbcIssueCode, (facts: IssueFacts) => string>>;
}

/** What the reader found in a file, as the screens and the report word it. */
export const FINDING_TEXT = defineMessages<{ readonly issues: FindingTexts }>({
  nl: {
    issues: {
      levels: {
        error: 'Fout',
        warning: 'Waarschuwing',
        info: 'Info',
      },
      text: {
        'empty-file': () => 'Het bestand is leeg.',
        'binary-file': () =>
          'Dit lijkt geen tekstbestand (binaire inhoud). Een AudioCodes .ini-export is gewone tekst.',
        'no-ini-content': () => 'Er zijn geen secties, parameters of tabellen in ini-syntaxis gevonden.',
        'unknown-table': ({ table }) =>
          `Tabel ${table} is niet bekend in deze app. De inhoud wordt ruw getoond, zonder interpretatie.`,
        'no-format': ({ table }) =>
          `Tabel ${table} heeft geen FORMAT-regel. De kolomnamen zijn onbekend; waarden worden getoond als #1, #2…`,
        'format-not-first': ({ table }) =>
          `Tabel ${table} heeft een FORMAT-regel na de eerste rij, of meer dan één. De laatste geldt voor de rijen erna.`,
        'format-duplicate-column': ({ table, a }) =>
          `Kolom ${a.column} staat twee keer in de FORMAT van ${table}. De tweede wordt apart bewaard.`,
        'no-end-mark': ({ table }) =>
          `Tabel ${table} heeft geen eindmarkering [ \\${table} ]. Het bestand is mogelijk afgekapt; de tabel loopt tot de volgende sectie.`,
        'end-without-start': ({ table }) => `Eindmarkering voor ${table} zonder bijbehorende tabel.`,
        'end-mismatch': ({ table, a }) =>
          `Tabel ${table} wordt afgesloten met [ \\${a.found} ]. De namen komen niet overeen.`,
        'row-table-mismatch': ({ table, a }) =>
          `Rij begint met “${a.found}” maar staat in tabel ${table}. Ze wordt bij ${table} geteld.`,
        'row-bad-index': ({ table }) => `Rij zonder index in tabel ${table}.`,
        'too-many-values': ({ table, a }) =>
          `${table} ${a.index}: ${a.found} ${plural(a.found, 'waarde', 'waarden')} voor ${a.expected} ${plural(a.expected, 'kolom', 'kolommen')}. De extra waarden worden apart bij het object bewaard.`,
        'too-few-values': ({ table, a }) =>
          `${table} ${a.index}: ${a.found} ${plural(a.found, 'waarde', 'waarden')} voor ${a.expected} ${plural(a.expected, 'kolom', 'kolommen')}. Ontbrekende kolommen zijn gemarkeerd als “ontbreekt in rij”.`,
        'unterminated-statement': ({ table }) =>
          `Een rij of FORMAT in ${table} eindigt niet op “;”. Ze is gelezen tot de volgende regel en kan onvolledig zijn.`,
        'unclosed-quote': ({ table }) =>
          `Niet-gesloten aanhalingsteken in ${table}. De rest van de rij is als één waarde gelezen.`,
        'duplicate-index': ({ table, a }) =>
          `Index ${a.index} komt meer dan eens voor in ${table}. Beide rijen worden getoond; welke het apparaat gebruikt, is niet af te leiden.`,
        'duplicate-table': ({ table }) => `Tabel ${table} komt meer dan eens voor in het bestand.`,
        'duplicate-param': ({ a }) => `Parameter ${a.name} komt meer dan eens voor (eerst op regel ${a.first}).`,
        'unparsable-line': ({ table }) => `Regel niet begrepen${table ? ` in ${table}` : ''}; overgeslagen.`,
        'unresolved-ref': ({ table, a }) =>
          a.targetPresent
            ? `${table} ${a.index}: ${a.field} = “${a.value}”, maar er is geen ${a.target} met die naam/index gevonden.`
            : `${table} ${a.index}: ${a.field} = “${a.value}”, maar tabel ${a.target} staat niet in dit bestand.`,
        'case-only-ref': ({ table, a }) =>
          `${table} ${a.index}: ${a.field} = “${a.value}” past alleen op ${a.target} als hoofdletters genegeerd worden.`,
        'routing-order-differs': () =>
          'De IP-to-IP-regels staan niet in oplopende indexvolgorde. Ze worden getoond in de volgorde van het bestand; de volgorde op het apparaat is uit dit bestand niet af te leiden.',
        'secret-masked': ({ a }) =>
          `${a.count} ${plural(a.count, 'gevoelige waarde', 'gevoelige waarden')} (wachtwoorden, sleutels, versluierde $1$-waarden) ${plural(a.count, 'is', 'zijn')} gemaskeerd.`,
      },
    },
  },
  fr: {
    issues: {
      levels: {
        error: 'Erreur',
        warning: 'Avertissement',
        info: 'Info',
      },
      text: {
        'empty-file': () => 'Le fichier est vide.',
        'binary-file': () =>
          'Ceci ne ressemble pas à un fichier texte (contenu binaire). Un export .ini AudioCodes est du texte brut.',
        'no-ini-content': () => 'Aucune section, aucun paramètre ni aucune table en syntaxe ini n’a été trouvé.',
        'unknown-table': ({ table }) =>
          `La table ${table} est inconnue de cette application. Son contenu est affiché brut, sans interprétation.`,
        'no-format': ({ table }) =>
          `La table ${table} n’a pas de ligne FORMAT. Les noms des colonnes sont inconnus ; les valeurs sont affichées comme #1, #2…`,
        'format-not-first': ({ table }) =>
          `La table ${table} a une ligne FORMAT après la première ligne, ou en a plusieurs. La dernière s’applique aux lignes qui la suivent.`,
        'format-duplicate-column': ({ table, a }) =>
          `La colonne ${a.column} figure deux fois dans le FORMAT de la table ${table}. La seconde est conservée à part.`,
        'no-end-mark': ({ table }) =>
          `La table ${table} n’a pas de marque de fin [ \\${table} ]. Le fichier est peut-être tronqué ; la table court jusqu’à la section suivante.`,
        'end-without-start': ({ table }) => `Marque de fin pour ${table} sans table correspondante.`,
        'end-mismatch': ({ table, a }) =>
          `La table ${table} est fermée par [ \\${a.found} ]. Les noms ne correspondent pas.`,
        'row-table-mismatch': ({ table, a }) =>
          `La ligne commence par “${a.found}” mais se trouve dans la table ${table}. Elle est comptée dans ${table}.`,
        'row-bad-index': ({ table }) => `Ligne sans index dans la table ${table}.`,
        'too-many-values': ({ table, a }) =>
          `${table} ${a.index} : ${a.found} ${pluralFr(a.found, 'valeur', 'valeurs')} pour ${a.expected} ${pluralFr(a.expected, 'colonne', 'colonnes')}. Les valeurs en trop sont conservées à part sur l’objet.`,
        'too-few-values': ({ table, a }) =>
          `${table} ${a.index} : ${a.found} ${pluralFr(a.found, 'valeur', 'valeurs')} pour ${a.expected} ${pluralFr(a.expected, 'colonne', 'colonnes')}. Les colonnes manquantes sont marquées “absent de la ligne”.`,
        'unterminated-statement': ({ table }) =>
          `Une ligne ou un FORMAT de la table ${table} ne se termine pas par “;”. La lecture s’est arrêtée à la ligne suivante et peut être incomplète.`,
        'unclosed-quote': ({ table }) =>
          `Guillemet non fermé dans ${table}. Le reste de la ligne a été lu comme une seule valeur.`,
        'duplicate-index': ({ table, a }) =>
          `L’index ${a.index} figure plusieurs fois dans ${table}. Les deux lignes sont affichées ; impossible de savoir laquelle l’appareil utilise.`,
        'duplicate-table': ({ table }) => `La table ${table} figure plusieurs fois dans le fichier.`,
        'duplicate-param': ({ a }) => `Le paramètre ${a.name} figure plusieurs fois (d’abord à la ligne ${a.first}).`,
        'unparsable-line': ({ table }) => `Ligne non comprise${table ? ` dans ${table}` : ''} ; ignorée.`,
        'unresolved-ref': ({ table, a }) =>
          a.targetPresent
            ? `${table} ${a.index} : ${a.field} = “${a.value}”, mais aucun ${a.target} de ce nom/index n’a été trouvé.`
            : `${table} ${a.index} : ${a.field} = “${a.value}”, mais la table ${a.target} n’est pas dans ce fichier.`,
        'case-only-ref': ({ table, a }) =>
          `${table} ${a.index} : ${a.field} = “${a.value}” ne correspond à ${a.target} que si la casse est ignorée.`,
        'routing-order-differs': () =>
          'Les règles IP-to-IP ne sont pas dans l’ordre croissant des index. Elles sont affichées dans l’ordre du fichier ; l’ordre d’évaluation sur l’appareil ne peut pas en être déduit.',
        'secret-masked': ({ a }) =>
          `${a.count} ${pluralFr(a.count, 'valeur sensible', 'valeurs sensibles')} (mots de passe, clés, valeurs $1$ obscurcies) ${pluralFr(a.count, 'est masquée', 'sont masquées')}.`,
      },
    },
  },
  en: {
    issues: {
      levels: {
        error: 'Error',
        warning: 'Warning',
        info: 'Info',
      },
      text: {
        'empty-file': () => 'The file is empty.',
        'binary-file': () =>
          'This does not look like a text file (binary content). An AudioCodes .ini export is plain text.',
        'no-ini-content': () => 'No sections, parameters or tables in ini syntax were found.',
        'unknown-table': ({ table }) =>
          `Table ${table} is not known to this app. Its content is shown raw, without interpretation.`,
        'no-format': ({ table }) =>
          `Table ${table} has no FORMAT line. Column names are unknown; values are shown as #1, #2…`,
        'format-not-first': ({ table }) =>
          `Table ${table} has a FORMAT line after the first row, or more than one. The last one applies to the rows after it.`,
        'format-duplicate-column': ({ table, a }) =>
          `Column ${a.column} appears twice in the FORMAT of ${table}. The second one is kept separately.`,
        'no-end-mark': ({ table }) =>
          `Table ${table} has no end mark [ \\${table} ]. The file may be truncated; the table runs until the next section.`,
        'end-without-start': ({ table }) => `End mark for ${table} without a matching table.`,
        'end-mismatch': ({ table, a }) => `Table ${table} is closed with [ \\${a.found} ]. The names do not match.`,
        'row-table-mismatch': ({ table, a }) =>
          `Row starts with “${a.found}” but is inside table ${table}. It is counted under ${table}.`,
        'row-bad-index': ({ table }) => `Row without an index in table ${table}.`,
        'too-many-values': ({ table, a }) =>
          `${table} ${a.index}: ${a.found} ${plural(a.found, 'value', 'values')} for ${a.expected} ${plural(a.expected, 'column', 'columns')}. The extra values are kept separately on the object.`,
        'too-few-values': ({ table, a }) =>
          `${table} ${a.index}: ${a.found} ${plural(a.found, 'value', 'values')} for ${a.expected} ${plural(a.expected, 'column', 'columns')}. Missing columns are marked “missing in row”.`,
        'unterminated-statement': ({ table }) =>
          `A row or FORMAT in ${table} does not end with “;”. It was read up to the next line and may be incomplete.`,
        'unclosed-quote': ({ table }) => `Unclosed quote in ${table}. The rest of the row was read as one value.`,
        'duplicate-index': ({ table, a }) =>
          `Index ${a.index} appears more than once in ${table}. Both rows are shown; which one the device uses cannot be determined.`,
        'duplicate-table': ({ table }) => `Table ${table} appears more than once in the file.`,
        'duplicate-param': ({ a }) => `Parameter ${a.name} appears more than once (first on line ${a.first}).`,
        'unparsable-line': ({ table }) => `Line not understood${table ? ` in ${table}` : ''}; skipped.`,
        'unresolved-ref': ({ table, a }) =>
          a.targetPresent
            ? `${table} ${a.index}: ${a.field} = “${a.value}”, but no ${a.target} with that name/index was found.`
            : `${table} ${a.index}: ${a.field} = “${a.value}”, but table ${a.target} is not in this file.`,
        'case-only-ref': ({ table, a }) =>
          `${table} ${a.index}: ${a.field} = “${a.value}” only matches ${a.target} when case is ignored.`,
        'routing-order-differs': () =>
          'The IP-to-IP rules are not in ascending index order. Shown in file order; the evaluation order on the device cannot be determined from this file.',
        'secret-masked': ({ a }) =>
          `${a.count} sensitive ${plural(a.count, 'value', 'values')} (passwords, keys, obfuscated $1$ values) ${plural(a.count, 'is', 'are')} masked.`,
      },
    },
  },
});

/**
 * Gives the sentence for one issue in the language whose texts are passed in. The parameter type
 * is read off the Dutch block, but it stands for the other languages too, as they share one shape.
 * The default for `args` applies when the property is missing, so that texts can read `a.index`
 * without a check. An unknown code makes the lookup undefined, the optional call is then skipped,
 * and the bare code is returned: a reader sees 'some-code' instead of an error. A known
 * 'duplicate-table' with table `SRD` gives "Table SRD appears more than once in the file."
 */
export function issueText({ issues }: (typeof FINDING_TEXT)['nl'], { code, table, line, args = {} }: SbcIssue): string {
  // An import that a later version stored may hold a code that this one does not know.
  return entryOf(issues.text, code)?.({ table, line, a: args }) ?? code;
}
