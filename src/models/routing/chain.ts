/*
 * Turns a snapshot's voice routing into a graph that runs from policies through usages and routes
 * to SBCs. Nodes and links are made apart from each other and meet only in their ids, so both
 * sides must build those with the same helpers. Each column also carries the error of its own
 * list, while names that other lists mention can still fill it.
 */
import { distinct } from '../../core/collections';
import { type Lang, localeOf } from '../../core/languages';
import { L, type LogicTexts } from '../../core/messages/logic';
import { norm } from '../../core/text';
import type { PstnGateway, Snapshot, VoiceRoute, VoiceRoutingPolicy } from '../../snapshot/record';
import type { ColumnGraph, GraphLink, GraphNode } from './columnGraph';

/** Outbound Direct Routing in four columns, with nodes of the kinds "policy", "usage", "route" and "sbc". */
export type RoutingChain = ColumnGraph;

type GraphTexts = LogicTexts['graph'];

const PRIORITY_WHEN_UNSET = 99;

/**
 * The prefix keeps the kinds apart, so a policy and a usage that are both called "BE" become
 * "p:be" and "u:be". Folding lets "BE" and " be" meet in one id.
 */
const policyId = (identity: string) => `p:${norm(identity)}`;
const usageId = (name: string) => `u:${norm(name)}`;
const routeId = (identity: string) => `r:${norm(identity)}`;
const sbcId = (name: string) => `g:${norm(name)}`;

/**
 * Sorts the routes for their column only; the links keep the snapshot's order and its repeats.
 */
export function routingGraph(snapshot: Snapshot, lang: Lang = 'nl'): RoutingChain {
  const texts = L(lang).graph;
  const { errors } = snapshot;
  return {
    columns: [
      { title: texts.policies, nodes: policyNodes(snapshot, texts, lang), error: errors.voiceRoutingPolicies },
      { title: texts.usages, nodes: usageNodes(snapshot), error: errors.pstnUsages },
      {
        title: texts.routes,
        nodes: byPriority(snapshot.voiceRoutes).map((route) => routeNode(route, texts)),
        error: errors.voiceRoutes,
      },
      { title: texts.sbcs, nodes: sbcNodes(snapshot, texts), error: errors.gateways },
    ],
    links: [...snapshot.voiceRoutingPolicies.flatMap(policyLinks), ...snapshot.voiceRoutes.flatMap(routeLinks)],
  };
}

function policyNodes({ voiceRoutingPolicies, errors }: Snapshot, texts: GraphTexts, lang: Lang): GraphNode[] {
  // The label loses its "Tag:", but the id keeps it, since `policyLinks` starts from the full
  // identity too: "TAG:World" is labelled "World" and has the id "p:tag:world".
  return voiceRoutingPolicies.map(({ identity, assignedUserCount }) => ({
    id: policyId(identity),
    kind: 'policy',
    label: identity.replace(/^tag:/i, ''),
    sub: texts.users(errors.users ? undefined : assignedUserCount.toLocaleString(localeOf(lang))),
  }));
}

function usageNodes({ pstnUsages, voiceRoutingPolicies, voiceRoutes }: Snapshot): GraphNode[] {
  const listed = pstnUsages.map(({ identity }) => identity);
  // Names that only a policy or route mentions get a node as well, so their links have an end even
  // when the list of usages failed.
  const used = [...voiceRoutingPolicies, ...voiceRoutes].flatMap((holder) => holder.pstnUsages);
  return distinct([...listed, ...used])
    .filter(Boolean)
    .map((name) => ({ id: usageId(name), kind: 'usage', label: name }));
}

/**
 * Lowest first. `??` lets a priority of 0 stand and ranks only an unset one as 99, so 100, 2,
 * unset, 0 becomes 0, 2, unset, 100. `toSorted` leaves the snapshot's own list as it was.
 */
export function byPriority(routes: readonly VoiceRoute[]): VoiceRoute[] {
  return routes.toSorted((a, b) => (a.priority ?? PRIORITY_WHEN_UNSET) - (b.priority ?? PRIORITY_WHEN_UNSET));
}

function routeNode({ identity, priority, numberPattern }: VoiceRoute, texts: GraphTexts): GraphNode {
  // The priority becomes text before the filter, so "prio 0" survives where a bare 0 would be
  // dropped.
  const sub = [priority !== undefined && texts.prio(priority), numberPattern].filter(Boolean).join(' · ');
  return { id: routeId(identity), kind: 'route', label: identity, sub };
}

/** The tenant's gateways, then the trunks that only a route names. */
function sbcNodes(snapshot: Snapshot, texts: GraphTexts): GraphNode[] {
  // Where the gateway list failed, a trunk's absence from it proves nothing, so it is not put down
  // to a carrier.
  const sub = snapshot.errors.gateways ? texts.notCollected : texts.atCarrier;
  return [
    ...snapshot.gateways.map((gateway) => gatewayNode(gateway, texts)),
    ...unlistedTrunks(snapshot).map((name) => ({ id: sbcId(name), kind: 'sbc', label: name, sub })),
  ];
}

/**
 * The SBCs that routes name and the tenant does not list. Teams refuses a route to an unknown gateway unless a carrier
 * has it in a tenant of its own, so these are the carrier's.
 */
function unlistedTrunks({ gateways, voiceRoutes }: Snapshot): string[] {
  // Must choose the name as `gatewayNode` does, FQDN before identity, or a listed gateway would
  // appear again as a carrier's trunk.
  const listed = new Set(gateways.map(({ fqdn, identity }) => norm(fqdn || identity)));
  // Folds before dropping repeats: "Gone" and "GONE" give one trunk, "gone".
  return distinct(voiceRoutes.flatMap((route) => route.onlinePstnGatewayList).map(norm)).filter(
    (name) => !listed.has(name),
  );
}

/** Whether a carrier runs every SBC in use, so that the tenant rightly lists none. */
export function sbcsAreCarriers(snapshot: Snapshot): boolean {
  // An empty list says something only if it was collected, and at least one route must name an
  // SBC.
  return snapshot.gateways.length === 0 && !snapshot.errors.gateways && unlistedTrunks(snapshot).length > 0;
}

function gatewayNode(gateway: PstnGateway, texts: GraphTexts): GraphNode {
  const label = gateway.fqdn || gateway.identity;
  const trouble = troubleOf(gateway, texts);
  const sub = trouble ?? texts.port(String(gateway.sipSignalingPort ?? '—'));
  return { id: sbcId(label), kind: 'sbc', label, sub, warn: trouble !== undefined };
}

function troubleOf({ enabled, sendSipOptions }: PstnGateway, texts: GraphTexts): string | undefined {
  // Compares with `false`, so an unset field raises no warning.
  if (enabled === false) return texts.disabled;
  return sendSipOptions === false ? texts.noSipOptions : undefined;
}

function policyLinks({ identity, pstnUsages }: VoiceRoutingPolicy): GraphLink[] {
  return pstnUsages.map((usage) => ({ from: policyId(identity), to: usageId(usage) }));
}

/**
 * A route is the end of its usage links and the start of its SBC links, which keeps both running
 * from left to right.
 */
function routeLinks({ identity, pstnUsages, onlinePstnGatewayList }: VoiceRoute): GraphLink[] {
  return [
    ...pstnUsages.map((usage) => ({ from: usageId(usage), to: routeId(identity) })),
    ...onlinePstnGatewayList.map((gateway) => ({ from: routeId(identity), to: sbcId(gateway) })),
  ];
}
