import { defineMessages } from '../../../../core/messages/table';

/** The panel beside a report. */
export const insightsMessages = defineMessages({
  nl: {
    title: 'Inzichten',
    noJson: 'De exportgegevens (export.json) zijn niet gevonden.',
    score: 'score',
    numbers: 'Nummers',
    free: 'Vrij',
    sbcs: "SBC's",
    addresses: 'Adressen',
    incomplete: 'Niet volledig opgehaald',
    checks: 'Controles',
    noChecks: 'Geen controles in deze export.',
    compare: 'Vergelijk met vorige export',
  },
  fr: {
    title: 'Analyses',
    noJson: "Les données d'export (export.json) sont introuvables.",
    score: 'score',
    numbers: 'Numéros',
    free: 'Libres',
    sbcs: 'SBC',
    addresses: 'Adresses',
    incomplete: 'Récupération incomplète',
    checks: 'Contrôles',
    noChecks: 'Aucun contrôle dans cet export.',
    compare: "Comparer à l'export précédent",
  },
  en: {
    title: 'Insights',
    noJson: 'The export data (export.json) was not found.',
    score: 'score',
    numbers: 'Numbers',
    free: 'Free',
    sbcs: 'SBCs',
    addresses: 'Addresses',
    incomplete: 'Not fully collected',
    checks: 'Checks',
    noChecks: 'No checks in this export.',
    compare: 'Compare with previous export',
  },
});
