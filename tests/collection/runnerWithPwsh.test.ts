/*
 * Checks the PowerShell runner against a real pwsh on systems other than Windows: what it returns,
 * that it clears up its temporary files, and that a stop reaches the child processes too.
 */
import { mkdirSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { runPowerShell } from '../../src/snapshot/collection/powershell/runner';
import { isRunning } from '../support/processes';
import { useUserData } from '../support/stores/userData';

describe.skipIf(process.platform === 'win32')('the runner without the programs of Windows', () => {
  const userData = useUserData();
  // PowerShell also takes the curly apostrophe for a quote and reads square brackets as a
  // wildcard, so a path that is quoted or matched carelessly fails in this folder.
  const tempFolder = () => join(userData.root, "Zoë’s [temp] d'or");

  beforeEach(() => {
    mkdirSync(tempFolder());
    vi.stubEnv('TMPDIR', tempFolder());
  });

  // An interactive run gets its output from the log file and leaves stderr empty; the other
  // captures both streams. Exit code 4 shows that the script's own code comes through.
  test.each([
    { interactive: false, print: 'Write-Output', stderr: 'oops\n' },
    { interactive: true, print: 'Add-Content -LiteralPath $LogFile', stderr: '' },
  ])('runs pwsh (interactive: $interactive)', async ({ interactive, print, stderr }) => {
    const script = `${print} 'Zoë'; [Console]::Error.WriteLine('oops'); exit 4`;

    expect(await runPowerShell(script, { interactive })).toEqual({ code: 4, stdout: 'Zoë\n', stderr, timedOut: false });
    expect(readdirSync(tempFolder()).filter((name) => name.startsWith('qua-'))).toEqual([]);
  });

  test('ends pwsh together with what it has started', async () => {
    const script = `
      $child = Start-Process sleep 60 -PassThru
      Add-Content -LiteralPath $LogFile "$PID $($child.Id)"
      Start-Sleep 60`;
    const stop = new AbortController();

    const result = await runPowerShell(script, {
      interactive: true,
      signal: stop.signal,
      // The line with both process ids is written after the child has started, so both are running
      // when the stop comes.
      onStdout: () => stop.abort(),
    });

    // A stop by the signal is reported in the same way as a run that took too long.
    expect(result.timedOut).toBe(true);
    expect(result.stdout).toMatch(/^\d+ \d+\n$/);
    expect(result.stdout.split(' ').map(Number).filter(isRunning)).toEqual([]);
  });
});
