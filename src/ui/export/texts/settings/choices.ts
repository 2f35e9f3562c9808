import { defineMessages } from '../../../../core/messages/table';

/** Keyed by what they name: the tab ids, the stored themes and accents, the switches of the PDF settings. */
export const choiceMessages = defineMessages({
  nl: {
    tabs: {
      appearance: 'Uiterlijk & taal',
      general: 'Export & meldingen',
      engine: 'PowerShell & logging',
      pdf: 'PDF-standaard',
      shortcuts: 'Sneltoetsen',
      about: 'Over',
    },
    themes: {
      system: 'Systeem',
      light: 'Licht',
      dark: 'Donker',
    },
    accents: {
      aurora: 'Signaal (huisstijl)',
      ocean: 'Kobalt',
      violet: 'Iris',
      sunset: 'Inkt',
    },
    pdfToggles: {
      includeCoverPage: 'Voorblad',
      includeToc: 'Inhoudsopgave',
      includeHealthChecks: 'Controles',
      includeHeader: 'Koptekst',
      includeFooter: 'Voettekst met paginanummers',
      includeChanges: 'Wijzigingen sinds vorige export',
      includeAppendix: 'Technische bijlage (bron en volledigheid)',
      maskPii: 'Persoonsgegevens standaard maskeren',
    },
  },
  fr: {
    tabs: {
      appearance: 'Apparence et langue',
      general: 'Export et notifications',
      engine: 'PowerShell et journalisation',
      pdf: 'PDF par défaut',
      shortcuts: 'Raccourcis clavier',
      about: 'À propos',
    },
    themes: {
      system: 'Système',
      light: 'Clair',
      dark: 'Sombre',
    },
    accents: {
      aurora: 'Signal (signature)',
      ocean: 'Cobalt',
      violet: 'Iris',
      sunset: 'Encre',
    },
    pdfToggles: {
      includeCoverPage: 'Couverture',
      includeToc: 'Table des matières',
      includeHealthChecks: 'Contrôles',
      includeHeader: 'En-tête',
      includeFooter: 'Pied de page avec numéros',
      includeChanges: 'Modifications depuis le dernier export',
      includeAppendix: 'Annexe technique (source et exhaustivité)',
      maskPii: 'Masquer les données personnelles par défaut',
    },
  },
  en: {
    tabs: {
      appearance: 'Appearance & language',
      general: 'Export & notifications',
      engine: 'PowerShell & logging',
      pdf: 'PDF defaults',
      shortcuts: 'Keyboard shortcuts',
      about: 'About',
    },
    themes: {
      system: 'System',
      light: 'Light',
      dark: 'Dark',
    },
    accents: {
      aurora: 'Signal (house style)',
      ocean: 'Cobalt',
      violet: 'Iris',
      sunset: 'Ink',
    },
    pdfToggles: {
      includeCoverPage: 'Cover page',
      includeToc: 'Table of contents',
      includeHealthChecks: 'Checks',
      includeHeader: 'Header',
      includeFooter: 'Footer with page numbers',
      includeChanges: 'Changes since previous export',
      includeAppendix: 'Technical appendix (source and completeness)',
      maskPii: 'Mask personal data by default',
    },
  },
});
