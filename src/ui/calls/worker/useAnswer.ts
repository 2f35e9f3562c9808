import { startTransition, useRef, useState } from 'react';
import { useLatestEffect } from '../../shell/kit/useLatestEffect';
import { errorText } from '../../shell/language/errorText';
import { useCallWorker } from './callRequests';
import type { AnswerOf, DatasetOutline, QueryOf, Topic } from './protocol';

export interface Answered<Answer> {
  /** While `pending`, the answer to an earlier query. */
  readonly answer?: Answer;
  readonly failure?: string;
  readonly pending: boolean;
}

/** Asks the worker again whenever the query or the data set is another object. */
export function useAnswer<Name extends Topic>(
  topic: Name,
  query: QueryOf<Name> | undefined,
  dataset: DatasetOutline,
): Answered<AnswerOf<Name>> {
  type Result = Omit<Answered<AnswerOf<Name>>, 'pending'>;
  const worker = useCallWorker();
  const queue = useRef(Promise.resolve());
  const [last, setLast] = useState<Result & { readonly query: unknown; readonly dataset: DatasetOutline }>();

  useLatestEffect(
    (latest) => {
      if (query === undefined) return setLast(undefined);
      const keep = latest((result: Result) => startTransition(() => setLast({ ...result, query, dataset })));
      // One at a time, so that the worker never starts on a query that the user has typed past.
      queue.current = queue.current.then(
        latest(() =>
          worker.ask(topic, query).then(
            (answer) => keep({ answer }),
            (error) => keep({ failure: errorText(error) }),
          ),
        ),
      );
    },
    [worker, topic, query, dataset],
  );

  if (query === undefined) return { pending: false };
  return { answer: last?.answer, failure: last?.failure, pending: last?.query !== query || last?.dataset !== dataset };
}
