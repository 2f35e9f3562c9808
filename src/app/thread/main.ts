// Runs in a thread of its own: does one job, and ends.
import { parentPort, workerData } from 'node:worker_threads';
import { setLogLevel } from '../../core/log';
import { takeUntoldStores } from '../../core/storage/unreadStores';
import { JOBS, type JobOrder, type JobResult } from './jobs';

const { name, args, logLevel }: JobOrder = workerData;
setLogLevel(logLevel);
const answer: unknown = Reflect.apply(JOBS[name], undefined, args);
parentPort?.postMessage({ answer, unreadStores: takeUntoldStores() } satisfies JobResult);
