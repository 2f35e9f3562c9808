import { defineMessages } from '../../../../core/messages/table';

/** The banner of a missing Teams module and the install command in it. */
export const bannerMessages = defineMessages({
  nl: {
    title: 'MicrosoftTeams PowerShell-module niet gevonden',
    body: 'Installeer de module in een PowerShell-venster (als administrator) en controleer daarna opnieuw.',
    copyCommand: 'Commando kopiëren',
    copied: 'Gekopieerd',
    copy: 'Kopiëren',
  },
  fr: {
    title: 'Module PowerShell MicrosoftTeams introuvable',
    body: "Installez le module dans une fenêtre PowerShell (en tant qu'administrateur), puis vérifiez à nouveau.",
    copyCommand: 'Copier la commande',
    copied: 'Copié',
    copy: 'Copier',
  },
  en: {
    title: 'MicrosoftTeams PowerShell module not found',
    body: 'Install the module in a PowerShell window (as administrator), then check again.',
    copyCommand: 'Copy command',
    copied: 'Copied',
    copy: 'Copy',
  },
});
