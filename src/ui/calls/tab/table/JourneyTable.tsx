/*
 * Draws the journeys as a table in which the open journey is marked and a click on a row opens or
 * closes its detail. The rows pass through useGrowingList before they are drawn, so the body fills
 * in steps while the order stays that of the rows handed in. An open detail makes the table
 * compact: the dialed and source columns go, from the head and from each row alike. The same
 * selection also decides which row the Tab key reaches. Cells holds what a row shows, and both
 * kinds of row, fading and plain, take their props from rowProps.
 */
import { AnimatePresence, motion } from 'motion/react';
import { Fragment, memo } from 'react';
import { maskIdentityValue } from '../../../../calls/journeys/masking/maskIdentity';
import { classes } from '../../../../core/text';
import { piecesOf } from '../../../../markup/lineBreaks';
import { STAGGERED_ITEMS } from '../../../shell/appearance/motion';
import { moveFocus } from '../../../shell/kit/controls/arrowKeys';
import { Table } from '../../../shell/kit/lists/Table';
import { EvidenceBadge } from '../../detail/EvidenceBadge';
import { OutcomeBadge } from '../../display/OutcomeBadge';
import { useCallText } from '../../display/useCallText';
import { when } from '../../display/when';
import type { JourneyRow } from '../../worker/protocol';
import styles from './table.module.css';
import { useGrowingList } from './useGrowingList';

/**
 * Changes opacity alone, over 0.12 seconds. The exit state takes effect because AnimatePresence
 * keeps a removed row mounted until its fade ends.
 */
const FADE = { initial: { opacity: 0 }, animate: { opacity: 1 }, exit: { opacity: 0 }, transition: { duration: 0.12 } };
/** The characters on a line of the agents' column while a detail is open. */
const NARROWEST_NAMES = 9;

interface JourneyTableProps {
  readonly rows: readonly JourneyRow[];
  readonly zone: string;
  readonly mask: boolean;
  readonly selectedId?: string;
  readonly onSelect: (journeyId: string | undefined) => void;
}

/**
 * The memo skips a redraw while all props are the same by reference, so a caller that passes a new
 * onSelect or a new rows array at each render loses that gain.
 */
export const JourneyTable = memo(function JourneyTable({ rows, zone, mask, selectedId, onSelect }: JourneyTableProps) {
  const { columns } = useCallText();
  const drawn = useGrowingList(rows);
  // The head here and Cells below both leave out their columns by this one flag. A column dropped
  // in one place only would shift the cells under the wrong headings.
  const compact = selectedId !== undefined;
  // The table is one stop for the Tab key; the arrows walk its rows.
  const tabStop = rows.find(({ id }) => id === selectedId) ?? rows[0];
  // Built anew for each row and spread onto a motion.tr or a plain tr, so a row behaves the same
  // on either side of the STAGGERED_ITEMS cut.
  const rowProps = (row: JourneyRow) => ({
    'data-clickable': true,
    'aria-current': row.id === selectedId || undefined,
    // A click on the selected row passes undefined and so closes it: with "a" open, clicking "a"
    // gives undefined, clicking "b" gives "b".
    onClick: () => onSelect(row.id === selectedId ? undefined : row.id),
    children: <Cells row={row} zone={zone} mask={mask} compact={compact} isTabStop={row === tabStop} />,
  });
  return (
    <div className={styles.scroller}>
      <Table className={classes(styles.table, compact ? styles.compact : styles.full)}>
        <thead>
          <tr>
            <th className={styles.time}>{columns.time}</th>
            <th className={styles.party}>{columns.caller}</th>
            {!compact && <th className={styles.party}>{columns.dialed}</th>}
            <th>{`${columns.aa} / ${columns.cq}`}</th>
            <th className={styles.agent}>{columns.agent}</th>
            <th className={styles.outcome}>{columns.outcome}</th>
            {!compact && <th className={styles.source}>{columns.source}</th>}
            <th className={styles.evidence}>{columns.evidence}</th>
          </tr>
        </thead>
        <tbody onKeyDown={(event) => moveFocus(event, event.currentTarget, 'column')}>
          {/* Only a screenful fades: hundreds of animations at each keystroke would hold up the typing. */}
          <AnimatePresence initial={false}>
            {drawn.slice(0, STAGGERED_ITEMS).map((row) => (
              <motion.tr key={row.id} {...FADE} {...rowProps(row)} />
            ))}
          </AnimatePresence>
          {drawn.slice(STAGGERED_ITEMS).map((row) => (
            <tr key={row.id} {...rowProps(row)} />
          ))}
        </tbody>
      </Table>
    </div>
  );
});

interface CellsProps extends Pick<JourneyTableProps, 'zone' | 'mask'> {
  readonly row: JourneyRow;
  readonly compact: boolean;
  readonly isTabStop: boolean;
}

/**
 * Takes isTabStop as a boolean rather than the selected id, so when the selection moves while a
 * detail is open, only the rows that lose or gain the tab stop get changed props.
 */
const Cells = memo(function Cells({ row, zone, mask, compact, isTabStop }: CellsProps) {
  const { nodeLabel, sourceShort } = useCallText();
  // Empty strings fall through as well as missing values, since the fallbacks use ||. An app with
  // neither name nor account shows the first eight characters of its guid.
  const apps = row.voiceApps.map((app) => app.name || app.resourceAccount || app.guid?.slice(0, 8)).join(' → ');
  // Answers of other kinds are left out. A human answer without an identity still counts and shows
  // the general agent label, so two such answers give that label twice.
  const agents = row.answers
    .filter(({ kind }) => kind === 'human')
    .map(({ who }) => (who ? maskIdentityValue(who, mask) : nodeLabel.agent));
  return (
    <>
      <td>
        {/* The button lets the keyboard in; its click reaches the row. */}
        <button type="button" className={styles.opener} tabIndex={isTabStop ? 0 : -1}>
          {when(row.startUtc, zone)}
        </button>
      </td>
      <td>{row.caller ? maskIdentityValue(row.caller, mask) : <span className="faint">{nodeLabel.caller}</span>}</td>
      {!compact && <td>{maskIdentityValue(row.dialed, mask) || '—'}</td>}
      <NamesCell names={apps} />
      <NamesCell names={agents.join(', ')} />
      <td className={styles.outcome}>
        <OutcomeBadge cls={row.outcome.cls} />
      </td>
      {!compact && <td className="muted">{row.sources.map((source) => sourceShort[source]).join(' + ')}</td>}
      <td className={styles.evidence}>
        <EvidenceBadge evidence={row.grouping.evidence} />
      </td>
    </>
  );
});

/**
 * Puts a break opportunity between pieces but none before the first. With no names the cell shows
 * a dash and carries no tip.
 */
function NamesCell({ names }: { readonly names: string }) {
  return (
    <td className={styles.names} data-tip={names || undefined}>
      {piecesOf(names || '—', NARROWEST_NAMES).map((piece, place) => (
        <Fragment key={place}>
          {place > 0 && <wbr />}
          {piece}
        </Fragment>
      ))}
    </td>
  );
}
