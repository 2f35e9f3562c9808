/*
 * Leads the wizard from picking a file through mapping it to the outcome of the import. `pick`
 * turns a file into a draft, `edit` changes one part of it, and `submit` sends it and hands the
 * new data set to `onImported`. Both requests run through `whileBusy`, which ignores a second one
 * meanwhile and passes failures to `fail`.
 */
import { useCallback, useState } from 'react';
import { useStillOpen } from '../../shell/kit/overlays/useStillOpen';
import { errorText } from '../../shell/language/errorText';
import { reportFailure } from '../../shell/store/reportFailure';
import { readInWorker, useCallWorker } from '../worker/callRequests';
import type { DatasetOutline } from '../worker/protocol';
import { editPart, type ImportDraft } from './draft';
import type { PartState } from './partState';
import { importDraft, inspectFile, type PartOutcome } from './requests';

export type Stage =
  | { readonly step: 'pick' }
  | { readonly step: 'map'; readonly draft: ImportDraft }
  | { readonly step: 'done'; readonly outcomes: readonly PartOutcome[] };

const START: Stage = { step: 'pick' };

/** A request that is under way when the panel closes still completes. */
export function useWizard(
  open: boolean,
  profileId: string,
  zone: string,
  onImported: (dataset: DatasetOutline) => void,
) {
  const worker = useCallWorker();
  const [stage, setStage] = useState(START);
  const [busy, setBusy] = useState(false);
  const [error, setError] = useState<string>();

  const [wasOpen, setWasOpen] = useState(open);
  // Setting state while drawing makes React draw again at once; recording `open` here ends that
  // after one round. The reset happens on opening, so a closed panel keeps its last stage until
  // then. `busy` is left alone, since an earlier request may still be running.
  if (open !== wasOpen) setWasOpen(open);
  if (open && !wasOpen) {
    setStage(START);
    setError(undefined);
  }

  const shown = useStillOpen(open);

  async function whileBusy(work: () => Promise<void>) {
    if (busy) return;
    setBusy(true);
    setError(undefined);
    await work().catch(fail);
    setBusy(false);
  }

  function fail(reason: unknown) {
    // Read through the ref because this runs after a wait, when the panel may have closed. The
    // message then has no place in it and goes to `reportFailure`.
    if (shown.current) setError(errorText(reason));
    else reportFailure(reason);
  }

  const pick = (file: File) => whileBusy(async () => setStage({ step: 'map', draft: await inspectFile(file, zone) }));

  const submit = (draft: ImportDraft) =>
    whileBusy(async () => {
      const outcome = await importDraft(draft, profileId, zone);
      // An error does not rule out saved parts. If the second of two requests fails, the message
      // is shown and the first fifty parts still lead to the last step. With nothing saved, the
      // wizard stays on the map step and keeps the draft.
      if (outcome.error !== undefined) fail(outcome.error);
      if (!outcome.saved) return;
      onImported((await readInWorker(worker, outcome.saved)).dataset);
      setStage({ step: 'done', outcomes: outcome.parts });
    });

  // Reads the stage inside the update, so the function stays the same until the zone changes,
  // which the memoized parts of `MapStep` rely on. An edit that comes after the map step changes
  // nothing.
  const edit = useCallback(
    (index: number, patch: Partial<PartState>) =>
      setStage((now) => (now.step === 'map' ? { ...now, draft: editPart(now.draft, index, patch, zone) } : now)),
    [zone],
  );

  return { stage, busy, error, pick, edit, submit, toStart: () => setStage(START) };
}
