import { existsSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { localeOf } from '../core/languages';
import { logger, setLogLevel } from '../core/log';
import { loadSettings } from '../core/settings/store';
import type { AppWindow } from '../platform/window/appWindow';
import { setColorScheme } from '../platform/window/colorScheme';
import { openWindow } from '../platform/window/openWindow';
import { OPERATION_NAMES, SUBSCRIPTIONS } from './bridge/contract';
import { handleRequest } from './bridge/handlers';
import { isKeptPage } from './handlers/acceptedPaths';

export let mainWindow: AppWindow | undefined;
let handlersLoaded: Promise<unknown> | undefined;

export async function createWindow(): Promise<AppWindow> {
  const { language, logLevel, theme } = loadSettings();
  setLogLevel(logLevel);
  setColorScheme(theme);
  mainWindow = await openWindow({
    ui: { folder: join(buildFolder(), 'ui'), icon: resolveAppIcon() },
    members: { operations: OPERATION_NAMES, subscriptions: SUBSCRIPTIONS },
    locale: localeOf(language),
    isKeptPage,
    async handle(window, name, args) {
      await loadHandlers(window);
      return handleRequest(window, name, args);
    },
  });
  logger.info('Applicatie gestart');
  return mainWindow;
}

/** Nearly all of the back end's code stands behind the handlers, and the window opens sooner without it. */
function loadHandlers(window: AppWindow): Promise<unknown> {
  handlersLoaded ??= import('./handlers/all').then(({ registerAllHandlers, lookAfterExports }) => {
    registerAllHandlers();
    lookAfterExports(window);
  });
  return handlersLoaded;
}

/** In the project that holds this build, else in the working folder. */
export function resolveAppIcon(): string | undefined {
  return [join(buildFolder(), '..', '..'), '.']
    .map((folder) => resolve(folder, 'resources', 'icon.ico'))
    .find((file) => existsSync(file));
}

/** Built, this code is part of "main.js" or of a file beside it. */
function buildFolder(): string {
  return dirname(fileURLToPath(import.meta.url));
}
