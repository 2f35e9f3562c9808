/*
 * Shows the steps of the played call in an ordered list, with the keys chosen so far above it and
 * the assumptions below. A key pressed in a step goes up to the owner of the scenario, and the
 * longer route comes back as a new result.
 */
import { CircleHelp, Waypoints } from 'lucide-react';
import { AnimatePresence } from 'motion/react';
import { useRef } from 'react';
import { distinct } from '../../../core/collections';
import { Card } from '../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../shell/kit/layout/cards/CardHeader';
import { Notice } from '../../shell/kit/layout/Notice';
import { useT } from '../../shell/language/useT';
import type { SimResult } from './engine/record';
import styles from './RouteCard.module.css';
import { StepItem } from './StepItem';

interface RouteCardProps {
  /**
   * Undefined shows an empty list and no assumptions.
   */
  readonly result: SimResult | undefined;
  /**
   * In the order pressed: 1 and then 2 reads as "1 → 2" in the subtitle.
   */
  readonly keys: readonly string[];
  readonly onPress: (key: string) => void;
}

/**
 * Each item's key joins position, kind and title. Steps that stay the same after a key press keep
 * their item, while a changed step leaves and its successor enters at the same position.
 */
export function RouteCard({ result, keys, onPress }: RouteCardProps) {
  const texts = useT().viz.sim;
  // The list has a `tabIndex` of -1: script can focus it, but Tab passes it by.
  const list = useRef<HTMLOListElement>(null);
  const { steps = [], assumptions = [] } = result ?? {};

  function press(key: string) {
    // The pressed button goes; from the list, Tab leads to the keys of the next menu.
    list.current?.focus({ preventScroll: true });
    // Reported after the focus has moved, while the pressed button is still in the page.
    onPress(key);
  }

  return (
    <Card>
      <CardHeader
        icon={Waypoints}
        title={texts.route}
        subtitle={keys.length > 0 ? texts.keysChosen(keys.join(' → ')) : texts.stepByStep}
      />
      <ol ref={list} className={styles.steps} tabIndex={-1} aria-label={texts.route} aria-live="polite">
        <AnimatePresence initial={false}>
          {steps.map((step, position) => (
            <StepItem key={`${position} ${step.kind} ${step.title}`} step={step} position={position} onPress={press} />
          ))}
        </AnimatePresence>
      </ol>
      {assumptions.length > 0 && (
        <Notice className={styles.assumptions} tone="warn" icon={CircleHelp} title={texts.assumptions}>
          <ul>
            {distinct(assumptions).map((text) => (
              <li key={text}>{text}</li>
            ))}
          </ul>
        </Notice>
      )}
    </Card>
  );
}
