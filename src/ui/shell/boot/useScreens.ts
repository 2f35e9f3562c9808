import { type ComponentType, useEffect, useState } from 'react';
import { errorText } from '../language/errorText';

interface ScreensState {
  readonly Screens?: ComponentType;
  /** Why they could not be loaded. */
  readonly failure?: string;
}

/** Loads the code of every screen behind the splash, which so comes sooner. No page has to be waited for later. */
export function useScreens(): ScreensState {
  const [state, setState] = useState<ScreensState>({});
  useEffect(() => {
    import('./Screens').then(
      ({ Screens }) => setState({ Screens }),
      (error) => setState({ failure: errorText(error) }),
    );
  }, []);
  return state;
}
