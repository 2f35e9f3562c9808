import { createContext, useContext } from 'react';
import type { OperationName, Operations } from '../../../app/bridge/contract';
import type { CallWorker } from './callWorker';
import type { Outlined } from './protocol';

export const CallWorkerContext = createContext<CallWorker | undefined>(undefined);

export function useCallWorker(): CallWorker {
  const worker = useContext(CallWorkerContext);
  if (!worker) throw new Error('Call data is only available inside the calls tab.');
  return worker;
}

/** The operations that answer a data set. Parsing a large one would freeze the page, so the worker does, and keeps it. */
export function callRequests(worker: CallWorker) {
  const through =
    <Name extends OperationName>(name: Name) =>
    async (...args: Parameters<Operations[Name]>) =>
      (await worker.ask('read', await window.api.unread(name, ...args))) as Outlined<ReturnType<Operations[Name]>>;
  return {
    callsDataset: through('callsDataset'),
    callsDemo: through('callsDemo'),
    callsImport: through('callsImport'),
    callsFolderScan: through('callsFolderScan'),
    callsDeleteRun: through('callsDeleteRun'),
    callsConfirmZero: through('callsConfirmZero'),
  };
}

export type CallRequests = ReturnType<typeof callRequests>;

export function useCallRequests(): CallRequests {
  return callRequests(useCallWorker());
}
