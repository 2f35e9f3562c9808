/*
 * Puts the texts of six report areas into one block per language, each area under its own key.
 */
import type { Lang } from '../../../core/languages';
import { defineMessages } from '../../../core/messages/table';
import { diffMessages } from './reports/diff';
import { healthViewMessages } from './reports/health';
import { insightsMessages } from './reports/insights';
import { historyPageMessages } from './reports/page';
import { pdfMessages } from './reports/pdf';
import { viewerMessages } from './reports/viewer';

function reportsBlock(lang: Lang) {
  // Nested and not spread, so two areas can use the same key: `title` in `insights` cannot
  // overwrite a `title` elsewhere. Components pick their area first, as in `reports.insights`.
  return {
    health: healthViewMessages[lang],
    insights: insightsMessages[lang],
    page: historyPageMessages[lang],
    diff: diffMessages[lang],
    viewer: viewerMessages[lang],
    pdf: pdfMessages[lang],
  };
}

/** The pages that show reports, and the words of every health view. */
export const reportsMessages = defineMessages({
  nl: reportsBlock('nl'),
  fr: reportsBlock('fr'),
  en: reportsBlock('en'),
});
