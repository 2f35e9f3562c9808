// A large data set never leaves its thread: the page is handed the stored file, and parses that itself.
import { type CallDataset, emptyDataset } from '../../calls/dataset/record';
import { DATASET_END, fileOf } from '../../calls/dataset/store';
import { isLargeFileWith } from '../../core/storage/largeFile';
import { isRecord } from '../../core/values';
import { FiledAnswer } from '../../platform/bridge/filedAnswer';
import { inTurn } from './turns';

const MOST_RECORDS_SENT = 2000;

/** What a job answers that ends with the data set as it is stored. */
export interface DatasetAnswer<Answer> {
  readonly answer: Answer;
  /** Where an empty data set stands in for the stored one. */
  readonly left?: { readonly at?: 'dataset' };
}

export function withoutLargeDataset<Answer>(answer: Answer): DatasetAnswer<Answer> {
  if (isLarge(answer)) return { answer: emptyDataset(answer.profileId) as Answer, left: {} };
  if (!isRecord(answer) || !isLarge(answer.dataset)) return { answer };
  return { answer: { ...answer, dataset: emptyDataset(answer.dataset.profileId) }, left: { at: 'dataset' } };
}

/** Spares the back end all parsing of a large file, if that begins and ends as we write it for this customer. */
export async function unparsedDataset(profileId: string): Promise<DatasetAnswer<CallDataset> | undefined> {
  const head = `{"version":1,"profileId":${JSON.stringify(profileId)},`;
  const isWhole = await isLargeFileWith(head, fileOf(profileId), DATASET_END);
  return isWhole ? { answer: emptyDataset(profileId), left: {} } : undefined;
}

export function forBridge<Answer>(
  profileId: string,
  { answer, left }: DatasetAnswer<Answer>,
): Answer | FiledAnswer<Answer> {
  if (!left) return answer;
  return new FiledAnswer(answer, {
    ...left,
    path: fileOf(profileId),
    whileUnchanged: (read) => inTurn(profileId, read),
  });
}

function isLarge(value: unknown): value is CallDataset {
  return isRecord(value) && Array.isArray(value.records) && value.records.length > MOST_RECORDS_SENT;
}
