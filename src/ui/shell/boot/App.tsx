import { MotionConfig } from 'motion/react';
import { useEffect } from 'react';
import { applyTheme, followSystemScheme } from '../appearance/appearance';
import { Splash } from '../frame/Splash';
import { useStore } from '../store/useStore';
import { BootFailure } from './BootFailure';
import { useBoot } from './useBoot';
import { useScreens } from './useScreens';

export function App() {
  const { splash, failure, retry } = useBoot();
  const { Screens, failure: codeFailure } = useScreens();
  const booted = useStore((state) => state.booted);
  const reduceMotion = useStore((state) => state.settings?.reduceMotion);
  useSystemScheme();

  // A page remembers a module that failed to load, so only a new page can try again.
  if (codeFailure !== undefined) return <BootFailure message={codeFailure} onRetry={() => location.reload()} />;
  return (
    <MotionConfig reducedMotion={reduceMotion ? 'always' : 'user'}>
      {booted && Screens && <Screens />}
      {failure !== undefined && <BootFailure message={failure} onRetry={retry} />}
      <Splash show={splash || !Screens} />
    </MotionConfig>
  );
}

function useSystemScheme(): void {
  // Until the settings arrive the store says "system" whatever the user chose.
  const followsSystem = useStore((state) => state.booted && state.theme === 'system');
  useEffect(() => {
    if (!followsSystem) return;
    const follow = () => applyTheme('system');
    follow();
    return followSystemScheme(follow);
  }, [followsSystem]);
}
