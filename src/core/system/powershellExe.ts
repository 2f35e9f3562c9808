import { join } from 'node:path';

/** Windows PowerShell by its full path where that is known, so that nothing on the search path takes its place. */
export function powershellExe(): string {
  const root = process.env.SYSTEMROOT;
  return root ? join(root, 'System32', 'WindowsPowerShell', 'v1.0', 'powershell.exe') : 'powershell.exe';
}
