import { Layout } from '../frame/Layout';
import { useLang } from '../language/useLang';
import { useStore } from '../store/useStore';
import { PAGES } from './pages';

/** The frame with the page of the current view. */
export function Screens() {
  const Page = PAGES[useStore((state) => state.view)];
  // Keyed, so that no text of the old language lingers in a screen's own state.
  return (
    <Layout key={useLang()}>
      <Page />
    </Layout>
  );
}
