/*
 * Loads the data set of a profile and keeps the copy that the tab shows. Demo, deletion and zero
 * confirmation all go through change, which takes a request that is already running, counts it as
 * open and puts its result in place of the shown data set. A failed load is kept as text in the
 * state, while a failed change goes to reportFailure.
 */
import { useCallback, useEffect, useState } from 'react';
import type { ImportRun } from '../../../calls/dataset/record';
import { errorText } from '../../shell/language/errorText';
import { reportFailure } from '../../shell/store/reportFailure';
import { store } from '../../shell/store/useStore';
import { useCallText } from '../display/useCallText';
import { importEnded } from '../wizard/requests';
import { callRequests, useCallWorker } from '../worker/callRequests';
import type { DatasetOutline } from '../worker/protocol';

/** A customer's data set, and the operations of the tab that replace it. */
export function useCallData(profileId: string) {
  const texts = useCallText();
  const worker = useCallWorker();
  const requests = callRequests(worker);
  const [dataset, setDataset] = useState<DatasetOutline | null>(null);
  const [failure, setFailure] = useState<string>();
  const [busy, setBusy] = useState(false);
  // A count and not a flag, because changes can overlap: with two running it goes 1, 2, 1, 0, and
  // changing stays true until the second has ended.
  const [openChanges, setOpenChanges] = useState(0);

  // Waits for importEnded before it reads. The rejection handler stands last, so it receives a
  // failure of either step. Its identity changes only with worker or profile, which is what makes
  // the effect below load again.
  const load = useCallback(() => {
    setFailure(undefined);
    importEnded(profileId)
      .then(() => callRequests(worker).callsDataset(profileId))
      .then(setDataset, (error) => setFailure(errorText(error)));
  }, [worker, profileId]);
  useEffect(load, [load]);

  async function change(request: Promise<DatasetOutline | null>): Promise<boolean> {
    setOpenChanges((count) => count + 1);
    // Caught before the await, so a rejected request still reaches the line that lowers the count.
    const changed = await request.catch(reportFailure);
    setOpenChanges((count) => count - 1);
    // An empty result leaves the shown data set as it is and makes change return false, so
    // loadDemo shows no toast.
    if (changed) setDataset(changed);
    return Boolean(changed);
  }

  async function loadDemo(): Promise<void> {
    setBusy(true);
    if (await change(requests.callsDemo(profileId))) store().pushToast({ tone: 'info', title: texts.demoBadge });
    setBusy(false);
  }

  async function deleteRun(run: ImportRun): Promise<void> {
    const { deleteRun: title, deleteRunConfirm: body } = texts;
    const confirmed = await store().askConfirm({ title, body, tone: 'danger', confirmLabel: title });
    if (confirmed) await change(requests.callsDeleteRun(profileId, run.id));
  }

  async function confirmZero(run: ImportRun, confirmed: boolean): Promise<void> {
    await change(requests.callsConfirmZero(profileId, run.id, confirmed));
  }

  return { dataset, setDataset, failure, load, busy, changing: openChanges > 0, loadDemo, deleteRun, confirmZero };
}
