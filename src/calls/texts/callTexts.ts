/*
 * Merges the text groups of the calls feature into one flat block per language and builds those
 * blocks once, when the module loads. A caller passes its language to callText and gets back a
 * single object holding the texts of every group merged here. The type of that object is derived
 * from the merge, so a key added to a group reaches callers without a second declaration.
 */
import type { Lang } from '../../core/languages';
import { blockOf, defineMessages } from '../../core/messages/table';
import { capabilityMessages } from './groups/capability';
import { coverageMessages } from './groups/coverage';
import { exportOptionMessages } from './groups/exportOption';
import { fieldMessages } from './groups/importing/fields';
import { folderMessages } from './groups/importing/folder';
import { issueMessages } from './groups/importing/issues';
import { sourceMessages } from './groups/importing/sources';
import { wizardMessages } from './groups/importing/wizard';
import { callbackMessages } from './groups/journeys/callbacks';
import { detailMessages } from './groups/journeys/detail';
import { explanationMessages } from './groups/journeys/explanations';
import { journeyMessages } from './groups/journeys/journey';
import { outcomeMessages } from './groups/journeys/outcomes';
import { pageMessages } from './groups/page';
import { chapterMessages } from './groups/report';

/**
 * The spreads are shallow and a later one wins: if two groups shared a top-level key, the later
 * group's value would replace the earlier one whole. That is why groups such as capability,
 * exportOption and folder wrap their texts in a key of their own; each of them has a title that
 * would otherwise collide.
 */
function callBlock(lang: Lang) {
  return {
    ...pageMessages[lang],
    ...detailMessages[lang],
    ...outcomeMessages[lang],
    ...sourceMessages[lang],
    ...coverageMessages[lang],
    ...capabilityMessages[lang],
    ...journeyMessages[lang],
    ...explanationMessages[lang],
    ...callbackMessages[lang],
    ...issueMessages[lang],
    ...fieldMessages[lang],
    ...wizardMessages[lang],
    ...exportOptionMessages[lang],
    ...folderMessages[lang],
    ...chapterMessages[lang],
  } as const;
}

/**
 * Taken from callBlock rather than written out, so removing or renaming a key in a group shows up
 * as a type error wherever that text is read.
 */
export type CallTexts = ReturnType<typeof callBlock>;

/** Every text of the call import, the calls tab and the calls chapter. Records carry codes, which are keys here. */
export const callTexts = defineMessages({ nl: callBlock('nl'), fr: callBlock('fr'), en: callBlock('en') });

/**
 * The language may be left out or be any string, not just a Lang; blockOf settles which block such
 * a value gets.
 */
export function callText(lang?: string): CallTexts {
  return blockOf(callTexts, lang);
}
