import { spawnSync } from 'node:child_process';
import { powershellEnv, powershellExe } from './powershellExe';

export interface WindowsUser {
  readonly displayLocale?: string;
  readonly documentsFolder?: string;
}

// Base64, because a pipe from Windows PowerShell carries the console's code page, which loses accents.
const QUERY = [
  "$answer = (Get-UICulture).Name + '|' + [Environment]::GetFolderPath('MyDocuments')",
  '[Convert]::ToBase64String([Text.Encoding]::UTF8.GetBytes($answer))',
].join('; ');

let known: WindowsUser | undefined;

/** What Node cannot see of the Windows account. Asking takes a few tenths of a second, so it is done once. */
export function windowsUser(): WindowsUser {
  known ??= askWindows();
  return known;
}

function askWindows(): WindowsUser {
  const { status, stdout } = spawnSync(powershellExe(), ['-NoProfile', '-NonInteractive', '-Command', QUERY], {
    encoding: 'utf8',
    env: powershellEnv(),
    stdio: ['ignore', 'pipe', 'ignore'],
    timeout: 15_000,
    windowsHide: true,
  });
  if (status !== 0) return {};
  const [displayLocale, documentsFolder] = Buffer.from(stdout, 'base64').toString('utf8').split('|');
  return { displayLocale, documentsFolder };
}
