/*
 * Turns the stored calls of a customer into files or text: normalised JSON, a pair of CSV tables,
 * or the case document of one journey. What a user asks for arrives as a `JourneyExport`;
 * `analysed` then loads the data set anew and analyses it for the requested window, so these
 * exports share no state. `writeCallFiles` skips that step, because its caller brings an analysis
 * together with its data set. `mask` goes to the producers of the output, while `analyze` is not
 * told of it.
 */
import { join } from 'node:path';
import { loadDataset } from '../../calls/dataset/store';
import { analyze } from '../../calls/journeys/analysis/analyze';
import { caseJson, type DocumentMeta, normalizedJsonPieces } from '../../calls/journeys/exports/documents';
import { journeysCsvPieces } from '../../calls/journeys/exports/journeysCsv';
import { legsCsvPieces } from '../../calls/journeys/exports/legsCsv';
import type { AnalysisWindow } from '../../calls/time/windows';
import { nowIso } from '../../core/clock';
import type { CallFilesSummary } from '../../core/history/record';
import { logger } from '../../core/log';
import type { CustomerProfile } from '../../core/profiles/record';
import { replaceFile } from '../../core/storage/storeFile';
import { errorKind } from '../../core/text';
import { definedFields } from '../../core/values';
import type { CallsChapterInput } from '../../report/calls/input';
import type { Snapshot } from '../../snapshot/record';

/** Which journeys the user exports from the calls tab, and how. */
export interface JourneyExport {
  readonly profile: CustomerProfile;
  readonly snapshot?: Snapshot;
  readonly window: AnalysisWindow;
  readonly mask: boolean;
}

export type CsvPaths = readonly [journeys: string, legs: string];

type AnalysedCalls = Pick<CallsChapterInput, 'analysis' | 'dataset'>;

/** The same in every language, for whoever reads these files with a program. */
const FILE_STEM = 'oproepen-24u';

/** The three files beside an export. Never fails: the export can do without them. */
export function writeCallFiles(
  folder: string,
  calls: CallsChapterInput,
  mask: boolean,
  customer: string,
): CallFilesSummary | undefined {
  const stem = join(folder, FILE_STEM);
  const jsonPath = `${stem}.json`;
  try {
    // A throw in any of the three writes ends in the warning and in no summary, so a caller that
    // gets a summary knows that all three files were written.
    replaceFile(jsonPath, normalizedJsonPieces(calls.analysis, calls.dataset, mask, metaFor(customer)));
    writeCallCsv([`${stem}-journeys.csv`, `${stem}-legs.csv`], calls, mask);
  } catch (error) {
    logger.warn('[calls] oproepbestanden niet geschreven', errorKind(error));
    return undefined;
  }
  const { stats, coverage, demo } = calls.analysis;
  const { journeys, legs } = stats;
  // `demo` is either true or undefined here, never false.
  return definedFields({ journeys, legs, status: coverage.status, jsonPath, demo: demo || undefined });
}

/**
 * Takes the paths in the order of `CsvPaths`, journeys first. Both are plain strings, so the
 * compiler would not notice a swap.
 */
export function writeCallCsv([journeys, legs]: CsvPaths, { analysis, dataset }: AnalysedCalls, mask: boolean): void {
  replaceFile(journeys, journeysCsvPieces(analysis, mask));
  replaceFile(legs, legsCsvPieces(analysis, dataset, mask));
}

/** Answers the number of journeys. */
export function exportJourneysCsv(request: JourneyExport, paths: CsvPaths): number {
  const calls = analysed(request);
  writeCallCsv(paths, calls, request.mask);
  return calls.analysis.journeys.length;
}

/** Answers the number of journeys. */
export function exportJourneysJson(request: JourneyExport, path: string): number {
  const { analysis, dataset } = analysed(request);
  replaceFile(path, normalizedJsonPieces(analysis, dataset, request.mask, metaFor(request.profile.name)));
  return analysis.journeys.length;
}

/** Nothing when the window holds no such journey. */
export function caseText(request: JourneyExport, journeyId: string): string | undefined {
  const { profile, snapshot, mask } = request;
  const { analysis, dataset } = analysed(request);
  const journey = analysis.journeys.find(({ id }) => id === journeyId);
  return (
    journey && JSON.stringify(caseJson(journey, analysis, dataset, snapshot, mask, metaFor(profile.name)), null, 2)
  );
}

/**
 * Answers the data set along with its analysis, because the JSON, the leg table and the case
 * document are made from both.
 */
function analysed({ profile, window, snapshot }: JourneyExport): AnalysedCalls {
  const dataset = loadDataset(profile.id);
  return { dataset, analysis: analyze(dataset, { window, snapshot }) };
}

/**
 * Called anew for each document, so `generatedAt` is the moment of writing and not that of the
 * window.
 */
function metaFor(customer: string): DocumentMeta {
  return { generatedAt: nowIso(), customer };
}
