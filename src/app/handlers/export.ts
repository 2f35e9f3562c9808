/*
 * Checks the Teams module and runs exports. A real export sends its events to the window that
 * asked for it and mirrors progress on the taskbar, while a demo export goes straight to
 * runDemoExport.
 */
import { untilShutdown } from '../../platform/shutdown';
import { mirrorTaskbarProgress, settleTaskbar } from '../../platform/window/taskbar';
import { checkTeamsModule } from '../../snapshot/collection/checkTeamsModule';
import type { ExportResult } from '../../snapshot/collection/progress';
import { callingWindow, type Handlers } from '../bridge/handlers';
import { sendTo } from '../bridge/push';
import { runDemoExport } from '../export/demoExport';
import { runExport, type Send } from '../export/runExport';

export const exportHandlers: Handlers<'checkModule' | 'startExport' | 'startDemoExport'> = {
  checkModule: () => untilShutdown(checkTeamsModule),
  startExport,
  startDemoExport: runDemoExport,
};

async function startExport(profileId: string): Promise<ExportResult> {
  // Taken before any waiting, so that later events go to the window that started the export.
  const window = callingWindow();
  const send: Send = (stream, payload) => {
    sendTo(window, stream, payload);
    if (stream === 'progress') mirrorTaskbarProgress(window, payload);
  };
  // Only a throw leaves this true, and the finally block then settles the taskbar as failed.
  let failed = true;
  try {
    const result = await untilShutdown((signal) => runExport(profileId, send, signal));
    failed = false;
    return result;
  } finally {
    settleTaskbar(window, failed);
  }
}
