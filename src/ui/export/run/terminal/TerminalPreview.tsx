/*
 * Shows the lines of a run as a terminal, with a filter, a copy button and a view that keeps to
 * the newest line. The raw lines are parsed into rows, the filter picks the visible ones, and
 * Output draws those and looks after the scrolling. Scrolling up stops the following; scrolling
 * back to the end or pressing the button resumes it.
 */
import { ArrowDownToLine, SquareTerminal } from 'lucide-react';
import { memo, type UIEvent, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { useCopy } from '../../../shell/kit/clipboard';
import { Button } from '../../../shell/kit/controls/Button';
import { CopyGlyph } from '../../../shell/kit/controls/CopyGlyph';
import { Segmented } from '../../../shell/kit/controls/Segmented';
import { LiveDot } from '../../../shell/kit/figures/LiveDot';
import { useT } from '../../../shell/language/useT';
import {
  type LineFilter,
  PASSES,
  type ParsedLine,
  type TerminalRow,
  terminalRows,
  toneColor,
  tonePrefix,
} from './lines';
import styles from './TerminalPreview.module.css';

const SHELL_NAME = 'PowerShell';
const FOLLOWS_WITHIN_PX = 40;

export function TerminalPreview({ lines, live }: { readonly lines: readonly string[]; readonly live: boolean }) {
  const { terminal } = useT().exporting;
  const [filter, setFilter] = useState<LineFilter>('all');
  // Parsing depends on the lines and the language alone, so a change of filter reuses the rows.
  const rows = useMemo(() => terminalRows(lines, terminal.items), [lines, terminal]);
  // The array stays the same one until the rows or the filter change. Output scrolls when it gets
  // a new array, so an unrelated render must not make one.
  const visible = useMemo(() => rows.filter(PASSES[filter]), [rows, filter]);
  // Counted over all rows, so the number on the errors filter stays the same whichever filter is
  // open.
  const errors = rows.filter(PASSES.errors).length;
  return (
    <div className={styles.terminal} data-surface="dark">
      <div className={styles.header}>
        <SquareTerminal size={16} />
        {live && <LiveDot />}
        <p className={styles.title}>
          <strong>{SHELL_NAME}</strong> · {terminal.lines(lines.length)}
        </p>
        <Segmented
          value={filter}
          onChange={setFilter}
          options={[
            { value: 'all', label: terminal.all },
            { value: 'steps', label: terminal.steps },
            { value: 'errors', label: errors > 0 ? `${terminal.errors} (${errors})` : terminal.errors },
          ]}
        />
        <CopyLog lines={lines} />
      </div>
      <Output rows={visible} live={live} placeholder={lines.length > 0 ? terminal.noLines : terminal.waiting} />
    </div>
  );
}

/**
 * Copies the raw lines with their markers, also those that the filter hides.
 */
function CopyLog({ lines }: { readonly lines: readonly string[] }) {
  const { terminal } = useT().exporting;
  const { state, copy } = useCopy();
  return (
    <Button
      variant="ghost"
      icon
      tip={state === 'copied' ? terminal.copied : terminal.copy}
      aria-label={terminal.copy}
      disabled={lines.length === 0}
      onClick={() => copy(lines.join('\n'))}
    >
      <CopyGlyph state={state} />
    </Button>
  );
}

interface OutputProps {
  readonly rows: readonly TerminalRow[];
  readonly live: boolean;
  /**
   * Takes the place of the rows when there are none: either no line has come yet, or the filter
   * lets none through.
   */
  readonly placeholder: string;
}

function Output({ rows, live, placeholder }: OutputProps) {
  const { terminal } = useT().exporting;
  const scroller = useRef<HTMLDivElement>(null);
  const [follow, setFollow] = useState(true);

  // Runs before the browser paints, so new rows are not seen at the old position first. It also
  // runs when follow turns true, which is why the button only has to set the state.
  useLayoutEffect(() => {
    if (follow) scroller.current?.scrollTo({ top: scroller.current.scrollHeight });
  }, [follow, rows]);

  // With 1000 px of content in a window of 300, a scrollTop of 670 leaves 30 px below and keeps
  // following, while 600 leaves 100 and stops it.
  function onScroll({ currentTarget: { scrollHeight, scrollTop, clientHeight } }: UIEvent) {
    setFollow(scrollHeight - scrollTop - clientHeight < FOLLOWS_WITHIN_PX);
  }

  return (
    <>
      <div
        ref={scroller}
        className={styles.output}
        role="log"
        aria-label={SHELL_NAME}
        aria-live="off"
        // biome-ignore lint/a11y/noNoninteractiveTabindex: the keyboard scrolls it
        tabIndex={0}
        onScroll={onScroll}
      >
        {rows.map(({ key, text, tone }) => (
          <Line key={key} text={text} tone={tone} />
        ))}
        {rows.length === 0 && <p className="faint">{placeholder}</p>}
        {live && <div className={styles.caret} />}
      </div>
      {!follow && (
        <Button className={styles.follow} variant="secondary" size="sm" onClick={() => setFollow(true)}>
          <ArrowDownToLine />
          {terminal.follow}
        </Button>
      )}
    </>
  );
}

const Line = memo(({ text, tone }: ParsedLine) => (
  <p className={styles.line} style={{ color: toneColor[tone] }} data-line={tone} data-prefix={tonePrefix[tone]}>
    {text}
  </p>
));
