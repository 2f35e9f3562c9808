/*
 * Merges four groups of texts per language into one flat block, so readers need no group name.
 */
import type { Lang } from '../../../core/languages';
import { defineMessages } from '../../../core/messages/table';
import { configurationTabMessages } from './customer/configuration';
import { headerMessages } from './customer/header';
import { overviewMessages } from './customer/overview';
import { resultTabMessages } from './customer/results';

function customerBlock(lang: Lang) {
  // When two groups share a key, the later spread silently wins, so keys must differ across
  // groups.
  return {
    ...headerMessages[lang],
    ...overviewMessages[lang],
    ...resultTabMessages[lang],
    ...configurationTabMessages[lang],
  };
}

/** The customer page and its workspace tabs. */
export const customerMessages = defineMessages({
  nl: customerBlock('nl'),
  fr: customerBlock('fr'),
  en: customerBlock('en'),
});
