import type { CallDataset } from '../../calls/dataset/record';
import type { CallAnalysis } from '../../calls/journeys/analysis/analyze';
import type { CallbackList } from '../../calls/journeys/analysis/callbacks';

/** What the calls chapter and the call files of an export are made from. */
export interface CallsChapterInput {
  readonly analysis: CallAnalysis;
  /** The data set that was analysed. */
  readonly dataset: CallDataset;
  readonly callbacks: CallbackList;
}
