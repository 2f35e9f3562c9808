import { readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { chromium, type Page } from 'playwright-core';
import { type Api, OPERATION_NAMES, type OperationName } from '../../../src/app/bridge/contract';
import { sleep } from '../../../src/core/clock';
import type { Size } from '../../../src/platform/window/frameProtocol';
import { WINDOW_SIZE } from '../../../src/platform/window/size';
import { UI_ORIGIN } from '../../../src/platform/window/uiSite';
import type { Home } from './home';
import { type Program, type ProgramOptions, runProgram } from './program';

const START_LIMIT_MS = 60_000;
const ACTION_LIMIT_MS = 15_000;

/** The real program, with a second driver on its window. */
export interface App extends Program {
  readonly home: Home;
  readonly page: Page;
  /** Calls the page's `api`. A screen does not notice what is changed this way until `page.reload()`. */
  readonly api: Pick<Api, OperationName>;
  /** Errors on the page's console and uncaught ones, also from before the test was attached. */
  errors(): Promise<string[]>;
  /** Gives the page that size, which it keeps, and writes a picture of it. */
  screenshot(file: string, size?: Size): Promise<void>;
  /** Closes the window and answers the program's exit code. */
  close(): Promise<number | null>;
}

/** Completes when the start page has loaded. Tests use `startApp`, which also clears up. */
export async function launchApp(home: Home, options?: ProgramOptions): Promise<App> {
  const portFile = join(home.userData, 'browser', 'DevToolsActivePort');
  rmSync(portFile, { force: true });
  const preload = fileURLToPath(new URL('openDebuggingPort.cjs', import.meta.url));
  const program = runProgram(home, options, ['--require', preload]);
  try {
    const page = await attach(await endpointOnceLoaded(portFile, program), home);
    if (options?.env?.TZ) await setTimeZone(page, options.env.TZ);
    return drive(program, home, page);
  } catch (error) {
    program.process.kill();
    await program.exited;
    throw new Error(`The program did not start. It said:\n${program.output()}`, { cause: error });
  }
}

async function endpointOnceLoaded(portFile: string, { process: child }: Program): Promise<string> {
  const deadline = Date.now() + START_LIMIT_MS;
  while (Date.now() < deadline && child.exitCode === null) {
    await sleep(50);
    try {
      const endpoint = `http://127.0.0.1:${Number.parseInt(readFileSync(portFile, 'utf8'), 10)}`;
      const targets: { url: string }[] = await (await fetch(`${endpoint}/json/list`)).json();
      if (targets.some(({ url }) => url.startsWith(UI_ORIGIN))) return endpoint;
    } catch {
      // The browser is not listening yet.
    }
  }
  throw new Error('No window showed the start page.');
}

async function attach(endpoint: string, home: Home): Promise<Page> {
  // With its defaults this driver would fake the colour scheme over the program's head.
  const browser = await chromium.connectOverCDP(endpoint, { noDefaults: true, isLocal: true, artifactsDir: home.root });
  const page = browser.contexts()[0]?.pages()[0];
  if (!page) throw new Error('The browser has no page.');
  page.setDefaultTimeout(ACTION_LIMIT_MS);
  await page.waitForURL(`${UI_ORIGIN}/`);
  return page;
}

/** On Windows the browser takes no notice of TZ. */
async function setTimeZone(page: Page, timezoneId: string): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setTimezoneOverride', { timezoneId });
}

function drive(program: Program, home: Home, page: Page): App {
  return {
    ...program,
    home,
    page,
    api: apiOf(page),
    async errors() {
      const logged = (await page.consoleMessages()).filter((message) => message.type() === 'error');
      return [...logged.map((message) => message.text()), ...(await page.pageErrors()).map(String)];
    },
    async screenshot(file, size = WINDOW_SIZE) {
      await page.setViewportSize(size);
      await page.screenshot({ path: file, animations: 'disabled' });
    },
    async close() {
      await page.close().catch(() => {});
      return program.exited;
    },
  };
}

/** A failure is passed on with the page's own message, which the driver would wrap. */
function apiOf(page: Page): App['api'] {
  const call = async (name: OperationName, args: unknown[]) => {
    const outcome = await page.evaluate(
      (request) =>
        Reflect.apply(window.api[request.name], undefined, request.args).then(
          (value: unknown) => ({ value }),
          (error: Error) => ({ failure: error.message }),
        ),
      { name, args },
    );
    if ('failure' in outcome) throw new Error(outcome.failure);
    return outcome.value;
  };
  const members = OPERATION_NAMES.map((name) => [name, (...args: unknown[]) => call(name, args)]);
  return Object.fromEntries(members);
}
