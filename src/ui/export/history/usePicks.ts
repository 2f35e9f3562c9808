import { useMemo, useState } from 'react';
import type { HistoryEntry } from '../../../core/history/record';

/** The last two exports that were picked, as far as the history still holds them. */
export function usePicks(history: readonly HistoryEntry[]) {
  const [ids, setIds] = useState<readonly string[]>([]);
  const picks = useMemo(() => ids.flatMap((id) => history.find((entry) => entry.id === id) ?? []), [ids, history]);

  function toggle(id: string) {
    const others = picks.map((pick) => pick.id).filter((other) => other !== id);
    setIds(others.length < picks.length ? others : [...others, id].slice(-2));
  }

  return { picks, toggle, clear: () => setIds([]) };
}
