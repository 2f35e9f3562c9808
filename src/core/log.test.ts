/*
 * Checks the lines that the logger writes to its daily file and to the console. The clock is fixed
 * before each test, so that whole lines can be compared.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useUserData } from '../../tests/support/stores/userData';
import { logger, setLogLevel } from './log';

const userData = useUserData();

// One millisecond before midnight UTC, so that the smallest step reaches the next day's file.
beforeEach(() => {
  vi.setSystemTime('2025-03-01T23:59:59.999Z');
  vi.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => vi.useRealTimers());

/**
 * JSON.stringify throws on both values. String() turns the inner reference of the array into
 * nothing, hence "loop,", but throws on the object without a prototype, which leaves the last
 * resort.
 */
const circular: unknown[] = ['loop'];
circular.push(circular);
const bare = Object.assign(Object.create(null), { size: 1n });

test.each([
  ['nothing', undefined, ''],
  ['null', null, ' null'],
  ['an error', new Error('schijf vol'), ' "schijf vol"'],
  ['a path', 'C:\\Data', ' "C:\\\\Data"'],
  ['a value that refers to itself', circular, ' loop,'],
  ['a value without a text form', bare, ' [object Object]'],
])('a line with %s as its extra', (_name, extra, ending) => {
  logger.warn('Let op', extra);
  expect(userData.log()).toBe(`[2025-03-01T23:59:59.999Z] [WARN] Let op${ending}\n`);
});

// An unknown level counts as 0, below debug's 10. The pattern finds only the level names, as the
// time has no run of four capitals.
test.each([
  ['warn', ['WARN', 'ERROR']],
  ['verbose', ['DEBUG', 'INFO', 'WARN', 'ERROR']],
])('the level "%s" lets through %j', (level, written) => {
  setLogLevel(level);
  for (const log of Object.values(logger)) log('regel');
  expect(userData.log().match(/[A-Z]{4,}/g)).toEqual(written);
});

test('a new file begins at midnight UTC', () => {
  logger.info('laat');
  vi.setSystemTime('2025-03-02T00:00:00.000Z');
  logger.info('vroeg');
  const day = (date: string) => readFileSync(join(userData.folder, 'logs', `quorvane-${date}.log`), 'utf8');
  expect(day('2025-03-01')).toMatch(/^\S+ \[INFO\] laat\n$/);
  expect(day('2025-03-02')).toMatch(/^\S+ \[INFO\] vroeg\n$/);
});

// A file named "logs" keeps the folder from being made.
test('the console gets its lines also when the log cannot be written', () => {
  userData.write('logs', 'a file in place of the folder');
  logger.info('gestart');
  logger.error('mislukt');
  expect(console.log).toHaveBeenCalledExactlyOnceWith('[2025-03-01T23:59:59.999Z] [INFO] gestart');
  expect(console.error).toHaveBeenCalledExactlyOnceWith('[2025-03-01T23:59:59.999Z] [ERROR] mislukt');
});
