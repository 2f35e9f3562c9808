import {
  type CallImportAnswer,
  type CallImportError,
  type ImportPartResult,
  MAX_PART_REQUESTS,
} from '../../../app/bridge/callMessages';
import type { ImportRun } from '../../../calls/dataset/record';
import { savedAt } from '../../../calls/files/callFile';
import type { SourceId } from '../../../calls/sources/profile';
import { callText } from '../../../calls/texts/callTexts';
import { inChunks } from '../../../core/collections';
import type { UnreadAnswer } from '../../../core/storage/unreadAnswer';
import { entryOf } from '../../../core/values';
import { errorText } from '../../shell/language/errorText';
import { currentLang } from '../../shell/language/useLang';
import { type ImportDraft, includedParts, newDraft, requestsOf } from './draft';
import { partName } from './partState';

/** What became of one included part. Without a run, the back end never got to it. */
export interface PartOutcome {
  readonly index: number;
  readonly ok: boolean;
  readonly source: SourceId;
  readonly name: string;
  readonly run?: ImportRun;
}

type Saved = UnreadAnswer<Extract<CallImportAnswer, { ok: true }>>;

export interface ImportOutcome {
  readonly parts: readonly PartOutcome[];
  /** The last answer with a data set; nothing when no request went through. */
  readonly saved?: Saved;
  /** Why the import stopped early. */
  readonly error?: string;
}

function refusal(code: CallImportError): Error {
  const { errors } = callText(currentLang()).wizard;
  return new Error(entryOf<string>(errors, code) ?? errors.read);
}

/** Fails with the message for the user. */
export async function inspectFile(file: File, zone: string): Promise<ImportDraft> {
  const answer = await window.api.callsInspect(file);
  if (!answer.ok) throw refusal(answer.error);
  return newDraft(answer.path, answer.inspection, savedAt(file.lastModified), zone);
}

const latestImports = new Map<string, Promise<void>>();

/** Between two requests of an import, the back end would answer a data set that lacks the later parts. */
export async function importEnded(profileId: string): Promise<void> {
  await latestImports.get(profileId);
}

/**
 * Never fails: what earlier requests saved stays saved when a later one goes wrong, and must be told.
 * Never waits for the tab's worker, which ends when the user leaves the tab.
 */
export function importDraft(draft: ImportDraft, profileId: string, zone: string): Promise<ImportOutcome> {
  const outcome = sendParts(draft, profileId, zone);
  // Only its end is remembered: the outcome holds the whole data set.
  latestImports.set(
    profileId,
    outcome.then(() => {}),
  );
  return outcome;
}

async function sendParts(draft: ImportDraft, profileId: string, zone: string): Promise<ImportOutcome> {
  const results = new Map<number, ImportPartResult>();
  let saved: Saved | undefined;
  let error: string | undefined;
  try {
    for (const requests of inChunks(requestsOf(draft, zone), MAX_PART_REQUESTS)) {
      const { answer, file } = await window.api.unread(
        'callsImport',
        draft.path,
        profileId,
        draft.inspection.sha256,
        requests,
      );
      if (!answer.ok) throw refusal(answer.error);
      for (const result of answer.results) results.set(result.index, result);
      saved = { answer, file };
    }
  } catch (failure) {
    error = errorText(failure);
  }
  const parts = includedParts(draft).map(({ index, part, state }) => ({
    source: state.source,
    name: partName(part.file),
    ...(results.get(index) ?? { index, ok: false }),
  }));
  return { parts, saved, error };
}
