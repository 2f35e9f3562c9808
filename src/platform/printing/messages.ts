/*
 * Holds the texts of the printing code in three languages and picks the block to use.
 */
import { appLang } from '../../core/messages/main';
import { blockOf, defineMessages } from '../../core/messages/table';

const printingMessages = defineMessages({
  nl: { pageHangs: (seconds: number) => `De pagina was na ${seconds} seconden nog niet klaar.` },
  fr: { pageHangs: (seconds) => `La page n'était toujours pas prête après ${seconds} secondes.` },
  en: { pageHangs: (seconds) => `The page was still not ready after ${seconds} seconds.` },
});

/**
 * Asks for the language at each call, not once at loading.
 */
export function printingT() {
  return blockOf(printingMessages, appLang());
}
