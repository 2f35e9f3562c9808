/*
 * Shows where a call goes from a node as a tree that unfolds. Children draws the agents and next
 * steps of one branch, and Branch draws one step with a button for what lies below it. When
 * opened, a Branch draws the Children that the walk already found, or a Deeper that starts a new
 * walk where the old one stopped. The depth grows by one at each Branch, also across walks, and
 * that is what ends the unfolding of a loop.
 */
import { ArrowRight, ChevronRight } from 'lucide-react';
import { AnimatePresence, motion } from 'motion/react';
import { Fragment, useMemo, useState } from 'react';
import type { PeriodFilter } from '../../../../models/circuit/model';
import type { TraceBranch, TraceIndex } from '../../../../models/trace/engine/record';
import { outbound } from '../../../../models/trace/engine/walks/outbound';
import { goesOn, type StepLane, stepGroups, TREE_LEVELS } from '../../../../models/trace/routeView';
import { fmt } from '../../../../models/trace/texts';
import { ease } from '../../../shell/appearance/motion';
import { Button } from '../../../shell/kit/controls/Button';
import { hue } from '../../graph/kinds';
import { PERIOD } from '../looks';
import { Agents } from './Agents';
import { Cond } from './Cond';
import styles from './OutboundTree.module.css';
import type { RouteProps } from './routeProps';
import { Station } from './Station';
import detail from './TraceDetail.module.css';

/** Each further walk sees only its own loops, so a wide loop could be opened for ever. */
const MAX_DEPTH = 12;

/**
 * The content is clipped while its height changes, and made visible again once open so that
 * whatever sticks out of it is not cut off.
 */
const UNFOLD = {
  initial: { height: 0, overflow: 'clip' },
  animate: { height: 'auto', transitionEnd: { overflow: 'visible' } },
  exit: { height: 0, overflow: 'clip' },
  transition: { duration: 0.18, ease },
} as const;

/**
 * The depth counts the branches above this level, not the levels within one walk.
 */
export interface LevelProps extends RouteProps {
  readonly depth: number;
  readonly period: PeriodFilter;
}

/**
 * Walks at most TREE_LEVELS deep. The result is kept until the index, the node or the period
 * changes, so opening and closing a branch does not repeat the walk.
 */
export function useOutbound(ix: TraceIndex, ref: string, period: PeriodFilter): TraceBranch {
  return useMemo(() => outbound(ix, ref, { period, depth: TREE_LEVELS }), [ix, ref, period]);
}

/** All that hangs below a node: its agents, then its next steps. */
export function Children({ tree, ...level }: LevelProps & { readonly tree: TraceBranch }) {
  const { ix, t, onPick } = level;
  // The tree stores positions in the edge list; one without an edge is dropped.
  const agents = tree.agents.flatMap((position) => ix.pack.edges[position] ?? []);
  return (
    <div className={styles.children}>
      {agents.length > 0 && <Agents ix={ix} edges={agents} t={t} onPick={onPick} />}
      {stepGroups(ix, tree).map(({ lane, steps }) => {
        const branches = steps.map((kid) => <Branch key={kid.edge} kid={kid} {...level} />);
        // Steps without a lane are drawn without a frame or a heading. The empty key assumes at
        // most one such group.
        if (!lane) return <Fragment key="">{branches}</Fragment>;
        return (
          <div key={lane.when} className={styles.lane} style={hue(PERIOD[lane.period].color)}>
            <LaneHead {...lane} />
            {branches}
          </div>
        );
      })}
    </div>
  );
}

function LaneHead({ when, period, greet }: StepLane) {
  const { icon: Icon } = PERIOD[period];
  return (
    <p className={styles.laneHead}>
      <Icon size={14} />
      <b>{when}</b> {greet}
    </p>
  );
}

export function Branch({ kid, ...level }: LevelProps & { readonly kid: TraceBranch }) {
  const { ix, depth, t, onPick } = level;
  // Only the first level starts open. This is just the initial value, so afterwards the user's
  // clicks decide.
  const [open, setOpen] = useState(depth === 0);
  const edge = ix.pack.edges[kid.edge];
  // Only a step that closes a loop gets this text, with the name of the node it returns to, or an
  // empty name if the index lacks it.
  const loopText = kid.loop ? fmt(t.loop, { name: ix.byRef.get(kid.ref)?.label ?? '' }) : undefined;
  // Used for both ways of going on, so a new walk does not start counting from zero.
  const below = { ...level, depth: depth + 1 };
  return (
    <div>
      <div className={styles.row}>
        {edge && <Cond edge={edge} t={t} />}
        <ArrowRight size={14} />
        <Station ix={ix} refId={kid.ref} onPick={onPick} loop={kid.loop} text={loopText} />
        {goesOn(kid) && (
          <Button
            icon
            variant="ghost"
            size="sm"
            className={styles.toggle}
            aria-label={open ? t.collapse : t.expand}
            aria-expanded={open}
            onClick={() => setOpen(!open)}
          >
            <ChevronRight />
          </Button>
        )}
      </div>
      <AnimatePresence initial={false}>
        {open && goesOn(kid) && (
          <motion.div {...UNFOLD}>
            <div className={styles.nest}>
              {kid.more ? <Deeper refId={kid.ref} {...below} /> : <Children tree={kid} {...below} />}
            </div>
          </motion.div>
        )}
      </AnimatePresence>
    </div>
  );
}

/** Walks on from where an earlier walk stopped. */
export function Deeper({ refId, ...level }: LevelProps & { readonly refId: string }) {
  // Hooks may not be skipped, so this comes before the check of the depth, even though its result
  // goes unused past the limit.
  const tree = useOutbound(level.ix, refId, level.period);
  // A depth of 12 is still drawn; at 13 the note takes the place of the tree.
  if (level.depth > MAX_DEPTH) return <p className={detail.note}>{level.t.depthLimit}</p>;
  return <Children tree={tree} {...level} />;
}
