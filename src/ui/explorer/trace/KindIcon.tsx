import { memo } from 'react';
import type { TraceKind } from '../../../models/trace/pack/record';
import { hue } from '../graph/kinds';
import styles from './KindIcon.module.css';
import { nodeLook } from './looks';

export interface KindIconProps {
  readonly kind: TraceKind;
  readonly size?: number;
  readonly warn?: boolean;
}

// A keystroke gives every result row another node, but mostly one of the same kind.
export const KindIcon = memo(function KindIcon({ kind, size = 32, warn = false }: KindIconProps) {
  const { icon: Icon, color } = nodeLook(kind, warn);
  return (
    <span className={styles.badge} style={{ ...hue(color), width: size, height: size }}>
      <Icon size={Math.round(size * 0.47)} />
    </span>
  );
});
