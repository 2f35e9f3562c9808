/*
 * Gives the components of the calls tab their worker and the operations that load or change call
 * data. A request goes to the back end first, and its unread answer then goes to the worker, which
 * parses it and sends back an outline. When the answer holds a data set, later questions to that
 * worker are about the new one.
 */
import { createContext, useContext } from 'react';
import type { OperationName, Operations } from '../../../app/bridge/contract';
import type { UnreadAnswer } from '../../../core/storage/unreadAnswer';
import type { CallWorker } from './callWorker';
import type { Outlined } from './protocol';

export const CallWorkerContext = createContext<CallWorker | undefined>(undefined);

export function useCallWorker(): CallWorker {
  const worker = useContext(CallWorkerContext);
  if (!worker) throw new Error('Call data is only available inside the calls tab.');
  return worker;
}

/** Parsing a large data set would freeze the page, so the worker does, and keeps it. */
export function readInWorker<Answer>(worker: CallWorker, unread: UnreadAnswer<Answer>): Promise<Outlined<Answer>> {
  // These buffers are moved, not copied, so the chunks of `unread` are empty on the page
  // afterwards and must not be read again. A buffer may be listed once only, or the browser
  // refuses the message.
  const buffers = unread.file?.chunks.map(({ buffer }) => buffer);
  return worker.ask('read', unread, buffers) as Promise<Outlined<Answer>>;
}

/** The operations that answer a data set. */
export function callRequests(worker: CallWorker) {
  const through =
    <Name extends OperationName>(name: Name) =>
    async (...args: Parameters<Operations[Name]>) =>
      readInWorker(worker, await window.api.unread(name, ...args));
  return {
    callsDataset: through('callsDataset'),
    callsDemo: through('callsDemo'),
    callsFolderScan: through('callsFolderScan'),
    callsDeleteRun: through('callsDeleteRun'),
    callsConfirmZero: through('callsConfirmZero'),
  };
}

export type CallRequests = ReturnType<typeof callRequests>;

export function useCallRequests(): CallRequests {
  return callRequests(useCallWorker());
}
