/*
 * Draws one manipulation set as a card, with its id, rule count and users in the head and its
 * rules in a virtual list below. `SetCard` hands each row to `MessageRule`, and both report clicks
 * through the same `onOpen`: the head with the id of a user, the list with that of a rule.
 */
import { field } from '../../../sbc/accessors';
import type { SbcObject } from '../../../sbc/record';
import { Badge } from '../../shell/kit/figures/Badge';
import { Card } from '../../shell/kit/layout/cards/Card';
import { VirtualList } from '../../shell/kit/lists/VirtualList';
import { useT } from '../../shell/language/useT';
import { FirstOf } from '../FirstOf';
import { PeerChip } from '../peers/PeerChip';
import type { PeerLinks } from './ManipulationView';
import styles from './SetCard.module.css';
import type { SbcManipulationSet } from './sets';

export function SetCard({ set, ms, onOpen }: PeerLinks & { readonly set: SbcManipulationSet }) {
  const t = useT().sbcUi.manip;
  const { setId, rows, usedBy } = set;
  // One object may use the set both inbound and outbound, so its id alone could occur twice among
  // the users; `dir + id` keeps the keys apart.
  return (
    <Card pad={false} className={styles.card} role="group" aria-label={t.set(setId)}>
      <div className={styles.head}>
        <h3>
          {t.set(setId)} <span className="faint">· {rows.length}</span>
        </h3>
        <div className={styles.users}>
          {usedBy.length === 0 && t.unused}
          <FirstOf items={usedBy}>
            {({ id, name, dir }) => (
              <button key={dir + id} type="button" className={styles.user} onClick={() => onOpen(id)}>
                <PeerChip name={name} microsoft={ms.has(name)} /> {t.dir[dir]}
              </button>
            )}
          </FirstOf>
        </div>
      </div>
      <div className={styles.rows}>
        <VirtualList items={rows} rowHeight={80}>
          {(row) => <MessageRule row={row} onOpen={onOpen} />}
        </VirtualList>
      </div>
    </Card>
  );
}

function MessageRule({ row, onOpen }: Pick<PeerLinks, 'onOpen'> & { readonly row: SbcObject }) {
  const textOf = (key: string) => field(row, key)?.text;
  const value = textOf('ActionValue');
  // Missing and empty parts are dropped before the join, so a rule with only a condition gets no
  // stray separator. With neither, the text is empty and its line is left out.
  const applies = [textOf('MessageType'), textOf('Condition')].filter(Boolean).join(' · ');
  // The `||` chain lets an empty label fall through to the raw text, and that to a dash.
  return (
    <button type="button" className={styles.rule} onClick={() => onOpen(row.id)}>
      <span className="mono faint">{row.index}</span>
      <span className={styles.lines}>
        <b className="truncate">{row.name}</b>
        <span className={styles.action}>
          <Badge tone="info">{field(row, 'ActionType')?.enumLabel || textOf('ActionType') || '—'}</Badge>
          <code className={styles.subject}>{textOf('ActionSubject')}</code>
          {value && <span className="faint">=</span>}
          {value && <code className="truncate">{value}</code>}
        </span>
        {applies && <code className={styles.applies}>{applies}</code>}
      </span>
    </button>
  );
}
