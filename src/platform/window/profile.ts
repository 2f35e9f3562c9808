import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { userDataFolder } from '../../core/storage/folders';

/** What the browser would otherwise offer on top of our page. */
const PREFERENCES = {
  translate: { enabled: false },
  credentials_enable_service: false,
  autofill: { profile_enabled: false, credit_card_enabled: false },
  browser: { enable_spellchecking: false },
  edge_quick_search: { show_mini_menu: false },
  profile: { exit_type: 'Normal' },
};

/**
 * Answers the folder of the window's browser profile. Its preferences are written anew at each start, so that no zoom
 * level or crash of an earlier run carries over; the page's local storage stays.
 */
export function prepareProfile(): string {
  const folder = join(userDataFolder(), 'browser');
  mkdirSync(join(folder, 'Default'), { recursive: true });
  writeFileSync(join(folder, 'Default', 'Preferences'), JSON.stringify(PREFERENCES));
  return folder;
}
