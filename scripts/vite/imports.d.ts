/** `./viewer?script`: the module and its imports as one compact script, safe inside an HTML script element. */
declare module '*?script' {
  const text: string;
  export default text;
}

/** `./viewer?global=Viewer&script`: the same, and the script leaves the module's exports in the global `Viewer`. */
declare module '*&script' {
  const text: string;
  export default text;
}

/** `./main?thread`: the module and its imports as one CommonJS script, for `new Worker(text, { eval: true })`. */
declare module '*?thread' {
  const text: string;
  export default text;
}
