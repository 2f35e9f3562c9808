/**
 * This process's environment with `changes` on top; `undefined` removes a variable. Windows has one name in all letter
 * cases, and of two spellings a child would get whichever sorts first.
 */
export function environmentWith(changes: NodeJS.ProcessEnv): NodeJS.ProcessEnv {
  const changed = new Set(Object.keys(changes).map((name) => name.toUpperCase()));
  const kept = Object.entries(process.env).filter(([name]) => !changed.has(name.toUpperCase()));
  return { ...Object.fromEntries(kept), ...changes };
}
