/*
 * Offers two controls that copy a value to the clipboard: a chip that shows the value with its
 * label, and a bare icon button. Each has its own useCopy state, so only the control that was
 * clicked changes its glyph and tip.
 */
import type { MouseEvent } from 'react';
import { classes } from '../../../core/text';
import { useCopy } from '../../shell/kit/clipboard';
import { Button } from '../../shell/kit/controls/Button';
import { CopyGlyph } from '../../shell/kit/controls/CopyGlyph';
import { useT } from '../../shell/language/useT';
import styles from './copyControls.module.css';

interface CopyChipProps {
  readonly label: string;
  readonly value: string;
  readonly mono?: boolean;
}

/**
 * A long value may be cut off on screen, but the click copies it in full.
 */
export function CopyChip({ label, value, mono = false }: CopyChipProps) {
  const { customer } = useT();
  const { state, copy } = useCopy();
  return (
    <button
      type="button"
      className={styles.chip}
      data-tip={state === 'copied' ? customer.copiedBang : customer.copyLabel(label)}
      onClick={() => copy(value)}
    >
      <span className="faint">{label}</span> <span className={classes('truncate', mono && 'mono')}>{value}</span>
      <CopyGlyph state={state} size={12} />
    </button>
  );
}

export function CopyIcon({ value }: { readonly value: string }) {
  const { customer } = useT();
  const { state, copy } = useCopy();

  function onClick(event: MouseEvent) {
    // Keeps the click from reaching a surrounding element, such as a row that reacts to clicks
    // itself.
    event.stopPropagation();
    void copy(value);
  }

  // The tip changes after copying, while the aria-label stays, so the button keeps a steady name.
  return (
    <Button
      icon
      variant="ghost"
      size="sm"
      aria-label={customer.copy}
      tip={state === 'copied' ? customer.copied : customer.copy}
      onClick={onClick}
    >
      <CopyGlyph state={state} />
    </Button>
  );
}
