import { detectLang } from '../core/languages';
import { logger } from '../core/log';
import { userDataFolder } from '../core/storage/folders';
import { systemLocale } from '../core/system/locale';
import { messageOf } from '../core/text';
import { startT } from '../platform/messages';
import { shutDown, shutDownOnSignals } from '../platform/shutdown';
import { claimFolder } from '../platform/singleInstance';
import { createWindow } from './mainWindow';
import { asksForSample } from './sample/commandLine';

async function runApplication(): Promise<void> {
  if (!(await claimFolder(userDataFolder()))) {
    // In the system's language: the settings are the running copy's to read and write.
    console.log(startT(detectLang(systemLocale())).alreadyRunning);
    return;
  }
  const window = await createWindow();
  await window.closed;
}

function fail(error: unknown): Promise<void> {
  logger.error(messageOf(error));
  return shutDown(1);
}

shutDownOnSignals();
// Also after a fault of our own, no browser or PowerShell may stay behind.
process.on('uncaughtException', (error) => fail(error.stack ?? error));
if (asksForSample(process.argv.slice(2)))
  import('./sample/writeSample').then(({ writeSampleAndQuit }) => writeSampleAndQuit(), fail);
else runApplication().then(() => shutDown(), fail);
