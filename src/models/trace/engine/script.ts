import text from './pageEntry?script';

/** The engine as the content of a script element. It leaves a new engine in the page global `QUA_TRACE_CORE`. */
export const TRACE_CORE_SCRIPT: string = text;
