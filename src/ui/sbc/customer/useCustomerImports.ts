import { useCallback, useEffect, useState } from 'react';
import type { SbcImport } from '../../../sbc/record';
import type { SbcIndexEntry } from '../../../sbc/store/entry';
import { useLatestEffect } from '../../shell/kit/useLatestEffect';
import { tr } from '../../shell/language/useT';
import { reportFailure } from '../../shell/store/reportFailure';
import { store } from '../../shell/store/useStore';
import { loadDrawable } from '../drawable';
import { announce } from '../page/requests';

export interface LoadedImport {
  readonly id: string;
  /** Null when the stored result cannot be read. */
  readonly result: SbcImport | null;
}

/** The imports linked to a customer, newest first, and the one that is selected. */
export function useCustomerImports(profileId: string) {
  const [entries, setEntries] = useState<readonly SbcIndexEntry[]>();
  const [picked, select] = useState<string>();
  const [busy, setBusy] = useState(false);
  const selected = entries?.find(({ id }) => id === picked) ?? entries?.[0];
  const loaded = useLoadedImport(selected?.id);

  const refresh = useCallback(
    async (selectId?: string) => {
      setEntries(await window.api.sbcList(profileId));
      if (selectId) select(selectId);
    },
    [profileId],
  );

  useEffect(() => {
    refresh().catch(reportFailure);
  }, [refresh]);

  async function add(file: File) {
    setBusy(true);
    // Left unread: the result is loaded once its entry is selected.
    const { answer } = await window.api
      .unread('sbcImportFile', file, profileId)
      .catch(() => ({ answer: { ok: false, error: 'read' } }) as const);
    setBusy(false);
    if (!answer.ok) return store().pushToast({ tone: 'fail', title: tr().sbc.errors[answer.error] });
    announce(answer.entry);
    await refresh(answer.entry.id).catch(reportFailure);
  }

  async function unlink() {
    if (!selected) return;
    try {
      await window.api.sbcAssign(selected.id, null);
      store().pushToast({ tone: 'info', title: tr().sbcUi.customer.unlinked });
      await refresh();
    } catch (error) {
      reportFailure(error);
    }
  }

  return { entries, selected, loaded, busy, select, add, unlink };
}

/** The previous import stays until the answer comes; an answer for an earlier id is dropped. */
function useLoadedImport(id: string | undefined): LoadedImport | undefined {
  const [loaded, setLoaded] = useState<LoadedImport>();
  useLatestEffect(
    (latest) => {
      if (!id) return setLoaded(undefined);
      void loadDrawable(id).then(latest((result) => setLoaded({ id, result })));
    },
    [id],
  );
  return loaded;
}
