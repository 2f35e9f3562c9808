/*
 * Tests the single checks and the values they display. checkOf writes a minimal linked set of SBC
 * tables, imports it and returns one check, so a case states only the settings that matter to it.
 * The last test uses the shared fixture instead and pins down the full list of checks for one
 * trunk, including order, labels and row ids.
 */
import { expect, test } from 'vitest';
import { gateway } from '../../../tests/support/records';
import { importedFixture, importedText, iniTable } from '../../../tests/support/sbc';
import type { PstnGateway } from '../../snapshot/record';
import { MS_DR_PROXIES } from '../peers/microsoft';
import { sbcPeers } from '../peers/peers';
import { checksFor } from './checks';
import type { AlignmentStatus, CheckId, CheckValue } from './record';

type Row = Record<string, string | number>;

/**
 * Each part overrides columns of one table, or properties of the gateway; what is left out keeps
 * the defaults of checkOf.
 */
interface Trunk {
  readonly teams?: Partial<PstnGateway>;
  readonly group?: Row;
  readonly set?: Row;
  readonly sip?: Row;
  readonly profile?: Row;
  readonly proxies?: readonly (readonly [address: string, transport: string | number])[];
}

const FIRST = 'sip.pstnhub.microsoft.com';
const SECOND = 'sip2.pstnhub.microsoft.com';

/**
 * The default rows link up by name: the group points at "Set" and "Profile", and the set at the
 * interface "Edge". Overrides are spread last, so a case can also cut a link, for example with an
 * empty ProfileName.
 */
function checkOf(id: CheckId, { teams, group, set, sip, profile, proxies = [] }: Trunk) {
  // Column names and cells come from the same object, so they stay in step; the result is a table
  // with a single row.
  const table = (name: string, row: Row) => iniTable(name, Object.keys(row), [Object.values(row)]);
  const text =
    table('IPGroup', { ProxySetName: 'Set', ProfileName: 'Profile', ...group }) +
    table('ProxySet', { ProxyName: 'Set', SBCIPv4SIPInterfaceName: 'Edge', ...set }) +
    table('SIPInterface', { InterfaceName: 'Edge', ...sip }) +
    table('IpProfile', { ProfileName: 'Profile', ...profile }) +
    iniTable(
      'ProxyIp',
      ['ProxySetId', 'IpAddress', 'TransportType'],
      proxies.map((proxy) => [0, ...proxy]),
    );
  // Looked up by id, because the number of checks varies with the peer. Undefined therefore means
  // that the check was not made.
  return checksFor({ ...gateway(), ...teams }, sbcPeers(importedText(text))[0]).find((check) => check.id === id);
}

/**
 * With bypass on, ICE code 0 is a mismatch; without it, the same code is merely info.
 */
const bypassing = { mediaBypass: true };

// For fqdn, only the direct parent domain leaves the answer open: "ACME.example" is unknown, while
// "example" is a mismatch. A right SIP group name does not make up for a wrong or missing contact
// name. For tls, port 5060 is a mismatch even where the transport is left open. A listening port
// of 0 is a real value that differs, not an absent one. The keep-alive text "constructor" must not
// pick up a property that objects inherit, and a value withheld from comparison gives unknown
// instead of mismatch.
test.each<[CheckId, Trunk, AlignmentStatus | undefined]>([
  ['fqdn', { group: { ContactName: ' SBC.acme.example ' } }, 'match'],
  ['fqdn', { group: { ContactName: 'other.example', SIPGroupName: 'sbc.acme.example' } }, 'mismatch'],
  ['fqdn', { group: { ContactName: 'ACME.example' } }, 'unknown'],
  ['fqdn', { group: { ContactName: 'example' } }, 'mismatch'],
  ['fqdn', { group: { SIPGroupName: 'sbc.acme.example' } }, 'unknown'],
  ['proxies', { proxies: MS_DR_PROXIES.map((host) => [host.toUpperCase(), 2]) }, 'match'],
  ['proxies', { proxies: ['sip', 'sip2', 'sip3'].map((name) => [`${name}.ipv6.pstnhub.microsoft.com`, 2]) }, 'match'],
  ['proxies', { proxies: [['sip.pstnhub.gov.teams.microsoft.us', 2]] }, 'match'],
  ['proxies', { proxies: [['10.0.0.1', 2]] }, 'mismatch'],
  ['tls', { proxies: [['10.0.0.1', 2]] }, 'unknown'],
  [
    'tls',
    {
      proxies: [
        [FIRST, 2],
        ['10.0.0.1:5060', 0],
      ],
    },
    'match',
  ],
  [
    'tls',
    {
      proxies: [
        [FIRST, 2],
        [SECOND, 0],
      ],
    },
    'mismatch',
  ],
  ['tls', { proxies: [[`${FIRST}:5060`, -1]] }, 'mismatch'],
  [
    'tls',
    {
      proxies: [
        [FIRST, 2],
        [SECOND, -1],
      ],
    },
    'unknown',
  ],
  ['listenPort', { teams: { sipSignalingPort: 5061 }, sip: { TLSPort: 0 } }, 'mismatch'],
  ['listenPort', { teams: { sipSignalingPort: 5061 } }, 'unknown'],
  ['listenPort', { sip: { TLSPort: 5061 } }, 'unknown'],
  ['options', { set: { EnableProxyKeepAlive: 3 } }, 'match'],
  ['options', { teams: { sendSipOptions: false }, set: { EnableProxyKeepAlive: 3 } }, 'info'],
  ['options', { set: { EnableProxyKeepAlive: 2 } }, 'mismatch'],
  ['options', { set: { EnableProxyKeepAlive: 'constructor' } }, 'mismatch'],
  ['options', { set: { EnableProxyKeepAlive: '$1$hidden' } }, 'unknown'],
  ['options', {}, 'unknown'],
  ['srtp', { profile: { SBCMediaSecurityBehaviour: 2 } }, 'mismatch'],
  ['srtp', { profile: { SBCMediaSecurityBehaviour: 3 } }, 'info'],
  ['bypass', { profile: { SBCIceMode: 0 } }, 'info'],
  ['bypass', { teams: bypassing, profile: { SBCIceMode: 0 } }, 'mismatch'],
  ['bypass', { teams: bypassing, profile: { SBCIceMode: 2 } }, 'info'],
  ['bypass', { teams: bypassing }, 'unknown'],
  ['enabled', { teams: { enabled: false } }, 'mismatch'],
  ['teamsMode', {}, undefined],
])('%s of %j is %s', (id, trunk, status) => {
  // The optional chaining lets the teamsMode row expect undefined: no such column, no check.
  expect(checkOf(id, trunk)?.status).toBe(status);
});

test('the missing proxies are named', () => {
  // With only the second proxy present, the note lists the first and third in the order of the
  // constant.
  expect(checkOf('proxies', { proxies: [[SECOND, 2]] })).toMatchObject({
    status: 'info',
    note: `${FIRST}, sip3.pstnhub.microsoft.com`,
  });
});

// An empty transport and a missing keep-alive column both show a dash, but still point at their
// row. Without a profile there is no row to name, so the label has no name in brackets; toEqual
// accepts the undefined objectId. An empty teamsMode column does exist in the file, so its check
// is made and shows quotes.
test.each<[CheckId, Trunk, CheckValue]>([
  ['tls', { proxies: [[FIRST, '']] }, { field: 'ProxyIp_TransportType', value: `${FIRST}: —`, objectId: 'ProxyIp#0' }],
  ['options', {}, { field: 'ProxySet_EnableProxyKeepAlive', value: '—', objectId: 'ProxySet#0' }],
  ['srtp', { group: { ProfileName: '' } }, { field: 'IpProfile_SBCMediaSecurityBehaviour', value: '—' }],
  [
    'teamsMode',
    { group: { TeamsDirectRoutingMode: '' } },
    { field: 'IPGroup_TeamsDirectRoutingMode', value: '""', objectId: 'IPGroup#0' },
  ],
])('%s shows what is absent or empty', (id, trunk, value) => {
  expect(checkOf(id, trunk)?.sbc).toEqual([value]);
});

test('a sound trunk shows both sides of every check, each value with its row', () => {
  const fqdn = 'sbc01.demoklant.example';
  // Port, bypass and OPTIONS are set so that these checks have something to compare. Enabled stays
  // unset, which is why its line reads info with a dash.
  const teams = gateway({ fqdn, sipSignalingPort: 5061, mediaBypass: true, sendSipOptions: true });
  // Writes a value as "field = value @ row"; without a row id, flat drops the empty array and the
  // "@" part goes with it.
  const line = ({ field, value, objectId }: CheckValue) => [`${field} = ${value}`, objectId ?? []].flat().join(' @ ');
  const checks = checksFor(teams, sbcPeers(importedFixture())[0]);
  // Each check is flattened to its id, status and lines, Teams values before SBC values, so one
  // comparison covers them all. The three proxies share Srv2Ip#0 because a single DNS row resolves
  // to them.
  expect(checks.map((check) => [check.id, check.status, ...[...check.teams, ...check.sbc].map(line)])).toEqual([
    [
      'fqdn',
      'match',
      `OnlinePSTNGateway.Fqdn = ${fqdn}`,
      `IPGroup_ContactName = ${fqdn} @ IPGroup#0`,
      `IPGroup_SIPGroupName = ${fqdn} @ IPGroup#0`,
    ],
    ['proxies', 'match', ...MS_DR_PROXIES.map((host) => `Srv2Ip_Dns (teams.local) = ${host}:5061 @ Srv2Ip#0`)],
    ['tls', 'match', ...MS_DR_PROXIES.map((host) => `Srv2Ip_TransportType / Port = ${host}: TLS · 5061 @ Srv2Ip#0`)],
    [
      'listenPort',
      'match',
      'OnlinePSTNGateway.SipSignalingPort = 5061',
      'SIPInterface_TLSPort (SI_Teams) = 5061 @ SIPInterface#1',
    ],
    [
      'options',
      'match',
      'OnlinePSTNGateway.SendSipOptions = True',
      'ProxySet_EnableProxyKeepAlive = 1 (Using OPTIONS) @ ProxySet#0',
    ],
    ['srtp', 'match', 'IpProfile_SBCMediaSecurityBehaviour (Teams) = 1 (Secured) @ IpProfile#0'],
    [
      'bypass',
      'match',
      'OnlinePSTNGateway.MediaBypass = True',
      'IpProfile_SBCIceMode (Teams) = 1 (Lite) @ IpProfile#0',
    ],
    ['enabled', 'info', 'OnlinePSTNGateway.Enabled = —', 'OnlinePSTNGateway.MaxConcurrentSessions = —'],
    ['teamsMode', 'info', 'IPGroup_TeamsDirectRoutingMode = 1 (Enable) @ IPGroup#0'],
    ['certificate', 'unknown', `OnlinePSTNGateway.Fqdn = ${fqdn}`, 'TLSContexts_Name = Teams'],
  ]);
});
