/*
 * Puts empty files where a browser would be and checks which path is found, with the platform and
 * the environment passed in rather than taken from the machine.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { expect, it } from 'vitest';
import { useUserData } from '../../../tests/support/stores/userData';
import { findBrowser } from './findBrowser';

const userData = useUserData();

function install(path: string): string {
  const file = join(userData.root, path);
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, '');
  return file;
}

it("finds a user's own Chrome on Windows, but prefers Edge", () => {
  const env = { 'ProgramFiles(x86)': join(userData.root, 'x86'), LOCALAPPDATA: join(userData.root, 'local') };
  const chrome = install('local/Google/Chrome/Application/chrome.exe');
  expect(findBrowser('win32', env)).toBe(chrome);
  // Chrome stays in place, so this lookup has to choose between the two.
  const edge = install('x86/Microsoft/Edge/Application/msedge.exe');
  expect(findBrowser('win32', env)).toBe(edge);
});

it('takes the browser that QUA_BROWSER names, and no other', () => {
  // Lies in the same folder of the `PATH` as the named browser, so falling back to it would show,
  // above all for the name that doesn't exist.
  install('bin/chromium');
  const named = install('bin/other');
  const PATH = dirname(named);
  expect(findBrowser('linux', { PATH, QUA_BROWSER: 'other' })).toBe(named);
  // Without a `PATH`, a full path has to do by itself.
  expect(findBrowser('linux', { QUA_BROWSER: named })).toBe(named);
  expect(() => findBrowser('linux', { PATH, QUA_BROWSER: 'gone' })).toThrow('QUA_BROWSER names "gone"');
});
