/*
 * Gives a settings tab the current settings and a function that saves a change to them.
 */
import type { Settings } from '../../../../core/settings/record';
import type { SettingsChange } from '../saveSettings';

export interface TabProps {
  readonly settings: Settings;
  readonly save: (change: SettingsChange) => Promise<void>;
}
