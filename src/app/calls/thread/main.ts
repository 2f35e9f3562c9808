// Runs in a thread of its own: does one job, and ends.
import { parentPort, workerData } from 'node:worker_threads';
import { setLogLevel } from '../../../core/log';
import { isSliced } from '../../../platform/bridge/slicedAnswer';
import { JOBS, type JobOrder } from './jobs';

const { name, args, logLevel }: JobOrder = workerData;
setLogLevel(logLevel);
const answer: unknown = Reflect.apply(JOBS[name], undefined, args);
parentPort?.postMessage(answer, isSliced(answer) ? answer.slices.map(({ buffer }) => buffer) : []);
