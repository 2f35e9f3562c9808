import { useEffect, useRef, useState } from 'react';
import type { SbcImport } from '../../../sbc/record';
import { pageVariants } from '../../shell/appearance/motion';
import { ErrorBoundary } from '../../shell/frame/ErrorBoundary';
import { Page } from '../../shell/kit/layout/Page';
import { useT } from '../../shell/language/useT';
import { peersOf } from '../derived';
import { NotRead } from '../NotRead';
import { DetailDrawer } from '../objects/DetailDrawer';
import { type SbcTabId, useSbc } from '../useSbc';
import styles from './ResultView.module.css';
import { link } from './requests';
import { SourceDialog } from './SourceDialog';
import { Summary } from './Summary';
import { Tabs } from './Tabs';
import { TAB_VIEWS, type TabContext } from './tabViews';

interface ResultViewProps {
  readonly result: SbcImport;
}

/** The open import: its summary and what was read or, first of all, why nothing was. */
export function ResultView({ result }: ResultViewProps) {
  const entry = useSbc((state) => state.entry);
  const failed = result.status === 'failed';
  return (
    <Page variants={pageVariants}>
      {failed && <NotRead result={result} />}
      <Summary result={result} entry={entry} onLink={link} />
      {!failed && <TabArea result={result} />}
    </Page>
  );
}

/** One tab, and the two overlays that every tab can open. */
function TabArea({ result }: ResultViewProps) {
  const { sbcUi } = useT();
  const profileId = useSbc((state) => state.entry?.profileId);
  const tab = useSbc((state) => state.tab);
  const set = useSbc((state) => state.set);
  const area = useNewTabFromTop(tab);
  const [detail, setDetail] = useState<string | null>(null);
  const [srcLine, setSrcLine] = useState<number | null>(null);

  const context: TabContext = {
    result,
    peers: peersOf(result),
    profileId,
    onOpen: setDetail,
    onLine: setSrcLine,
    onTab: (tab) => set({ tab }),
    onFlow: (from, to) => set({ tab: 'routing', routeFilter: { from, to }, routeMode: 'list' }),
    onTable: (table) => set({ tab: 'tables', table }),
    onLink: link,
  };

  return (
    <div ref={area} className={styles.area}>
      <Tabs result={result} tab={tab} onTab={context.onTab} linked={Boolean(profileId)} />
      <div key={tab} role="tabpanel" aria-label={sbcUi.tabs[tab]} className={styles.panel}>
        <ErrorBoundary>{TAB_VIEWS[tab](context)}</ErrorBoundary>
      </div>
      <DetailDrawer result={result} id={detail} onOpen={setDetail} onClose={() => setDetail(null)} />
      <SourceDialog result={result} line={srcLine} onClose={() => setSrcLine(null)} />
    </div>
  );
}

/** In a low window the tabs' content begins below the fold, where choosing another would seem to do nothing. */
function useNewTabFromTop(tab: SbcTabId) {
  const area = useRef<HTMLDivElement>(null);
  const shown = useRef(tab);
  useEffect(() => {
    if (tab === shown.current) return;
    shown.current = tab;
    // The mark of the chosen tab would move along with the page, had it not been measured first.
    requestAnimationFrame(() => area.current?.scrollIntoView());
  }, [tab]);
  return area;
}
