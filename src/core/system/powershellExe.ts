import { join } from 'node:path';

/** Windows PowerShell by its full path where that is known, so that nothing on the search path takes its place. */
export function powershellExe(): string {
  const root = process.env.SYSTEMROOT;
  return root ? join(root, 'System32', 'WindowsPowerShell', 'v1.0', 'powershell.exe') : 'powershell.exe';
}

/**
 * What our scripts answer in place of their work where PowerShell allows no .NET calls, as under AppLocker or App
 * Control. The user reads `constrainedLanguage` for it.
 */
export const CONSTRAINED_LANGUAGE = 'ConstrainedLanguage';

const MODULES_OF_POWERSHELL_7 = /\\PowerShell\\Modules\\?(?:;|$)/i;

/**
 * The environment for Windows PowerShell. With the module path of a PowerShell 7 terminal it would load that one's
 * built-in modules and miss the user's own; without the variable it works out its own path.
 */
export function powershellEnv(env = process.env): NodeJS.ProcessEnv {
  const isForeign = (name: string) => /^PSModulePath$/i.test(name) && MODULES_OF_POWERSHELL_7.test(env[name] ?? '');
  return Object.fromEntries(Object.entries(env).filter(([name]) => !isForeign(name)));
}
