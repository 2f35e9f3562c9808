import { useEffect, useState } from 'react';

export type CopyState = 'idle' | 'copied' | 'failed';

/** Answers whether the clipboard took the text. */
export async function copyText(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return false;
  }
}

/** For a copy control: `state` holds the outcome of the last `copy` for a moment. */
export function useCopy(shownMs = 1500): { state: CopyState; copy: (text: string) => Promise<boolean> } {
  // A new record for every attempt, so that copying again restarts the timer.
  const [outcome, setOutcome] = useState<{ readonly state: CopyState }>();

  useEffect(() => {
    if (!outcome) return;
    const timer = setTimeout(() => setOutcome(undefined), shownMs);
    return () => clearTimeout(timer);
  }, [outcome, shownMs]);

  async function copy(text: string): Promise<boolean> {
    const taken = await copyText(text);
    setOutcome({ state: taken ? 'copied' : 'failed' });
    return taken;
  }

  return { state: outcome?.state ?? 'idle', copy };
}
