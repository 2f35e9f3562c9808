/*
 * Writes configuration files of extreme size as text, for measuring how they are read. One
 * function builds a coherent configuration whose tables refer to one another, with 21 rows for
 * each group, so 3,000 groups make 63,000 rows. The named cases reuse it or repeat one simple line
 * or table many times. Each case is a function, so its text takes time and memory only when it is
 * asked for.
 */
import { iniTable } from '../../support/sbc';
import { times } from './series';

/** Groups, and for each of them nine routing rules and nine users, whose passwords are to be masked. */
export function largeConfiguration(groups: number): string {
  // The remainder spreads the rules and users evenly over the groups and lets the last rule's
  // destination wrap round to group 0. With 3 groups, rule 26 goes from "Site 2" to "Site 0".
  // Proxy addresses refer to their set by row position instead, so both tables must keep the same
  // order.
  const group = (at: number) => `Site ${at % groups}`;
  return [
    iniTable(
      'ProxySet',
      ['ProxyName', 'EnableProxyKeepAlive'],
      times(groups, (at) => [group(at), 1]),
    ),
    iniTable(
      'ProxyIp',
      ['ProxySetId', 'IpAddress', 'TransportType'],
      times(groups, (at) => [at, `site${at}.example:5061`, 2]),
    ),
    iniTable(
      'IPGroup',
      ['Type', 'Name', 'ProxySetName'],
      times(groups, (at) => [0, group(at), group(at)]),
    ),
    iniTable(
      'IP2IPRouting',
      [
        ...['RouteName', 'SrcIPGroupName', 'DestIPGroupName', 'DestUsernamePrefix', 'SrcHost', 'DestHost'],
        ...['ReRouteIPGroupName', 'RequestType', 'Trigger', 'DestType', 'DestPort', 'DestTransportType'],
      ],
      times(groups * 9, (at) => [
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
      times(groups * 9, (at) => [
        `+3231${at}`,
        `user${at}@sites.demoklant.example`,
        `$1$c2VjcmV0IG9mIGEgdXNlcg${at}`,
        group(at),
      ]),
    ),
  ].join('');
}

/**
 * Puts line breaks between the lines but none after the last, so text appended to it would
 * continue that line.
 */
const lines = (count: number, line: (at: number) => string) => times(count, line).join('\n');

/** The first is what a very large customer could have. Each of the others nears one of the limits in its own way. */
export const HUGE_FILES: Readonly<Record<string, () => string>> = {
  '63,000 rows': () => largeConfiguration(3000),
  '19 MB of rows': () => largeConfiguration(8500),
  '200,000 groups': () =>
    iniTable(
      'IPGroup',
      ['Name'],
      times(200_000, (at) => [`Site ${at}`]),
    ),
  '150,000 number rules': () =>
    iniTable(
      'IPOutboundManipulation',
      ['Prefix2Add'],
      times(150_000, (at) => [at]),
    ),
  '1,500,000 parameters': () => lines(1_500_000, (at) => `P${at}=1`),
  '2,000,000 findings': () => `A=1\n${lines(2_000_000, () => 'not read')}`,
  '100,000 tables': () => lines(100_000, (at) => `[T${at}]\nFORMAT i=A;\n[\\T${at}]`),
  'one row of 300,000 values': () =>
    iniTable(
      'Wide',
      times(300_000, (at) => `C${at}`),
      [times(300_000, (at) => at)],
    ),
  'an overlong text among 63,000 rows': () =>
    `;Software Version: ${'x '.repeat(5_000_000)}\n${largeConfiguration(3000)}`,
};
