import { describe, expect, test } from 'vitest';
import { CAN_STAND_IN_FOR_WINDOWS, type PowerShellAct, useWindowsStandIn } from '../../../tests/standIns/windows';
import { useUserData } from '../../../tests/support/stores/userData';
import { mainT } from '../../core/messages/main';
import { checkTeamsModule } from './checkTeamsModule';
import type { ModuleCheckResult } from './moduleCheck';

const t = mainT('en');

describe.runIf(CAN_STAND_IN_FOR_WINDOWS)('the module check', () => {
  useUserData();
  const windows = useWindowsStandIn();

  // The answer is found between warnings and blank lines, whatever the exit code. Output that is
  // cut off gives way to stderr as the reason; 'null' is valid JSON but no answer, so it becomes
  // the reason itself.
  test.each<[PowerShellAct, ModuleCheckResult]>([
    [
      { stdout: 'WARNING: slow\r\n{"version":"7.3.1","installed":true}\r\n\r\n', stderr: 'noise', exitCode: 1 },
      { installed: true, version: '7.3.1' },
    ],
    [{ stdout: '{"installed":false,"error":"Denied"}' }, { installed: false, error: 'Denied' }],
    [
      { stdout: '{"installed":', stderr: 'Blocked' },
      { installed: false, error: 'Blocked' },
    ],
    [
      { stdout: '{"installed":false,"error":"ConstrainedLanguage"}' },
      { installed: false, error: t.constrainedLanguage },
    ],
    [{ groupPolicy: 'AllSigned' }, { installed: false, error: t.unsignedScripts }],
    [{ stdout: 'null' }, { installed: false, error: 'null' }],
    [{}, { installed: false, error: t.moduleCheckFailed }],
  ])('reads %j', async (act, answer) => {
    windows.act(act);
    expect(await checkTeamsModule()).toStrictEqual(answer);
  });

  test('says that PowerShell is missing', async () => {
    // Even then the check has to resolve with a reason and not reject.
    windows.remove('powershell.exe');
    expect(await checkTeamsModule()).toStrictEqual({ installed: false, error: t.powershellMissing });
  });
});
