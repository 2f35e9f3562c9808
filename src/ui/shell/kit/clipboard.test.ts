/*
 * Checks that `copyText` answers true for a write that succeeds and false for one that is
 * rejected.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { copyText } from './clipboard';

// Puts the real `navigator` back.
afterEach(() => vi.unstubAllGlobals());

it('answers whether the clipboard took the text', async () => {
  const writeText = vi.fn().mockResolvedValueOnce(undefined).mockRejectedValueOnce(new Error('Not focused'));
  vi.stubGlobal('navigator', { clipboard: { writeText } });
  expect([await copyText('a'), await copyText('b')]).toEqual([true, false]);
});
