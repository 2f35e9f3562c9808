/*
 * Lays out the start page by what the store holds. Without customers it shows the welcome; with
 * them it shows Overview, which picks its main card by whether there is any export history and
 * mounts the lower rows a render later.
 */
import { useDeferredValue } from 'react';
import { Page } from '../../shell/kit/layout/Page';
import { Reveal } from '../../shell/kit/layout/Reveal';
import { useStore } from '../../shell/store/useStore';
import { ModuleBanner } from '../module/ModuleBanner';
import { ActivityCard } from './activity/ActivityCard';
import { ActivityHeatmap } from './activity/ActivityHeatmap';
import { AttentionCard } from './attention/AttentionCard';
import styles from './Dashboard.module.css';
import { HeroBanner } from './greeting/HeroBanner';
import { Welcome } from './greeting/Welcome';
import { LatestExport } from './latest/LatestExport';
import { NoExportsYet } from './latest/NoExportsYet';
import { FeaturedCustomers } from './portfolio/FeaturedCustomers';
import { FigureTiles } from './portfolio/FigureTiles';
import { PortfolioHealth } from './portfolio/PortfolioHealth';

export function Dashboard() {
  const hasCustomers = useStore((state) => state.profiles.length > 0);
  return (
    <Page>
      <HeroBanner />
      <ModuleBanner />
      {hasCustomers ? <Overview /> : <Welcome />}
    </Page>
  );
}

/**
 * The deferred value starts with the mount of this component, so the lower rows also wait a render
 * when the first customer replaces the welcome.
 */
function Overview() {
  const hasExports = useStore((state) => state.history.length > 0);
  // The lower rows start at or past the edge of the window, so the first frame does not wait for them.
  const complete = useDeferredValue(true, false);
  return (
    <>
      <FigureTiles />
      <Reveal className={styles.wideAndNarrow}>
        {hasExports ? <LatestExport /> : <NoExportsYet />}
        <AttentionCard />
      </Reveal>
      {complete && <LowerRows />}
    </>
  );
}

/**
 * None of these four cards mounts, or works out its figures, before complete turns true.
 */
function LowerRows() {
  return (
    <>
      <Reveal className={styles.halves}>
        <PortfolioHealth />
        <ActivityHeatmap />
      </Reveal>
      <Reveal className={styles.wideAndNarrow}>
        <FeaturedCustomers />
        <ActivityCard />
      </Reveal>
    </>
  );
}
