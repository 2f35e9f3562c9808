/*
 * Builds an ordered list of paths where a browser may be and answers the first one that is a file;
 * no program is started to find out. A name in `QUA_BROWSER` replaces the built-in lists, so a
 * wrong name throws instead of falling back to an installed browser.
 */
import { statSync } from 'node:fs';
import { delimiter, join, resolve } from 'node:path';
import { startT } from '../messages';

const WINDOWS_PROGRAMS = [
  'Microsoft/Edge/Application/msedge.exe',
  'Google/Chrome/Application/chrome.exe',
  'Chromium/Application/chrome.exe',
];
const MAC_APPLICATIONS = ['Microsoft Edge', 'Google Chrome', 'Chromium'];
const LINUX_COMMANDS = [
  'microsoft-edge',
  'microsoft-edge-stable',
  'google-chrome',
  'google-chrome-stable',
  'chromium',
  'chromium-browser',
];

/** The program that `QUA_BROWSER` names, by path or command; else the installed Edge, Chrome or Chromium. */
export function findBrowser(platform: NodeJS.Platform = process.platform, env = process.env): string {
  const named = env.QUA_BROWSER;
  const candidates = named ? namedCandidates(named, env) : installedCandidates(platform, env);
  const browser = candidates.find(isFile);
  if (!browser) throw new Error(named ? startT().namedBrowserMissing(named) : startT().noBrowser);
  return browser;
}

function namedCandidates(name: string, env: NodeJS.ProcessEnv): string[] {
  // A slash of either kind makes the name a path, taken from the working directory. Otherwise
  // `chrome` is sought on the PATH as `chrome` and then as `chrome.exe`.
  return /[\\/]/.test(name) ? [resolve(name)] : onPath([name, `${name}.exe`], env);
}

function installedCandidates(platform: NodeJS.Platform, env: NodeJS.ProcessEnv): string[] {
  if (platform === 'win32') {
    return inFolders(WINDOWS_PROGRAMS, [env['ProgramFiles(x86)'], env.ProgramFiles, env.LOCALAPPDATA]);
  }
  if (platform === 'darwin') return MAC_APPLICATIONS.map((name) => `/Applications/${name}.app/Contents/MacOS/${name}`);
  return onPath(LINUX_COMMANDS, env);
}

function onPath(commands: readonly string[], env: NodeJS.ProcessEnv): string[] {
  return inFolders(commands, env.PATH?.split(delimiter) ?? []);
}

function inFolders(files: readonly string[], folders: readonly (string | undefined)[]): string[] {
  // Files form the outer loop, so preference goes before place: Edge is tried in each folder
  // before Chrome in the first. Unset or empty folders are skipped, as `join` would make a
  // relative path of them.
  return files.flatMap((file) => folders.flatMap((folder) => (folder ? [join(folder, file)] : [])));
}

function isFile(path: string): boolean {
  try {
    return statSync(path).isFile();
  } catch {
    return false;
  }
}
