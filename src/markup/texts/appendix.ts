/*
 * Holds the words of the technical appendix in three languages, together with the collector names
 * shown in its status table. Those names come from the shared collector messages and are extended
 * with the PowerShell cmdlet where a collector has one in the table, so the shared texts
 * themselves stay free of cmdlets. Fixed texts are plain strings; texts that depend on a count or
 * on the presence of call data are functions, which the caller runs when it builds the page. The
 * collector names are prepared once, when the module loads.
 */
import { collectorMessages } from '../../core/messages/logic/collectors';
import { defineMessages, plural, pluralFr } from '../../core/messages/table';
import { capitalised } from '../../core/text';
import { entryOf } from '../../core/values';

/** Of the collectors that are one cmdlet. */
const CMDLETS: Readonly<Record<string, string>> = {
  tenant: 'Get-CsTenant',
  resourceAccounts: 'Get-CsOnlineApplicationInstance',
  autoAttendants: 'Get-CsAutoAttendant',
  schedules: 'Get-CsOnlineSchedule',
  autoAttendantHolidays: 'Get-CsAutoAttendantHolidays',
  callQueues: 'Get-CsCallQueue',
  phoneNumbers: 'Get-CsPhoneNumberAssignment',
  users: 'Get-CsOnlineUser',
  civicAddresses: 'Get-CsOnlineLisCivicAddress',
  emergencyLocations: 'Get-CsOnlineLisLocation',
  gateways: 'Get-CsOnlinePSTNGateway',
  voiceRoutes: 'Get-CsOnlineVoiceRoute',
  dialPlans: 'Get-CsTenantDialPlan',
};

/**
 * Keeps the keys and their order and changes only the names: "users" gets its capitalised name
 * followed by " (Get-CsOnlineUser)". The order matters, because a test compares the keys of the
 * Dutch result with the list of collectors one by one.
 */
function withCmdlets<Name extends string>(names: Readonly<Record<Name, string>>): Record<Name, string> {
  const rows = Object.entries<string>(names).map(([collector, name]) => {
    // The table of cmdlets is keyed by plain strings, so a new or misspelled collector gives no
    // compile error there. Its row then shows the name alone, without brackets.
    const cmdlet = entryOf(CMDLETS, collector);
    return [collector, capitalised(name) + (cmdlet ? ` (${cmdlet})` : '')];
  });
  // The rows are typed as plain string arrays, so the compiler does not check that the result has
  // every name. That holds because the mapping above returns exactly one row for each entry and
  // leaves its key as it was.
  return Object.fromEntries(rows);
}

/**
 * Pairs of a term and its explanation, in reading order. Naming the type makes the compiler reject
 * an entry with a missing or a third part.
 */
type ReadingGuide = readonly (readonly [term: string, explanation: string])[];

/**
 * The Dutch functions spell out their parameter types, while French and English leave them to be
 * inferred. A new text with a parameter therefore needs its type in the Dutch block, and a
 * counterpart in the other two.
 */
export const appendixMessages = defineMessages({
  nl: {
    title: 'Bijlage: bron en volledigheid',
    desc: 'Waar de gegevens vandaan komen, wat wel en niet werd opgehaald, en hoe u de cijfers leest.',
    eyebrow: 'Technische bijlage',
    sourceInfo: 'Broninformatie',
    source: 'Bron',
    tenant: 'Tenant',
    snapshot: 'Momentopname',
    snapshotId: 'Snapshot-ID',
    generatedBy: 'Gegenereerd door',
    completeness: 'Volledigheid',
    privacy: 'Privacy',
    demoSource: 'Demogegevens (geen echte tenant)',
    psSource: 'MicrosoftTeams PowerShell-module, interactieve beheerderssessie',
    // Only the noun follows the count; "mislukt" fits both, as in "1 collector mislukt" and "2
    // collectors mislukt".
    failed: (count: number) => `${count} ${plural(count, 'collector', 'collectors')} mislukt`,
    complete: 'Volledig',
    privacyNote: 'Persoonsgegevens (namen, e-mailadressen, nummers) zijn in dit rapport gemaskeerd.',
    howToRead: 'Zo leest u dit rapport',
    // Whether the report has call data changes only the list of what it lacks. With calls the list
    // ends in "en wachttijden"; without them it ends in ", wachttijden en belvolumes", because the
    // volumes are then missing too.
    read: (hasCalls: boolean): ReadingGuide => [
      [
        'Geëxporteerde configuratie',
        'alles in de secties is de configuratie zoals Teams ze meldde op het ogenblik van de momentopname.',
      ],
      ['Afgeleide inzichten', 'de controles, het belcircuit en de scores zijn uit die configuratie berekend.'],
      [
        'Geen livemeting',
        `bereikbaarheid van SBC's, beschikbaarheid van agents${hasCalls ? ' en wachttijden' : ', wachttijden en belvolumes'} staan niet in dit rapport; daarvoor zijn de Teams-rapporten of de call records van Graph nodig.`,
      ],
      ['“Open” ≠ bereikbaar', 'openingsuren zeggen wat de configuratie doet, niet of er iemand opneemt.'],
    ],
    statusPerCollector: 'Status per collector',
    headers: ['Collector', 'Status', 'Melding'],
    failedBadge: 'Mislukt',
    okBadge: 'OK',
    footnote:
      'Een mislukte collector maakt de betrokken sectie onvolledig en zet de bijbehorende controles op “niet beoordeeld”. Bij het vergelijken van exports wordt die sectie overgeslagen, zodat ontbrekende gegevens nooit als verwijdering verschijnen.',
    collectors: withCmdlets(collectorMessages.nl),
  },
  fr: {
    title: 'Annexe\u00a0: source et exhaustivité',
    desc: "D'où viennent les données, ce qui a été récupéré ou non, et comment lire les chiffres.",
    eyebrow: 'Annexe technique',
    sourceInfo: 'Informations sur la source',
    source: 'Source',
    tenant: 'Tenant',
    snapshot: 'Instantané',
    snapshotId: "ID de l'instantané",
    generatedBy: 'Généré par',
    completeness: 'Exhaustivité',
    privacy: 'Confidentialité',
    demoSource: 'Données de démonstration (tenant fictif)',
    psSource: "Module PowerShell MicrosoftTeams, session d'administration interactive",
    // French has a plural helper of its own because it writes the singular after 0 as well as
    // after 1. "En échec" does not change with the number.
    failed: (count) => `${count} ${pluralFr(count, 'collecteur', 'collecteurs')} en échec`,
    complete: 'Complète',
    privacyNote: 'Les données personnelles (noms, adresses e-mail, numéros) sont masquées dans ce rapport.',
    howToRead: 'Comment lire ce rapport',
    // The list must tell the same as the Dutch one, entry by entry. The non-breaking spaces keep a
    // semicolon or a guillemet from ending up on a line apart from its word.
    read: (hasCalls) => [
      [
        'Configuration exportée',
        "tout le contenu des sections est la configuration telle que Teams l'a communiquée au moment de l'instantané.",
      ],
      [
        'Analyses dérivées',
        "les contrôles, le circuit d'appel et les scores sont calculés à partir de cette configuration.",
      ],
      [
        'Pas de mesure en direct',
        `la joignabilité des SBC, la disponibilité des agents${hasCalls ? " et les temps d'attente" : ", les temps d'attente et les volumes d'appels"} ne figurent pas dans ce rapport\u00a0; il faut pour cela les rapports Teams ou les call records de Graph.`,
      ],
      [
        '«\u00a0Ouvert\u00a0» ≠ joignable',
        "les heures d'ouverture indiquent ce que fait la configuration, pas si quelqu'un décroche.",
      ],
    ],
    statusPerCollector: 'État par collecteur',
    headers: ['Collecteur', 'État', 'Message'],
    failedBadge: 'Échec',
    okBadge: 'OK',
    footnote:
      "Un collecteur en échec rend la section concernée incomplète et fait passer les contrôles liés à «\u00a0non évalué\u00a0». Lors d'une comparaison d'exports, cette section est ignorée, de sorte que des données manquantes n'apparaissent jamais comme une suppression.",
    collectors: withCmdlets(collectorMessages.fr),
  },
  en: {
    title: 'Appendix: source and completeness',
    desc: 'Where the data comes from, what was and was not collected, and how to read the figures.',
    eyebrow: 'Technical appendix',
    sourceInfo: 'Source information',
    source: 'Source',
    tenant: 'Tenant',
    snapshot: 'Snapshot',
    snapshotId: 'Snapshot ID',
    generatedBy: 'Generated by',
    completeness: 'Completeness',
    privacy: 'Privacy',
    demoSource: 'Demo data (not a real tenant)',
    psSource: 'MicrosoftTeams PowerShell module, interactive admin session',
    // The count is put in front by the text itself, so a caller that adds its own would show it
    // twice.
    failed: (count) => `${count} ${plural(count, 'collector', 'collectors')} failed`,
    complete: 'Complete',
    privacyNote: 'Personal data (names, e-mail addresses, numbers) is masked in this report.',
    howToRead: 'How to read this report',
    // The conditional covers the whole tail of the list and not just the last item, because the
    // joining word moves: "agent availability and waiting times" with calls, "agent availability,
    // waiting times and call volumes" without.
    read: (hasCalls) => [
      [
        'Exported configuration',
        'everything in the sections is the configuration as Teams reported it at the moment of the snapshot.',
      ],
      ['Derived insights', 'the checks, the call circuit and the scores are calculated from that configuration.'],
      [
        'No live measurement',
        `SBC reachability, agent availability${hasCalls ? ' and waiting times' : ', waiting times and call volumes'} are not in this report; they need the Teams reports or the Graph call records.`,
      ],
      ['“Open” ≠ reachable', 'business hours say what the configuration does, not whether anyone answers.'],
    ],
    statusPerCollector: 'Status per collector',
    headers: ['Collector', 'Status', 'Message'],
    failedBadge: 'Failed',
    okBadge: 'OK',
    footnote:
      'A failed collector makes the affected section incomplete and sets the related checks to “not assessed”. When exports are compared that section is skipped, so missing data never shows up as a removal.',
    collectors: withCmdlets(collectorMessages.en),
  },
});
