/*
 * Tests how gateways are paired with SBC peers and what is then derived from each pair. Most cases
 * write small ini tables, import them and run alignTeamsSbc on a snapshot built from records, so
 * import, peer reading and matching are exercised together. Row order in those tables matters,
 * because an expected id such as IPGroup#1 is the zero-based position of a row.
 */
import { expect, test } from 'vitest';
import { expectSameShapeInEveryLanguage } from '../../../tests/support/messageTables';
import { gateway, policy, route, snapshot } from '../../../tests/support/records';
import { importedFixture, importedText, iniTable } from '../../../tests/support/sbc';
import type { CollectorName } from '../../snapshot/record';
import { alignTeamsSbc, assessed } from './align';
import type { MatchStrategy } from './record';
import { ALIGN_TEXT } from './texts';

/**
 * One IPGroup row; an empty proxy set leaves the group without any Microsoft address.
 */
type Group = readonly [proxySet: 'Microsoft' | '', localHostName: string, sipGroupName: string];

const FQDN = 'sbc.acme.example';

// The cases run from strong to weak evidence. A local host name wins over a SIP group name even
// without a Microsoft proxy, and ignores case and outer spaces. Among equal names the first
// Microsoft peer wins. A full name in either column beats the common domain, and a domain on a
// group without Microsoft proxies loses to the only Microsoft peer. Two nameless Microsoft peers
// leave nothing to choose by.
test.each<[string, Group[], number | undefined, MatchStrategy | undefined]>([
  [
    FQDN,
    [
      ['Microsoft', '', FQDN],
      ['', ' SBC.Acme.example', ''],
    ],
    1,
    'localHostName',
  ],
  [
    FQDN,
    [
      ['', FQDN, ''],
      ['Microsoft', FQDN, ''],
      ['Microsoft', FQDN, ''],
    ],
    1,
    'localHostName',
  ],
  [
    FQDN,
    [
      ['Microsoft', 'acme.example', ''],
      ['', '', FQDN],
    ],
    1,
    'sipGroupName',
  ],
  [
    FQDN,
    [
      ['', 'acme.example', ''],
      ['Microsoft', '', 'acme.example'],
    ],
    1,
    'domain',
  ],
  [
    FQDN,
    [
      ['', 'acme.example', ''],
      ['Microsoft', 'other.example', ''],
    ],
    1,
    'onlyMicrosoftPeer',
  ],
  [
    'sbc',
    [
      ['Microsoft', ' ', ''],
      ['Microsoft', '', ''],
    ],
    undefined,
    undefined,
  ],
])('%s among %j is served by group %s, found by %s', (fqdn, groups, index, matchedBy) => {
  // The proxy set also holds a private address, so one Microsoft host among several has to be
  // enough to mark the peer.
  const result = importedText(
    iniTable('IPGroup', ['ProxySetName', 'ContactName', 'SIPGroupName'], groups) +
      iniTable('ProxySet', ['ProxyName'], [['Microsoft']]) +
      iniTable(
        'ProxyIp',
        ['ProxySetId', 'IpAddress'],
        [
          [0, '10.0.0.1'],
          [0, 'sip.pstnhub.microsoft.com'],
        ],
      ),
  );
  expect(alignTeamsSbc(result, snapshot({ gateways: [gateway({ fqdn })] })).gateways).toMatchObject([
    { peerId: index === undefined ? undefined : `IPGroup#${index}`, matchedBy },
  ]);
});

// One peer faces two gateways, and the row says how the second may still claim it. A peer that
// bears the first gateway's own name is refused to the second, even if its group name is the
// common domain. In the last row acme.example is both the first gateway's full name and the
// second's parent domain, and the second still matches by domain.
test.each([
  ['sbc01.acme.example', '', '', 'onlyMicrosoftPeer'],
  ['sbc01.acme.example', 'sbc01.acme.example', '', undefined],
  ['sbc01.acme.example', 'SBC01.acme.example', 'acme.example', undefined],
  ['sbc01.acme.example', 'acme.example', '', 'domain'],
  ['acme.example', 'acme.example', 'acme.example', 'domain'],
])('beside %s, the file of a peer named %j and %j serves another gateway by %s', (fqdn, host, group, matchedBy) => {
  const result = importedText(
    iniTable('IPGroup', ['ProxySetName', 'ContactName', 'SIPGroupName'], [['Teams', host, group]]) +
      iniTable('ProxySet', ['ProxyName'], [['Teams']]) +
      iniTable('ProxyIp', ['ProxySetId', 'IpAddress'], [[0, 'sip.pstnhub.microsoft.com']]),
  );
  const gateways = [gateway({ fqdn }), gateway({ fqdn: 'sbc02.acme.example' })];
  const [first, second] = alignTeamsSbc(result, snapshot({ gateways })).gateways;
  expect(first?.peerId).toBe('IPGroup#0');
  // A gateway without a peer gets a single check, so the length must be 1 exactly where no
  // strategy is expected.
  expect([second?.matchedBy, second?.checks.length === 1]).toEqual([matchedBy, !matchedBy]);
});

test('an alignment counts its checks, and lists the Microsoft peers that serve no gateway', () => {
  const gateways = [gateway({ fqdn: 'sbc-dr.demoklant.example', sipSignalingPort: 5061 }), gateway()];
  const tenant = snapshot({ gateways });
  // The tally adds up to 11: ten checks for the matched gateway, teamsMode included, and the lone
  // fqdn check of the other. The two unknowns are that fqdn check and the certificate check.
  expect(alignTeamsSbc(importedFixture(), tenant)).toMatchObject({
    snapshotDate: tenant.createdAt,
    gateways: [{ peerId: 'IPGroup#1' }, { checks: [{ id: 'fqdn', status: 'unknown', sbc: [] }] }],
    unmatchedPeers: ['IPGroup#0'],
    tally: { match: 5, mismatch: 1, unknown: 2, info: 3 },
  });
});

test.each([
  ['its own', FQDN],
  ['their common domain', 'acme.example'],
])('of several groups with %s name, the first that a rule uses is checked, and none is left over', (_, name) => {
  // Idle, Called and Calling bear the same name and differ only in whether a routing rule mentions
  // them, so the routes alone decide between them.
  const alignmentWith = (routes: string[][]) => {
    const text =
      iniTable(
        'IPGroup',
        ['Name', 'ProxySetName', 'ContactName'],
        [
          ['Idle', 'Teams', name],
          ['Called', 'Teams', name],
          ['Calling', 'Teams', name],
          ['Other', 'Teams', 'other.example'],
        ],
      ) +
      iniTable('ProxySet', ['ProxyName'], [['Teams']]) +
      iniTable('ProxyIp', ['ProxySetId', 'IpAddress'], [[0, 'sip.pstnhub.microsoft.com']]) +
      iniTable('IP2IPRouting', ['SrcIPGroupName', 'DestIPGroupName'], routes);
    return alignTeamsSbc(importedText(text), snapshot({ gateways: [gateway()] }));
  };

  const used = alignmentWith([
    ['Calling', 'Other'],
    ['Other', 'Called'],
  ]);
  // The first rule mentions Calling, yet Called is chosen: table order decides among the groups in
  // use, not rule order. Idle and Calling are not left over because they bear the gateway's name
  // too; only Other is.
  expect(used).toMatchObject({ gateways: [{ peerId: 'IPGroup#1' }], unmatchedPeers: ['IPGroup#3'] });
  // Being the source of a rule is enough to count as used.
  expect(alignmentWith([['Calling', '']]).gateways).toMatchObject([{ peerId: 'IPGroup#2' }]);
  // With no rules at all, the first group of that name is taken.
  expect(alignmentWith([]).gateways).toMatchObject([{ peerId: 'IPGroup#0' }]);
});

test('a gateway gets its routes, and each policy behind them once', () => {
  // Routes may name the gateway by identity or by FQDN in any case, but the trailing space in
  // "Elsewhere" makes it a different name. Usages ignore case too, so "ABROAD" ties the last
  // policy to the second route.
  const tenant = snapshot({
    gateways: [gateway({ identity: 'Edge' })],
    voiceRoutes: [
      route({ identity: 'By identity', onlinePstnGatewayList: ['other', 'EDGE'], pstnUsages: ['National'] }),
      route({ identity: 'By name', onlinePstnGatewayList: [FQDN], pstnUsages: ['abroad'] }),
      route({ identity: 'Elsewhere', onlinePstnGatewayList: [`${FQDN} `], pstnUsages: ['Premium'] }),
    ],
    voiceRoutingPolicies: [
      policy({ identity: 'Both', pstnUsages: ['National', 'abroad'], assignedUserCount: 5 }),
      policy({ identity: 'Premium', pstnUsages: ['Premium'], assignedUserCount: 100 }),
      policy({ identity: 'Abroad', pstnUsages: ['Premium', 'ABROAD'], assignedUserCount: 2 }),
    ],
  });
  // "Both" shares two usages with the routes and must appear once. The users are 5 + 2 = 7; the
  // 100 of "Premium" stay out because only the unmatched route carries that usage. toMatchObject
  // also compares array lengths, so an extra route or policy would fail.
  expect(alignTeamsSbc(importedText(''), tenant).gateways).toMatchObject([
    {
      routes: [{ identity: 'By identity' }, { identity: 'By name' }],
      policies: [{ identity: 'Both' }, { identity: 'Abroad' }],
      users: 7,
    },
  ]);
});

// A failure spreads to what is derived from it: without routes, neither policies nor users are
// known. Call queues play no part in an alignment, so their failure changes nothing.
test.each<[CollectorName, string[]]>([
  ['gateways', ['gateways']],
  ['voiceRoutes', ['routes', 'policies', 'users']],
  ['voiceRoutingPolicies', ['policies', 'users']],
  ['users', ['users']],
  ['callQueues', []],
])('a failed collection of %s leaves %j not assessed', (collector, parts) => {
  const alignment = alignTeamsSbc(importedText(''), snapshot({ errors: { [collector]: 'Access denied' } }));
  // Keeps the names of the parts marked false, in the order in which assessed lists them.
  expect(Object.entries(assessed(alignment)).flatMap(([part, known]) => (known ? [] : part))).toEqual(parts);
});

test('the texts exist in every language, and name the proxies briefly', () => {
  expectSameShapeInEveryLanguage(ALIGN_TEXT);
  // Guards the shortened wording, in which the shared domain is written once, after the last host.
  expect(ALIGN_TEXT.en.checks.proxies.why).toContain('lists sip, sip2 and sip3.pstnhub.microsoft.com as');
});
