/*
 * Checks the side effects of saving settings against a real settings file in a temporary user data
 * folder, with the window colours mocked.
 */
import { expect, test, vi } from 'vitest';
import { useUserData } from '../../../tests/support/stores/userData';
import { logger } from '../../core/log';
import { refreshTitleBarOverlay, setColorScheme } from '../../platform/window/colorScheme';
import { settingsHandlers } from './settings';

vi.mock('../../platform/window/colorScheme');

const userData = useUserData();

test('every update puts the stored log level in force; only one with a theme recolours the window', () => {
  userData.write('settings.json', { logLevel: 'debug', theme: 'light' });
  // The patch names no log level, so the debug line can reach the log only through the stored
  // level.
  settingsHandlers.updateSettings({ accent: 'ocean' });
  logger.debug('zichtbaar');
  expect(userData.log()).toContain('zichtbaar');

  settingsHandlers.updateSettings({ theme: 'dark' });
  expect(setColorScheme).toHaveBeenCalledExactlyOnceWith('dark');
  expect(refreshTitleBarOverlay).toHaveBeenCalledOnce();
});
