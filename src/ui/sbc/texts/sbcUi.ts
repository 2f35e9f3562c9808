import type { Lang } from '../../../core/languages';
import { defineMessages } from '../../../core/messages/table';
import { pageMessages } from './sbcUi/page';
import { teamsMessages } from './sbcUi/teams';
import { viewMessages } from './sbcUi/views';

function sbcUiBlock(lang: Lang) {
  return { ...pageMessages[lang], ...viewMessages[lang], ...teamsMessages[lang] };
}

/** The views around the object browser, and the SBC tab of a customer. */
export const sbcUiMessages = defineMessages({ nl: sbcUiBlock('nl'), fr: sbcUiBlock('fr'), en: sbcUiBlock('en') });

export type SbcUiTexts = ReturnType<typeof sbcUiBlock>;
