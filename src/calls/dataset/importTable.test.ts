/*
 * Runs small files through a whole import and looks at the records, the issues and the facts of
 * the run; the key of a row is also tested by itself. The cases go from recognising the source,
 * through identity and times, to files that are refused outright. A time without an offset is read
 * as local time, two hours ahead of UTC in May, so 10:00 becomes 08:00Z.
 */
import { describe, expect, it } from 'vitest';
import { callFixture, csvFile, FIXTURE_TENANT, graphFile, importFile } from '../../../tests/support/calls/calls';
import { hash53 } from '../journeys/hash53';
import type { TableImport } from './importTable';
import { naturalKeyOf } from './rows/rowIdentity';

const CALL_FLOW = 'Start Time,Leg,Agent Username,Call Result,Call Queue Call Result';
/**
 * Puts an issue on one line, its code and then the values of its arguments: `unparsable-time` with
 * a count of 2 becomes "unparsable-time 2".
 */
const issuesOf = ({ run }: TableImport) =>
  run.issues.map(({ code, args = {} }) => [code, ...Object.values(args)].join(' '));

it.each([
  ['vaac-call-flow', 4, '08:00:05', '09:05:00', []],
  ['tac-direct-routing', 3, '09:30:04', '10:00:00', []],
  ['tac-pstn', 2, '11:00:00', '11:30:00', ['pstn-number-roles-ambiguous']],
  ['graph-direct-routing', 2, '12:00:05', '12:10:00', []],
  ['graph-pstn', 1, '12:30:00', '12:30:00', ['pstn-number-roles-ambiguous']],
  ['graph-call-record', 1, '13:00:00', '13:00:00', []],
  ['manual', 2, '14:00:00', '14:30:00', ['powerbi-escape-removed 4']],
] as const)('recognises and imports a %s export', (source, count, first, last, issues) => {
  const result = importFile(callFixture(source));
  expect(result.records).toHaveLength(count);
  expect(issuesOf(result)).toEqual(issues);
  expect(result.run).toMatchObject({
    source,
    tenantId: FIXTURE_TENANT,
    tenantBasis: source === 'graph-call-record' ? 'file' : 'user-confirmed',
    observed: { fromUtc: `2024-05-01T${first}.000Z`, toUtc: `2024-05-01T${last}.000Z` },
  });
});

it('keeps equal rows apart and leaves out what has no value', () => {
  const row = "2024-05-01 10:00, '+32A ,X,";
  const mapping = { startTime: 'start_time', callId: 'Ref', calleeNumber: 'To', leg: 'Leg', aaName: 'Gone' };
  const { records } = importFile(csvFile('Start Time,To,Ref,Leg', row, '', row), { mapping });
  // The key is in lower case and holds the start in UTC, whereas the content hash covers the
  // values as written, capitals and local time included.
  const naturalKey = 'row|[["callid","x"],["calleenumber","+32a"],["starttime","2024-05-01t08:00:00.000z"]]#2';
  expect(records[1]).toStrictEqual({
    id: `r${hash53(`manual|${naturalKey}`)}`,
    runId: 'run-manual',
    source: 'manual',
    locator: { file: 'calls.csv', row: 4 },
    naturalKey,
    contentHash: hash53('[["calleeNumber","+32A"],["callId","X"],["startTime","2024-05-01 10:00"]]'),
    values: { startTime: '2024-05-01 10:00', callId: 'X', calleeNumber: '+32A' },
    times: { start: '2024-05-01T08:00:00.000Z' },
  });
});

// An absent part keeps its place between the bars, so values cannot shift into each other's
// position. In the demo case the dialog id goes before the call id, and the resource account
// before the queue's name.
it.each([
  ['tac-pstn', { usageId: 'U' }, 'usage|u'],
  ['tac-pstn', { pstnCallId: 'C', callType: 'T' }, 'pstn|s|c||||t'],
  ['graph-pstn', { rowId: 'R' }, 'id|r'],
  ['graph-pstn', { userUpn: 'U', callType: 'T' }, 'row|s|{"userupn":"u","calltype":"t"}'],
  ['tac-direct-routing', { correlationId: 'C', calleeNumber: '2' }, 'dr|c|i||||2'],
  [
    'demo',
    { callId: 'C', dialogId: 'D', leg: '1', aaName: 'A', cqName: 'Q', cqResourceAccount: 'R' },
    'vaac|d|s|1|a|r',
  ],
  ['vaac-call-flow', { leg: '1', aaName: 'A' }, 'vaac-row|[["aaname","a"],["leg","1"]]'],
  ['manual', { usageId: 'U' }, 'id|u'],
] as const)('keys a %s row %j', (source, values, key) => {
  expect(naturalKeyOf(source, values, { start: 'S', invite: 'I' })).toBe(key);
});

it('rejects only rows without a usable start, and counts doubtful local times', () => {
  // The second record has no start of its own and gets the invite time. The last row is empty but
  // has separators, so it is counted, and rejected.
  const result = importFile(
    csvFile(
      'Start Time,End time,Invite time',
      '2024-03-31 02:30,soon,',
      ',,2024-10-27 02:30',
      'soon,,2024-10-27 02:30',
      ',,',
    ),
  );
  // On 31 March the clock skips 02:30, which is read at the winter offset as 01:30Z. On 27 October
  // 02:30 comes twice, and the earlier one, 00:30Z, is taken.
  expect(result.records.map(({ times }) => times)).toStrictEqual([
    { start: '2024-03-31T01:30:00.000Z' },
    { start: '2024-10-27T00:30:00.000Z', invite: '2024-10-27T00:30:00.000Z' },
  ]);
  expect(result.run.counts).toMatchObject({ rows: 4, rejected: 2 });
  // Rejected rows count here too: both October invites are ambiguous, though only one of their
  // rows is kept.
  expect(issuesOf(result)).toEqual(['unparsable-time 2', 'nonexistent-local-time 1', 'ambiguous-local-time 2']);
});

it('says what a call-flow export lacks', () => {
  // Each row says that an agent answered but leaves the username empty. `replace` changes only the
  // first `Call Result`, so the queue's own result column stays.
  const rows = Array(30_000).fill('2024-05-01T10:00Z,1,,,Agent Answered');
  expect(issuesOf(importFile(csvFile(CALL_FLOW.replace('Call Result', 'Other'), ...rows)))).toEqual([
    'missing-essential aaResult',
    'no-call-identifier',
    'possible-truncation 30000',
    'agent-data-withheld 30000',
  ]);
});

describe('refusals', () => {
  const tenantRows = (...tenants: string[]) =>
    csvFile('Start Time,TenantId', ...tenants.map((id) => `2024-05-01 10:00,${id}`));
  const callRecord = (participant: string, caller: string) =>
    graphFile({
      id: 'a',
      startDateTime: '2024-05-01T10:00Z',
      participants: [{ user: { tenantId: participant } }],
      sessions: [{ caller: { associatedIdentity: { tenantId: caller } } }],
    });
  // In capitals, while the files below write it otherwise: tenants are compared without regard to
  // case. Nothing is confirmed, so the file itself has to name the tenant.
  const tenant = { profileTenantId: 'OURS', confirmed: false };

  // The first file would also be refused for its `Call Count` column, but the open quote ends the
  // import with that one issue.
  it.each([
    ['unterminated-quote 2', csvFile('Call Count', '"1')],
    ['aggregate-refused Call Count', csvFile('Call Count', '1')],
    ['missing-required startTime', csvFile('Leg', '1')],
    ['tenant-mismatch 2', tenantRows('ours', 'theirs')],
    ['tenant-mismatch 2', callRecord('theirs', 'another')],
    ['tenant-unknown', tenantRows('')],
  ])('%s', (issue, file) => {
    const result = importFile(file, { tenant });
    expect([result.ok, result.records, issuesOf(result)]).toEqual([false, [], [issue]]);
    // A refused file counts all its rows as rejected.
    expect(result.run.counts.rejected).toBe(result.run.counts.rows);
  });

  it('takes the word of a file that names the tenant, and asks none of demo data', () => {
    // For a call record it is enough that either the participant or the caller belongs to the
    // customer's tenant.
    for (const file of [tenantRows('Ours', 'ours'), callRecord('guest', 'Ours'), callRecord('Ours', 'guest')]) {
      expect(importFile(file, { tenant })).toMatchObject({ ok: true, run: { tenantId: 'ours', tenantBasis: 'file' } });
    }
    // The same rows are refused as `tenant-unknown` above; only `demo` makes the difference.
    expect(importFile(tenantRows(''), { tenant, demo: true })).toMatchObject({
      ok: true,
      run: { profileStatus: 'demo', tenantBasis: 'unknown', issues: [{ code: 'demo-data' }] },
    });
  });
});
