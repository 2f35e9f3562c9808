/*
 * Turns an import into a drawable graph of tables, and lists the routing rules between IP Groups.
 * `COLUMNS` fixes the order from left to right and names the fields that link a row to the column
 * before it. `topologyGraph` places all rows as nodes first and resolves links second, because an
 * edge needs both of its nodes. `groupRoutes` does not use the columns: it reads the references of
 * the rules.
 */
import { indexBy } from '../../../core/collections';
import { lc } from '../../../core/text';
import { entryOf } from '../../../core/values';
import { objectsByIds, objectsOf, target, val } from '../../../sbc/accessors';
import type { SbcImport, SbcObject, SbcReference } from '../../../sbc/record';

export interface TopologyNode {
  readonly id: string;
  readonly label: string;
  readonly sub?: string;
  /**
   * The index in `COLUMNS`; `row` counts within that table. Both start at 0, so the second proxy
   * set is at col 2, row 1.
   */
  readonly col: number;
  readonly row: number;
}

export interface TopologyEdge {
  /** The row that refers. */
  readonly from: TopologyNode;
  readonly to: TopologyNode;
  readonly field: string;
}

export interface TopologyGraph {
  readonly nodes: readonly TopologyNode[];
  readonly edges: readonly TopologyEdge[];
}

export interface GroupRoute {
  readonly rule: SbcObject;
  readonly source: SbcReference;
  readonly destination: SbcReference;
}

interface Column {
  readonly table: string;
  readonly heading: 'network' | 'sip' | 'proxy' | 'groups';
  readonly sub: (object: SbcObject, result: SbcImport) => string | undefined;
  /** The columns of the table that name a row of the table to its left. */
  readonly links: readonly string[];
}

export const COLUMNS: readonly Column[] = [
  { table: 'InterfaceTable', heading: 'network', sub: (object) => val(object, 'IPAddress'), links: [] },
  {
    table: 'SIPInterface',
    heading: 'sip',
    sub: (object) => val(object, 'NetworkInterface'),
    links: ['NetworkInterface'],
  },
  {
    table: 'ProxySet',
    heading: 'proxy',
    sub: addressesOf,
    links: ['SBCIPv4SIPInterfaceName', 'SBCIPv6SIPInterfaceName'],
  },
  { table: 'IPGroup', heading: 'groups', sub: (object) => val(object, 'SIPGroupName'), links: ['ProxySetName'] },
];

export function topologyGraph(result: SbcImport): TopologyGraph {
  const placed = COLUMNS.flatMap(({ table, sub, links }, col) =>
    objectsOf(result, table).map((object, row) => ({
      object,
      links,
      node: { id: object.id, label: object.name, sub: sub(object, result), col, row },
    })),
  );
  const nodes = placed.map(({ node }) => node);
  // The key type admits undefined so that a link without a target can be looked up as it is, and
  // finds nothing.
  const byId: ReadonlyMap<string | undefined, TopologyNode> = indexBy(nodes, ({ id }) => id);
  const edges = placed.flatMap(({ object, links, node }) =>
    links.flatMap((field) => {
      // A target outside the placed tables gives no edge either. Two fields that name the same row
      // give two edges, told apart by `field`.
      const to = byId.get(target(result, object, field)?.id);
      return to ? { from: node, to, field } : [];
    }),
  );
  return { nodes, edges };
}

function addressesOf({ id }: SbcObject, result: SbcImport): string | undefined {
  // Undefined without an entry, but an empty string for an entry with no addresses.
  return entryOf(result.proxyAddresses, id)
    ?.map(({ address }) => address)
    .join(', ');
}

/** The routing rules that lead from one IP Group to another. */
export function groupRoutes(result: SbcImport): GroupRoute[] {
  return objectsByIds(result, result.routing).flatMap((rule) => {
    const source = rule.refs.find(({ field }) => lc(field) === 'srcipgroupname');
    const destination = rule.refs.find(({ field }) => lc(field) === 'destipgroupname');
    // Only the destination's status is tested; a source counts whatever its status.
    return source && destination && destination.status !== 'none' ? { rule, source, destination } : [];
  });
}
