import { defineMessages } from '../../core/messages/table';

/** What each chapter is about, under its head and in the contents. The customer's name joins `leadA` and `leadB`. */
export const contentsMessages = defineMessages({
  nl: {
    sectionDesc: {
      resourceAccounts: 'Serviceaccounts die een telefoonnummer koppelen aan een auto attendant of call queue.',
      autoAttendants:
        "Keuzemenu's die inkomende oproepen onthalen en doorsturen, per periode: open, gesloten en feestdagen.",
      callQueues:
        'Wachtrijen die bellers verdelen over een groep agents, met regels voor timeout, overloop en afwezigheid.',
      users: 'Gebruikers met Enterprise Voice, hun nummer, policies en toegewezen noodlocatie.',
      directRouting:
        "Session border controllers (SBC's), voice routes en de policies die bepalen welke gebruikers via welke route bellen.",
      emergencyLocations: 'Geregistreerde adressen en sublocaties die bij een noodoproep (112) worden doorgegeven.',
      phoneNumbers: 'Elk telefoonnummer in de tenant, aan wie het is toegewezen en bij welke noodlocatie het hoort.',
      healthChecks:
        'Automatische controles op de configuratie zoals ze werd geëxporteerd, gesorteerd op urgentie. Het gaat om bevindingen over de configuratie, niet om een meting van bereikbaarheid, wachttijden of beschikbaarheid van agents.',
    },
    tocDesc: {
      resourceAccounts: 'Serviceaccounts achter de inbelnummers',
      autoAttendants: "Keuzemenu's, openingsuren en call flows",
      callQueues: 'Wachtrijen, agents en overloopregels',
      users: 'Gebruikers met Enterprise Voice',
      directRouting: "SBC's, voice routes en dial plans",
      emergencyLocations: 'Adressen en locaties voor noodoproepen',
      phoneNumbers: 'Nummerplan en toewijzingen',
      healthChecks: 'Automatische kwaliteitscontroles',
    },
    nav: { summary: 'Samenvatting', changes: 'Wijzigingen', appendix: 'Bijlage' },
    toc: {
      eyebrow: 'Inhoud',
      title: 'In dit rapport',
      leadA: 'Een volledige momentopname van de Microsoft Teams Voice-configuratie van',
      leadPartial: 'Een gedeeltelijke momentopname van de Microsoft Teams Voice-configuratie van',
      leadB: ', gevolgd door automatische controles op veelvoorkomende configuratiefouten.',
      dashboardLabel: 'In één oogopslag',
      dashboardDesc: 'Gezondheidsscore, kerncijfers en aandachtspunten',
      changesDesc: 'Verschillen met de vorige export',
      appendixDesc: 'Bron, status per collector en volledigheid',
      legend: 'Legende',
      legendOk: 'Configuratie in orde',
      legendWarn: 'Nazicht aanbevolen',
      legendFail: 'Waarschijnlijk een probleem',
      legendNew: 'Nieuw sinds de vorige export',
    },
  },
  fr: {
    sectionDesc: {
      resourceAccounts:
        "Comptes de service qui relient un numéro de téléphone à un standard automatique ou à une file d'attente.",
      autoAttendants:
        'Menus vocaux qui accueillent et orientent les appels entrants, par période\u00a0: ouvert, fermé et jours fériés.',
      callQueues:
        "Files qui répartissent les appelants sur un groupe d'agents, avec des règles de délai, de débordement et d'absence.",
      users: "Utilisateurs Enterprise Voice, avec leur numéro, leurs stratégies et l'emplacement d'urgence attribué.",
      directRouting:
        'Session border controllers (SBC), itinéraires vocaux et stratégies qui déterminent quels utilisateurs appellent par quel itinéraire.',
      emergencyLocations: "Adresses et sous-emplacements enregistrés, transmis lors d'un appel d'urgence (112).",
      phoneNumbers:
        "Chaque numéro de téléphone du tenant, à qui il est attribué et de quel emplacement d'urgence il relève.",
      healthChecks:
        "Contrôles automatiques de la configuration telle qu'exportée, triés par urgence. Il s'agit de constats sur la configuration, et non d'une mesure de la joignabilité, des temps d'attente ou de la disponibilité des agents.",
    },
    tocDesc: {
      resourceAccounts: "Comptes de service derrière les numéros d'appel",
      autoAttendants: "Menus vocaux, heures d'ouverture et flux d'appels",
      callQueues: 'Files, agents et règles de débordement',
      users: 'Utilisateurs Enterprise Voice',
      directRouting: 'SBC, itinéraires vocaux et plans de numérotation',
      emergencyLocations: "Adresses et emplacements pour les appels d'urgence",
      phoneNumbers: 'Plan de numérotation et attributions',
      healthChecks: 'Contrôles de qualité automatiques',
    },
    nav: { summary: 'Résumé', changes: 'Modifications', appendix: 'Annexe' },
    toc: {
      eyebrow: 'Sommaire',
      title: 'Dans ce rapport',
      leadA: 'Un instantané complet de la configuration Microsoft Teams Voice du client',
      leadPartial: 'Un instantané partiel de la configuration Microsoft Teams Voice du client',
      leadB: ', suivi de contrôles automatiques des erreurs de configuration courantes.',
      dashboardLabel: "En un coup d'œil",
      dashboardDesc: "Score de santé, chiffres clés et points d'attention",
      changesDesc: "Différences par rapport à l'export précédent",
      appendixDesc: 'Source, état des collecteurs et exhaustivité',
      legend: 'Légende',
      legendOk: 'Configuration en ordre',
      legendWarn: 'Vérification recommandée',
      legendFail: 'Problème probable',
      legendNew: "Nouveau depuis l'export précédent",
    },
  },
  en: {
    sectionDesc: {
      resourceAccounts: 'Service accounts that link a phone number to an auto attendant or call queue.',
      autoAttendants: 'Menus that greet and route incoming calls, per period: open, closed and holidays.',
      callQueues:
        'Queues that distribute callers over a group of agents, with rules for timeout, overflow and absence.',
      users: 'Enterprise Voice users, their number, policies and assigned emergency location.',
      directRouting:
        'Session border controllers (SBCs), voice routes and the policies that decide which users call via which route.',
      emergencyLocations: 'Registered addresses and sub-locations passed on with an emergency call (112).',
      phoneNumbers:
        'Every phone number in the tenant, who it is assigned to and which emergency location it belongs to.',
      healthChecks:
        'Automatic checks on the configuration as exported, sorted by urgency. These are configuration findings, not a measurement of reachability, waiting times or agent availability.',
    },
    tocDesc: {
      resourceAccounts: 'Service accounts behind the dial-in numbers',
      autoAttendants: 'Menus, business hours and call flows',
      callQueues: 'Queues, agents and overflow rules',
      users: 'Enterprise Voice users',
      directRouting: 'SBCs, voice routes and dial plans',
      emergencyLocations: 'Addresses and locations for emergency calls',
      phoneNumbers: 'Number plan and assignments',
      healthChecks: 'Automatic quality checks',
    },
    nav: { summary: 'Summary', changes: 'Changes', appendix: 'Appendix' },
    toc: {
      eyebrow: 'Contents',
      title: 'In this report',
      leadA: 'A complete snapshot of the Microsoft Teams Voice configuration of',
      leadPartial: 'A partial snapshot of the Microsoft Teams Voice configuration of',
      leadB: ', followed by automatic checks for common configuration mistakes.',
      dashboardLabel: 'At a glance',
      dashboardDesc: 'Health score, key figures and points of attention',
      changesDesc: 'Differences from the previous export',
      appendixDesc: 'Source, collector status and completeness',
      legend: 'Legend',
      legendOk: 'Configuration OK',
      legendWarn: 'Review recommended',
      legendFail: 'Likely a problem',
      legendNew: 'New since the previous export',
    },
  },
});
