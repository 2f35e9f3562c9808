import { MotionConfig } from 'motion/react';
import { useEffect } from 'react';
import { applyTheme, followSystemScheme } from '../appearance/appearance';
import { Layout } from '../frame/Layout';
import { Splash } from '../frame/Splash';
import { useLang } from '../language/useT';
import { useStore } from '../store/useStore';
import { BootFailure } from './BootFailure';
import { PAGES } from './pages';
import { useBoot } from './useBoot';

export function App() {
  const { splash, failure, retry } = useBoot();
  const booted = useStore((state) => state.booted);
  const reduceMotion = useStore((state) => state.settings?.reduceMotion);
  const Page = PAGES[useStore((state) => state.view)];
  const lang = useLang();
  useSystemScheme();

  return (
    <MotionConfig reducedMotion={reduceMotion ? 'always' : 'user'}>
      {/* Keyed, so that no text of the old language lingers in a screen's own state. */}
      {booted && (
        <Layout key={lang}>
          <Page />
        </Layout>
      )}
      {failure !== undefined && <BootFailure message={failure} onRetry={retry} />}
      <Splash show={splash} />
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
