// Runs in a thread of its own: does one job, and ends.
import { parentPort, workerData } from 'node:worker_threads';
import { setLogLevel } from '../../core/log';
import { JOBS, type JobOrder } from './jobs';

const { name, args, logLevel }: JobOrder = workerData;
setLogLevel(logLevel);
parentPort?.postMessage(Reflect.apply(JOBS[name], undefined, args));
