/*
 * Checks the shutdown on fake timers, with `process.exit` replaced so that the test outlives it.
 */
import { expect, it, vi } from 'vitest';
import { useUserData } from '../../tests/support/stores/userData';
import { onShutdown, shutDown } from './shutdown';

useUserData();

it('runs each cleanup once and ends the process, although one fails and one hangs', async () => {
  vi.useFakeTimers();
  const exit = vi.spyOn(process, 'exit').mockImplementation(() => undefined as never);
  const ran: string[] = [];
  onShutdown(() => {
    throw new Error('fails');
  });
  onShutdown(() => new Promise(() => {}));
  onShutdown(() => ran.push('withdrawn'))();
  onShutdown(() => ran.push('kept'));

  void shutDown(3);
  void shutDown(0);
  // One second falls short of the 5000 ms limit, so the hanging cleanup still holds up the exit.
  // The second call changes nothing: the code stays 3.
  await vi.advanceTimersByTimeAsync(1000);
  expect(ran).toEqual(['kept']);
  expect(exit).not.toHaveBeenCalled();
  await vi.runAllTimersAsync();
  expect(exit.mock.calls).toEqual([[3]]);
});
