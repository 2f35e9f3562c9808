import { join } from 'node:path';
import { onTestFinished } from 'vitest';
import { createTeamsStandIn, type TeamsOptions } from '../../standIns/teams';
import { createHome, type Home } from './home';
import { type App, launchApp } from './launch';
import type { ProgramOptions } from './program';

export interface AppOptions extends ProgramOptions {
  /** Folders that the test has filled beforehand; fresh ones otherwise. */
  readonly home?: Home;
}

export interface TestApp extends App {
  /** Closes the window, and starts the program again with the same folders and options. */
  restart(): Promise<TestApp>;
}

/** Empty folders that go when the test ends. */
export function testHome(): Home {
  const home = createHome();
  onTestFinished(() => home.remove());
  return home;
}

/** Starts the program for the length of one test. To share one between tests, use `launchApp` in `beforeAll`. */
export async function startApp({ home = testHome(), ...options }: AppOptions = {}): Promise<TestApp> {
  const app = await launchApp(home, options);
  onTestFinished(async () => void (await app.close()));
  return {
    ...app,
    async restart() {
      await app.close();
      return startApp({ home, ...options });
    },
  };
}

/** Starts the program with the stand-in for the Teams module. */
export async function startWithTeams(home: Home, options: TeamsOptions = {}) {
  const teams = createTeamsStandIn(join(home.root, 'teams'), options);
  return { ...(await startApp({ home, env: teams.env })), teams };
}
