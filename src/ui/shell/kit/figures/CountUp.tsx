/*
 * Shows a number that counts from its previous target to the new one, or jumps straight there
 * under reduced motion. The effect drives the count through state, and a ref remembers the last
 * target between runs.
 */
import { animate, useReducedMotionConfig } from 'motion/react';
import { useEffect, useRef, useState } from 'react';
import { formatNumber } from '../../language/format';

export interface CountUpProps {
  readonly value: number;
  /** In seconds. */
  readonly duration?: number;
}

export function CountUp({ value, duration = 1.1 }: CountUpProps) {
  const reduced = useReducedMotionConfig();
  const previousTarget = useRef(0);
  const [counted, setCounted] = useState(reduced ? value : 0);

  useEffect(() => {
    // Read before the next line overwrites it: a change from 40 to 55 counts from 40, and the
    // first run from 0.
    const from = previousTarget.current;
    previousTarget.current = value;
    if (reduced || from === value) return setCounted(value);
    const count = animate(from, value, {
      duration,
      ease: [0.16, 1, 0.3, 1],
      onUpdate: (position) => setCounted(Math.round(position)),
    });
    // Without this, the old count would go on writing to the state beside the new one.
    return () => count.stop();
  }, [value, duration, reduced]);

  return <span className="nums">{formatNumber(reduced ? value : counted)}</span>;
}
