/*
 * Imports small configurations written as text, and checks the references, back links, findings,
 * proxy addresses and routing order that come out. The host cutter is the one function that is
 * tested directly. Object ids such as `IPGroup#0` follow the order in which a table's rows are
 * given.
 */
import { describe, expect, test } from 'vitest';
import { importedText, iniTable } from '../../../tests/support/sbc';
import { hostOf } from './proxyAddresses';

const named = (table: string, column: string, ...names: string[]) =>
  iniTable(
    table,
    [column],
    names.map((name) => [name]),
  );

describe('a reference', () => {
  // `Teams` stands here twice to show that the first row wins, and `TEAMS` to show that an exact
  // match goes before one that ignores case. `__proto__` must be found like any other name, while
  // `constructor`, which every plain object inherits, must not.
  const targets =
    named('IPGroup', 'Name', 'Teams', 'TEAMS', 'Teams', '__proto__', '$1$hidden') +
    named('ProxySet', 'ProxyName', 'First', 'Second');

  // What a word means depends on the column: `Any` is special for the source group but an ordinary
  // name for the destination. Special words and indexes are compared as text, so `none` is not
  // `None` and `01` is not `1`. The miss of `none` is only an info because its target table is not
  // in the text.
  test.each([
    ['IP2IPRouting', 'DestIPGroupName', 'Teams', 'resolved', 'IPGroup#0', undefined],
    ['IP2IPRouting', 'DestIPGroupName', 'TEAMS', 'resolved', 'IPGroup#1', undefined],
    ['IP2IPRouting', 'destipgroupname', 'teams', 'case-insensitive', 'IPGroup#0', 'info case-only-ref'],
    ['IP2IPRouting', 'DestIPGroupName', '__proto__', 'resolved', 'IPGroup#3', undefined],
    ['IP2IPRouting', 'DestIPGroupName', 'constructor', 'unresolved', undefined, 'warning unresolved-ref'],
    ['IP2IPRouting', 'DestIPGroupName', '••••••', 'unresolved', undefined, 'warning unresolved-ref'],
    ['IP2IPRouting', 'DestIPGroupName', 'Any', 'unresolved', undefined, 'warning unresolved-ref'],
    ['IP2IPRouting', 'SrcIPGroupName', 'Any', 'any', undefined, undefined],
    ['IP2IPRouting', 'SrcIPGroupName', '', 'none', undefined, undefined],
    ['PhysicalPortsTable', 'GroupMember', 'None', 'none', undefined, undefined],
    ['PhysicalPortsTable', 'GroupMember', 'none', 'unresolved', undefined, 'info unresolved-ref'],
    ['ProxyIp', 'ProxySetId', '1', 'resolved', 'ProxySet#1', undefined],
    ['ProxyIp', 'ProxySetId', '01', 'unresolved', undefined, 'warning unresolved-ref'],
  ])('%s.%s = %j is %s', (table, column, value, status, targetId, finding) => {
    const { objects, issues } = importedText(named(table, column, value) + targets);
    const refs = objects[`${table}#0`]?.refs.map((ref) => [ref.field, ref.value, ref.status, ref.targetId]);
    expect(refs).toEqual([[column, value, status, targetId]]);
    const findings = issues.filter((issue) => issue.table).map(({ level, code }) => `${level} ${code}`);
    expect(findings).toEqual(finding ? [finding] : []);
  });

  test('is skipped when it is masked, cut off or not in the file', () => {
    // One value for two columns: the first is masked and the second is cut off. `IPGroup` has a
    // row written just like the masked value, so following it could wrongly make a link.
    const rule = iniTable('IP2IPRouting', ['DestIPGroupName', 'SrcIPGroupName'], [['$1$hidden']]);
    expect(importedText(rule + targets).objects['IP2IPRouting#0']?.refs).toEqual([]);
  });

  test('leaves a link back for each field', () => {
    const rule = iniTable('IP2IPRouting', ['DestIPGroupName', 'SrcIPGroupName'], [['teams', 'Teams']]);
    // The links come in the order of the catalogue's references, not in that of the rule's
    // columns. A match that ignores case leaves a link as well.
    expect(importedText(rule + targets).objects['IPGroup#0']?.usedBy).toEqual([
      { id: 'IP2IPRouting#0', field: 'SrcIPGroupName' },
      { id: 'IP2IPRouting#0', field: 'DestIPGroupName' },
    ]);
  });

  test.each([
    [['Other'], 'warning', 1],
    [[], 'info', 0],
  ])('that misses among the profiles %j is reported as %s', (profiles, level, targetPresent) => {
    // Table names are matched without regard to case. A profile table without rows counts as
    // absent, which makes the miss an info.
    const text = named('ipgroup', 'ProfileName', 'Gone') + named('IPPROFILE', 'ProfileName', ...profiles);
    const args = { index: '0', field: 'ipgroup_ProfileName', value: 'Gone', target: 'IpProfile', targetPresent };
    expect(importedText(text).issues).toEqual([{ level, code: 'unresolved-ref', table: 'ipgroup', line: 3, args }]);
  });
});

// `TEAMS.local:5061` finds `teams.local` without a remark, since the port is cut off and case does
// not matter for a host. The row without a proxy set and the set without addresses both leave no
// trace.
test('a proxy set gets its addresses, with the targets of an internal SRV name', () => {
  const srvColumns = ['InternalDomain', 'TransportType', 'Dns1', 'Port1', 'Weight1', 'Dns2', 'Dns3', 'Priority3'];
  const { proxyAddresses, objects, issues } = importedText(
    iniTable(
      'ProxyIp',
      ['ProxySetId', 'IpAddress'],
      [
        [0, 'TEAMS.local:5061'],
        ['', 'stray.example'],
        [0, '10.0.0.1'],
      ],
    ) +
      named('ProxySet', 'ProxyName', 'Used', 'Unused') +
      iniTable('Srv2Ip', srvColumns, [['teams.local', 2, 'a.example', 5061, 7, '', 'c.example', 3]]),
  );
  const unset = { transport: '', transportLabel: 'Not configured' };
  // `Dns2` is empty, so the second slot is missing while the third one stays.
  const targets = [
    { host: 'a.example', port: '5061', weight: '7' },
    { host: 'c.example', priority: '3' },
  ];
  const srv = { id: 'Srv2Ip#0', transport: '2', transportLabel: 'TLS', targets };
  // Strict, so that a field without a value has to be absent and not just undefined.
  expect(proxyAddresses).toStrictEqual({
    'ProxySet#0': [
      { id: 'ProxyIp#0', address: 'TEAMS.local:5061', ...unset, line: 3, srv },
      { id: 'ProxyIp#2', address: '10.0.0.1', ...unset, line: 5 },
    ],
  });
  // The address names no SRV row, and that optional reference is dropped without a finding.
  expect(objects['ProxyIp#2']?.refs).toMatchObject([{ field: 'ProxySetId', targetTable: 'ProxySet', by: 'index' }]);
  expect(issues).toEqual([]);
});

test.each([
  [' sbc.example:5061 ', 'sbc.example'],
  ['[2001:db8::1]:5061', '[2001:db8::1]'],
  ['[2001:db8::1', ''],
  ['2001:db8::1', '2001:db8::1'],
])('the host of %j is %j', (address, host) => {
  expect(hostOf(address)).toBe(host);
});

// Indexes are compared as numbers, so 10 comes after 2. A repeated index or one that is not a
// whole number breaks the order, but a single rule has nothing to be compared with.
test.each([
  [['-1', '2', '10'], 0],
  [['x'], 0],
  [['3', '2', '1'], 1],
  [['0', '0'], 1],
  [['0', '1.5'], 1],
])('routing rules %j stay in file order, with %i remarks', (indexes, remarks) => {
  const rows = indexes.map((index) => `IP2IPRouting ${index} = "Rule";`);
  const text = ['[ IP2IPRouting ]', 'FORMAT Index = RouteName;', ...rows].join('\n');
  const { routing, objects, issues } = importedText(text);
  expect(routing.map((id) => objects[id]?.index)).toEqual(indexes);
  expect(issues.filter(({ code }) => code === 'routing-order-differs')).toHaveLength(remarks);
});
