/*
 * Checks the translated text tables of the pages. One test compares the shape of each table across
 * languages, one ties the step labels of an export to STEP_IDS, and the last runs message
 * functions in Dutch, French and English on counts that change the wording.
 */
import { expect, it } from 'vitest';
import { expectSameShapeInEveryLanguage } from '../../tests/support/messageTables';
import type { Lang } from '../core/languages';
import { STEP_IDS } from '../snapshot/collection/progress';
import { vizMessages } from './explorer/texts/viz';
import { exportingMessages } from './export/texts/exporting';
import { reportsMessages } from './export/texts/reports';
import { settingsMessages } from './export/texts/settings';
import { actionsMessages } from './workspace/texts/actions';
import { customerMessages } from './workspace/texts/customer';
import { dashboardMessages } from './workspace/texts/dashboard';
import { profilesMessages } from './workspace/texts/profiles';

const tables = {
  actionsMessages,
  customerMessages,
  dashboardMessages,
  exportingMessages,
  profilesMessages,
  reportsMessages,
  settingsMessages,
  vizMessages,
};

// Each table is a test of its own, named after its key, so a failure shows which table is off.
it.each(Object.entries(tables))('%s has the same shape in every language', (_name, table) => {
  expectSameShapeInEveryLanguage(table);
});

it('has a label for every step of an export', () => {
  // Comparing arrays also compares their order, so the labels must stand in the order of STEP_IDS.
  expect(Object.keys(exportingMessages.nl.steps)).toEqual(STEP_IDS);
});

// The rows sit on the edges of the wording. For 0, French keeps the singular ("0 export") where
// Dutch and English take the plural; a third count of 0 drops the "unknown" part; and 12 of 12
// checks is shortened to "12 checks", unlike 10 of 12.
it.each<[text: (lang: Lang) => string, nl: string, fr: string, en: string]>([
  [
    (lang) => dashboardMessages[lang].heroSummary(1, 0),
    '1 klant en 0 exports in beheer',
    '1 client et 0 export gérés',
    '1 customer and 0 exports managed',
  ],
  [(lang) => dashboardMessages[lang].heatTip(0, '3/3'), 'Geen exports · 3/3', 'Aucun export · 3/3', 'No exports · 3/3'],
  [
    (lang) => dashboardMessages[lang].healthLine(2, 1, 0),
    '2 acties · 1 waarschuwing',
    '2 actions · 1 avertissement',
    '2 actions · 1 warning',
  ],
  [
    (lang) => dashboardMessages[lang].healthLine(2, 1, 3),
    '2 acties · 1 waarschuwing · 3 onbekend',
    '2 actions · 1 avertissement · 3 inconnus',
    '2 actions · 1 warning · 3 unknown',
  ],
  [
    (lang) => reportsMessages[lang].health.caption('A', 12, 12),
    'A · op basis van 12 controles',
    'A · sur la base de 12 contrôles',
    'A · based on 12 checks',
  ],
  [
    (lang) => reportsMessages[lang].health.caption('A', 10, 12),
    'A · op basis van 10 van 12 controles',
    'A · sur la base de 10 sur 12 contrôles',
    'A · based on 10 of 12 checks',
  ],
])('words counts and optional parts (%$)', (text, ...expected) => {
  // The languages must be called in the order of the row's texts: nl, fr, en.
  expect([text('nl'), text('fr'), text('en')]).toEqual(expected);
});
