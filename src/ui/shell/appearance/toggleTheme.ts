import { saveSettings } from '../../export/settings/saveSettings';
import { store } from '../store/useStore';
import { applyTheme, nextTheme } from './appearance';

/** Shows the other theme at once and then saves it. When that is refused, the stored theme comes back. */
export async function toggleTheme(): Promise<void> {
  const theme = nextTheme(store().theme);
  store().setTheme(theme);
  applyTheme(theme);
  await saveSettings({ theme });
}
