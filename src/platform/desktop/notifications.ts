import { logger } from '../../core/log';
import { appleScriptCommand, type Command, powershellCommand, runCommand } from './command';
import notificationScript from './notification.ps1?raw';

/** Shows a desktop notification without waiting for it. A desktop that has none is no failure. */
export function notify(title: string, body: string): void {
  runCommand(notificationCommand(title, body, process.platform))
    .then(({ exitCode, errors }) => {
      if (exitCode) throw new Error(errors.trim() || `exit ${exitCode}`);
    })
    .catch((error: unknown) => logger.warn('Kon melding niet tonen', error));
}

export function notificationCommand(title: string, body: string, platform: NodeJS.Platform): Command {
  if (platform === 'win32') {
    return powershellCommand(notificationScript, { QUA_NOTIFICATION_TITLE: title, QUA_NOTIFICATION_BODY: body });
  }
  if (platform === 'darwin') {
    return appleScriptCommand('display notification (item 2 of argv) with title (item 1 of argv)', [title, body]);
  }
  // Zenity takes the first line as the title, and reads backslashes as escapes.
  const text = `${title}\n${body}`.replaceAll('\\', '\\\\');
  return { program: 'zenity', args: ['--notification', `--text=${text}`] };
}
