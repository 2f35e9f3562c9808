/*
 * Puts the overview tab together from its cards: the standing against Teams, the flow diagram, the
 * peers, and the main findings beside the inventory. The import and the callbacks come in through
 * the props and are passed down, so the cards report clicks directly to the owner of the tab.
 * Links in the card headers lead to the tabs with the full content.
 */
import { Route } from 'lucide-react';
import { Card } from '../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../shell/kit/layout/cards/CardHeader';
import { Page } from '../../shell/kit/layout/Page';
import { useT } from '../../shell/language/useT';
import { peersOf } from '../derived';
import type { TabContext } from '../page/tabViews';
import { FlowDiagram } from '../routing/FlowDiagram';
import { Inventory } from './Inventory';
import { MainFindings } from './MainFindings';
import styles from './Overview.module.css';
import { PeerList } from './PeerList';
import { TabLink } from './TabLink';
import { TeamsCard } from './TeamsCard';

/**
 * The props leave out the peers because they are derived from the import here, and the diagram and
 * the peer list then share the same ones. The flow card is drawn only if the import has routing.
 */
export function Overview(props: Omit<TabContext, 'peers'>) {
  const { result, profileId, onOpen, onTab, onFlow, onTable, onLine, onLink } = props;
  const { overview: t, tabs } = useT().sbcUi;
  const peers = peersOf(result);
  return (
    <Page>
      <TeamsCard result={result} profileId={profileId} onTab={onTab} onLink={onLink} />
      {result.routing.length > 0 && (
        <Card>
          <CardHeader
            icon={Route}
            title={t.flows}
            subtitle={t.flowsHint}
            actions={<TabLink label={tabs.routing} onClick={() => onTab('routing')} />}
          />
          <FlowDiagram result={result} peers={peers} onPick={onFlow} />
        </Card>
      )}
      <Card>
        <CardHeader
          title={t.connections}
          actions={<TabLink label={tabs.connections} onClick={() => onTab('connections')} />}
        />
        <PeerList peers={peers} onOpen={onOpen} />
      </Card>
      <div className={styles.pair}>
        <MainFindings result={result} onOpen={onOpen} onLine={onLine} onTab={onTab} />
        <Inventory result={result} onTable={onTable} />
      </div>
    </Page>
  );
}
