import { dirname, join } from 'node:path';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { CAN_STAND_IN_FOR_WINDOWS, useWindowsStandIn } from '../../../../tests/standIns/windows';
import { isRunning } from '../../../../tests/support/processes';
import { useUserData } from '../../../../tests/support/stores/userData';
import { runPowerShell } from './runner';

describe.runIf(CAN_STAND_IN_FOR_WINDOWS)('with the programs of Windows', () => {
  const userData = useUserData();
  const windows = useWindowsStandIn();
  beforeEach(() => void vi.spyOn(console, 'error').mockImplementation(() => {}));

  // Throws on a second call as well as on none, so a program that is started twice cannot go
  // unnoticed.
  const onlyCall = (program: Parameters<typeof windows.calls>[0]) => {
    const [call, ...others] = windows.calls(program);
    if (!call || others.length > 0) throw new Error(`Expected one call of ${program}`);
    return call;
  };

  test('a hidden run answers with the streams and the exit code', async () => {
    // Only a console needs the interpreter, so a hidden run must manage without it.
    windows.remove('cmd.exe');
    windows.act({ stdout: 'Zoë\r\n', stderr: 'oops', exitCode: 3 });
    const heard: string[] = [];

    const result = await runPowerShell('Get-Date', {
      onStdout: (chunk) => heard.push(`out ${chunk}`),
      onStderr: (chunk) => heard.push(`err ${chunk}`),
    });

    expect(result).toEqual({ code: 3, stdout: 'Zoë\r\n', stderr: 'oops', timedOut: false });
    // Two pipes have no order between them; sorting makes the comparison independent of which
    // chunk came first.
    expect(heard.sort()).toEqual(['err oops', 'out Zoë\r\n']);
    const { args, script } = onlyCall('powershell.exe');
    expect(args.join(' ')).toMatch(
      /^-NoLogo -NoProfile -NonInteractive -ExecutionPolicy Bypass -File .*temp\/qua-ps-\w+\/script\.ps1$/,
    );
    expect(script).toBe('\uFEFFGet-Date\n');
    expect(windows.tempFiles()).toEqual([]);
  });

  test('a console is opened by the interpreter and followed through its log', async () => {
    const root = windows.moveToSystemRoot();
    windows.act({ log: '\uFEFFone\r\ntwo', stdout: 'only on the console', exitCode: 2 });
    const onStdout = vi.fn();

    const result = await runPowerShell('Get-Date', { interactive: true, onStdout });

    // What the process prints itself is absent: a console's `stdout` is its log, without the
    // byte-order mark and with plain line feeds.
    expect(result).toEqual({ code: 2, stdout: 'one\ntwo', stderr: '', timedOut: false });
    // "two" has no line break, so it arrives only when the tail is stopped.
    expect(onStdout.mock.calls).toEqual([['one\n'], ['two']]);
    const { args, cwd } = onlyCall('cmd.exe');
    expect(args).toEqual([
      '/c',
      `start "Quorvane login" /wait "${root}/System32/WindowsPowerShell/v1.0/powershell.exe" -NoLogo -NoProfile -STA -WindowStyle Normal -ExecutionPolicy Bypass -File "${cwd}/script.ps1"`,
    ]);
    // The apostrophe in the folder name is doubled, as it would otherwise end the single-quoted
    // PowerShell string. The working folder is the run folder here, because no `cwd` was given.
    const logLiteral = `${cwd.replace("d'Hondt", "d''Hondt")}/session.log`;
    expect(onlyCall('powershell.exe').script).toBe(`\uFEFF$LogFile = '${logLiteral}'\r\nGet-Date\n`);
    expect(windows.tempFiles()).toEqual([]);
  });

  test.each([true, false])("PowerShell 7's module path is not passed on (interactive: %s)", async (interactive) => {
    const own = String.raw`D:\Modules;C:\Program Files\WindowsPowerShell\Modules`;
    // The first value starts with a module folder of PowerShell 7 and the child gets no variable
    // at all; the second lacks that folder and arrives unchanged.
    for (const path of [String.raw`C:\Users\Zoë d'Hondt\Documents\PowerShell\Modules;${own}`, own]) {
      vi.stubEnv('PSModulePath', path);
      await runPowerShell('', { interactive });
    }
    expect(windows.calls('powershell.exe').map(({ modulePath }) => modulePath)).toEqual([undefined, own]);
  });

  test('each run looks for its program anew', async () => {
    // With no PowerShell under the system root the search falls back to PATH, which is a single
    // folder here and so equals the program's `dirname`.
    vi.stubEnv('SYSTEMROOT', join(userData.root, 'nothing here'));
    await runPowerShell('');
    const root = windows.moveToSystemRoot();
    await runPowerShell('');

    expect(windows.calls('powershell.exe').map(({ path }) => dirname(path))).toEqual([
      process.env.PATH,
      join(root, 'System32/WindowsPowerShell/v1.0'),
    ]);
  });

  // A hidden run puts the start failure on a new line after its error output, even when that is
  // empty; a console returns the failure alone. The last row still has Windows PowerShell, but
  // without the interpreter a console goes to pwsh too.
  test.each([
    { interactive: false, missing: 'powershell.exe', stderr: '\nspawn pwsh ENOENT' },
    { interactive: true, missing: 'powershell.exe', stderr: 'spawn pwsh ENOENT' },
    { interactive: true, missing: 'cmd.exe', stderr: 'spawn pwsh ENOENT' },
  ] as const)('without $missing and pwsh the code is −1', async ({ interactive, missing, stderr }) => {
    windows.remove(missing);
    expect(await runPowerShell('', { interactive })).toEqual({ code: -1, stdout: '', stderr, timedOut: false });
    expect(windows.tempFiles()).toEqual([]);
  });

  // 45 s gives a hidden run 45,000 ms, while a console is raised to its minimum of 600,000. The
  // last setting exceeds what a timer can hold and is cut to 2,147,483,647 ms, since a longer one
  // would fire at once.
  test.each([
    { interactive: false, seconds: 45, timeoutMs: 45_000 },
    { interactive: true, seconds: 45, timeoutMs: 600_000 },
    { interactive: true, seconds: 900, timeoutMs: 900_000 },
    { interactive: false, seconds: 9_999_999, timeoutMs: 2 ** 31 - 1 },
  ])('allows $timeoutMs ms for a setting of $seconds s, and leaves no timer', async (row) => {
    userData.write('settings.json', { powershellTimeoutSeconds: row.seconds });
    const set = vi.spyOn(globalThis, 'setTimeout');
    const clear = vi.spyOn(globalThis, 'clearTimeout');

    await runPowerShell('', { interactive: row.interactive });

    // Calls and results of a spy share their index, so the delay leads to the timer that was
    // returned for it.
    const timer = set.mock.results[set.mock.calls.findIndex(([, delay]) => delay === row.timeoutMs)];
    expect(timer).toBeDefined();
    expect(clear.mock.calls.map(([cleared]) => cleared)).toContain(timer?.value);
  });

  // When taskkill cannot be started, its "error" event makes the runner kill the child directly.
  // Either way the process ends without an exit code, hence null.
  test.each([true, false])('the time-out ends a hidden run (taskkill present: %s)', async (hasTaskkill) => {
    if (!hasTaskkill) windows.remove('taskkill');
    windows.act({ hangs: true });

    expect(await runPowerShell('', { timeoutMs: 2000 })).toMatchObject({ code: null, timedOut: true });
    expect(isRunning(onlyCall('powershell.exe').pid)).toBe(false);
  });

  const PROMPT = 'supply values for the following parameters:\r\n';

  test('a prompt for parameters ends the console with all that runs in it', async () => {
    // The line break completes the line, so the tail reports the prompt while the console still
    // hangs. No time-out is given, which leaves at least ten minutes: only the prompt can end this
    // run in time.
    windows.act({ log: PROMPT, hangs: true });

    expect((await runPowerShell('', { interactive: true })).timedOut).toBe(true);
    // The kill aims at the interpreter; `/T` takes along the PowerShell that it opened.
    expect(onlyCall('taskkill').args).toEqual(['/pid', String(onlyCall('cmd.exe').pid), '/T', '/F']);
    expect(isRunning(onlyCall('powershell.exe').pid)).toBe(false);
    expect(userData.log()).toContain('[ERROR] PowerShell vroeg om verplichte parameters; proces gestopt');
  });

  test('a console that has ended is not killed', async () => {
    // Without its line break the prompt is only read after the end.
    windows.act({ log: PROMPT.trim() });

    // Code 0 and `timedOut` go together here: the process ended by itself, and the prompt was
    // found when the tail stopped, after supervision had let go of the signal.
    expect(await runPowerShell('', { interactive: true })).toMatchObject({ code: 0, timedOut: true });
    // Nobody waits for a taskkill, so this second run gives one started by the first at least 250
    // ms to show up among the calls.
    await runPowerShell('', { interactive: true });
    expect(windows.calls('taskkill')).toEqual([]);
  });

  test('a console that survives the kill is given up', async () => {
    windows.act({ hangs: true, survivesTaskkill: true });

    // Time runs out after 500 ms, and 3000 ms later the runner stops waiting for the process to
    // close. It has no exit code by then, so the answer is null.
    expect(await runPowerShell('', { interactive: true, timeoutMs: 500 })).toMatchObject({
      code: null,
      timedOut: true,
    });
    expect(windows.calls('taskkill')).toHaveLength(1);
    expect(windows.tempFiles()).toEqual([]);
  });
});
