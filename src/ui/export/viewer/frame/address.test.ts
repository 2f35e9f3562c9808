/*
 * Checks the round trip of a path: encoded into a URL for the frame, then decoded by the back
 * end's `fileAt`.
 */
import { expect, test } from 'vitest';
import { fileAt } from '../../../../platform/reportView/reportSite';
import { fileUrl, frameUrl } from './address';

// The names hold characters with a meaning in URLs: `#`, `?` and `%`.
test.each([
  ['C:\\Zoë #1\\50%.html', 'win32', 'file:///C:/Zo%C3%AB%20%231/50%25.html'],
  ['\\\\server\\share\\a.html', 'win32', 'file://///server/share/a.html'],
  ['/home/why?/a&b.html', 'linux', 'file:///home/why%3F/a&b.html'],
] as const)('%s has an address from which the back end finds it again', (path, platform, url) => {
  expect(fileUrl(path)).toBe(url);
  // Windows paths come back with forward slashes, hence the replacement in the expected value.
  expect(fileAt(new URL(frameUrl(path)).pathname, platform)).toBe(path.replaceAll('\\', '/'));
});
