/*
 * Checks how IP Groups become peers and how a proxy address is split into host and port. Whole
 * peers are read from a fixture or from small tables written as ini text, which follow references
 * between rows, fallbacks and the counting of rules. The address cases need no import: they vary
 * one hand-made proxy row.
 */
import { expect, test } from 'vitest';
import { importedFixture, importedText, iniTable } from '../../../tests/support/sbc';
import { peerAddresses } from './addresses';
import { sbcPeers } from './peers';

test('a peer gathers what its group leads to, and what points at it', () => {
  // Peers come in the order of the group rows, so the gaps skip groups by position; a group
  // inserted into the fixture would shift these names.
  const [teams, , carrier, , , analog] = sbcPeers(importedFixture());
  expect(teams).toMatchObject({
    name: 'Teams',
    type: { enumLabel: 'Server' },
    topology: { enumLabel: 'Up' },
    proxySet: { name: 'PS_Teams' },
    microsoft: true,
    ports: { udp: '0', tcp: '0', tls: '5061' },
    network: { name: 'DMZ' },
    networkIp: '172.16.30.10',
    mediaPorts: '7000–7999',
    inboundSet: '1',
    outboundSet: '2',
    routesIn: ['IP2IPRouting#1', 'IP2IPRouting#11', 'IP2IPRouting#13', 'IP2IPRouting#14'],
    routesOut: ['IP2IPRouting#3', 'IP2IPRouting#4', 'IP2IPRouting#5', 'IP2IPRouting#6'],
    classifications: 1,
    users: 0,
  });
  // The proxy set names an internal SRV name, so each of its targets becomes an address that keeps
  // the name and its own priority.
  expect(teams?.addresses.map(({ host, port, via }) => [host, port, via?.name, via?.priority])).toEqual([
    ['sip.pstnhub.microsoft.com', '5061', 'teams.local', '1'],
    ['sip2.pstnhub.microsoft.com', '5061', 'teams.local', '2'],
    ['sip3.pstnhub.microsoft.com', '5061', 'teams.local', '3'],
  ]);
  expect(carrier).toMatchObject({ microsoft: false, inboundSet: undefined, numberIn: 3, numberOut: 2 });
  // Without a proxy set the addresses are an empty list, not undefined, while media and usage are
  // still read from the group.
  expect(analog).toMatchObject({ proxySet: undefined, addresses: [], ipProfile: { name: 'Analog' }, users: 3 });
});

test('a sparse file gives fallbacks but no documented ports, and only its first table of groups', () => {
  const peers = sbcPeers(
    importedText(
      iniTable('ipgroup', ['Name', 'ProxySetName', 'MediaRealm'], [['__proto__', 'Set', 'Realm']]) +
        iniTable('IPGroup', ['Name'], [['Second copy']]) +
        iniTable(
          'ProxySet',
          ['ProxyName', 'SBCIPv4SIPInterfaceName', 'SBCIPv6SIPInterfaceName'],
          [['Set', '', 'Six']],
        ) +
        iniTable('SIPInterface', ['InterfaceName', 'TLSContext'], [['Six', 'Edge']]) +
        iniTable('CpMediaRealm', ['MediaRealmName', 'PortRangeStart'], [['Realm', 6000]]) +
        iniTable('IP2IPRouting', ['SrcIPGroupName', 'DestIPGroupName'], [['__proto__', '__PROTO__']]),
    ),
  );
  // A group named "__proto__" must be found like any other, even when a route spells it in
  // capitals. The empty IPv4 interface gives way to the IPv6 one, whose TLS context stands in for
  // the one the proxy set lacks. A realm with a start but no end gives no port range.
  expect(peers).toMatchObject([
    {
      name: '__proto__',
      sipInterface: { name: 'Six' },
      ports: { udp: undefined, tcp: undefined, tls: undefined },
      tlsContext: 'Edge',
      mediaPorts: undefined,
      routesIn: ['IP2IPRouting#0'],
      routesOut: ['IP2IPRouting#0'],
    },
  ]);
});

test('a number rule for "Any" counts at every group but its own source', () => {
  const peers = sbcPeers(
    importedText(
      iniTable('IPGroup', ['Name'], [['Teams'], ['Carrier']]) +
        iniTable('IPInboundManipulation', ['SrcIPGroupName'], [['Any'], ['Carrier'], ['']]) +
        iniTable(
          'IPOutboundManipulation',
          ['SrcIPGroupName', 'DestIPGroupName'],
          [
            ['Any', 'Any'],
            ['Carrier', 'Any'],
            ['Any', 'Carrier'],
            ['Any', ''],
          ],
        ),
    ),
  );
  // Inbound, "Any" gives each group 1, and Carrier has 1 of its own; the row without a source
  // counts for none. Outbound, two rules go to "Any": Teams gets both, while Carrier gets 1 of its
  // own + 2 − 1, as one of the two comes from Carrier itself.
  expect(peers.map(({ name, numberIn, numberOut }) => [name, numberIn, numberOut])).toEqual([
    ['Teams', 1, 2],
    ['Carrier', 2, 2],
  ]);
});

test('a row of any width is read alike', () => {
  // The wanted column comes after a thousand others and is in capitals, so neither the width of a
  // row nor the case of a name may matter.
  const filler = Array.from({ length: 1000 }, (_, at) => `Column${at}`);
  const text = iniTable('IPGroup', [...filler, 'CONTACTNAME'], [[...filler, 'sbc.example']]);
  expect(sbcPeers(importedText(text))[0]?.localHostName).toBe('sbc.example');
});

const proxy = { id: 'ProxyIp#0', address: 'teams.local', transport: '1', transportLabel: 'TCP', line: 3 };

// A port is split off only when it is all digits. A bare IPv6 address has too many colons to hold
// one, and after a closed bracket a bad port is dropped while the host stays. A Microsoft host
// must match up to its end and begin at a dot or at the start of the text.
test.each([
  [' 10.0.0.1:5061 ', '10.0.0.1', '5061', false],
  ['[2001:db8::1]:5061', '[2001:db8::1]', '5061', false],
  ['[2001:db8::1]:50x', '[2001:db8::1]', undefined, false],
  ['[open:5061', '[open:5061', undefined, false],
  ['2001:db8::1', '2001:db8::1', undefined, false],
  ['sbc.example:tls', 'sbc.example:tls', undefined, false],
  ['SIP.PSTNHUB.Microsoft.com:5061', 'SIP.PSTNHUB.Microsoft.com', '5061', true],
  ['pstnhub.dod.teams.microsoft.us', 'pstnhub.dod.teams.microsoft.us', undefined, true],
  ['notpstnhub.microsoft.com', 'notpstnhub.microsoft.com', undefined, false],
  ['sip.pstnhub.microsoft.com.example', 'sip.pstnhub.microsoft.com.example', undefined, false],
])('the address %j', (address, host, port, microsoft) => {
  expect(peerAddresses({ ...proxy, address })).toMatchObject([{ host, port, microsoft }]);
});

// Transport and label each fall back to the proxy row when the SRV row lacks them. Without targets
// the SRV row counts for nothing, its transport included, and the address itself is used.
test.each([
  [{ targets: [{ host: 'a' }], transport: '2', transportLabel: 'TLS' }, ['a', '2', 'TLS']],
  [{ targets: [{ host: 'a' }] }, ['a', '1', 'TCP']],
  [{ targets: [], transport: '2', transportLabel: 'TLS' }, ['teams.local', '1', 'TCP']],
])('what the SRV row %j lacks comes from the proxy address', (srv, [host, transport, transportLabel]) => {
  const addresses = peerAddresses({ ...proxy, srv: { id: 'Srv2Ip#0', ...srv } });
  expect(addresses).toMatchObject([{ host, transport, transportLabel }]);
});
