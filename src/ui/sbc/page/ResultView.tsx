import { useState } from 'react';
import type { SbcImport } from '../../../sbc/record';
import { pageVariants } from '../../shell/appearance/motion';
import { ErrorBoundary } from '../../shell/frame/ErrorBoundary';
import { Page } from '../../shell/kit/layout/Page';
import { useT } from '../../shell/language/useT';
import { peersOf } from '../derived';
import { DetailDrawer } from '../objects/DetailDrawer';
import { useSbc } from '../useSbc';
import styles from './ResultView.module.css';
import { link } from './requests';
import { SourceDialog } from './SourceDialog';
import { Summary } from './Summary';
import { Tabs } from './Tabs';
import { TAB_VIEWS, type TabContext } from './tabViews';

/** The open import: its summary, one tab, and the two overlays that every tab can open. */
export function ResultView({ result }: { readonly result: SbcImport }) {
  const { sbcUi } = useT();
  const entry = useSbc((state) => state.entry);
  const tab = useSbc((state) => state.tab);
  const set = useSbc((state) => state.set);
  const [detail, setDetail] = useState<string | null>(null);
  const [srcLine, setSrcLine] = useState<number | null>(null);

  const context: TabContext = {
    result,
    peers: peersOf(result),
    profileId: entry?.profileId,
    onOpen: setDetail,
    onLine: setSrcLine,
    onTab: (tab) => set({ tab }),
    onFlow: (from, to) => set({ tab: 'routing', routeFilter: { from, to }, routeMode: 'list' }),
    onTable: (table) => set({ tab: 'tables', table }),
    onLink: link,
  };

  return (
    <Page variants={pageVariants}>
      <Summary result={result} entry={entry} onLink={link} />
      <Tabs result={result} tab={tab} onTab={context.onTab} linked={Boolean(context.profileId)} />
      <div key={tab} role="tabpanel" aria-label={sbcUi.tabs[tab]} className={styles.panel}>
        <ErrorBoundary>{TAB_VIEWS[tab](context)}</ErrorBoundary>
      </div>
      <DetailDrawer result={result} id={detail} onOpen={setDetail} onClose={() => setDetail(null)} />
      <SourceDialog result={result} line={srcLine} onClose={() => setSrcLine(null)} />
    </Page>
  );
}
