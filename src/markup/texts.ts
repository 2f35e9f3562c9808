/*
 * Gathers the message tables of the separate subjects into one block of texts per language, from
 * which the type of all report texts is also derived.
 */
import type { Lang } from '../core/languages';
import { defineMessages } from '../core/messages/table';
import { appendixMessages } from './texts/appendix';
import { attendantMessages } from './texts/attendants';
import { changeMessages } from './texts/changes';
import { commonMessages } from './texts/common';
import { contentsMessages } from './texts/contents';
import { directRoutingMessages } from './texts/directRouting';
import { furnitureMessages } from './texts/furniture';
import { healthMessages } from './texts/health';
import { inventoryMessages } from './texts/inventory';
import { queueMessages } from './texts/queues';
import { summaryMessages } from './texts/summary';

/**
 * The spread tables share one level, so a key used in two of them silently takes the text of the
 * later one. The four nested blocks can reuse common keys such as "title" without that clash.
 */
function reportBlock(lang: Lang) {
  return {
    ...commonMessages[lang],
    ...furnitureMessages[lang],
    ...contentsMessages[lang],
    ...summaryMessages[lang],
    ...healthMessages[lang],
    ...inventoryMessages[lang],
    ...changeMessages[lang],
    aa: attendantMessages[lang],
    cq: queueMessages[lang],
    dr: directRoutingMessages[lang],
    appendix: appendixMessages[lang],
  } as const;
}

/**
 * Derived from the function, so a text added to a subject's table needs no second declaration
 * here.
 */
export type ReportTexts = ReturnType<typeof reportBlock>;

/** The words of the report, the comparison page and the PDF's margins. Plain text: the writer escapes them. */
export const reportMessages = defineMessages({ nl: reportBlock('nl'), fr: reportBlock('fr'), en: reportBlock('en') });
