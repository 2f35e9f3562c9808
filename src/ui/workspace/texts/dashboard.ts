/*
 * Merges figure, card and welcome texts into one flat block per language.
 */
import type { Lang } from '../../../core/languages';
import { defineMessages } from '../../../core/messages/table';
import { cardMessages } from './dashboard/cards';
import { figureMessages } from './dashboard/figures';
import { welcomeMessages } from './dashboard/welcome';

function dashboardBlock(lang: Lang) {
  // Keys must differ between the groups: of two equal ones, the later spread replaces the earlier.
  return {
    ...figureMessages[lang],
    ...cardMessages[lang],
    ...welcomeMessages[lang],
  };
}

/** The start page. */
export const dashboardMessages = defineMessages({
  nl: dashboardBlock('nl'),
  fr: dashboardBlock('fr'),
  en: dashboardBlock('en'),
});
