/*
 * Checks the chapter as a reader sees it: the helpers reduce the HTML to words or table rows,
 * joined by " | ". The expected texts therefore also fix the order of blocks and columns. Input is
 * either the shared fixture or a small configuration built with `iniTable`, and the last group
 * compares a configuration with a Teams snapshot.
 */
import { describe, expect, test } from 'vitest';
import { rowsOf, wordsOf } from '../../../tests/support/fragments';
import { gateway, policy, route, snapshot } from '../../../tests/support/records';
import { importedFixture, importedText, iniTable } from '../../../tests/support/sbc';
import { alignTeamsSbc } from '../../sbc/alignment/align';
import type { SbcField, SbcImport } from '../../sbc/record';
import type { Snapshot } from '../../snapshot/record';
import { sbcMetaHtml, sbcSectionHtml } from './chapter';
import { cell } from './parts';
import { teamsBlock } from './teams';

/**
 * Splitting at `<h2>` makes each piece start with its title, so the beginning of a title is enough
 * to find a block. The tiles before the first heading form a piece of their own, and an unknown
 * title gives an empty string.
 */
function blockOf(result: SbcImport, title: string): string {
  const blocks = sbcSectionHtml(result, 'en').split('<h2>');
  return blocks.find((block) => block.startsWith(title)) ?? '';
}

test.each<[Partial<SbcField>, string]>([
  [{ enumLabel: 'TLS' }, '2 | TLS'],
  [{ masked: true }, '••••••'],
  [{ state: 'not-in-file', enumLabel: 'TLS' }, 'n/a'],
  [{ state: 'missing-in-row' }, '—'],
])('a field with %j reads %s', (fields, words) => {
  // The base is a readable field with the text "2", so a case names just what differs. A masked
  // field hides that text although its state is 'value', and a field that is not in the file shows
  // no label either.
  expect(wordsOf(cell({ key: 'Type', column: 'Type', text: '2', state: 'value', masked: false, ...fields }))).toBe(
    words,
  );
});

test('a peer is shown with what the file links to it', () => {
  const rows = rowsOf(blockOf(importedFixture(), 'Connections'));

  expect(rows[0]).toMatch(/^Teams \| Local Host Name \| sbc01\.demoklant\.example \| 0 \| Server \| sip\.pstnhub/);
  expect(rows[0]).toContain(':5061 | TLS | via teams.local | Microsoft Direct Routing address | SI_Teams');
  // The last cell counts the routes in and out: "2 / 4" for the PBX. The second peer has neither
  // addresses nor a SIP interface, hence its two dashes.
  expect(rows.slice(-2)).toEqual([
    'PBX | 0 | Server | 10.20.0.21:5060 | TCP | 10.20.0.22:5060 | TCP | SI_LAN | 10.20.0.10 · UDP 5060 · TCP 5060 | MR_LAN | 6000–6999 | PBX | 2 | Not Secured | 2 / 4',
    'Analog devices | 1 | User | — | — | MR_LAN | 6000–6999 | Analog | 3 | Both | 2 / 1',
  ]);
});

test('rules show only what narrows them down, and what they do', () => {
  const result = importedText(
    iniTable(
      'IP2IPRouting',
      [
        'RouteName',
        'SrcIPGroupName',
        'DestHost',
        'RequestType',
        'DestTags',
        'DestType',
        'DestIPGroupName',
        'IPGroupSetName',
        'DestAddress',
        'AltRouteOptions',
      ],
      [
        ['Rest', 'Any', '*', 0, '', 0, 'Carrier', '', '', 0],
        ['Paging', 'PBX', 'page', 1, 'acme', 1, '', '', '10.0.0.9', 0],
        ['Spare', 'PBX', '*', 0, 'acme', 11, '', 'Carriers', '', 2],
      ],
    ) +
      iniTable(
        'IPOutboundManipulation',
        ['SrcIPGroupName', 'DestIPGroupName', 'DestHost', 'Prefix2Add', 'RemoveFromLeft'],
        [
          ['Any', 'PBX', 'pbx', '+32', 1],
          ['', '', '*', '', 0],
        ],
      ),
  );

  // Wildcards, empty values and a `RequestType` of 0 are no conditions. "Rest" has nothing else
  // and reads "all"; "Paging" keeps its host, request type and tag. The position counts from 1,
  // the index from 0.
  expect(rowsOf(blockOf(result, 'IP-to-IP'))).toEqual([
    '1 | Rest | index 0 | Any | Carrier | all | 0 | IP Group',
    '2 | Paging | index 1 | PBX | — | DestHost | page | RequestType | 1 | INVITE | DestTags | acme | 1 | Dest Address | 10.0.0.9',
    '3 | Spare | index 2 | PBX | — | DestTags | acme | 11 | IP Group Set | Carriers | AltRouteOptions | 2 | Alternative Route Consider Inputs',
  ]);
  // A string pattern replaces the first match alone, so one "n/a" cell per row is taken out before
  // comparing.
  expect(rowsOf(blockOf(result, 'Number')).map((row) => row.replace(' | n/a', ''))).toEqual([
    '1 | Outbound | Any → PBX | DestHost | pbx | remove 1 left · prefix “+32”',
    '2 | Outbound | — | all | —',
  ]);
});

test('a file without rules or interfaces has no such blocks, and its notices are no findings', () => {
  const result = importedText(iniTable('Homemade', ['Password'], [['hush']]));
  const words = wordsOf(sbcSectionHtml(result, 'en'));

  // Anchored at the start, because the tiles come before the first heading. "0 / 1" means that
  // none of the one table is known, and the password counts as masked.
  expect(words).toMatch(
    /^Connections \| 0 \| Tables \| 0 \/ 1 \| Records \| 1 \| Findings \| 0 \| Masked \| 1 \| Conn/,
  );
  // The last column head of the empty connections table is followed at once by the list of tables,
  // which proves that no routing, number or interface block stands between them.
  expect(words).toContain('Routes in / out | Tables in the file | 1 | Table | Records | line | Homemade | 1 | not rec');
  expect(words).toContain('Findings (errors and warnings) | 0 | None.');
  expect(wordsOf(sbcMetaHtml(result, 'en'))).toBe(
    'File: | test.ini | · Software version: | not in file | · Device: | not in file',
  );
  // French puts a no-break space before the colon.
  expect(sbcMetaHtml(result, 'fr')).toContain('Fichier\u00a0: <b>test.ini');
});

test('a finding is listed as the screens word it', () => {
  const result = importedText('Name = 1\nName = 2');
  // The finding carries the line of the repetition, 2, and mentions the first occurrence in its
  // text.
  expect(rowsOf(blockOf(result, 'Findings'))).toEqual([
    'Warning | Parameter Name appears more than once (first on line 1). | 2',
  ]);
});

describe('the Teams block', () => {
  // Equals the Local Host Name in the fixture, which is what links the gateway to its peer.
  const fqdn = 'sbc01.demoklant.example';
  // Route and policy share the usage "Home"; through it the policy and its 12 users show up beside
  // the route.
  const tenant = snapshot({
    gateways: [gateway({ fqdn })],
    voiceRoutes: [route({ pstnUsages: ['Home', 'Mobile'], onlinePstnGatewayList: [fqdn] })],
    voiceRoutingPolicies: [policy({ pstnUsages: ['Home'], assignedUserCount: 12 })],
  });
  // The changes are laid over the tenant one level deep, so a case replaces a whole list and
  // leaves the others alone.
  const wordsFor = (changes: Partial<Snapshot>, result = importedFixture()) =>
    wordsOf(teamsBlock(alignTeamsSbc(result, { ...tenant, ...changes }), result, 'en'));

  // An empty list and a failed collection must read differently: without gateways the block says
  // "None.", but with an error it says that the export could not collect them. Likewise a dash
  // replaces a user count that is unknown.
  test.each<[string, Partial<Snapshot>, string]>([
    ['the peer', {}, `${fqdn} | ↔ | Teams | linked via Local Host Name = FQDN`],
    ['routes', {}, 'National | — | — | Home, Mobile | Voice routing policies: National (12 users)'],
    ['no routes', { voiceRoutes: [] }, 'TLSContexts_Name | Teams | Configuration comparison'],
    ['no peer', { gateways: [gateway()] }, 'sbc.acme.example | ↔ | — | no IP Group found for this FQDN'],
    ['no gateways', { gateways: [] }, 'For information | 0 | None.'],
    ['failed gateways', { gateways: [], errors: { gateways: 'Denied' } }, '0 | The Teams export could not collect'],
    ['failed routes', { voiceRoutes: [], errors: { voiceRoutes: 'Denied' } }, 'Voice routes to this gateway | — |'],
    ['failed policies', { voiceRoutingPolicies: [], errors: { voiceRoutingPolicies: 'Denied' } }, 'policies: — |'],
    ['failed users', { errors: { users: 'Denied' } }, 'National (— users)'],
  ])('tells of %s', (_, changes, words) => {
    expect(wordsFor(changes)).toContain(words);
  });

  test('names the Microsoft proxies that a peer lacks', () => {
    // The set holds one of the three proxy hosts, so the other two must be reported. The group
    // refers to its set by name, the address row by number.
    const result = importedText(
      iniTable('IPGroup', ['Name', 'ProxySetName'], [['Teams', 'Set']]) +
        iniTable('ProxySet', ['ProxyName'], [['Set']]) +
        iniTable('ProxyIp', ['ProxySetId', 'IpAddress'], [['0', 'sip.pstnhub.microsoft.com']]),
    );
    expect(wordsFor({}, result)).toMatch(
      /as connection points\. \| Not found: sip2\.\S+, sip3\.\S+ \| For information/,
    );
  });
});
