/*
 * Checks the graph of outbound routing that is built from a snapshot: its column titles, the ids
 * that tie nodes to links, the order of routes and the remarks under SBCs. The snapshots hold just
 * the lists that a case needs.
 */
import { describe, expect, it } from 'vitest';
import { gateway, policy, route, snapshot } from '../../../tests/support/records';
import type { Draft } from '../../core/values';
import type { Snapshot } from '../../snapshot/record';
import { routingGraph } from './chain';

/**
 * Takes the columns by position, so it relies on their order, and writes each link as "from > to"
 * to keep the expectations short.
 */
function chainOf(fields: Partial<Draft<Snapshot>>) {
  const { columns, links } = routingGraph(snapshot(fields), 'en');
  const [policies, usages, routes, sbcs] = columns.map(({ nodes }) => nodes);
  return { policies, usages, routes, sbcs, links: links.map(({ from, to }) => `${from} > ${to}`) };
}

describe('routingGraph', () => {
  it('titles its four columns, in Dutch by default', () => {
    const titles = routingGraph(snapshot()).columns.map(({ title }) => title);
    expect(titles).toEqual(['Voice routing policies', 'PSTN usages', 'Voice routes', "SBC's"]);
  });

  it('links policies to usages, usages to routes and routes to SBCs by folded name', () => {
    const chain = chainOf({
      pstnUsages: [{ identity: 'Spare', linkedRoutes: [] }],
      voiceRoutingPolicies: [
        policy({ identity: 'TAG:World', pstnUsages: ['BE', 'BE'], assignedUserCount: 1212 }),
        policy({ identity: 'Global' }),
      ],
      voiceRoutes: [
        route({ identity: 'Late', priority: 2, pstnUsages: [' be'], onlinePstnGatewayList: ['SBC.acme.example'] }),
        route({ identity: 'Early', priority: 1, pstnUsages: ['Spare'] }),
      ],
      gateways: [gateway()],
    });

    expect(chain.policies).toEqual([
      { id: 'p:tag:world', kind: 'policy', label: 'World', sub: '1,212 users' },
      { id: 'p:global', kind: 'policy', label: 'Global', sub: '0 users' },
    ]);
    // Repeats are dropped by exact spelling: the second "BE" goes, while " be" stays as a node of
    // its own with the same id.
    expect(chain.usages).toEqual([
      { id: 'u:spare', kind: 'usage', label: 'Spare' },
      { id: 'u:be', kind: 'usage', label: 'BE' },
      { id: 'u:be', kind: 'usage', label: ' be' },
    ]);
    // The route's "SBC.acme.example" folds to the listed gateway, so it adds no second node.
    expect(chain.sbcs).toHaveLength(1);
    // Links are not made distinct, so a policy that names "BE" twice has two. They follow the
    // snapshot's order, with Late before Early despite its priority.
    expect(chain.links).toEqual([
      'p:tag:world > u:be',
      'p:tag:world > u:be',
      'u:be > r:late',
      'r:late > g:sbc.acme.example',
      'u:spare > r:early',
    ]);
  });

  it('counts no users and misses no SBC of which the list failed', () => {
    // With the users missing, a count of 0 would mislead, so a dash stands there; with the
    // gateways missing, nobody can say that "sbc1" is a carrier's.
    const { policies, sbcs } = chainOf({
      errors: { users: 'denied', gateways: 'denied' },
      voiceRoutingPolicies: [policy()],
      voiceRoutes: [route({ onlinePstnGatewayList: ['sbc1'] })],
    });
    expect(policies).toMatchObject([{ sub: '— users' }]);
    expect(sbcs).toEqual([{ id: 'g:sbc1', kind: 'sbc', label: 'sbc1', sub: 'Not collected' }]);
  });

  it('orders routes by priority, a route without one counting as 99', () => {
    const { routes } = chainOf({
      voiceRoutes: [
        route({ identity: 'A', priority: 100 }),
        route({ identity: 'B', priority: 2, numberPattern: '^\\+32' }),
        route({ identity: 'C' }),
        route({ identity: 'D', priority: 0 }),
      ],
    });
    // C sorts as 99, between 2 and 100, but shows no priority. The 0 of D counts as set, both for
    // the order and for the text.
    expect(routes?.map(({ label, sub }) => [label, sub])).toEqual([
      ['D', 'prio 0'],
      ['B', 'prio 2 · ^\\+32'],
      ['C', ''],
      ['A', 'prio 100'],
    ]);
  });

  it('warns of SBCs that are off or silent, and shows once each trunk that a carrier has in its own tenant', () => {
    // "Off" has both troubles and shows the graver one. "Bare" has no FQDN and is matched by its
    // identity, and the two spellings of "Gone" fold into one trunk.
    const { sbcs } = chainOf({
      gateways: [
        gateway({ fqdn: 'Off', enabled: false, sendSipOptions: false }),
        gateway({ fqdn: 'Silent', sendSipOptions: false }),
        gateway({ fqdn: 'Fine', sipSignalingPort: 5061 }),
        gateway({ fqdn: '', identity: 'Bare' }),
      ],
      voiceRoutes: [route({ onlinePstnGatewayList: ['Gone', 'bare'] }), route({ onlinePstnGatewayList: ['GONE'] })],
    });
    expect(sbcs).toEqual([
      { id: 'g:off', kind: 'sbc', label: 'Off', sub: 'Disabled', warn: true },
      { id: 'g:silent', kind: 'sbc', label: 'Silent', sub: 'No SIP OPTIONS', warn: true },
      { id: 'g:fine', kind: 'sbc', label: 'Fine', sub: 'Port 5061', warn: false },
      { id: 'g:bare', kind: 'sbc', label: 'Bare', sub: 'Port —', warn: false },
      { id: 'g:gone', kind: 'sbc', label: 'gone', sub: 'Not in this tenant (carrier)' },
    ]);
  });
});
