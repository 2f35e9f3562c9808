/*
 * Checks how the program starts and ends as a process: what survives a restart, who may use a
 * folder, which processes and ports exist, and what it prints when it cannot start. Tests that
 * need a working window go through `startApp`, while those about a failing start use `runProgram`
 * and look at exit code and output. The process tests run on Linux alone.
 */
import { existsSync, mkdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { describe, expect, it, onTestFinished } from 'vitest';
import { startApp, type TestApp, testHome } from '../harness/app';
import { listeningAddressesOf, processesOf } from '../harness/processes';
import { MANAGED_BROWSER, runProgram } from '../harness/program';

it('keeps a customer and the local storage over a restart', async () => {
  const first = await startApp();
  const customer = await first.api.upsertProfile({ name: 'Bakkerij Noël' });
  await first.page.evaluate(() => localStorage.setItem('kept', 'yes'));

  const second = await first.restart();
  // Exit code 0 shows that the restart ended the first program in an orderly way instead of
  // killing it.
  expect(await first.exited).toBe(0);
  expect(await second.api.listProfiles()).toEqual([customer]);
  expect(await second.page.evaluate(() => localStorage.getItem('kept'))).toBe('yes');
  expect(await second.errors()).toEqual([]);
});

it('refuses a second start on the same folder without touching a store, but starts after a crash', async () => {
  const running = await startApp();
  // The module check is the last request of a start, and would write the settings anew.
  await running.page
    .getByText(/^Teams module (missing|\d)/)
    .first()
    .waitFor({ timeout: 60_000 });
  const settings = join(running.home.userData, 'settings.json');
  // With the file gone, any write of the settings by the second start would bring it back, and the
  // check below would see it.
  rmSync(settings);

  const second = runProgram(running.home);
  await second.exited;
  expect(second.output()).toBe('Quorvane is already running.\n');
  expect(existsSync(settings)).toBe(false);

  // SIGKILL leaves the program no chance to tidy up, so whatever marks the folder as taken must
  // not outlive its owner.
  running.process.kill('SIGKILL');
  await running.exited;
  const afterCrash = await startApp({ home: running.home });
  expect(await afterCrash.api.getVersion()).toBe('3.0.0');
});

describe.runIf(process.platform === 'linux')('processes', () => {
  it.each([
    ['closing the window', (app: TestApp) => app.close()],
    ['Ctrl+C', (app: TestApp) => app.process.kill('SIGINT')],
    ['a crash', (app: TestApp) => app.process.kill('SIGKILL')],
  ])('are all gone after %s', async (_, end) => {
    const app = await startApp();
    // Shows that the search finds the program and its browser; otherwise the empty list at the end
    // could mean a search that finds nothing.
    expect(processesOf(app.home).length).toBeGreaterThan(2);
    await end(app);
    await app.exited;
    // Polled, because child processes may take a moment longer to go than the program itself.
    await expect.poll(() => processesOf(app.home)).toEqual([]);
  });

  it('listen on no port', async () => {
    const home = testHome();
    const program = runProgram(home);
    // Registered before the first wait, so that the program is stopped even when an expectation
    // fails.
    onTestFinished(async () => {
      program.process.kill();
      await program.exited;
    });
    await expect.poll(program.output, { timeout: 60_000 }).toContain('Applicatie gestart');
    expect(listeningAddressesOf(home)).toEqual([]);
    // The same search does find the port that the harness opens.
    expect(listeningAddressesOf((await startApp()).home)).toHaveLength(1);
  });

  // The last case names the command `false` as the browser, which does nothing but exit with 1,
  // hence "exit 1" in the message.
  it.each([
    ['no browser', { PATH: '', QUA_BROWSER: undefined }, 'install Microsoft Edge, Google Chrome or Chromium.'],
    ['no display', { DISPLAY: undefined, WAYLAND_DISPLAY: undefined }, 'Quorvane needs a display'],
    ['a display that has gone', { DISPLAY: ':4711', WAYLAND_DISPLAY: undefined }, 'Quorvane needs a display'],
    ['a browser that gives up', { QUA_BROWSER: 'false' }, 'The browser could not start: exit 1'],
  ])('end with one line when there is %s', async (_, env, sentence) => {
    const program = runProgram(testHome(), { env });
    expect(await program.exited).toBe(1);
    // Comparing with a list of one element also fails on a second line, such as a stack trace.
    expect(program.output().trim().split('\n')).toEqual([expect.stringContaining(sentence)]);
  });

  it('end with the reason of the browser, whatever its helpers say after it', async () => {
    const home = testHome();
    const inTheWay = join(home.userData, 'browser', 'SingletonLock');
    // A directory stands where the browser wants to create its lock, so the creation fails with
    // "File exists".
    mkdirSync(inTheWay, { recursive: true });
    const program = runProgram(home);
    expect(await program.exited).toBe(1);
    expect(program.output()).toContain(`Failed to create ${inTheWay}: File exists`);
  });

  it('end with one sentence where a browser policy is in the way, at once when the browser says so', async () => {
    const policies = ['DeveloperToolsAvailability', 'BrowserSignin', 'URLBlocklist', 'RemoteDebuggingAllowed'];
    const ended: string[] = [];
    // The parameter is named after the environment variable, so the shorthand in `env` passes it
    // on under that name.
    const startUnder = async (BROWSER_POLICY: string) => {
      const home = testHome();
      const program = runProgram(home, { env: { QUA_BROWSER: MANAGED_BROWSER, BROWSER_POLICY } });
      expect(await program.exited).toBe(1);
      ended.push(BROWSER_POLICY);
      // The dot matches no line break and the pattern spans the whole output, so just one line is
      // accepted.
      expect(program.output()).toMatch(/^.* perhaps because of a browser policy: .*\n$/);
      expect(processesOf(home)).toEqual([]);
    };
    await Promise.all(policies.map(startUnder));
    // All four start together, and `ended` keeps the order in which they exit. The one started
    // last has to come first, which shows that it did not wait as long as the others.
    expect(ended[0]).toBe('RemoteDebuggingAllowed');
  });
});
