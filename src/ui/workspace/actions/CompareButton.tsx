import { GitCompareArrows } from 'lucide-react';
import { useState } from 'react';
import type { HistoryEntry } from '../../../core/history/record';
import { Button, type ButtonProps } from '../../shell/kit/controls/Button';
import { compareExports } from './exports';

interface CompareButtonProps extends ButtonProps {
  readonly older: HistoryEntry;
  readonly newer: HistoryEntry;
}

/** Shows that it works: for a customer with a logo a comparison takes seconds, as a browser must read its colours. */
export function CompareButton({ older, newer, children, ...look }: CompareButtonProps) {
  const [comparing, setComparing] = useState(false);

  async function compare() {
    setComparing(true);
    await compareExports(older, newer);
    setComparing(false);
  }

  return (
    <Button variant="secondary" {...look} loading={comparing} onClick={compare}>
      {!comparing && <GitCompareArrows />}
      {children}
    </Button>
  );
}
