/*
 * Keeps an inspected file together with the user's edits and turns them into import requests.
 * newDraft gives each part a starting state, editPart returns a changed copy, and requestsOf
 * translates the included parts. The zone passed along is the one in which periods are entered,
 * not necessarily that of the file's times.
 */
import type { ImportPartRequest } from '../../../app/bridge/callMessages';
import type { CallFileInspection } from '../../../calls/files/callFile';
import type { TableInspection } from '../../../calls/inspection/record';
import { fromLocalInput } from './localInput';
import { initialState, isUtcBased, type PartState, periodOf, suggestPeriod, timeOf } from './partState';

export interface DraftPart {
  /** Its position in the file. */
  readonly index: number;
  readonly part: TableInspection;
  readonly state: PartState;
}

/** An inspected file with the user's edits. */
export interface ImportDraft {
  readonly path: string;
  readonly inspection: CallFileInspection;
  readonly parts: readonly DraftPart[];
}

export function newDraft(path: string, inspection: CallFileInspection, fileTime: string, zone: string): ImportDraft {
  const parts = inspection.parts.map((part, index) => ({
    index,
    part,
    state: initialState(part, inspection, fileTime, zone),
  }));
  return { path, inspection, parts };
}

export function editPart(draft: ImportDraft, index: number, patch: Partial<PartState>, zone: string): ImportDraft {
  // The patch is merged before suggestPeriod runs, so the period is worked out from the new
  // values.
  const edited = (one: DraftPart) => ({ ...one, state: suggestPeriod(one.part, { ...one.state, ...patch }, zone) });
  // An index that no part has changes nothing; the other parts keep their identity.
  return { ...draft, parts: draft.parts.map((one) => (one.index === index ? edited(one) : one)) };
}

export function includedParts({ parts }: ImportDraft): DraftPart[] {
  return parts.filter(({ state }) => state.include);
}

export function requestsOf(draft: ImportDraft, zone: string): ImportPartRequest[] {
  return includedParts(draft).flatMap(({ index, part, state }) => {
    const time = timeOf(part, state);
    // A part whose times cannot be settled yet is dropped without an error, so the result may be
    // shorter than the included parts. Callers check waitsFor first.
    if (!time) return [];
    return {
      index,
      source: state.source,
      mapping: state.mapping,
      time: { ...time, basis: isUtcBased(part, state) ? 'source-documented' : 'user-confirmed' },
      tenantConfirmed: state.tenantConfirmed,
      requested: periodOf(state, zone),
      requestedBasis: state.basis,
      extractedAt: fromLocalInput(state.extracted, zone),
    };
  });
}
