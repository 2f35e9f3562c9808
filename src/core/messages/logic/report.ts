import { defineMessages } from '../table';

/** Names of the report sections and of the report presets. */
export const reportContentMessages = defineMessages({
  nl: {
    sections: {
      resourceAccounts: 'Resource accounts',
      autoAttendants: 'Auto attendants',
      callQueues: 'Call queues',
      users: 'Gebruikers met telefonie',
      directRouting: 'Direct Routing',
      emergencyLocations: 'Noodlocaties',
      phoneNumbers: 'Telefoonnummers',
      healthChecks: 'Controles',
    },
    profiles: {
      technical: {
        label: 'Technisch volledig',
        description: 'Alle secties en details, voor engineers en documentatie.',
      },
      management: {
        label: 'Management compact',
        description: 'Samenvatting, belcircuit, auto attendants, call queues en controles — zonder gebruikerslijsten.',
      },
      privacy: {
        label: 'Privacy',
        description: 'Volledig rapport met gemaskeerde namen, e-mailadressen en nummers.',
      },
    },
  },
  fr: {
    sections: {
      resourceAccounts: 'Comptes de ressources',
      autoAttendants: 'Standards automatiques',
      callQueues: "Files d'attente",
      users: 'Utilisateurs avec téléphonie',
      directRouting: 'Routage direct',
      emergencyLocations: "Emplacements d'urgence",
      phoneNumbers: 'Numéros de téléphone',
      healthChecks: 'Contrôles',
    },
    profiles: {
      technical: {
        label: 'Technique complet',
        description: 'Toutes les sections et tous les détails, pour les ingénieurs et la documentation.',
      },
      management: {
        label: 'Direction compact',
        description:
          "Résumé, circuit d'appel, standards automatiques, files d'attente et contrôles — sans listes d'utilisateurs.",
      },
      privacy: {
        label: 'Confidentialité',
        description: 'Rapport complet avec noms, adresses e-mail et numéros masqués.',
      },
    },
  },
  en: {
    sections: {
      resourceAccounts: 'Resource accounts',
      autoAttendants: 'Auto attendants',
      callQueues: 'Call queues',
      users: 'Voice-enabled users',
      directRouting: 'Direct Routing',
      emergencyLocations: 'Emergency locations',
      phoneNumbers: 'Phone numbers',
      healthChecks: 'Checks',
    },
    profiles: {
      technical: {
        label: 'Full technical',
        description: 'Every section and detail, for engineers and documentation.',
      },
      management: {
        label: 'Management summary',
        description: 'Summary, call circuit, auto attendants, call queues and checks — without user lists.',
      },
      privacy: {
        label: 'Privacy',
        description: 'Full report with names, e-mail addresses and numbers masked.',
      },
    },
  },
});
