/*
 * Checks the kept layout against a stubbed localStorage, one backed by a Map and one that throws
 * on reading and writing. The stubs are removed after each test.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { readMode, writeMode } from './layoutMode';

afterEach(() => vi.unstubAllGlobals());

it('is a list unless exactly "grid" was kept', () => {
  const kept = new Map<string, string>();
  vi.stubGlobal('localStorage', { getItem: (key: string) => kept.get(key) ?? null, setItem: kept.set.bind(kept) });
  expect(readMode()).toBe('list');
  writeMode('grid');
  expect(readMode()).toBe('grid');
  // Written past writeMode, to put a value there that its type forbids.
  kept.set('qua.profilesMode', 'Grid');
  expect(readMode()).toBe('list');
});

it('is a list when the storage refuses', () => {
  const refuse = () => {
    throw new Error('denied');
  };
  vi.stubGlobal('localStorage', { getItem: refuse, setItem: refuse });
  // This call must not throw either, or the test would fail before it reads.
  writeMode('grid');
  expect(readMode()).toBe('list');
});
