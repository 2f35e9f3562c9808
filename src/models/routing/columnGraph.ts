/** Nodes in titled columns, with links that run from left to right. */
export interface ColumnGraph {
  readonly columns: readonly GraphColumn[];
  /** A link may name an id that no node has; it is then not drawn. */
  readonly links: readonly GraphLink[];
}

export interface GraphColumn {
  readonly title: string;
  readonly nodes: readonly GraphNode[];
  /** Why its list is missing; what the others name of it may be among the nodes. */
  readonly error?: string;
}

export interface GraphNode {
  readonly id: string;
  /** Chosen by the maker of the graph; the layout adds the kind "more". */
  readonly kind: string;
  readonly label: string;
  readonly sub?: string;
  readonly warn?: boolean;
}

export interface GraphLink {
  readonly from: string;
  readonly to: string;
}

export function isEmptyGraph(graph: ColumnGraph): boolean {
  return graph.columns.every((column) => column.nodes.length === 0);
}
