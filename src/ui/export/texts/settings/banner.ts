/*
 * Supplies the banner texts in three languages. Only `body` is a function, as the name of the
 * shell window comes from the caller.
 */
import { defineMessages } from '../../../../core/messages/table';

/** The banner of a missing Teams module and the install command in it. */
export const bannerMessages = defineMessages({
  nl: {
    title: 'MicrosoftTeams PowerShell-module niet gevonden',
    // The shell name is joined to "-venster" by a hyphen, so it is passed as a bare name:
    // "PowerShell" gives "PowerShell-venster".
    body: (shell: string) =>
      `Installeer de module in een ${shell}-venster (als administrator) en controleer daarna opnieuw.`,
    copyCommand: 'Commando kopiëren',
    copied: 'Gekopieerd',
    copy: 'Kopiëren',
  },
  fr: {
    title: 'Module PowerShell MicrosoftTeams introuvable',
    // French and English set the same name apart with a space, so no hyphen is needed.
    body: (shell) =>
      `Installez le module dans une fenêtre ${shell} (en tant qu'administrateur), puis vérifiez à nouveau.`,
    copyCommand: 'Copier la commande',
    copied: 'Copié',
    copy: 'Copier',
  },
  en: {
    title: 'MicrosoftTeams PowerShell module not found',
    body: (shell) => `Install the module in a ${shell} window (as administrator), then check again.`,
    copyCommand: 'Copy command',
    copied: 'Copied',
    copy: 'Copy',
  },
});
