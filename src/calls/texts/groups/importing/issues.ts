/*
 * Turns the issue codes of an import into sentences in three languages, covering files that cannot
 * be read, rows that are skipped or changed, and doubts about dates, tenant or completeness. Each
 * entry is a function over the named arguments of the issue, including the fixed sentences, so
 * codedText can look up a code and call the result without knowing which kind it is. The argument
 * names are thus a contract between whatever records an issue and the sentence here. An argument
 * is a string or a number, so lists such as fields and columns have to be joined into text
 * beforehand.
 */
import { defineMessages, plural, pluralFr } from '../../../../core/messages/table';
import { RETENTION_DAYS } from '../../../dataset/retention';
import type { TextArgs } from '../../codedText';

/**
 * Renaming a code leaves records that hold the old one without a sentence, as codedText then
 * returns undefined. Where verb or participle changes with the count, it goes into the plural call
 * with the noun: 1 gives "1 time does not exist", 2 gives "2 times do not exist". French
 * powerbi-escape-removed chooses twice because fixed words separate noun and participle. In
 * zip-refused the reason comes last, so one that ends in a full stop yields two, which codedText
 * reduces to one. The 4,900 limit is typed with each language's own separator, whereas max and
 * rows print exactly as passed.
 */
export const issueMessages = defineMessages({
  nl: {
    issue: {
      'empty-file': () => 'Het bestand is leeg.',
      'binary-file': () => 'Dit is geen tekstbestand.',
      'no-header': () => 'Geen kolomkoppen gevonden.',
      'graph-error': ({ error }: TextArgs) =>
        `Microsoft Graph antwoordde met een fout (${error}): het bestand bevat geen oproepen. Vraag ze opnieuw op.`,
      'no-graph-items': () => 'Dit JSON-bestand bevat geen oproepen van Microsoft Graph.',
      'unterminated-quote': ({ line }: TextArgs) => `Aanhalingsteken niet afgesloten (vanaf regel ${line}).`,
      'ragged-rows': ({ count }: TextArgs) =>
        `${count} ${plural(count, 'rij', 'rijen')} met een afwijkend aantal kolommen.`,
      'too-many-rows': ({ max }: TextArgs) => `Meer dan ${max} rijen — import gestopt.`,
      'aggregate-refused': ({ columns }: TextArgs) =>
        `Geaggregeerde gegevens (${columns}) — dit zijn geen individuele oproepen en worden niet geïmporteerd.`,
      'missing-required': ({ fields }: TextArgs) => `Verplicht veld niet gekoppeld: ${fields}.`,
      'missing-essential': ({ fields }: TextArgs) =>
        `Niet aanwezig: ${fields}. Wat daarvan afhangt, is niet te reconstrueren.`,
      'unparsable-time': ({ count }: TextArgs) =>
        `${count} ${plural(count, 'rij', 'rijen')} met onleesbare starttijd overgeslagen.`,
      'ambiguous-date-format': () => 'Datumnotatie dubbelzinnig (dag/maand of maand/dag): kies de juiste volgorde.',
      'nonexistent-local-time': ({ count }: TextArgs) =>
        `${count} ${plural(count, 'tijd bestaat', 'tijden bestaan')} niet in deze tijdzone (zomertijdsprong).`,
      'ambiguous-local-time': ({ count }: TextArgs) =>
        `${count} ${plural(count, 'tijd komt', 'tijden komen')} twee keer voor (wintertijd); de eerste is gekozen.`,
      'tenant-mismatch': () => 'Het bestand hoort bij een andere tenant dan deze klant — niet geïmporteerd.',
      'tenant-unknown': () => 'De tenant blijkt niet uit het bestand: bevestig dat het van deze klant komt.',
      'possible-truncation': ({ rows }: TextArgs) =>
        `${rows} rijen = bekende exportlimiet: mogelijk afgekapt zonder melding.`,
      'agent-data-withheld': ({ count }: TextArgs) =>
        `${count} beantwoorde ${plural(count, 'oproep', 'oproepen')} zonder agentnaam: mogelijk geen rechten of de bekende limiet van 4.900 agentrecords.`,
      'next-page-missing': () => 'De laatste Graph-pagina heeft een @odata.nextLink: er ontbreken pagina’s.',
      'no-sessions': ({ count }: TextArgs) =>
        `${count} ${plural(count, 'call record', 'call records')} zonder sessies: daaruit volgt geen journey. Haal ze op met $expand=sessions.`,
      'zip-entry-skipped': ({ name, reason }: TextArgs) => `${name} overgeslagen (${reason}).`,
      'zip-refused': ({ reason }: TextArgs) => `ZIP geweigerd: ${reason}.`,
      'duplicates-skipped': ({ count }: TextArgs) => `${count} dubbele ${plural(count, 'rij', 'rijen')} overgeslagen.`,
      'records-updated': ({ count }: TextArgs) =>
        `${count} ${plural(count, 'rij', 'rijen')} bijgewerkt met nieuwere gegevens.`,
      'older-version-ignored': ({ count }: TextArgs) =>
        `${count} ${plural(count, 'rij', 'rijen')} genegeerd: er staat al een nieuwere versie.`,
      'earlier-import-stays': () =>
        `De eerdere import van dit bestand blijft staan tot je die verwijdert: met deze datums zouden er minder oproepen in de laatste ${RETENTION_DAYS} dagen overblijven.`,
      'rows-outside-retention': ({ count }: TextArgs) =>
        `${count} ${plural(count, 'rij', 'rijen')} ouder dan ${RETENTION_DAYS} dagen niet bewaard.`,
      'powerbi-escape-removed': ({ count }: TextArgs) =>
        `${count} ${plural(count, 'Power BI-escape', 'Power BI-escapes')} (') verwijderd.`,
      'pstn-number-roles-ambiguous': () =>
        'Microsoft beschrijft “Caller ID” en “Destination Number” tegenstrijdig; de app wijst geen rol toe.',
      'no-call-identifier': () =>
        'Geen call-ID-kolom: legs worden alleen op identieke starttijd gegroepeerd (hypothese).',
      'demo-data': () => 'Synthetische demogegevens.',
    },
  },
  fr: {
    issue: {
      'empty-file': () => 'Le fichier est vide.',
      'binary-file': () => "Ce n'est pas un fichier texte.",
      'no-header': () => 'Aucun en-tête de colonne trouvé.',
      'graph-error': ({ error }) =>
        `Microsoft Graph a répondu par une erreur (${error}) : le fichier ne contient aucun appel. Relancez la requête.`,
      'no-graph-items': () => "Ce fichier JSON ne contient pas d'appels de Microsoft Graph.",
      'unterminated-quote': ({ line }) => `Guillemet non fermé (à partir de la ligne ${line}).`,
      'ragged-rows': ({ count }) =>
        `${count} ${pluralFr(count, 'ligne', 'lignes')} avec un nombre de colonnes différent.`,
      'too-many-rows': ({ max }) => `Plus de ${max} lignes — import arrêté.`,
      'aggregate-refused': ({ columns }) =>
        `Données agrégées (${columns}) — ce ne sont pas des appels individuels, elles ne sont pas importées.`,
      'missing-required': ({ fields }) => `Champ obligatoire non associé : ${fields}.`,
      'missing-essential': ({ fields }) => `Absent : ${fields}. Ce qui en dépend ne peut pas être reconstitué.`,
      'unparsable-time': ({ count }) =>
        `${count} ${pluralFr(count, 'ligne ignorée', 'lignes ignorées')} : heure de début illisible.`,
      'ambiguous-date-format': () => 'Ordre de date ambigu (jour/mois ou mois/jour) : choisissez le bon.',
      'nonexistent-local-time': ({ count }) =>
        `${count} ${pluralFr(count, 'heure inexistante', 'heures inexistantes')} dans ce fuseau (passage à l'heure d'été).`,
      'ambiguous-local-time': ({ count }) =>
        `${count} ${pluralFr(count, 'heure', 'heures')} en double (passage à l'heure d'hiver) ; la première est retenue.`,
      'tenant-mismatch': () => 'Le fichier appartient à un autre tenant que celui de ce client — non importé.',
      'tenant-unknown': () => "Le fichier n'indique pas le tenant : confirmez qu'il provient de ce client.",
      'possible-truncation': ({ rows }) =>
        `${rows} lignes = une limite d'export connue : peut-être tronqué sans avertissement.`,
      'agent-data-withheld': ({ count }) =>
        `${count} ${pluralFr(count, 'appel pris', 'appels pris')} sans nom d'agent : peut-être un manque de droits ou la limite connue de 4 900 enregistrements d'agent.`,
      'next-page-missing': () => 'La dernière page Graph contient un @odata.nextLink : il manque des pages.',
      'no-sessions': ({ count }) =>
        `${count} ${pluralFr(count, 'call record', 'call records')} sans sessions : aucun parcours n'en découle. Récupérez-les avec $expand=sessions.`,
      'zip-entry-skipped': ({ name, reason }) => `${name} ignoré (${reason}).`,
      'zip-refused': ({ reason }) => `ZIP refusé : ${reason}.`,
      'duplicates-skipped': ({ count }) =>
        `${count} ${pluralFr(count, 'ligne en double ignorée', 'lignes en double ignorées')}.`,
      'records-updated': ({ count }) =>
        `${count} ${pluralFr(count, 'ligne mise', 'lignes mises')} à jour avec des données plus récentes.`,
      'older-version-ignored': ({ count }) =>
        `${count} ${pluralFr(count, 'ligne ignorée', 'lignes ignorées')} : une version plus récente est déjà enregistrée.`,
      'earlier-import-stays': () =>
        `L'import précédent de ce fichier reste en place tant que vous ne l'avez pas supprimé : avec ces dates, il resterait moins d'appels dans les ${RETENTION_DAYS} derniers jours.`,
      'rows-outside-retention': ({ count }) =>
        `${count} ${pluralFr(count, 'ligne non conservée', 'lignes non conservées')} : plus de ${RETENTION_DAYS} jours.`,
      'powerbi-escape-removed': ({ count }) =>
        `${count} ${pluralFr(count, 'échappement', 'échappements')} Power BI (') ${pluralFr(count, 'supprimé', 'supprimés')}.`,
      'pstn-number-roles-ambiguous': () =>
        "Microsoft décrit « Caller ID » et « Destination Number » de façon contradictoire ; l'application n'attribue aucun rôle.",
      'no-call-identifier': () =>
        "Pas de colonne d'ID d'appel : les segments sont regroupés uniquement par heure de début identique (hypothèse).",
      'demo-data': () => 'Données de démo synthétiques.',
    },
  },
  en: {
    issue: {
      'empty-file': () => 'The file is empty.',
      'binary-file': () => 'This is not a text file.',
      'no-header': () => 'No column headers found.',
      'graph-error': ({ error }) =>
        `Microsoft Graph answered with an error (${error}): the file holds no calls. Request them again.`,
      'no-graph-items': () => 'This JSON file holds no calls from Microsoft Graph.',
      'unterminated-quote': ({ line }) => `Unclosed quote (from line ${line}).`,
      'ragged-rows': ({ count }) => `${count} ${plural(count, 'row', 'rows')} with a different number of columns.`,
      'too-many-rows': ({ max }) => `More than ${max} rows — import stopped.`,
      'aggregate-refused': ({ columns }) =>
        `Aggregated data (${columns}) — these are not individual calls and are not imported.`,
      'missing-required': ({ fields }) => `Required field not mapped: ${fields}.`,
      'missing-essential': ({ fields }) => `Not present: ${fields}. What depends on it cannot be reconstructed.`,
      'unparsable-time': ({ count }) =>
        `${count} ${plural(count, 'row', 'rows')} with an unreadable start time skipped.`,
      'ambiguous-date-format': () => 'Ambiguous date order (day/month or month/day): pick the right one.',
      'nonexistent-local-time': ({ count }) =>
        `${count} ${plural(count, 'time does', 'times do')} not exist in this zone (spring forward).`,
      'ambiguous-local-time': ({ count }) =>
        `${count} ${plural(count, 'time occurs', 'times occur')} twice (fall back); the first is used.`,
      'tenant-mismatch': () => 'The file belongs to a different tenant than this customer — not imported.',
      'tenant-unknown': () => 'The tenant does not follow from the file: confirm it comes from this customer.',
      'possible-truncation': ({ rows }) => `${rows} rows = a known export limit: possibly cut off without notice.`,
      'agent-data-withheld': ({ count }) =>
        `${count} answered ${plural(count, 'call', 'calls')} without an agent name: possibly no permission or the known limit of 4,900 agent records.`,
      'next-page-missing': () => 'The last Graph page has an @odata.nextLink: pages are missing.',
      'no-sessions': ({ count }) =>
        `${count} ${plural(count, 'call record', 'call records')} without sessions: no journey follows from ${plural(count, 'it', 'them')}. Fetch the sessions with $expand=sessions.`,
      'zip-entry-skipped': ({ name, reason }) => `${name} skipped (${reason}).`,
      'zip-refused': ({ reason }) => `ZIP refused: ${reason}.`,
      'duplicates-skipped': ({ count }) => `${count} duplicate ${plural(count, 'row', 'rows')} skipped.`,
      'records-updated': ({ count }) => `${count} ${plural(count, 'row', 'rows')} updated with newer data.`,
      'older-version-ignored': ({ count }) =>
        `${count} ${plural(count, 'row', 'rows')} ignored: a newer version is already stored.`,
      'earlier-import-stays': () =>
        `The earlier import of this file stays until you delete it: with these dates, fewer calls would be left in the last ${RETENTION_DAYS} days.`,
      'rows-outside-retention': ({ count }) =>
        `${count} ${plural(count, 'row', 'rows')} older than ${RETENTION_DAYS} days not kept.`,
      'powerbi-escape-removed': ({ count }) =>
        `${count} ${plural(count, 'Power BI escape', 'Power BI escapes')} (') removed.`,
      'pstn-number-roles-ambiguous': () =>
        'Microsoft describes “Caller ID” and “Destination Number” inconsistently; the app assigns no role.',
      'no-call-identifier': () => 'No call ID column: legs are grouped only on identical start time (hypothesis).',
      'demo-data': () => 'Synthetic demo data.',
    },
  },
});
