/*
 * Gathers the message tables of all screens and turns them into one dictionary per language.
 * `build` picks that language's block from each table, adds the logic texts and the locale, and
 * keeps the result for later calls. The types follow from `namespaces`, so a table added there
 * appears in the dictionary without further work.
 */
import { type Lang, localeOf } from '../../../core/languages';
import { L, type LogicTexts } from '../../../core/messages/logic';
import { vizMessages } from '../../explorer/texts/viz';
import { exportingMessages } from '../../export/texts/exporting';
import { reportsMessages } from '../../export/texts/reports';
import { settingsMessages } from '../../export/texts/settings';
import { sbcMessages } from '../../sbc/texts/sbc';
import { sbcUiMessages } from '../../sbc/texts/sbcUi';
import { actionsMessages } from '../../workspace/texts/actions';
import { customerMessages } from '../../workspace/texts/customer';
import { dashboardMessages } from '../../workspace/texts/dashboard';
import { profilesMessages } from '../../workspace/texts/profiles';
import { commonMessages } from './texts/common';
import { shellMessages } from './texts/shell';

/** Every message table of the UI, under the name by which screens read it. */
export const namespaces = {
  common: commonMessages,
  shell: shellMessages,
  exporting: exportingMessages,
  actions: actionsMessages,
  dashboard: dashboardMessages,
  profiles: profilesMessages,
  customer: customerMessages,
  viz: vizMessages,
  reports: reportsMessages,
  settings: settingsMessages,
  sbc: sbcMessages,
  sbcUi: sbcUiMessages,
};

/**
 * Each name maps to the block of a single language, not to the whole table.
 */
type Blocks = { readonly [Name in keyof typeof namespaces]: (typeof namespaces)[Name][Lang] };

/** The texts of one language. */
export interface UiDictionary extends Blocks {
  readonly logic: LogicTexts;
  readonly lang: Lang;
  readonly locale: string;
}

/**
 * Filled on first use and never emptied; it holds at most one entry per language asked for.
 * Callers share these objects.
 */
const dictionaries = new Map<Lang, UiDictionary>();

/** A language always yields the same object, so a dictionary can be a dependency of a memo. */
export function build(lang: Lang): UiDictionary {
  // The blocks are spread last, so a namespace called `logic`, `lang` or `locale` would replace
  // the field of that name.
  const dictionary = dictionaries.get(lang) ?? { logic: L(lang), lang, locale: localeOf(lang), ...blocksOf(lang) };
  dictionaries.set(lang, dictionary);
  return dictionary;
}

function blocksOf(lang: Lang): Blocks {
  // `Object.fromEntries` forgets which name goes with which block, hence the cast.
  return Object.fromEntries(Object.entries(namespaces).map(([name, table]) => [name, table[lang]])) as Blocks;
}
