/*
 * Combines five groups of messages into one flat block per language and offers two lookups on it,
 * for table titles and for the reason a file failed.
 */
import type { Lang } from '../../../core/languages';
import { defineMessages } from '../../../core/messages/table';
import { entryOf } from '../../../core/values';
import { issueText } from '../../../sbc/findingTexts';
import type { SbcImport } from '../../../sbc/record';
import { catalogMessages } from './sbc/catalog';
import { findingMessages } from './sbc/findings';
import { objectMessages } from './sbc/objects';
import { pageMessages } from './sbc/page';
import { viewMessages } from './sbc/views';

/**
 * The spreads are shallow and later ones win: a top-level key used in two groups would be replaced
 * whole, not merged.
 */
function sbcBlock(lang: Lang) {
  return {
    ...pageMessages[lang],
    ...catalogMessages[lang],
    ...objectMessages[lang],
    ...viewMessages[lang],
    ...findingMessages[lang],
  };
}

/** The SBC page itself and its object browser. */
export const sbcMessages = defineMessages({ nl: sbcBlock('nl'), fr: sbcBlock('fr'), en: sbcBlock('en') });

export type SbcTexts = ReturnType<typeof sbcBlock>;

/**
 * A name without a title is returned unchanged.
 */
export function tableTitle(texts: SbcTexts, name: string): string {
  return entryOf(texts.tableTitles, name) ?? name;
}

/** Why a file of the status "failed" was not read. */
export function failureReason(texts: SbcTexts, { issues }: SbcImport): string {
  // Takes the first error in list order; without one, the general read error is used.
  const reason = issues.find(({ level }) => level === 'error');
  return reason ? issueText(texts, reason) : texts.errors.read;
}
