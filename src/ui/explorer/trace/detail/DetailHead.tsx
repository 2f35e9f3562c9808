/*
 * Draws the head of the detail card: the icon, name and badges of the node, with the buttons to go
 * back, copy, show it in the circuit and simulate a call. The buttons that depend on the kind of
 * node or on an optional callback are left out when they do not apply. When the head appears it
 * takes the focus and, if needed, scrolls into view.
 */
import { ArrowLeft, FlaskConical, TriangleAlert, Workflow } from 'lucide-react';
import type { TraceKind, TraceNode } from '../../../../models/trace/pack/record';
import type { TraceTexts } from '../../../../models/trace/texts';
import { useCopy } from '../../../shell/kit/clipboard';
import { Button } from '../../../shell/kit/controls/Button';
import { CopyGlyph } from '../../../shell/kit/controls/CopyGlyph';
import { Badge } from '../../../shell/kit/figures/Badge';
import { catchFocus } from '../../../shell/kit/layout/catchFocus';
import { hue } from '../../graph/kinds';
import { KindIcon } from '../KindIcon';
import { nodeLook } from '../looks';
import styles from './DetailHead.module.css';

/**
 * How long the copy button reports its result, in milliseconds.
 */
const COPIED_MS = 1600;
/**
 * The kinds that get the button to the call circuit; for others it is left out even when the
 * callback is given.
 */
const IN_CIRCUIT: readonly TraceKind[] = ['aa', 'cq', 'number'];

/**
 * Kept apart from the node and the texts, so that a parent can take these props and pass them on
 * as a group.
 */
export interface HeadActions {
  readonly canBack: boolean;
  readonly onBack: () => void;
  readonly onShowInCircuit?: (label: string) => void;
  readonly onSimulate?: (number: string) => void;
  readonly simulateTip: string;
}

interface DetailHeadProps extends HeadActions {
  readonly node: TraceNode;
  readonly t: TraceTexts;
  /**
   * A function, so the text is put together only on a click on copy and not on each render.
   */
  readonly textToCopy: () => string;
}

export function DetailHead({
  node,
  t,
  textToCopy,
  canBack,
  onBack,
  onShowInCircuit,
  onSimulate,
  simulateTip,
}: DetailHeadProps) {
  const { state, copy } = useCopy(COPIED_MS);
  const { kind, label, sub, warn, numbers } = node;
  // The tabIndex of -1 lets code focus this div without adding a stop for the Tab key. arrive is
  // defined outside the component, so React sees the same ref on each render and calls it only
  // when the div mounts or unmounts.
  return (
    <div ref={arrive} tabIndex={-1} className={styles.head} style={hue(nodeLook(kind, warn).color)}>
      {canBack && (
        <Button icon variant="ghost" size="sm" className={styles.back} tip={t.back} onClick={onBack}>
          <ArrowLeft />
        </Button>
      )}
      <KindIcon kind={kind} size={50} warn={warn} />
      <div className={styles.name}>
        <p className="eyebrow">{t.kinds[kind]}</p>
        <h2>{label}</h2>
        {sub && <p className={styles.sub}>{sub}</p>}
        {(warn || numbers) && (
          <div className={styles.badges}>
            {warn && (
              <Badge tone="warn">
                <TriangleAlert size={12} />
                {t.attention}
              </Badge>
            )}
            {numbers?.map((number) => (
              <Badge key={number} tone="info" className="nums">
                {number}
              </Badge>
            ))}
          </div>
        )}
      </div>
      <div className={styles.actions}>
        <Button variant="secondary" size="sm" aria-live="polite" onClick={() => copy(textToCopy())}>
          <CopyGlyph state={state} />
          {state === 'copied' ? t.copied : t.copy}
        </Button>
        {onShowInCircuit && IN_CIRCUIT.includes(kind) && (
          <Button icon variant="secondary" size="sm" tip={t.showInCircuit} onClick={() => onShowInCircuit(label)}>
            <Workflow />
          </Button>
        )}
        {onSimulate && kind === 'number' && (
          <Button icon variant="secondary" size="sm" tip={simulateTip} onClick={() => onSimulate(label)}>
            <FlaskConical />
          </Button>
        )}
      </div>
    </div>
  );
}

/** The station that was clicked has gone with the old card, perhaps far down the page, and took the focus with it. */
function arrive(head: HTMLElement | null): void {
  // React calls the ref with null when the element goes away.
  if (!head) return;
  catchFocus(head);
  // Scrolls only if the top of the head lies above the view or less than its own height below the
  // top edge. With a head 80 pixels high, a top of -300 scrolls it back and a top of 200 leaves
  // the page still.
  if (head.getBoundingClientRect().top < head.offsetHeight) head.scrollIntoView({ block: 'nearest' });
}
