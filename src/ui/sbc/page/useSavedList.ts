import { useCallback, useEffect, useState } from 'react';
import type { SbcIndexEntry } from '../../../sbc/store/entry';
import { useSbc } from '../useSbc';
import { refresh, remove } from './requests';

/** The saved imports, absent until the first answer, and asked for again after an import, a link and a deletion. */
export function useSavedList() {
  const [saved, setSaved] = useState<readonly SbcIndexEntry[]>();
  const openId = useSbc(({ entry }) => entry?.id);
  const linkedTo = useSbc(({ entry }) => entry?.profileId);

  const update = useCallback(async () => {
    const answer = await refresh();
    setSaved((known) => answer ?? known ?? []);
  }, []);

  useEffect(() => void update(), [update, openId, linkedTo]);

  return { saved, onRemove: (entry: SbcIndexEntry) => remove(entry).then(update) };
}
