/*
 * Shows the routes by which a call reaches a node, each as a numbered strip of stations joined by
 * arrows. InboundRoutes shows a first few paths with a button for the rest, then the orphans under
 * a heading of their own. A path holds positions in the edge list of the index, and Strip turns
 * these into edges and stations.
 */
import { useState } from 'react';
import type { InboundRoutes as Routes, TracePath } from '../../../../models/trace/engine/record';
import { INBOUND_PREVIEW, ORPHANS_SHOWN } from '../../../../models/trace/routeView';
import { fmt } from '../../../../models/trace/texts';
import { Button } from '../../../shell/kit/controls/Button';
import { Link } from './Cond';
import styles from './InboundRoutes.module.css';
import type { RouteProps } from './routeProps';
import { Station } from './Station';
import detail from './TraceDetail.module.css';

interface InboundRoutesProps extends RouteProps {
  readonly routes: Routes;
  readonly target: string;
}

/**
 * The routes are taken apart here, and the remaining props go unchanged to each strip.
 */
export function InboundRoutes({ routes: { paths, orphans, truncated }, ...shared }: InboundRoutesProps) {
  const { t } = shared;
  const [allPaths, setAllPaths] = useState(false);
  // Serves both lists. The numbering starts again at 1 for the orphans, and the joined edge
  // positions, such as '4,17', form the key of a strip.
  const strips = (shown: readonly TracePath[], orphan: boolean) => (
    <ol className={styles.strips}>
      {shown.map((path, index) => (
        <Strip key={path.edges.join()} path={path} index={index} orphan={orphan} {...shared} />
      ))}
    </ol>
  );
  // The button counts what is hidden: with 3 paths more than INBOUND_PREVIEW it offers 3. The
  // orphans have no such button and stop at ORPHANS_SHOWN.
  return (
    <>
      {paths.length > 0 && strips(allPaths ? paths : paths.slice(0, INBOUND_PREVIEW), false)}
      {paths.length > INBOUND_PREVIEW && (
        <Button variant="ghost" size="sm" aria-expanded={allPaths} onClick={() => setAllPaths(!allPaths)}>
          {allPaths ? t.collapse : fmt(t.showMore, { n: paths.length - INBOUND_PREVIEW })}
        </Button>
      )}
      {truncated && paths.length > 0 && <p className={detail.note}>{fmt(t.truncated, { n: paths.length })}</p>}
      {orphans.length > 0 && (
        <>
          <h4 className="eyebrow">{t.orphanTitle}</h4>
          {strips(orphans.slice(0, ORPHANS_SHOWN), true)}
        </>
      )}
    </>
  );
}

export interface StripProps extends RouteProps {
  readonly path: TracePath;
  readonly target: string;
  readonly index: number;
  /**
   * When false, the strip turns it into undefined so that the data attribute is absent; React
   * would otherwise write it out as "false".
   */
  readonly orphan?: boolean;
}

/** One route, from left to right. */
export function Strip({ ix, path, target, index, t, onPick, orphan = false }: StripProps) {
  // A position without an edge is dropped, so the strip leaves out that step instead of failing.
  const edges = path.edges.flatMap((position) => ix.pack.edges[position] ?? []);
  return (
    <li className={styles.strip} data-orphan={orphan || undefined}>
      <span className={styles.number}>{index + 1}</span>
      <div className={styles.stops}>
        <Station ix={ix} refId={path.start} onPick={onPick} />
        {edges.map((edge) => (
          // One box for both, so that a long route never wraps between an arrow and what it points at.
          <span key={edge.to} className={styles.step}>
            <Link edge={edge} t={t} />
            <Station ix={ix} refId={edge.to} onPick={onPick} target={edge.to === target} />
          </span>
        ))}
      </div>
    </li>
  );
}
