/*
 * Checks on Linux where the user data and the documents are looked for, with the home and
 * configuration folders pointed at the test's own.
 */
import { join } from 'node:path';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useUserData } from '../../../tests/support/stores/userData';
import { documentsFolder, userDataFolder } from './folders';

describe.runIf(process.platform === 'linux')('on Linux', () => {
  const userData = useUserData();

  beforeEach(() => {
    vi.stubEnv('HOME', userData.root);
    vi.stubEnv('XDG_CONFIG_HOME', userData.folder);
    // Left set, it would win over both user-dirs.dirs and the home folder.
    vi.stubEnv('XDG_DOCUMENTS_DIR', undefined);
  });

  test('an empty QUA_USER_DATA_DIR leaves the user data in the usual place', () => {
    vi.stubEnv('QUA_USER_DATA_DIR', '');
    expect(userDataFolder()).toBe(join(userData.folder, 'Quorvane'));
  });

  test('the documents folder is the one that the desktop names, if it names one', () => {
    expect(documentsFolder()).toBe(join(userData.root, 'Documents'));
    // The first line must not match: the pattern wants the name at the start of a line.
    userData.write('user-dirs.dirs', '#XDG_DOCUMENTS_DIR="/old"\nXDG_DOCUMENTS_DIR="$HOME/Mijn documenten"\n');
    expect(documentsFolder()).toBe(join(userData.root, 'Mijn documenten'));
  });
});
