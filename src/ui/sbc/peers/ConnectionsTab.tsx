/*
 * Shows the peers of an import as a grid of cards, with a note above it once at least one peer is
 * marked as Microsoft. Below it, a button unfolds the tables behind the cards. Cards and tables
 * report the object to open through the same `onOpen`.
 */
import { ListTree } from 'lucide-react';
import { useState } from 'react';
import type { SbcImport } from '../../../sbc/record';
import { Button } from '../../shell/kit/controls/Button';
import { Page } from '../../shell/kit/layout/Page';
import { useT } from '../../shell/language/useT';
import { peersOf } from '../derived';
import { Group } from '../tables/Group';
import styles from './ConnectionsTab.module.css';
import { MicrosoftBadge } from './MicrosoftBadge';
import { PeerGrid } from './PeerGrid';

/**
 * Passed to `Group` as table names, so each has to match the spelling used in the import.
 */
const RAW_TABLES = [
  'IPGroup',
  'ProxySet',
  'ProxyIp',
  'Srv2Ip',
  'SIPInterface',
  'SRD',
  'Classification',
  'SBCUserInfoTable',
];

interface ConnectionsTabProps {
  readonly result: SbcImport;
  readonly onOpen: (id: string) => void;
}

export function ConnectionsTab({ result, onOpen }: ConnectionsTabProps) {
  const t = useT().sbcUi.peer;
  const peers = peersOf(result);
  // Starts closed, and `Group` is not rendered until the button is pressed.
  const [showTables, setShowTables] = useState(false);
  return (
    <Page>
      {peers.some((peer) => peer.microsoft) && (
        <p className={styles.note}>
          <MicrosoftBadge /> {t.microsoftTip}
        </p>
      )}
      <PeerGrid peers={peers} onOpen={onOpen} />
      <div>
        <Button variant="ghost" size="sm" aria-expanded={showTables} onClick={() => setShowTables(!showTables)}>
          <ListTree /> {t.rawTables} {showTables ? '−' : '+'}
        </Button>
      </div>
      {showTables && <Group result={result} tables={RAW_TABLES} onOpen={onOpen} />}
    </Page>
  );
}
