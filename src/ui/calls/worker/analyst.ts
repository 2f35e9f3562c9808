/*
 * Answers questions about calls from a data set and a snapshot that it holds between questions.
 * The work is a chain: data set and snapshot give all journeys, these and the window give the
 * analysis, and the analysed journeys give the search index. Each result is an input of the next
 * step and is compared by identity, so a change early in the chain renews what follows without any
 * explicit clearing. Each step remembers one result, so switching back to an earlier window
 * computes it again.
 */
import { type CallDataset, emptyDataset } from '../../../calls/dataset/record';
import { isDataset } from '../../../calls/dataset/shape';
import { allJourneys, analyzeJourneys, type CallAnalysis } from '../../../calls/journeys/analysis/analyze';
import type { CallJourney } from '../../../calls/journeys/correlation/record';
import { callText } from '../../../calls/texts/callTexts';
import type { AnalysisWindow } from '../../../calls/time/windows';
import { readAnswer } from '../../../core/storage/unreadAnswer';
import { isRecord } from '../../../core/values';
import type { Snapshot } from '../../../snapshot/record';
import { journeyTest } from './journeyFilter';
import { overviewOf } from './overview';
import type { DatasetOutline, JourneyCase, Questions } from './protocol';
import { type SearchIndex, searchIndex } from './searchIndex';

/** Holds a data set and answers questions about it. Each step is redone only when what it rests on has changed. */
export function createAnalyst(): Questions {
  let dataset = emptyDataset('');
  let snapshot: Snapshot | undefined;
  const journeysMemo = lastResult<CallJourney[]>();
  const analysisMemo = lastResult<CallAnalysis>();
  const indexMemo = lastResult<SearchIndex>((index) => index.drop());

  function journeysOf(window: AnalysisWindow) {
    // Of the window, the anchor alone counts here. Two windows with one anchor but different
    // ranges share their journeys.
    return journeysMemo([dataset, snapshot, window.anchorUtc], () => allJourneys(dataset, { window, snapshot }));
  }

  function analysisOf(window: AnalysisWindow) {
    const { kind, fromUtc, toUtc, zone } = window;
    const all = journeysOf(window);
    // The window is compared field by field because each message to a worker brings a fresh copy
    // of it, which would never equal the last one. The snapshot needs no place among the inputs,
    // since a new one already renews `all`.
    return analysisMemo([all, kind, fromUtc, toUtc, zone], () => analyzeJourneys(all, dataset, { window, snapshot }));
  }

  function keep(given: CallDataset): DatasetOutline {
    dataset = given;
    const { records, ...outline } = given;
    return { ...outline, recordCount: records.length };
  }

  return {
    setSnapshot(given) {
      snapshot = given;
    },
    read(unread) {
      const answer = readAnswer(unread, isDataset);
      // A data set may sit inside the answer or, as in the next line, be the answer. Anything else
      // goes back unchanged and the kept data set stays.
      if (isRecord(answer) && isDataset(answer.dataset)) return { ...answer, dataset: keep(answer.dataset) };
      return isDataset(answer) ? keep(answer) : answer;
    },
    overview: (window) => overviewOf(analysisOf(window), journeysOf(window)),
    rows({ window, filter, mask, lang, limit }) {
      const { journeys } = analysisOf(window);
      const index = indexMemo([journeys, mask, lang], () => searchIndex(journeys, mask, callText(lang)));
      // The index stores its texts by position, so the filter must run over the same uncut
      // `journeys` that the index was made from.
      const passing = journeys.filter(journeyTest(filter, index.textOf));
      const rows = passing.slice(0, limit).map(({ legs, route, candidates, ...row }) => row);
      return { rows, total: passing.length };
    },
    journey: ({ window, id }) => caseOf(id, analysisOf(window).journeys, dataset),
  };
}

function caseOf(id: string, journeys: readonly CallJourney[], dataset: CallDataset): JourneyCase | undefined {
  const journey = journeys.find((other) => other.id === id);
  if (!journey) return undefined;
  // A candidate that lies outside the window is not among `journeys` and drops out.
  const candidateIds = new Set(journey.candidates.map(({ journeyId }) => journeyId));
  const recordIds = new Set(journey.legs.map(({ recordId }) => recordId));
  return {
    journey,
    candidates: journeys
      .filter((other) => candidateIds.has(other.id))
      .map(({ id, startUtc, sources, caller }) => ({ id, startUtc, sources, caller })),
    dataset: { ...dataset, records: dataset.records.filter((record) => recordIds.has(record.id)) },
  };
}

/**
 * Remembers one result together with its inputs, and makes a new one as soon as an input differs
 * by `===`. The replaced result is given to `discard` first, which lets the search index stop its
 * timer.
 */
function lastResult<Result>(discard?: (result: Result) => void) {
  let last: { readonly inputs: readonly unknown[]; readonly result: Result } | undefined;
  return (inputs: readonly unknown[], make: () => Result): Result => {
    if (last?.inputs.every((input, at) => input === inputs[at])) return last.result;
    if (last) discard?.(last.result);
    last = { inputs, result: make() };
    return last.result;
  };
}
