import type { Lang } from '../../../core/languages';
import { defineMessages } from '../../../core/messages/table';
import { editorMessages } from './profiles/editor';
import { customerListMessages } from './profiles/list';

function profilesBlock(lang: Lang) {
  return {
    ...customerListMessages[lang],
    editor: editorMessages[lang],
  };
}

/** The customers page, a customer's card and status, and the profile editor. */
export const profilesMessages = defineMessages({
  nl: profilesBlock('nl'),
  fr: profilesBlock('fr'),
  en: profilesBlock('en'),
});
