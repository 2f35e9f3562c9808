/*
 * Pins how Graph JSON becomes a table: which kind the pages are taken for, how many rows they
 * give, which issues they raise, and when reading throws instead of answering with an issue. Cases
 * written as literals go through `read`, which serialises them first, so that the whole path from
 * text to table runs. The last cases test the reduction of call records and of identity sets, the
 * latter by calling `identityFromSet` directly.
 */
import { expect, it } from 'vitest';
import { callFixture, FIXTURE_TENANT } from '../../../tests/support/calls/calls';
import { MAX_CSV_ROWS } from '../csv/read';
import { identityFromSet } from './callRecords';
import { tableFromGraphJson } from './graphTable';
import { GraphJsonError } from './graphValues';

const read = (content: unknown) => tableFromGraphJson(JSON.stringify(content));
const NEXT = { '@odata.nextLink': 'more' };

// The context may stand on a later page than the first, and its case does not matter. In the
// fourth case the next link is on a page that others follow, so it raises no warning, and the bare
// 7 adds no row.
it.each([
  [{ '@odata.context': '#DIRECTROUTINGLOGROW', value: [{ licenseCapability: 'x' }] }, 'graph-direct-routing', 1, []],
  [{ value: [{ trunkFullyQualifiedDomainName: null }] }, 'graph-direct-routing', 1, []],
  [
    [{ value: [] }, { '@odata.context': '#pstnCallLogRow', value: [{}], ...NEXT }],
    'graph-pstn',
    1,
    ['next-page-missing'],
  ],
  [[{ value: [{}], ...NEXT }, 7, { value: [{}] }], 'graph-call-record', 2, ['no-sessions']],
  [[{ id: 'a', sessions: [{}] }, { other: 1 }, { id: 'b', sessions: [{}] }], 'graph-call-record', 2, []],
  [{ value: [] }, 'graph-call-record', 0, ['empty-file']],
])('reads the pages %j', (content, kind, rowCount, codes) => {
  const { graphKind, rows, issues } = read(content);
  expect([graphKind, rows.length, issues.map(({ code }) => code)]).toEqual([kind, rowCount, codes]);
});

it('stops at the row limit', () => {
  const { rows, issues } = read({ '@odata.context': '#pstnCallLogRow', value: Array(MAX_CSV_ROWS + 1).fill({}) });
  expect(rows.length).toBe(MAX_CSV_ROWS);
  expect(issues).toEqual([{ level: 'error', code: 'too-many-rows', args: { max: MAX_CSV_ROWS } }]);
});

it('does not parse millions of empty values', () => {
  // This makes 5,000,000 commas, 2 opening brackets and 5,000,003 opening braces: 10,000,005
  // marks, just over the limit of 10,000,000.
  const text = `{"value":[{"sessions":[${'{},'.repeat(5_000_000)}{}]}]}`;
  expect(tableFromGraphJson(text).issues).toEqual([{ level: 'error', code: 'no-header' }]);
});

it('answers an error for text that is no JSON, and throws for items that are no items', () => {
  expect(tableFromGraphJson('{"value":').issues).toEqual([{ level: 'error', code: 'no-header' }]);
  // Each list fails at another step: the null when its properties are taken, the text when the
  // kind is judged by the first item, and the null session when the call record is reduced.
  for (const value of [[{}, null], ['text'], [{ sessions: [null] }]])
    expect(() => read({ value })).toThrow(GraphJsonError);
});

it.each([
  [[{ value: [{}] }, { error: { code: 'TooManyRequests', message: 'Later' } }], 'graph-error', 'TooManyRequests'],
  [{ error: 'invalid_grant' }, 'graph-error', 'invalid_grant'],
  [{ Records: [{ id: 'a' }] }, 'no-graph-items', undefined],
])('refuses %j, which does not say that there were no calls', (content, code, error) => {
  // An error on a later page also discards the rows of the pages before it.
  expect(read(content)).toMatchObject({
    rows: [],
    issues: [{ level: 'error', code, ...(error && { args: { error } }) }],
  });
});

it('never flattens a value', () => {
  const item = { id: ['a'], startDateTime: { at: 1 }, endDateTime: false, version: '3' };
  // The text '3' fills its cell but is no version, since only a number counts as one.
  expect(read(item)).toMatchObject({ rows: [['', '', 'false', '3']], versions: [undefined] });
});

it('reduces a call record, with session times that sort as text', () => {
  const phone = { id: '+32470000006', kind: 'phone' };
  const ann = { id: 'user-ann', kind: 'user', display: 'Ann Peeters', tenantId: FIXTURE_TENANT };
  // The strict comparison also fails on keys that hold undefined, so absent fields must be left
  // out altogether.
  expect(tableFromGraphJson(callFixture('graph-call-record').bytes.toString()).graphExtra).toStrictEqual([
    {
      type: 'peerToPeer',
      modalities: ['audio'],
      participants: [phone, ann],
      sessions: [
        {
          id: 'session-1',
          startUtc: '2024-05-01T13:00:00.000Z',
          endUtc: '2024-05-01T13:00:20.123Z',
          caller: phone,
          callee: { id: 'app-sales', kind: 'resourceAccount', display: 'Sales' },
          segmentCount: 1,
        },
        {
          id: 'session-2',
          startUtc: '2024-05-01T13:00:20.500Z',
          endUtc: '2024-05-01T13:02:00.500Z',
          caller: phone,
          callee: ann,
          segmentCount: 0,
        },
      ],
    },
  ]);
});

it.each([
  [
    { user: null, guest: { id: 'g' }, phone: { id: 'p' } },
    { id: 'p', kind: 'phone' },
  ],
  [
    { identity: {}, associatedIdentity: { id: 'u' } },
    { id: 'u', kind: 'user' },
  ],
  [{ identity: { associatedIdentity: { id: 'u' } } }, { kind: 'unknown' }],
  ['text', undefined],
])('reads the identity set %j', (set, identity) => {
  // A null member is skipped, and `phone` wins over `guest` by the order of the kinds, not of the
  // keys. An associated identity counts beside `identity`, not inside it.
  expect(identityFromSet(set)).toStrictEqual(identity);
});
