import { expect, test } from 'vitest';
import { readParametersJson } from './parameters';

const utc = '2024-05-01T08:00:00.000Z';

test('the first start and end with a time make the period', () => {
  const document = {
    startDay: '2024-04-01',
    filters: [{ StartDate: '2024-05-01T10:00:00+02:00' }, { from: '2024-05-03T00:00:00Z', note: null }],
    endDate: '2024-05-02 08:00',
  };
  expect(readParametersJson(`\uFEFF${JSON.stringify(document)}`)).toEqual({
    from: utc,
    to: '2024-05-02T08:00:00.000Z',
    keys: ['filters.0.StartDate', 'filters.1.from', 'endDate'],
  });
});

test.each([
  ['enddate', { to: utc }],
  ['periodEnd', { to: utc }],
  ['VALID_UNTIL', { to: utc }],
  ['begin2end', { from: utc, to: utc }],
  ['storedAt', {}],
  ['calendarRestart', {}],
  ['start.created', {}],
])('the key %s gives %j', (key, period) => {
  expect(readParametersJson(JSON.stringify({ [key]: utc }))).toEqual({ ...period, keys: [key] });
});

test('broken, huge or very deep JSON does not fail', () => {
  expect(readParametersJson(JSON.stringify(Array(10_000).fill(utc)))).toEqual({ keys: [] });
  expect(readParametersJson('{"start":')).toEqual({ keys: [] });
  expect(readParametersJson(`${'['.repeat(50_000)}{"to":"${utc}"}${']'.repeat(50_000)}`).to).toBe(utc);
});
