import { traceCore } from './trace';

// Never imported as a module: `script.ts` turns it into the text that a report page runs.
Object.assign(globalThis, { QUA_TRACE_CORE: traceCore() });
