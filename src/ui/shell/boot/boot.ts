import { sleep } from '../../../core/clock';
import { batched } from '../../../core/collections';
import { applyAccent, applyMotion, applyTheme } from '../appearance/appearance';
import { store, TERMINAL_LINE_LIMIT } from '../store/useStore';

const SHORTEST_SPLASH_MS = 900;

/** Feeds the store with what the back end pushes. Answers the function that ends that. */
export function followStreams(): () => void {
  const { setExportProgress, appendTerminal } = store();
  // Of a burst the store would keep only the end.
  const onLine = batched((lines: string[]) => lines.slice(-TERMINAL_LINE_LIMIT).forEach(appendTerminal));
  const stops = [window.api.onProgress(setExportProgress), window.api.onTerminal(onLine)];
  return () => {
    for (const stop of stops) stop();
  };
}

/** Fills the store. Settles when the splash has had its time, also on a failure, so that a retry does not flash. */
export async function boot(): Promise<void> {
  const splashTime = sleep(SHORTEST_SPLASH_MS);
  try {
    await loadData();
  } finally {
    await splashTime;
  }
}

async function loadData(): Promise<void> {
  const { api } = window;
  const [profiles, history, settings] = await Promise.all([api.listProfiles(), api.listHistory(), api.getSettings()]);
  const { setProfiles, setHistory, setSettings, setBooted } = store();
  setProfiles(profiles);
  setHistory(history);
  setSettings(settings);
  applyTheme(settings.theme);
  applyAccent(settings.accent);
  applyMotion(settings.reduceMotion);
  setBooted();
}

/** Starts PowerShell, so it waits for the first page. Nobody asked for it: a failed request stays silent. */
export async function checkModuleQuietly(): Promise<void> {
  const result = await window.api.checkModule().catch(() => undefined);
  if (result) store().setModule(result.installed, result.version, result.error);
}
