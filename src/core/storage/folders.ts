/*
 * Works out where the program keeps its data and where the user's documents are. An environment
 * variable goes first, then what the system has registered, then the usual place under the home
 * folder.
 */
import { readFileSync } from 'node:fs';
import { homedir } from 'node:os';
import { isAbsolute, join, resolve } from 'node:path';
import { APP_NAME } from '../constants';
import { windowsUser } from '../system/windowsUser';

/** Where every store and the log live. It may not exist yet. */
export function userDataFolder(): string {
  const named = process.env.QUA_USER_DATA_DIR;
  // An empty value counts as unset, since `resolve` would make the working directory of it.
  return named ? resolve(named) : join(applicationDataFolder(), APP_NAME);
}

/** The user's documents, wherever OneDrive, a policy or the desktop's language has put them. */
export function documentsFolder(): string {
  return process.env.XDG_DOCUMENTS_DIR || registeredDocumentsFolder() || join(homedir(), 'Documents');
}

function applicationDataFolder(): string {
  if (process.platform === 'win32') return process.env.APPDATA || join(homedir(), 'AppData', 'Roaming');
  if (process.platform === 'darwin') return join(homedir(), 'Library', 'Application Support');
  return xdgConfigFolder();
}

function xdgConfigFolder(): string {
  return process.env.XDG_CONFIG_HOME || join(homedir(), '.config');
}

function registeredDocumentsFolder(): string | undefined {
  return process.platform === 'win32' ? windowsUser().documentsFolder : xdgDocumentsFolder();
}

function xdgDocumentsFolder(): string | undefined {
  try {
    const assignments = readFileSync(join(xdgConfigFolder(), 'user-dirs.dirs'), 'utf8');
    // The home folder goes in last and through a function, so that a backslash or a dollar sign in
    // its path stays as it is.
    const folder = /^XDG_DOCUMENTS_DIR="(.*)"/m
      .exec(assignments)?.[1]
      ?.replace(/\\(.)/g, '$1')
      .replace(/^\$HOME/, () => homedir());
    // A relative path counts as none, and the caller falls back on Documents.
    return folder && isAbsolute(folder) ? resolve(folder) : undefined;
  } catch {
    return undefined;
  }
}
