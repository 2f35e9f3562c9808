/*
 * Holds the Dutch, French and English labels for where call data came from and for how far a
 * profile has been checked. A label is found by language, then group, then code: en, sourceShort,
 * 'tac-pstn' gives 'TAC PSTN'. The source and sourceShort groups share one set of codes, so a code
 * with a long name also has a short one. The profileStatus group has its own set, in which manual
 * and demo occur again with other wording, so a code is ambiguous without its group. Everything
 * here is fixed text, without arguments.
 */
import { defineMessages } from '../../../../core/messages/table';

/**
 * A new source needs six entries: a long and a short label in each of the three languages. The
 * codes are keys and must be the same in every language, while names such as Call Flow Details and
 * getPstnCalls stay untranslated inside the labels. The statuses make different claims: documented
 * says the columns come from documentation and no real export has been tried, validated says one
 * has. Giving a profile another status therefore changes what the user is told about its
 * reliability.
 */
export const sourceMessages = defineMessages({
  nl: {
    source: {
      'vaac-call-flow': 'Historische voice-rapporten — Call Flow Details',
      'tac-direct-routing': 'TAC PSTN-gebruik — Direct Routing',
      'tac-pstn': 'TAC PSTN-gebruik — Calling Plans / Operator Connect',
      'graph-direct-routing': 'Graph getDirectRoutingCalls (opgeslagen)',
      'graph-pstn': 'Graph getPstnCalls (opgeslagen)',
      'graph-call-record': 'Graph callRecords (telemetrie)',
      manual: 'Handmatige mapping',
      demo: 'Demo',
    },
    sourceShort: {
      'vaac-call-flow': 'Call Flow',
      'tac-direct-routing': 'TAC DR',
      'tac-pstn': 'TAC PSTN',
      'graph-direct-routing': 'Graph DR',
      'graph-pstn': 'Graph PSTN',
      'graph-call-record': 'Graph callRecord',
      manual: 'Handmatig',
      demo: 'Demo',
    },
    profileStatus: {
      documented:
        'Gedocumenteerd profiel — kolommen volgens Microsoft Learn, nog niet getest tegen een echt exportbestand',
      validated: 'Gevalideerd tegen een echt exportbestand',
      manual: 'Handmatige mapping — betekenis gekozen door de gebruiker',
      demo: 'Demo — synthetische gegevens',
    },
  },
  fr: {
    source: {
      'vaac-call-flow': 'Rapports vocaux historiques — Call Flow Details',
      'tac-direct-routing': 'Utilisation PSTN du TAC — Direct Routing',
      'tac-pstn': 'Utilisation PSTN du TAC — Calling Plans / Operator Connect',
      'graph-direct-routing': 'Graph getDirectRoutingCalls (enregistré)',
      'graph-pstn': 'Graph getPstnCalls (enregistré)',
      'graph-call-record': 'Graph callRecords (télémétrie)',
      manual: 'Correspondance manuelle',
      demo: 'Démo',
    },
    sourceShort: {
      'vaac-call-flow': 'Call Flow',
      'tac-direct-routing': 'TAC DR',
      'tac-pstn': 'TAC PSTN',
      'graph-direct-routing': 'Graph DR',
      'graph-pstn': 'Graph PSTN',
      'graph-call-record': 'Graph callRecord',
      manual: 'Manuel',
      demo: 'Démo',
    },
    profileStatus: {
      documented: "Profil documenté — colonnes selon Microsoft Learn, pas encore testé sur un vrai fichier d'export",
      validated: "Validé sur un vrai fichier d'export",
      manual: "Correspondance manuelle — signification choisie par l'utilisateur",
      demo: 'Démo — données synthétiques',
    },
  },
  en: {
    source: {
      'vaac-call-flow': 'Historical voice reports — Call Flow Details',
      'tac-direct-routing': 'TAC PSTN usage — Direct Routing',
      'tac-pstn': 'TAC PSTN usage — Calling Plans / Operator Connect',
      'graph-direct-routing': 'Graph getDirectRoutingCalls (saved)',
      'graph-pstn': 'Graph getPstnCalls (saved)',
      'graph-call-record': 'Graph callRecords (telemetry)',
      manual: 'Manual mapping',
      demo: 'Demo',
    },
    sourceShort: {
      'vaac-call-flow': 'Call Flow',
      'tac-direct-routing': 'TAC DR',
      'tac-pstn': 'TAC PSTN',
      'graph-direct-routing': 'Graph DR',
      'graph-pstn': 'Graph PSTN',
      'graph-call-record': 'Graph callRecord',
      manual: 'Manual',
      demo: 'Demo',
    },
    profileStatus: {
      documented: 'Documented profile — columns per Microsoft Learn, not yet tested against a real export file',
      validated: 'Validated against a real export file',
      manual: 'Manual mapping — meaning chosen by the user',
      demo: 'Demo — synthetic data',
    },
  },
});
