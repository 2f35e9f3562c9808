/*
 * Checks which message, if any, extractConnectError gives for a console that has ended. Each row
 * holds just the result fields that matter, and the test adds quiet defaults for the rest.
 */
import { expect, test } from 'vitest';
import { mainT } from '../../core/messages/main';
import { extractConnectError } from './signIn';

const t = mainT('en');

// In the first row the marker in mid-line and the one without text are passed over, and the
// carriage return stays out of "Denied". The long output has 801 characters after trimming, so its
// leading "a" falls off.
test.each([
  [
    'the first fatal line, before all else',
    { stdout: 'x ##FATAL##no\n##FATAL##\n##FATAL##Denied\r\n##FATAL##Later', code: 1, timedOut: true },
    t.connectFatal('Denied'),
  ],
  ['a time-out during the sign-in', { stdout: '##STEP##connecting', code: 1, timedOut: true }, t.connectTimeout],
  [
    'a console closed before the sign-in',
    { stdout: '##STEP##x\n a\n##INFO##y', stderr: 'b ', code: 5 },
    t.connectFailed('5', 'a\nb'),
  ],
  ['the end of a long output', { stdout: `a${'b'.repeat(800)}\n`, code: null }, t.connectFailed('?', 'b'.repeat(800))],
  ['nothing for a console closed after the sign-in', { stdout: '##ok##Connected\n', code: 1 }, undefined],
  ['nothing for a time-out after the sign-in', { stdout: '##OK##connected\n', code: 1, timedOut: true }, undefined],
  ['a restricted PowerShell', { stdout: '##FATAL##ConstrainedLanguage\n', code: 1 }, t.constrainedLanguage],
  ['nothing for a clean exit without markers', { code: 0 }, undefined],
])('reports %s', (_, result, failure) => {
  expect(extractConnectError({ stdout: '', stderr: '', timedOut: false, ...result }, t)).toBe(failure);
});
