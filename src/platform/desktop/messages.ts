/*
 * Holds the texts for the two ways in which a dialog fails, in three languages: its program does
 * not start, or it ends with something other than a choice or a cancel. `showDialog` picks the
 * block for the application's language at each call.
 */
import { defineMessages } from '../../core/messages/table';

export const desktopMessages = defineMessages({
  nl: {
    dialogProgramMissing: (program: string) =>
      `Kan het dialoogvenster niet openen: ${program} start niet. Controleer of het geïnstalleerd en toegestaan is.`,
    dialogFailed: (detail: string) => `Kan het dialoogvenster niet openen: ${detail}`,
  },
  fr: {
    dialogProgramMissing: (program) =>
      `Impossible d'ouvrir la boîte de dialogue : ${program} ne démarre pas. Vérifiez qu'il est installé et autorisé.`,
    dialogFailed: (detail) => `Impossible d'ouvrir la boîte de dialogue : ${detail}`,
  },
  en: {
    dialogProgramMissing: (program) =>
      `Cannot open the dialog: ${program} does not start. Check that it is installed and allowed to run.`,
    dialogFailed: (detail) => `Cannot open the dialog: ${detail}`,
  },
});
