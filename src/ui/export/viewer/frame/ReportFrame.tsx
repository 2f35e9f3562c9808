/*
 * Loads a report in an iframe and passes its messages on to the viewer. `ReportFrame` only counts
 * attempts; `Load` does the work and goes from loading to ready or failed. Once the page reports
 * ready, the viewer gets a view to send orders through, and it gets undefined when the frame is
 * taken down. Reloading mounts a new `Load`, which starts again with a new iframe and a new link.
 */
import { FileX, RotateCw } from 'lucide-react';
import { AnimatePresence, motion } from 'motion/react';
import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Button } from '../../../shell/kit/controls/Button';
import { EmptyState } from '../../../shell/kit/layout/EmptyState';
import { useT } from '../../../shell/language/useT';
import { frameUrl } from './address';
import { type FrameListener, linkFrame, type ReportView } from './frameLink';
import styles from './ReportFrame.module.css';

/**
 * Percentages of the paper's width. Each one is also a React key, so no value may occur twice.
 */
const PLACEHOLDER_WIDTHS = [38, 92, 84, 88, 60, 90, 76];

export interface ReportFrameProps {
  /** A page that the back end keeps. It is loaded once: for another file, or the same one afresh, change the `key`. */
  readonly path: string;
  readonly title: string;
  readonly zoom: number;
  /** Gets the view once the page is ready, and nothing when the page goes. */
  readonly onView: (view: ReportView | undefined) => void;
  readonly onFound: FrameListener['onFound'];
}

/** A report on white paper, with what stands in its place while it loads or when it cannot. */
export function ReportFrame(props: ReportFrameProps) {
  // Serves as the key of `Load`: going from 0 to 1 discards the failed state and the old link in
  // one step.
  const [attempt, setAttempt] = useState(0);
  return <Load key={attempt} {...props} onReload={() => setAttempt(attempt + 1)} />;
}

function Load({ path, title, zoom, onView, onFound, onReload }: ReportFrameProps & { readonly onReload: () => void }) {
  const t = useT().reports.viewer;
  const frame = useRef<HTMLIFrameElement>(null);
  const [status, setStatus] = useState<'loading' | 'ready' | 'failed'>('loading');
  // Effect events call the newest callback without being a dependency. The effect below can
  // therefore run once per mount, and a parent that passes new functions does not break the link
  // to a loaded page.
  const tellView = useEffectEvent(onView);
  const tellFound = useEffectEvent(onFound);

  // A layout effect runs in the same step that puts the iframe in the document, so the listener is
  // in place before the page's first message can be handled. That greeting carries the port, and
  // missing it would leave the status at loading.
  useLayoutEffect(() => {
    if (!frame.current) return;
    const unlink = linkFrame(frame.current, {
      onReady(view) {
        setStatus('ready');
        tellView(view);
      },
      onFailed: () => setStatus('failed'),
      onFound: (text, matches) => tellFound(text, matches),
    });
    // The link is closed first and the view withdrawn after it, so the viewer does not keep a view
    // whose port is closed.
    return () => {
      unlink();
      tellView(undefined);
    };
  }, []);

  // This branch removes the iframe, and the effect does not run again for a new one. The way out
  // is therefore `onReload`, which mounts `Load` afresh.
  if (status === 'failed') {
    const reload = (
      <Button variant="secondary" onClick={onReload}>
        <RotateCw />
        {t.reload}
      </Button>
    );
    return (
      <div className={styles.failure} role="alert">
        <EmptyState icon={FileX} title={t.loadFailed} body={t.maybeMoved} action={reload} />
      </div>
    );
  }

  return (
    <div className={styles.paper} aria-busy={status === 'loading'}>
      <iframe
        ref={frame}
        className={styles.frame}
        style={{ zoom }}
        title={title}
        src={frameUrl(path)}
        sandbox="allow-scripts allow-same-origin allow-modals"
      />
      <AnimatePresence>
        {status === 'loading' && (
          <motion.div className={styles.placeholder} exit={{ opacity: 0 }} transition={{ duration: 0.2 }}>
            {PLACEHOLDER_WIDTHS.map((width) => (
              <i key={width} style={{ width: `${width}%` }} />
            ))}
          </motion.div>
        )}
      </AnimatePresence>
    </div>
  );
}
