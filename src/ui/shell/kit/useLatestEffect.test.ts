/*
 * Drives the hook without a component: React is mocked, so the effect is taken from the recorded
 * `useEffect` call and run by hand.
 */
import { useEffect } from 'react';
import { expect, test, vi } from 'vitest';
import { useLatestEffect } from './useLatestEffect';

vi.mock('react');

test('nothing is done with the answer to an earlier question', () => {
  const answers: ((text: string) => unknown)[] = [];
  const keep = vi.fn();
  useLatestEffect((latest) => void answers.push(latest(keep)), []);
  const [ask] = vi.mocked(useEffect).mock.lastCall ?? [];
  const end = ask?.();
  // Ending the first run before the second starts imitates a change of dependencies.
  end?.();
  ask?.();
  answers[1]?.('new');
  answers[0]?.('late');
  expect(keep.mock.calls).toEqual([['new']]);
});
