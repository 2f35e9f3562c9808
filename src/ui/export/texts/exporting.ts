/*
 * Merges the start, progress and result texts of an export into one flat block for each of Dutch,
 * French and English.
 */
import type { Lang } from '../../../core/languages';
import { defineMessages } from '../../../core/messages/table';
import { progressMessages } from './exporting/progress';
import { resultMessages } from './exporting/result';
import { startMessages } from './exporting/start';

function exportingBlock(lang: Lang) {
  // On a shared key the later spread wins, so `resultMessages` overrides the other two.
  return {
    ...startMessages[lang],
    ...progressMessages[lang],
    ...resultMessages[lang],
  };
}

/** Everything around one export of a tenant. */
export const exportingMessages = defineMessages({
  nl: exportingBlock('nl'),
  fr: exportingBlock('fr'),
  en: exportingBlock('en'),
});
