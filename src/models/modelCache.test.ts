/*
 * Checks that models are kept apart by snapshot and by choice, and that the same request gets the
 * model built before.
 */
import { expect, it } from 'vitest';
import { snapshot } from '../../tests/support/records';
import { cachedModel } from './modelCache';

it('keeps a model for each snapshot and each choice', () => {
  const modelOf = cachedModel(({ customerName }, period: string, lang: string) => [customerName, period, lang]);
  const [acme, bravo] = [snapshot({ customerName: 'Acme' }), snapshot({ customerName: 'Bravo' })];
  const first = modelOf(acme, 'all', 'nl');

  expect(modelOf(acme, 'all', 'fr')).toEqual(['Acme', 'all', 'fr']);
  expect(modelOf(bravo, 'all', 'nl')).toEqual(['Bravo', 'all', 'nl']);
  // `toBe` compares identity, so an equal array that was built again would fail.
  expect(modelOf(acme, 'all', 'nl')).toBe(first);
});
