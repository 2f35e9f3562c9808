import { defineMessages } from '../../../../core/messages/table';

/** The card shown while there are no customers. Its title is three pieces, of which the middle one is highlighted. */
export const welcomeMessages = defineMessages({
  nl: {
    welcomeTitleA: 'Breng de',
    welcomeTitleB: 'Teams Voice-omgeving',
    welcomeTitleC: 'van je klanten in kaart.',
    welcomeBody:
      'Auto attendants, call queues, nummers, Direct Routing en noodlocaties — in één overzichtelijk rapport, met automatische controles op veelvoorkomende configuratiefouten.',
    firstCustomer: 'Eerste klant aanmaken',
    importProfiles: 'Profielen importeren',
    steps: [
      {
        title: 'Klant aanmaken',
        body: 'Enkel een naam is nodig — het tenant-domein wordt na de login automatisch herkend.',
      },
      {
        title: 'Aanmelden & verzamelen',
        body: 'Log in met Microsoft (MFA werkt). De app haalt alle Teams Voice-configuratie op.',
      },
      {
        title: 'Rapport delen',
        body: 'Bekijk het rapport, exporteer naar PDF, CSV of JSON en vergelijk exports in de tijd.',
      },
    ],
  },
  fr: {
    welcomeTitleA: 'Cartographiez',
    welcomeTitleB: "l'environnement Teams Voice",
    welcomeTitleC: 'de vos clients.',
    welcomeBody:
      "Standards automatiques, files d'attente, numéros, routage direct et emplacements d'urgence — dans un seul rapport clair, avec des contrôles automatiques des erreurs de configuration courantes.",
    firstCustomer: 'Créer le premier client',
    importProfiles: 'Importer des profils',
    steps: [
      {
        title: 'Créer un client',
        body: 'Seul un nom est nécessaire — le domaine du tenant est détecté automatiquement après la connexion.',
      },
      {
        title: 'Se connecter et collecter',
        body: "Connectez-vous avec Microsoft (la MFA fonctionne). L'application récupère toute la configuration Teams Voice.",
      },
      {
        title: 'Partager le rapport',
        body: 'Consultez le rapport, exportez-le en PDF, CSV ou JSON et comparez les exports dans le temps.',
      },
    ],
  },
  en: {
    welcomeTitleA: 'Map the',
    welcomeTitleB: 'Teams Voice environment',
    welcomeTitleC: 'of your customers.',
    welcomeBody:
      'Auto attendants, call queues, numbers, Direct Routing and emergency locations — in one clear report, with automatic checks for common configuration mistakes.',
    firstCustomer: 'Create first customer',
    importProfiles: 'Import profiles',
    steps: [
      {
        title: 'Create a customer',
        body: 'Only a name is needed — the tenant domain is detected automatically after signing in.',
      },
      {
        title: 'Sign in & collect',
        body: 'Sign in with Microsoft (MFA works). The app collects the entire Teams Voice configuration.',
      },
      { title: 'Share the report', body: 'View the report, export to PDF, CSV or JSON and compare exports over time.' },
    ],
  },
});
