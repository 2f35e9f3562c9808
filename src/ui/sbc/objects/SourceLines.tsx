/*
 * Draws a numbered excerpt of the source and marks a range of lines in it.
 */
import { useMemo } from 'react';
import { VirtualList } from '../../shell/kit/lists/VirtualList';
import { useT } from '../../shell/language/useT';
import styles from './SourceLines.module.css';
import { TableFrame } from './TableFrame';
import { useRevealed } from './useRevealed';

export interface SourceLinesProps {
  readonly lines: readonly string[];
  /** Line numbers, both included; they may lie beyond the file. */
  readonly from: number;
  readonly to: number;
  readonly mark?: readonly [first: number, last: number];
}

/**
 * Lines count from 1, so the default mark of 0 to 0 matches none.
 */
export function SourceLines({ lines, from, to, mark: [markFrom, markTo] = [0, 0] }: SourceLinesProps) {
  const { sbc } = useT();
  const first = Math.max(1, from);
  const shown = useMemo(() => lines.slice(first - 1, Math.max(0, to)), [lines, first, to]);
  const list = useRevealed(Math.max(0, markFrom - first));

  return (
    <TableFrame label={sbc.actions.source} className={styles.source}>
      <VirtualList ref={list} items={shown} rowHeight={19}>
        {(text, place) => {
          const line = first + place;
          return (
            <div className={styles.line} data-marked={(line >= markFrom && line <= markTo) || undefined}>
              <span className={styles.number}>{line}</span>
              <span className={styles.text}>{text || ' '}</span>
            </div>
          );
        }}
      </VirtualList>
    </TableFrame>
  );
}
