/*
 * Pins the one line of English text that tells where a queue's calls go, first for its timeout and
 * then for rules that leave no call waiting.
 */
import { expect, it } from 'vitest';
import { queue } from '../../../tests/support/records';
import { queueFallback } from './queueFallback';

// Whole minutes read as minutes, so 120 gives "2 min" while 90 stays "90 s"; an id as destination
// is never shown, and an unset timeout gives no text.
it.each([
  [120, '2', '', 'No answer after 2 min → voicemail'],
  [90, 'SharedVoicemail', 'Desk', 'No answer after 90 s → voicemail Desk'],
  [60, '1', 'TEL:+3221', 'No answer after 1 min → +3221'],
  [90, 'SharedVoicemail', '0a1b2c3d-1111-2222-3333-444455556666', 'No answer after 90 s → shared voicemail'],
  [30, 'Forward', '', 'No answer after 30 s → Unknown destination'],
  [30, 'DisconnectWithBusy', 'Desk', 'No answer after 30 s → disconnect'],
  [30, undefined, 'Desk', 'No answer after 30 s → Desk'],
  [0, 'Forward', 'Desk', 'Every call → Desk'],
  [undefined, 'Forward', 'Desk', undefined],
])(
  'tells what follows %s seconds with the action %s to "%s"',
  (timeoutSeconds, timeoutAction, timeoutDestination, text) => {
    expect(queueFallback(queue({ timeoutSeconds, timeoutAction, timeoutDestination }), 'en')).toBe(text);
  },
);

it.each([
  ['room for none', { overflowThreshold: 0, overflowDestination: 'Desk' }, 'Every call → Desk'],
  ['no agents', { noAgentAction: 'Forward', noAgentDestination: 'Desk' }, 'Every call → Desk'],
  ['no agents, and lets callers wait', { noAgentAction: 'Queue' }, 'No answer after 1 min → disconnect'],
])('tells where every call goes when the queue has %s', (_, rules, text) => {
  // The rules are spread after the 60 s timeout, so the last row, where callers wait, still ends
  // in that timeout.
  expect(queueFallback(queue({ timeoutSeconds: 60, ...rules }), 'en')).toBe(text);
});
