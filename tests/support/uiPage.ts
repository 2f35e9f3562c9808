import { afterEach, beforeEach, type Mock, vi } from 'vitest';
import { OPERATION_NAMES, type OperationName } from '../../src/app/bridge/contract';
import type { Settings } from '../../src/core/settings/record';
import { useStore } from '../../src/ui/shell/store/useStore';

export interface TestPage {
  /** Every operation answers nothing until the test says otherwise. */
  readonly api: Readonly<Record<OperationName, Mock>>;
  readonly storage: Map<string, string>;
}

/** The settings that the shell reads. */
export function uiSettings(fields: Partial<Settings> = {}): Settings {
  return { language: 'en', theme: 'light', accent: 'aurora', reduceMotion: false, ...fields } as Settings;
}

export function bridgeFailure(message: string): Error {
  return new Error(`Error invoking remote method 'any': Error: ${message}`);
}

/** Gives each test a fresh UI store in English, a bridge and a local storage, for UI logic that draws nothing. */
export function useUiPage(): TestPage {
  const api = Object.fromEntries(OPERATION_NAMES.map((name) => [name, vi.fn(async () => {})])) as TestPage['api'];
  const storage = new Map<string, string>();

  beforeEach(() => {
    storage.clear();
    vi.stubGlobal('window', { api });
    vi.stubGlobal('localStorage', {
      getItem: (key: string) => storage.get(key) ?? null,
      setItem: (key: string, value: string) => storage.set(key, value),
    });
    useStore.setState({ ...useStore.getInitialState(), settings: uiSettings() }, true);
  });

  afterEach(() => {
    vi.resetAllMocks();
    vi.unstubAllGlobals();
    vi.useRealTimers();
  });

  return { api, storage };
}
