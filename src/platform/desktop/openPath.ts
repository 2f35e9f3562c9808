import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { logger } from '../../core/log';
import { runCommand } from './command';

/**
 * Opens a file with its default application, a folder in the file manager. A failure is only logged.
 * For a program that means running it: the caller decides which paths may be opened.
 */
export function openPath(path: string): Promise<void> {
  return withExistingPath(path, openDefault);
}

/** Shows a file or folder selected in the file manager, and never opens it. A failure is only logged. */
export function revealPath(path: string): Promise<void> {
  return withExistingPath(path, (target) => {
    if (process.platform === 'win32') return launchExplorer(`/select,"${target}"`);
    if (process.platform === 'darwin') return launch('open', ['-R', target]);
    return revealOnLinux(target);
  });
}

/** An absolute path that exists cannot be taken for an option or an address, and on Windows holds no quote. */
async function withExistingPath(path: string, action: (target: string) => Promise<void>): Promise<void> {
  try {
    if (existsSync(path)) await action(resolve(path));
  } catch (error) {
    logger.warn('Kon pad niet openen', error);
  }
}

function openDefault(target: string): Promise<void> {
  if (process.platform === 'win32') return launchExplorer(`"${target}"`);
  return launch(process.platform === 'darwin' ? 'open' : 'xdg-open', [target]);
}

/** A file manager that cannot be asked to select something at least shows the folder. */
async function revealOnLinux(target: string): Promise<void> {
  const service = 'org.freedesktop.FileManager1';
  const call = ['call', '--session', '--dest', service, '--object-path', '/org/freedesktop/FileManager1'];
  const items = JSON.stringify([pathToFileURL(target).href]);
  const args = [...call, '--method', `${service}.ShowItems`, items, '""'];
  const outcome = await runCommand({ program: 'gdbus', args }).catch(() => undefined);
  if (outcome?.exitCode !== 0) await openDefault(dirname(target));
}

/** Explorer splits its command line at commas, so a path needs quotes also where Node would leave them out. */
function launchExplorer(argument: string): Promise<void> {
  return launch(join(process.env.SYSTEMROOT ?? '', 'explorer.exe'), [argument]);
}

/** What the user opened stays open when the application ends. */
async function launch(program: string, args: readonly string[]): Promise<void> {
  const child = spawn(program, args, { detached: true, stdio: 'ignore', windowsVerbatimArguments: true });
  child.unref();
  await once(child, 'spawn');
}
