import { deepStrictEqual, ok } from 'node:assert';
import { importSbcConfig } from '../../src/sbc/importing/importConfig';
import { sbcPeers } from '../../src/sbc/peers/peers';
import { iniTable } from '../support/sbc';
import { medianMs, report } from './timing/measure';

const MEGABYTE = 1024 * 1024;

/** Groups, and for each of them nine routing rules and nine users, whose passwords are to be masked. */
function largeConfiguration(groups: number): Uint8Array {
  const times = (count: number) => Array.from({ length: count }, (_, at) => at);
  const group = (at: number) => `Site ${at % groups}`;
  const text = [
    iniTable(
      'ProxySet',
      ['ProxyName', 'EnableProxyKeepAlive'],
      times(groups).map((at) => [group(at), 1]),
    ),
    iniTable(
      'ProxyIp',
      ['ProxySetId', 'IpAddress', 'TransportType'],
      times(groups).map((at) => [at, `site${at}.example:5061`, 2]),
    ),
    iniTable(
      'IPGroup',
      ['Type', 'Name', 'ProxySetName'],
      times(groups).map((at) => [0, group(at), group(at)]),
    ),
    iniTable(
      'IP2IPRouting',
      [
        ...['RouteName', 'SrcIPGroupName', 'DestIPGroupName', 'DestUsernamePrefix', 'SrcHost', 'DestHost'],
        ...['ReRouteIPGroupName', 'RequestType', 'Trigger', 'DestType', 'DestPort', 'DestTransportType'],
      ],
      times(groups * 9).map((at) => [
        `Site route ${at}`,
        group(at),
        group(at + 1),
        `+32${at}`,
        '*',
        '*',
        'Any',
        0,
        0,
        0,
        0,
        -1,
      ]),
    ),
    iniTable(
      'SBCUserInfoTable',
      ['LocalUser', 'Username', 'Password', 'IPGroupName'],
      times(groups * 9).map((at) => [
        `+3231${at}`,
        `user${at}@sites.demoklant.example`,
        `$1$c2VjcmV0IG9mIGEgdXNlcg${at}`,
        group(at),
      ]),
    ),
  ].join('');
  return new TextEncoder().encode(text);
}

const bytes = largeConfiguration(1000);
const importLarge = () => importSbcConfig(bytes, 'large.ini');
ok(bytes.length >= 2 * MEGABYTE, `only ${bytes.length} bytes`);
report('first import of 2 MB', await medianMs(importLarge, { runs: 1, warmUps: 0 }), 'ms', { atMost: 1000 });
report('later imports of 2 MB', await medianMs(importLarge), 'ms', { atMost: 1000 });

const result = importLarge();
deepStrictEqual([result.status, result.counts.rows, result.counts.masked], ['parsed', 21_000, 9000]);

const peersOfLarge = () => sbcPeers(result);
report('peers of 1,000 groups, 9,000 rules and 9,000 users', await medianMs(peersOfLarge, { warmUps: 0 }), 'ms', {
  atMost: 200,
});
const served = peersOfLarge().filter(
  (peer) => peer.routesIn.length === 9 && peer.routesOut.length === 9 && peer.users === 9,
);
deepStrictEqual(served.length, 1000);
