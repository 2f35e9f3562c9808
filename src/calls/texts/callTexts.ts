import type { Lang } from '../../core/languages';
import { blockOf, defineMessages } from '../../core/messages/table';
import { callbackMessages } from './groups/callbacks';
import { capabilityMessages } from './groups/capability';
import { coverageMessages } from './groups/coverage';
import { detailMessages } from './groups/detail';
import { explanationMessages } from './groups/explanations';
import { exportOptionMessages } from './groups/exportOption';
import { fieldMessages } from './groups/fields';
import { folderMessages } from './groups/folder';
import { issueMessages } from './groups/issues';
import { journeyMessages } from './groups/journey';
import { outcomeMessages } from './groups/outcomes';
import { pageMessages } from './groups/page';
import { chapterMessages } from './groups/report';
import { sourceMessages } from './groups/sources';
import { wizardMessages } from './groups/wizard';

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

export type CallTexts = ReturnType<typeof callBlock>;

/** Every text of the call import, the calls tab and the calls chapter. Records carry codes, which are keys here. */
export const callTexts = defineMessages({ nl: callBlock('nl'), fr: callBlock('fr'), en: callBlock('en') });

export function callText(lang?: string): CallTexts {
  return blockOf(callTexts, lang);
}
