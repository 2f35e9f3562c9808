import type { Draft } from '../../../core/values';
import { sharedList, sharing } from '../sharing';
import type { Evidence } from '../vocabulary';
import type { EdgeBasis, JourneyEdge, JourneyNode, JourneyRoute, NodeKind } from './record';

type NodeExtra = Pick<JourneyNode, 'note' | 'configRef' | 'legIndex'>;
type EdgeExtra = Pick<JourneyEdge, 'legIndex' | 'undirected'>;

/** Nearly every route has fewer nodes and edges, and searching those costs far less than indexing them. */
const MOST_SEARCHED = 16;

/** Every route counts from the same first ids, so they are made once. */
const FIRST_IDS = Array.from({ length: 32 }, (_, position) => `n${position}`);

function nodeId(position: number): string {
  return FIRST_IDS[position] ?? `n${position}`;
}

const nodeOf = sharing(
  (
    position: number,
    kind: NodeKind,
    evidence: Evidence,
    legIndex: number | undefined,
    note: string | undefined,
    configRef: string | undefined,
    label: string,
  ): JourneyNode => {
    const node: Draft<JourneyNode> = { id: nodeId(position), kind, label, evidence };
    if (note !== undefined) node.note = note;
    if (configRef !== undefined) node.configRef = configRef;
    if (legIndex !== undefined) node.legIndex = legIndex;
    return node;
  },
);

const edgeOf = sharing(
  (
    from: string,
    to: string,
    evidence: Evidence,
    basis: EdgeBasis,
    legIndex?: number,
    undirected?: true,
  ): JourneyEdge => {
    const edge: Draft<JourneyEdge> =
      legIndex === undefined ? { from, to, evidence, basis } : { from, to, evidence, basis, legIndex };
    if (undirected) edge.undirected = true;
    return edge;
  },
);

/** Collects the nodes and edges of one route, in the order in which they are drawn. */
export class RouteBuilder {
  private readonly nodes: JourneyNode[] = [];
  private readonly edges: JourneyEdge[] = [];
  /** The key of each node that has one, at the node's position. */
  private readonly keys: (string | undefined)[] = [];
  private positions?: Map<string | undefined, number>;
  private links?: Set<string>;

  /** Answers the node's id. Under a key that is already known, the earlier node stands for this one. */
  node(kind: NodeKind, label: string, evidence: JourneyNode['evidence'], extra: NodeExtra = {}, key?: string): string {
    const known = key === undefined ? -1 : this.positionOf(key);
    if (known >= 0) return nodeId(known);
    const node = nodeOf(this.nodes.length, kind, evidence, extra.legIndex, extra.note, extra.configRef, label);
    this.positions?.set(key, this.nodes.length);
    this.nodes.push(node);
    this.keys.push(key);
    return node.id;
  }

  /** Draws nothing when an end is missing, for a loop, or when the same link was drawn before. */
  edge(
    from: string | undefined,
    to: string | undefined,
    evidence: Evidence,
    basis: EdgeBasis,
    { legIndex, undirected }: EdgeExtra = {},
  ): void {
    if (!from || !to || from === to || !this.claimLink(from, to, basis)) return;
    this.edges.push(edgeOf(from, to, evidence, basis, legIndex, undirected));
  }

  done(): JourneyRoute {
    return { nodes: sharedList(this.nodes), edges: sharedList(this.edges) };
  }

  private positionOf(key: string): number {
    if (this.keys.length < MOST_SEARCHED) return this.keys.indexOf(key);
    this.positions ??= new Map(this.keys.map((known, position) => [known, position]));
    return this.positions.get(key) ?? -1;
  }

  /** False when the link is there already. */
  private claimLink(from: string, to: string, basis: EdgeBasis): boolean {
    if (this.edges.length < MOST_SEARCHED) {
      return !this.edges.some((edge) => edge.to === to && edge.from === from && edge.basis === basis);
    }
    this.links ??= new Set(this.edges.map((edge) => edge.from + edge.to + edge.basis));
    const { size } = this.links;
    return this.links.add(from + to + basis).size > size;
  }
}
