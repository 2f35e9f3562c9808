/*
 * Holds the Dutch, French and English wording for what call data a customer's setup can offer: a
 * label per subject, a word per state and a sentence per detail code. The labels and states are
 * plain strings, while each detail is a function that fills named arguments into its sentence.
 * That function shape is what codedText expects, so a detail can be looked up by code and called
 * with the arguments the record carries. A code has to keep the same spelling in all three
 * languages and in the records that use it.
 */
import { defineMessages, plural, pluralFr } from '../../../core/messages/table';
import type { TextArgs } from '../codedText';

/**
 * Details without arguments are functions too, because codedText calls whatever it finds.
 * Arguments go in as they come: a missing at would print the word undefined, so the record must
 * carry each name its sentence uses. Number(oc) in pstn-ok drops the tail for 0, undefined and the
 * string '0', which would be truthy by itself; with oc 3 the English text ends in "· 3 OC
 * numbers". In dr-missing each count picks its own word form: 12 numbers and 1 gateway give "12 DR
 * numbers / 1 SBC configured". Detail codes start with dr where the label key is drTech.
 */
export const capabilityMessages = defineMessages({
  nl: {
    capability: {
      title: 'Mogelijkheden voor deze klant',
      keys: {
        config: 'Configuratie',
        history: 'Historische oproepdata',
        agent: 'Antwoordende agent',
        legs: 'Call-legs',
        drTech: 'Direct Routing-techniek',
        pstn: 'Calling Plan / Operator Connect',
        collector: 'Automatische collector',
        consent: 'Extra consent',
      },
      states: {
        available: 'Beschikbaar',
        partial: 'Gedeeltelijk',
        missing: 'Ontbreekt',
        'not-applicable': 'Niet van toepassing',
        'not-checked': 'Niet gecontroleerd',
        'access-denied': 'Toegang geweigerd',
        stale: 'Verouderd',
        'not-configured': 'Niet geconfigureerd',
        required: 'Vereist',
        'not-required': 'Niet nodig',
      },
      detail: {
        'config-ok': ({ at }: TextArgs) => `Snapshot van ${at}`,
        'config-partial': ({ at }: TextArgs) => `Snapshot van ${at} (gedeeltelijk)`,
        'config-none': () => 'Nog geen configuratie-export',
        'history-none': () => 'Nog niets geïmporteerd',
        'history-ok': ({ runs, at }: TextArgs) =>
          `${runs} ${plural(runs, 'import', 'imports')}, laatst uit de bron gehaald op ${at}`,
        'history-stale': ({ at }: TextArgs) => `Laatste gegevens van ${at} — ouder dan het venster`,
        'history-demo': () => 'Alleen demogegevens',
        'agent-needs-vaac': () => 'Vereist Call Flow Details (Agent Username)',
        'agent-no-column': () => 'Agent Username-kolom niet geïmporteerd',
        'agent-withheld': () => 'Agentgegevens leeg: mogelijk geen rechten of bekende limiet (≥ 4.900 agentrecords)',
        'agent-ok': () => 'Uit Agent Username (bron definieert: wie opnam)',
        'legs-ok': () => 'Leg-nummers of Direct Routing-legs aanwezig',
        'legs-none': () => 'Geen leg-informatie',
        'dr-ok': () => 'SBC, trunk en SIP-resultaten uit de export',
        'dr-not-configured': ({ oc, cp }: TextArgs) =>
          `Geen Direct Routing in de configuratie (${oc} Operator Connect, ${cp} Calling Plan) — geen eigen SBC`,
        'dr-missing': ({ numbers, gateways }: TextArgs) =>
          `${numbers} ${plural(numbers, 'DR-nummer', 'DR-nummers')} / ${gateways} ${plural(gateways, 'SBC', "SBC's")} geconfigureerd, geen DR-export geïmporteerd`,
        'dr-unknown': () => 'Geen configuratie om te weten of DR van toepassing is',
        'pstn-ok': ({ oc }: TextArgs) =>
          `Operator, duurbron en call types uit de export${Number(oc) ? ` · ${oc} ${plural(oc, 'OC-nummer', 'OC-nummers')}` : ''}`,
        'pstn-not-configured': () => 'Geen Calling Plan- of Operator Connect-nummers in de configuratie',
        'pstn-missing': ({ oc, cp }: TextArgs) =>
          `${oc} Operator Connect / ${cp} ${plural(cp, 'Calling Plan-nummer', 'Calling Plan-nummers')}, geen PSTN-export geïmporteerd`,
        'pstn-unknown': () => 'Geen configuratie om te weten of dit van toepassing is',
        'collector-none': () => 'Geen goedgekeurde collector gekoppeld — import werkt zonder',
        'consent-import-only': () =>
          'Niet nodig voor import. Automatisch ophalen vereist CallRecords.Read.All (application) met admin consent door een Privileged Role Administrator.',
      },
    },
  },
  fr: {
    capability: {
      title: 'Possibilités pour ce client',
      keys: {
        config: 'Configuration',
        history: 'Historique des appels',
        agent: 'Agent ayant répondu',
        legs: "Segments d'appel",
        drTech: 'Technique Direct Routing',
        pstn: 'Calling Plan / Operator Connect',
        collector: 'Collecteur automatique',
        consent: 'Consentement supplémentaire',
      },
      states: {
        available: 'Disponible',
        partial: 'Partiel',
        missing: 'Manquant',
        'not-applicable': 'Sans objet',
        'not-checked': 'Non vérifié',
        'access-denied': 'Accès refusé',
        stale: 'Périmé',
        'not-configured': 'Non configuré',
        required: 'Requis',
        'not-required': 'Pas nécessaire',
      },
      detail: {
        'config-ok': ({ at }) => `Instantané du ${at}`,
        'config-partial': ({ at }) => `Instantané du ${at} (partiel)`,
        'config-none': () => "Pas encore d'export de configuration",
        'history-none': () => "Rien d'importé pour l'instant",
        'history-ok': ({ runs, at }) =>
          `${runs} ${pluralFr(runs, 'import', 'imports')}, dernière extraction de la source le ${at}`,
        'history-stale': ({ at }) => `Dernières données du ${at} — antérieures à la fenêtre`,
        'history-demo': () => 'Uniquement des données de démo',
        'agent-needs-vaac': () => 'Nécessite Call Flow Details (Agent Username)',
        'agent-no-column': () => 'Colonne Agent Username non importée',
        'agent-withheld': () =>
          "Données d'agent vides : peut-être un manque de droits ou la limite connue (≥ 4 900 enregistrements d'agent)",
        'agent-ok': () => "D'après Agent Username (défini par la source : qui a répondu)",
        'legs-ok': () => 'Numéros de segment ou segments Direct Routing présents',
        'legs-none': () => "Pas d'informations de segment",
        'dr-ok': () => "SBC, trunk et résultats SIP issus de l'export",
        'dr-not-configured': ({ oc, cp }) =>
          `Pas de Direct Routing configuré (${oc} Operator Connect, ${cp} Calling Plan) — pas de SBC propre`,
        'dr-missing': ({ numbers, gateways }) =>
          `${numbers} ${pluralFr(numbers, 'numéro', 'numéros')} DR / ${gateways} SBC ${pluralFr(gateways, 'configuré', 'configurés')}, aucun export DR importé`,
        'dr-unknown': () => "Pas de configuration pour savoir si le DR s'applique",
        'pstn-ok': ({ oc }) =>
          `Opérateur, source de la durée et types d'appel issus de l'export${Number(oc) ? ` · ${oc} ${pluralFr(oc, 'numéro', 'numéros')} OC` : ''}`,
        'pstn-not-configured': () => 'Aucun numéro Calling Plan ou Operator Connect configuré',
        'pstn-missing': ({ oc, cp }) =>
          `${oc} ${pluralFr(oc, 'numéro', 'numéros')} Operator Connect / ${cp} Calling Plan, aucun export PSTN importé`,
        'pstn-unknown': () => "Pas de configuration pour savoir si cela s'applique",
        'collector-none': () => "Aucun collecteur approuvé connecté — l'import fonctionne sans",
        'consent-import-only': () =>
          "Pas nécessaire pour l'import. La collecte automatique exige CallRecords.Read.All (application) avec le consentement d'un Privileged Role Administrator.",
      },
    },
  },
  en: {
    capability: {
      title: 'Capabilities for this customer',
      keys: {
        config: 'Configuration',
        history: 'Historical call data',
        agent: 'Answering agent',
        legs: 'Call legs',
        drTech: 'Direct Routing technical',
        pstn: 'Calling Plan / Operator Connect',
        collector: 'Automatic collector',
        consent: 'Extra consent',
      },
      states: {
        available: 'Available',
        partial: 'Partial',
        missing: 'Missing',
        'not-applicable': 'Not applicable',
        'not-checked': 'Not checked',
        'access-denied': 'Access denied',
        stale: 'Stale',
        'not-configured': 'Not configured',
        required: 'Required',
        'not-required': 'Not needed',
      },
      detail: {
        'config-ok': ({ at }) => `Snapshot of ${at}`,
        'config-partial': ({ at }) => `Snapshot of ${at} (partial)`,
        'config-none': () => 'No configuration export yet',
        'history-none': () => 'Nothing imported yet',
        'history-ok': ({ runs, at }) =>
          `${runs} ${plural(runs, 'import', 'imports')}, last taken from the source on ${at}`,
        'history-stale': ({ at }) => `Latest data from ${at} — older than the window`,
        'history-demo': () => 'Demo data only',
        'agent-needs-vaac': () => 'Needs Call Flow Details (Agent Username)',
        'agent-no-column': () => 'Agent Username column not imported',
        'agent-withheld': () => 'Agent data empty: possibly no permission or the known limit (≥ 4,900 agent records)',
        'agent-ok': () => 'From Agent Username (the source defines: who answered)',
        'legs-ok': () => 'Leg numbers or Direct Routing legs present',
        'legs-none': () => 'No leg information',
        'dr-ok': () => 'SBC, trunk and SIP results from the export',
        'dr-not-configured': ({ oc, cp }) =>
          `No Direct Routing configured (${oc} Operator Connect, ${cp} Calling Plan) — no own SBC`,
        'dr-missing': ({ numbers, gateways }) =>
          `${numbers} DR ${plural(numbers, 'number', 'numbers')} / ${gateways} ${plural(gateways, 'SBC', 'SBCs')} configured, no DR export imported`,
        'dr-unknown': () => 'No configuration to know whether DR applies',
        'pstn-ok': ({ oc }) =>
          `Operator, duration source and call types from the export${Number(oc) ? ` · ${oc} OC ${plural(oc, 'number', 'numbers')}` : ''}`,
        'pstn-not-configured': () => 'No Calling Plan or Operator Connect numbers configured',
        'pstn-missing': ({ oc, cp }) =>
          `${oc} Operator Connect / ${cp} Calling Plan ${plural(cp, 'number', 'numbers')}, no PSTN export imported`,
        'pstn-unknown': () => 'No configuration to know whether this applies',
        'collector-none': () => 'No approved collector connected — import works without one',
        'consent-import-only': () =>
          'Not needed for import. Automatic collection requires CallRecords.Read.All (application) with admin consent by a Privileged Role Administrator.',
      },
    },
  },
});
