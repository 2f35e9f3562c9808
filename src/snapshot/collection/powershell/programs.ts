import { existsSync } from 'node:fs';
import { delimiter, join, resolve } from 'node:path';
import { powershellExe } from '../../../core/system/powershellExe';

export function findWindowsPowerShell(): string | undefined {
  return process.env.SYSTEMROOT && existsSync(powershellExe()) ? powershellExe() : findProgram('powershell.exe');
}

/** Without Windows PowerShell, PowerShell 7 does its work. */
export function hasPowerShell(): boolean {
  return Boolean(findWindowsPowerShell() ?? findProgram('pwsh', 'pwsh.exe'));
}

/** Looks under the system root and then on PATH. Nothing is remembered: a program installed just now is found. */
export function findProgram(...names: readonly string[]): string | undefined {
  const { SYSTEMROOT, PATH = '' } = process.env;
  const folders = [...(SYSTEMROOT ? [join(SYSTEMROOT, 'System32')] : []), ...PATH.split(delimiter).filter(Boolean)];
  return folders.flatMap((folder) => names.map((name) => resolve(folder, name))).find((path) => existsSync(path));
}
