/*
 * Checks that each message table has the same shape in every language, and how `tr` picks a
 * language from storage and the settings.
 */
import { expect, test } from 'vitest';
import { expectSameShapeInEveryLanguage } from '../../../../tests/support/messageTables';
import { uiSettings, useUiPage } from '../../../../tests/support/uiPage';
import type { Lang } from '../../../core/languages';
import { useStore } from '../store/useStore';
import { build, namespaces } from './dictionary';
import { tr } from './useT';

const { storage } = useUiPage();

test.each(Object.entries(namespaces))('%s has one shape in every language', (_name, table) => {
  expectSameShapeInEveryLanguage(table);
});

test('the remembered language holds until the settings arrive, and an unknown one is Dutch', () => {
  storage.set('qua.lang', 'fr');
  // Without settings, `tr` has only the stored language to go by.
  useStore.setState({ settings: null });
  expect(tr()).toMatchObject({ locale: 'fr-BE', common: { cancel: 'Annuler' } });
  // The cast lets a language through that the type forbids. `toBe` also proves that `tr` hands out
  // the very object that `build` keeps.
  useStore.setState({ settings: uiSettings({ language: 'de' as Lang }) });
  expect(tr()).toBe(build('nl'));
});
