import { describe, expect, test } from 'vitest';
import { CAN_STAND_IN_FOR_DESKTOP, useDesktopStandIn } from '../../../tests/standIns/desktop';
import { useUserData } from '../../../tests/support/stores/userData';
import { notify } from './notifications';

describe.runIf(CAN_STAND_IN_FOR_DESKTOP)('a notification', () => {
  const userData = useUserData();
  const desktop = useDesktopStandIn();

  test('shows title and body as they are', async () => {
    // The body holds one backslash; zenity must receive two to show one.
    notify('Quorvane', 'Export for A\\b has finished.');
    await expect
      .poll(() => desktop.calls('zenity'), { timeout: 15_000 })
      .toEqual([['--notification', '--text=Quorvane\nExport for A\\\\b has finished.']]);
  });

  test('that cannot be shown is logged', async () => {
    desktop.breakDown('zenity');
    notify('Quorvane', 'Done');
    await expect.poll(userData.log, { timeout: 15_000 }).toContain('Kon melding niet tonen "exit 70"');
  });
});
