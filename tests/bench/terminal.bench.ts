import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { createHome } from '../e2e/harness/home';
import { launchApp } from '../e2e/harness/launch';
import { reloadUi } from '../e2e/harness/ui';
import { createTeamsStandIn, type TeamsStandIn } from '../standIns/teams';
import { median, report } from './timing/measure';

const LINES = 5000;
const RUNS = 3;

interface Burst {
  readonly longestFrameMs: number;
  readonly totalMs: number;
}

/** Watches the page's frames from the last one before the burst until its last line is drawn. */
function watchBurst(page: Page): Promise<Burst> {
  return page.evaluate(async (lines) => {
    const log = document.querySelector('[role=log]');
    let begun = false;
    const stop = window.api.onTerminal((line) => {
      begun ||= line.startsWith('Notice ');
    });
    const frames: number[] = [];
    let frameAt = performance.now();
    for (let drawn = false; !drawn; ) {
      // The space after the number makes the whole number match. The test comes before the wait
      // for a frame, so the frame in which the last line is drawn is still counted.
      drawn = Boolean(log?.textContent?.includes(`Notice ${lines} `));
      await new Promise(requestAnimationFrame);
      const now = performance.now();
      if (begun) frames.push(now - frameAt);
      // Moved on in every frame, also before the burst, so that the first time recorded covers
      // only the frame in which the burst began.
      frameAt = now;
    }
    stop();
    return { longestFrameMs: Math.max(...frames), totalMs: frames.reduce((sum, frame) => sum + frame) };
  }, LINES);
}

/** A real export, of which the module prints the lines after the sign-in. */
async function exportWithBurst(page: Page, teams: TeamsStandIn, startButton: string): Promise<Burst> {
  // Each hold gives back the function that lets the cmdlet go on. The sign-in waits for the watch,
  // and the first collecting cmdlet waits for its end.
  const signIn = teams.hold('Connect-MicrosoftTeams');
  const collect = teams.hold('Get-CsOnlineApplicationInstance');
  await page.getByRole('button', { name: startButton }).click();
  await page.getByRole('log').getByText('connecting').waitFor();
  const watching = watchBurst(page);
  signIn();
  // The collection is released even if the watch fails, or the export would stay stuck.
  const burst = await watching.finally(collect);
  await page.getByText('Export ready!').waitFor();
  return burst;
}

const home = createHome();
const teams = createTeamsStandIn(join(home.root, 'teams'), { notices: LINES });
// Written before the launch, and in English because the buttons are found by their English names.
home.write('settings.json', { language: 'en', desktopNotification: false });
const { page, api, close } = await launchApp(home, { env: teams.env });
try {
  await api.upsertProfile({ name: 'Meersdal' });
  await reloadUi(page);
  await page.keyboard.press('Control+e');
  await page.getByPlaceholder('Search customer…').press('Enter');
  const bursts: Burst[] = [];
  for (let run = 0; run < RUNS; run++) {
    bursts.push(await exportWithBurst(page, teams, run === 0 ? 'Connect & export' : 'Export again'));
  }
  const [longestFrame, total] = [bursts.map((burst) => burst.longestFrameMs), bursts.map((burst) => burst.totalMs)];
  report(`longest frame in a burst of ${LINES} lines`, median(longestFrame), 'ms', { atMost: 100 });
  report('from its first line until the last is drawn', median(total), 'ms', { atMost: 500 });
} finally {
  await close();
  home.remove();
}
