import { sleep } from '../../../core/clock';
import { batched } from '../../../core/collections';
import { applyAccent, applyMotion, applyTheme } from '../appearance/appearance';
import { commonMessages } from '../language/texts/common';
import { currentLang } from '../language/useLang';
import { store, TERMINAL_LINE_LIMIT, useStore } from '../store/useStore';

export const SHORTEST_SPLASH_MS = 900;
/** It is told only once, and holds a path. */
const PATH_TOAST_MS = 60_000;

/** Feeds the store with what the back end pushes. Answers the function that ends that. */
export function followStreams(): () => void {
  const { setExportProgress, appendTerminal } = store();
  // Of a burst the store would keep only the end.
  const onLine = batched((lines: string[]) => lines.slice(-TERMINAL_LINE_LIMIT).forEach(appendTerminal));
  const { onProgress, onTerminal, onUnreadStore, onUnsavedExport } = window.api;
  const stops = [
    onProgress(setExportProgress),
    onTerminal(onLine),
    onUnreadStore((path) => warnOf('fileUnread', path)),
    onUnsavedExport((path) => warnOf('exportUnsaved', path)),
  ];
  return () => {
    for (const stop of stops) stop();
  };
}

function warnOf(what: 'fileUnread' | 'exportUnsaved', path: string): void {
  onceBooted(() => {
    const texts = commonMessages[currentLang()];
    const body = texts[`${what}Body`](path);
    store().pushToast({ tone: 'warn', title: texts[what], body, duration: PATH_TOAST_MS });
  });
}

/** Until then the language is not known. */
function onceBooted(act: () => void): void {
  if (store().booted) {
    act();
    return;
  }
  const stop = useStore.subscribe(({ booted }) => {
    if (!booted) return;
    stop();
    act();
  });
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
