import { useEffect, useState } from 'react';
import { errorText } from '../language/errorText';
import { boot, checkModuleQuietly, followStreams } from './boot';

interface BootState {
  readonly splash: boolean;
  /** Why the data could not be loaded. */
  readonly failure?: string;
}

export function useBoot(): BootState & { retry(): void } {
  const [state, setState] = useState<BootState>({ splash: true });
  // Opened outside its own window the page has no bridge, and stays on the splash.
  const connected = Boolean(window.api);
  const starting = connected && state.splash;

  useEffect(() => (connected ? followStreams() : undefined), [connected]);

  useEffect(() => {
    if (!starting) return;
    boot().then(
      () => {
        setState({ splash: false });
        void checkModuleQuietly();
      },
      (error) => setState({ splash: false, failure: errorText(error) }),
    );
  }, [starting]);

  return { ...state, retry: () => setState({ splash: true }) };
}
