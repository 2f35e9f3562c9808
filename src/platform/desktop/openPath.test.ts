/*
 * Checks which programs are called to open or reveal a path, and with what. `openPath` waits only
 * until its program has started, not until it has done its work, so calls of `xdg-open` are polled
 * for.
 */
import { join } from 'node:path';
import { describe, expect, test, vi } from 'vitest';
import { CAN_STAND_IN_FOR_DESKTOP, useDesktopStandIn } from '../../../tests/standIns/desktop';
import { useUserData } from '../../../tests/support/stores/userData';
import { openPath, revealPath } from './openPath';

describe.runIf(CAN_STAND_IN_FOR_DESKTOP)('a path', () => {
  const userData = useUserData();
  const desktop = useDesktopStandIn();

  test('is opened only when it exists', async () => {
    // Neither an address nor an empty text exists as a path, so only the third call reaches
    // `xdg-open`.
    await openPath('https://example.com/');
    await openPath('');
    await openPath(userData.root);
    await expect.poll(() => desktop.calls('xdg-open'), { timeout: 15_000 }).toEqual([[userData.root]]);
  });

  test('is revealed by the file manager, or else by opening its folder', async () => {
    const name = 'a "b", c.sh';
    userData.write(name, '');
    await revealPath(join(userData.folder, name));
    // No polling here, because `revealPath` waits for `gdbus` to end. The file address encodes
    // spaces as `%20` and quotes as `%22`.
    expect(desktop.calls('gdbus')[0]).toContain(`["file://${userData.folder}/a%20%22b%22,%20c.sh"]`);

    desktop.breakDown('gdbus');
    await revealPath(join(userData.folder, name));
    await expect.poll(() => desktop.calls('xdg-open'), { timeout: 15_000 }).toEqual([[userData.folder]]);
  });

  test('that nothing can open is logged', async () => {
    vi.stubEnv('PATH', userData.root);
    await openPath(userData.root);
    expect(userData.log()).toContain('Kon pad niet openen "spawn xdg-open ENOENT"');
  });
});
