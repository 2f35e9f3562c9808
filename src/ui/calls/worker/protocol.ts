import type { CallDataset } from '../../../calls/dataset/record';
import type { CallAnalysis } from '../../../calls/journeys/analysis/analyze';
import type { CallbackList } from '../../../calls/journeys/analysis/callbacks';
import type { CallJourney } from '../../../calls/journeys/correlation/record';
import type { AnalysisWindow } from '../../../calls/time/windows';
import type { Lang } from '../../../core/languages';
import type { UnreadAnswer } from '../../../core/storage/unreadAnswer';
import type { Snapshot } from '../../../snapshot/record';
import type { JourneyStart } from '../coverage/positions';
import type { JourneyFilter } from './journeyFilter';

/** A data set as the page has it: the records stay in the worker. */
export interface DatasetOutline extends Omit<CallDataset, 'records'> {
  readonly recordCount: number;
}

/** An answer of the back end with the outline in the place of its data set. */
export type Outlined<Answer> = Answer extends CallDataset
  ? DatasetOutline
  : Answer extends { readonly dataset: CallDataset }
    ? Omit<Answer, 'dataset'> & { readonly dataset: DatasetOutline }
    : Answer;

/** All that the tab shows of a window, but for the table and the detail. */
export interface WindowOverview extends Omit<CallAnalysis, 'journeys' | 'demo'> {
  /** Some of what the tab shows of the window is made up. */
  readonly demo: boolean;
  /** Some calls may be in it once for each kind of source. */
  readonly countsTwice: boolean;
  /** For the coverage strip, without those whose tick would hide behind another. */
  readonly journeys: readonly JourneyStart[];
  readonly callbacks: CallbackList;
  readonly apps: readonly string[];
  readonly agents: readonly string[];
}

export interface RowsQuery {
  readonly window: AnalysisWindow;
  readonly filter: JourneyFilter;
  /** The search goes by what the user sees, which depends on these two. */
  readonly mask: boolean;
  readonly lang: Lang;
  readonly limit: number;
}

export type JourneyRow = Omit<CallJourney, 'legs' | 'route' | 'candidates'>;

export interface RowsPage {
  readonly rows: readonly JourneyRow[];
  /** How many pass the filter. */
  readonly total: number;
}

/** Without its own candidates: rows of one start time all list each other. */
export type OtherJourney = Pick<CallJourney, 'id' | 'startUtc' | 'sources' | 'caller'>;

export interface JourneyCase {
  readonly journey: CallJourney;
  /** The journeys of the window that may be the same call. */
  readonly candidates: readonly OtherJourney[];
  /** With the records of this journey only. */
  readonly dataset: CallDataset;
}

/** What the page can ask of the worker. */
export interface Questions {
  setSnapshot(snapshot: Snapshot | undefined): void;
  /** Keeps the data set in an answer of the back end. Answers its `Outlined` form. */
  read(unread: UnreadAnswer): unknown;
  overview(window: AnalysisWindow): WindowOverview;
  rows(query: RowsQuery): RowsPage;
  journey(query: { readonly window: AnalysisWindow; readonly id: string }): JourneyCase | undefined;
}

export type Topic = keyof Questions;
export type QueryOf<Name extends Topic> = Parameters<Questions[Name]>[0];
export type AnswerOf<Name extends Topic> = ReturnType<Questions[Name]>;

export interface Question {
  readonly id: number;
  readonly topic: Topic;
  readonly query: unknown;
}

export type Reply = { readonly id: number } & ({ readonly answer: unknown } | { readonly failure: string });
