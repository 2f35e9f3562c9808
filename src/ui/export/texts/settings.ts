/*
 * Builds the settings texts per language, with controls and choices flat at the top and two nested
 * groups beside them.
 */
import type { Lang } from '../../../core/languages';
import { defineMessages } from '../../../core/messages/table';
import { aboutMessages } from './settings/about';
import { bannerMessages } from './settings/banner';
import { choiceMessages } from './settings/choices';
import { controlMessages } from './settings/controls';

function settingsBlock(lang: Lang) {
  // Order matters for equal keys: choices override controls, and `about` and `banner` override
  // both.
  return {
    ...controlMessages[lang],
    ...choiceMessages[lang],
    about: aboutMessages[lang],
    banner: bannerMessages[lang],
  };
}

/** The settings page and the banner of a missing Teams module. */
export const settingsMessages = defineMessages({
  nl: settingsBlock('nl'),
  fr: settingsBlock('fr'),
  en: settingsBlock('en'),
});
