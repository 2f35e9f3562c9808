/*
 * Tests the save queue against a back end that keeps its own copy of the settings, as changes that
 * start together must not overwrite each other.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { bridgeFailure, uiSettings, useUiPage } from '../../../../tests/support/uiPage';
import type { SettingsPatch } from '../../../core/settings/record';
import { DEFAULT_PDF_SETTINGS } from '../../../core/settings/reportOptions';
import { applyTheme } from '../../shell/appearance/appearance';
import { store } from '../../shell/store/useStore';
import { pdfChange, saveSettings, sectionChange } from './saveSettings';

// Replaced by mocks, so that calls of applyTheme can be counted.
vi.mock('../../shell/appearance/appearance');

const { api } = useUiPage();

beforeEach(() => {
  let stored = uiSettings({ defaultPdf: { ...DEFAULT_PDF_SETTINGS, sections: ['users', 'callQueues'] } });
  store().setSettings(stored);
  api.updateSettings.mockImplementation(async (patch: SettingsPatch) => {
    // The report options are merged one level deeper, as a plain spread would let a partial patch
    // drop the other options.
    stored = { ...stored, ...patch, defaultPdf: { ...stored.defaultPdf, ...patch.defaultPdf } };
    return stored;
  });
});

test('quick changes build on each other', async () => {
  // All four start before the first answer. The sections go from users and callQueues to
  // callQueues, then gain phoneNumbers, which the repeated change does not double.
  await Promise.all([
    saveSettings(pdfChange(() => ({ maskPii: true }))),
    saveSettings(sectionChange('users', false)),
    saveSettings(sectionChange('phoneNumbers', true)),
    saveSettings(sectionChange('phoneNumbers', true)),
  ]);
  expect(store().settings?.defaultPdf).toMatchObject({ maskPii: true, sections: ['callQueues', 'phoneNumbers'] });
});

test('a refusal is reported, and neither stops nor undoes the change that waits behind it', async () => {
  api.updateSettings.mockRejectedValueOnce(bridgeFailure('Disk full'));
  const saved = await Promise.all([saveSettings({ accent: 'ocean' }), saveSettings({ theme: 'dark' })]);
  expect(saved).toEqual([false, true]);
  // The look is applied once, after the last save in the queue, so the refused first one does not
  // touch the theme.
  expect(store()).toMatchObject({ settings: { accent: 'aurora' }, toasts: [{ tone: 'fail', body: 'Disk full' }] });
  expect(vi.mocked(applyTheme).mock.calls).toEqual([['dark']]);
});
