/*
 * Draws journeys as rows of boxes, with links between them that show how strong the evidence for
 * each step is. examplesBlock picks the journeys and adds the legend; flowHtml sets out the nodes
 * in their stored order and looks up the edge that leads to each. A route can branch while the
 * drawing is a single row, so a node that comes from elsewhere gets a marker with the name of its
 * origin in place of a link.
 */
import type { CallJourney } from '../../calls/journeys/correlation/record';
import type { JourneyEdge, JourneyNode, JourneyRoute, NodeKind } from '../../calls/journeys/routes/record';
import { EVIDENCE_LEVELS, type Evidence } from '../../calls/journeys/vocabulary';
import { nodeText } from '../../calls/texts/nodeText';
import { whenWithOffset } from '../../calls/texts/times';
import { indexBy } from '../../core/collections';
import { entryOf } from '../../core/values';
import { h } from '../../markup/escape';
import { labelled } from '../../markup/language';
import { breakable } from '../../markup/lineBreaks';
import { badge, subTitle } from '../sections/parts';
import { ev, sourceNames, texts } from './parts';

const MAX_EXAMPLES = 5;
/**
 * A route of two nodes has just one step, so it is not used as an example.
 */
const MIN_EXAMPLE_NODES = 3;
const MAX_FLAGS = 4;

/** The longest routes of the window, drawn. */
export function examplesBlock(journeys: readonly CallJourney[], zone: string): string {
  // The sort works on the new array that filter returns. Sorting the journeys themselves would
  // change the order in which the appendix lists them later. Routes of equal length keep their
  // order.
  const examples = journeys
    .filter(({ route }) => route.nodes.length >= MIN_EXAMPLE_NODES)
    .sort((left, right) => right.route.nodes.length - left.route.nodes.length)
    .slice(0, MAX_EXAMPLES);
  if (examples.length === 0) return '';
  return subTitle(texts().report.examples) + legend() + examples.map((journey) => example(journey, zone)).join('\n');
}

/** The nodes in one row. One that does not follow from its neighbour says which node it branches from. */
export function flowHtml({ route }: CallJourney): string {
  const arrivals = arrivalsOf(route);
  const nodeById = indexBy(route.nodes, ({ id }) => id);
  const steps = route.nodes.map((node, at) => {
    if (at === 0) return nodeBox(node);
    const edge = arrivals.get(node.id);
    const origin = edge && nodeById.get(edge.from);
    // With nodes A, B and C and edges from A to B and from A to C, B gets a plain link. The origin
    // of C is A but its neighbour is B, so C gets a marker that names A. A node without an
    // arriving edge has no origin and gets the link for unknown evidence.
    const lead = origin && origin !== route.nodes[at - 1] ? branchMarker(origin) : link(edge);
    return `<div class="cj-step">${lead}${nodeBox(node)}</div>`;
  });
  return `<div class="cj-flow">${steps.join('')}</div>`;
}

/**
 * Without an edge the link is still drawn, as unknown, so that the gap in the evidence is visible.
 */
export function link(edge?: JourneyEdge): string {
  const t = texts();
  if (!edge) return connector('unknown', t.evidence.unknown);
  return connector(edge.evidence, `${t.evidence[edge.evidence]} · ${t.edgeBasis[edge.basis]}`);
}

export function nodeLabel(label: string, kind: NodeKind): string {
  return nodeText({ kind, label }, texts(), labelled);
}

/** By node id, the first edge that reaches the node from one that is drawn before it. */
function arrivalsOf({ nodes, edges }: JourneyRoute): Map<string, JourneyEdge> {
  const places = new Map(nodes.map(({ id }, at) => [id, at]));
  // With A, B and C in places 0, 1 and 2, an edge from C to B compares 2 < 1 and drops out, as
  // does an edge from a node to itself. The defaults make the test fail for a node that is not in
  // the list: Infinity is below no place, and no place is below 0.
  const forward = edges.filter(({ from, to }) => (places.get(from) ?? Infinity) < (places.get(to) ?? 0));
  return indexBy(forward, ({ to }) => to);
}

function legend(): string {
  const samples = EVIDENCE_LEVELS.map((level) => `<div>${connector(level, '')}${h(texts().legend[level])}</div>`);
  return `<div class="cj-legend">${samples.join('')}</div>`;
}

function example(journey: CallJourney, zone: string): string {
  const t = texts();
  const head = [
    `<b>${h(whenWithOffset(journey.startUtc, zone))}</b>`,
    ev(journey.grouping.evidence),
    badge('neutral', t.outcome[journey.outcome.cls]),
    `<span>${h(sourceNames(journey))}</span>`,
    ...journey.flags.slice(0, MAX_FLAGS).map((flag) => badge('neutral', t.flags[flag])),
  ];
  return `<div class="cj-ex"><div class="cj-ex-h">${head.join('')}</div>${flowHtml(journey)}</div>`;
}

function nodeBox({ kind, label, note }: JourneyNode): string {
  const t = texts();
  // The note reaches the label only when entryOf finds an outcome text for it.
  const outcome = entryOf(t.outcome, note);
  const text = nodeLabel(label, kind) + (outcome ? ` · ${outcome}` : '');
  return `<div class="cj-node k-${kind}"><small>${h(t.node[kind])}</small>${breakable(text)}</div>`;
}

/**
 * An empty caption leaves out the small text, which is what the legend needs: it puts its own text
 * beside the line.
 */
function connector(evidence: Evidence, caption: string): string {
  return `<div class="cj-link e-${evidence}"><i></i>${caption && `<small>${h(caption)}</small>`}</div>`;
}

function branchMarker({ label, kind }: JourneyNode): string {
  return `<div class="cj-link"><small>↳ ${breakable(nodeLabel(label, kind))}</small></div>`;
}
