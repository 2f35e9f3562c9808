import { useCallback, useDeferredValue, useEffect, useMemo, useState } from 'react';
import { CHIPS, type ChipKey, filtersOfJump, type JumpKey } from '../../../models/trace/browsing';
import type { TraceIndex } from '../../../models/trace/engine/record';
import { search } from '../../../models/trace/engine/search/search';
import { resolveRef } from './resolveRef';
import { back, pick, type Selection } from './selection';

export interface Filters {
  readonly chip: ChipKey;
  readonly warnOnly: boolean;
  readonly unusedOnly: boolean;
}

/** What is searched, what that finds and what is selected. */
export function useTraceSearch(ix: TraceIndex, callEnd?: string, initialRef?: string) {
  const [query, setQuery] = useState('');
  const [filters, setFilters] = useState<Filters>({ chip: 'all', warnOnly: false, unusedOnly: false });
  const linked = useMemo(() => resolveRef(ix, initialRef), [ix, initialRef]);
  const [{ selected, trail }, setSelection] = useState<Selection>({ selected: linked, trail: [] });
  const onPick = useCallback((ref: string, remember?: boolean) => setSelection((now) => pick(now, ref, remember)), []);
  const onBack = useCallback(() => setSelection(back), []);

  // Typing never waits for a search.
  const searched = useDeferredValue(query);
  const { chip, warnOnly, unusedOnly } = filters;
  const find = useCallback(
    (text: string) => search(ix, text, { kinds: CHIPS[chip], warn: warnOnly, unused: unusedOnly }),
    [ix, chip, warnOnly, unusedOnly],
  );
  const hits = useMemo(() => find(searched), [find, searched]);

  useEffect(() => {
    if (linked) onPick(linked, false);
  }, [linked, onPick]);

  // Not while the search lags behind: a jump card's filters would meet the text that the card has just emptied.
  const onlyHit = searched === query && query.trim() && hits.length === 1 ? hits[0] : undefined;
  useEffect(() => {
    if (onlyHit) onPick(onlyHit.node.ref, false);
  }, [onlyHit, onPick]);

  /** For an Enter that comes while `hits` is still that of an earlier text. */
  function pickFirstTyped(): void {
    const [first] = find(query);
    if (first) onPick(first.node.ref);
  }

  function quick(key: JumpKey): void {
    const { chip, warn, unused } = filtersOfJump(key);
    setQuery('');
    setFilters({ chip, warnOnly: warn, unusedOnly: unused });
    if (key === 'hangups' && callEnd) onPick(callEnd);
  }

  return {
    query,
    setQuery,
    searched,
    filters,
    setFilters,
    hits,
    selected,
    canBack: trail.length > 0,
    onPick,
    onBack,
    pickFirstTyped,
    quick,
  };
}
