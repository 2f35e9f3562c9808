import type { Draft } from '../../../core/values';
import { fitted } from '../fitted';
import type { Evidence } from '../vocabulary';
import type { EdgeBasis, JourneyEdge, JourneyNode, JourneyRoute, NodeKind } from './record';

type NodeExtra = Pick<JourneyNode, 'note' | 'configRef' | 'legIndex'>;
type EdgeExtra = Pick<JourneyEdge, 'legIndex' | 'undirected'>;

/** Nearly every route has fewer edges, and searching those costs far less than indexing them. */
const SEARCHED_EDGES = 16;

/** Every route counts from the same first ids, so they are made once. */
const FIRST_IDS = Array.from({ length: 32 }, (_, position) => `n${position}`);

function nodeId(position: number): string {
  return FIRST_IDS[position] ?? `n${position}`;
}

/** Collects the nodes and edges of one route, in the order in which they are drawn. */
export class RouteBuilder {
  private readonly nodes: JourneyNode[] = [];
  private readonly edges: JourneyEdge[] = [];
  private keys?: Map<string, string>;
  private links?: Set<string>;

  /** Answers the node's id. Under a key that is already known, the earlier node stands for this one. */
  node(kind: NodeKind, label: string, evidence: JourneyNode['evidence'], extra: NodeExtra = {}, key?: string): string {
    const known = key === undefined ? undefined : this.keys?.get(key);
    if (known) return known;
    const node: Draft<JourneyNode> = { id: nodeId(this.nodes.length), kind, label, evidence };
    if (extra.note !== undefined) node.note = extra.note;
    if (extra.configRef !== undefined) node.configRef = extra.configRef;
    if (extra.legIndex !== undefined) node.legIndex = extra.legIndex;
    this.nodes.push(node);
    if (key !== undefined) {
      this.keys ??= new Map();
      this.keys.set(key, node.id);
    }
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
    const edge: Draft<JourneyEdge> =
      legIndex === undefined ? { from, to, evidence, basis } : { from, to, evidence, basis, legIndex };
    if (undirected) edge.undirected = true;
    this.edges.push(edge);
  }

  done(): JourneyRoute {
    return { nodes: fitted(this.nodes), edges: fitted(this.edges) };
  }

  /** False when the link is there already. */
  private claimLink(from: string, to: string, basis: EdgeBasis): boolean {
    if (this.edges.length < SEARCHED_EDGES) {
      return !this.edges.some((edge) => edge.to === to && edge.from === from && edge.basis === basis);
    }
    this.links ??= new Set(this.edges.map((edge) => edge.from + edge.to + edge.basis));
    const { size } = this.links;
    return this.links.add(from + to + basis).size > size;
  }
}
