/*
 * Runs saveProfile against a mocked bridge and the real store calls, looking at the record that
 * was sent and the toasts that were shown. The three cases are a customer still in the store, one
 * no longer there, and failures of the save and of the reload after it.
 */
import { expect, test } from 'vitest';
import { customer } from '../../../../../tests/support/stores/customers';
import { bridgeFailure, useUiPage } from '../../../../../tests/support/uiPage';
import { definedFields } from '../../../../core/values';
import { store } from '../../../shell/store/useStore';
import { formOf } from './form';
import { saveProfile } from './saveProfile';

const { api } = useUiPage();

const acme = customer('Acme', {
  contactName: 'Ann',
  contactEmail: 'ann@acme.example',
  logoDataUrl: 'data:image/png;base64,AA',
  tags: ['gold'],
  reportLanguage: 'fr',
  timeZone: 'Europe/Brussels',
});

const sent = () => api.upsertProfile.mock.lastCall?.[0];
const toasts = () => store().toasts.map(({ title, body }) => `${title}: ${body}`);

test('a stored customer is sent only what changed, a cleared field without a value', async () => {
  store().setProfiles([acme]);
  const cleared = { contactEmail: ' ', logoDataUrl: undefined, reportLanguage: '' } as const;
  // "Ann " trims back to the stored name and "gold" is a tag already, so neither contactName nor
  // tags may be sent.
  await saveProfile(acme, { ...formOf(acme), ...cleared, contactName: 'Ann ', notes: ' VIP ', typedTag: 'gold' });
  // toStrictEqual tells a key holding undefined from a missing key, which matters because the
  // undefined keys are what clears the stored fields.
  expect(sent()).toStrictEqual({
    id: 'Acme',
    name: 'Acme',
    notes: 'VIP',
    contactEmail: undefined,
    logoDataUrl: undefined,
    reportLanguage: undefined,
  });
  expect(toasts()).toEqual(['Customer updated: Acme']);
});

test('a customer that was deleted meanwhile is sent whole', async () => {
  await saveProfile(acme, { ...formOf(acme), name: ' Acme Group ', typedTag: ' north ' });
  // timeZone has no field in the form; it survives because the opened profile is spread first.
  expect(definedFields(sent())).toEqual({ ...acme, name: 'Acme Group', favorite: false, tags: ['gold', 'north'] });
});

test('a refused save is reported, but a customer stored before the reload failed counts as saved', async () => {
  const opened = { name: 'New' };
  api.upsertProfile.mockRejectedValueOnce(bridgeFailure('Disk full'));
  // This rejection lasts, but the first save returns before it reloads, so "Locked" is reported
  // once.
  api.listProfiles.mockRejectedValue(bridgeFailure('Locked'));
  expect(await saveProfile(opened, formOf(opened))).toBe(false);
  expect(await saveProfile(opened, formOf(opened))).toBe(true);
  expect(toasts()).toEqual([
    'The action could not be completed: Disk full',
    'The action could not be completed: Locked',
    'Customer created: New',
  ]);
});
