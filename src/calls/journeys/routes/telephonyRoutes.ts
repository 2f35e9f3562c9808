/*
 * Draws the routes of Direct Routing and PSTN calls from their legs. Each leg asks the
 * `RouteBuilder` for its nodes and then links them; keys let a number, SBC or party that returns
 * in a later leg reuse its node. A missing party or number gives `undefined`, and the builder
 * draws no edge to it, so the links need no checks of their own. Nodes are drawn in the order in
 * which they are made, so the order of these calls shapes the picture.
 */
import type { CallJourney } from '../correlation/record';
import type { CallLeg, CallParty, LegTechnical } from '../legs/record';
import { isTechnicalSipFailure } from '../results/telephony';
import type { JourneyRoute, NodeKind } from './record';
import { RouteBuilder } from './routeBuilder';

type WithLegs = Pick<CallJourney, 'legs'>;

/** The Teams user or resource account that a row belongs to: one node for all its legs. */
export function partyNode(route: RouteBuilder, party: CallParty | undefined, leg: CallLeg): string | undefined {
  if (!party) return undefined;
  const kind = party.kind === 'resourceAccount' ? 'resourceAccount' : 'user';
  const [app] = leg.voiceApps;
  const extra = { note: app?.configKind, configRef: app?.configRef };
  // The lower-case key joins `bo@x` and `BO@x`; label, note and configuration stay those of the
  // first leg that made the node.
  return route.node(kind, party.display ?? party.value, 'observed', extra, `party:${party.value.toLowerCase()}`);
}

export function numberNode(
  route: RouteBuilder,
  party: CallParty | undefined,
  kind: NodeKind = 'number',
): string | undefined {
  if (!party) return undefined;
  const note = party.sourceMasked ? 'masked' : undefined;
  // The kind is part of the key, so a number that is the caller in one leg and the outside
  // destination in another gets two nodes.
  return route.node(kind, party.value, 'observed', { note }, `num:${party.value}:${kind}`);
}

export function drRoute({ legs }: WithLegs): JourneyRoute {
  const route = new RouteBuilder();
  let previous: string | undefined;
  legs.forEach((leg, position) => {
    const onLeg = { legIndex: position + 1 };
    const outbound = leg.direction === 'outbound';
    const failed = leg.technical?.success === false;
    const { origin, sbc, party, destination } = drNodes(route, leg, outbound);

    route.edge(origin, sbc ?? destination, 'observed', 'same-row', onLeg);
    // Without an SBC this draws nothing, as the edge above already runs straight to the
    // destination. After a failure it is unproven that the call got past the SBC, hence `unknown`.
    route.edge(sbc, destination, failed ? 'unknown' : 'observed', 'same-row', onLeg);
    // Ties this leg to the Teams party of an earlier one. When both are the same node, the builder
    // drops the loop.
    route.edge(previous, outbound ? origin : destination, 'correlated', 'shared-correlation', onLeg);
    if (failed)
      route.edge(sbc ?? party, failureNode(route, leg.technical, onLeg.legIndex), 'observed', 'same-row', onLeg);
    // A leg without a party leaves the earlier one in place, so the chain bridges it.
    previous = (outbound ? party : destination) ?? previous;
  });
  return route.done();
}

/** Nodes are drawn in the order in which they are first made here: the way that the call went. */
function drNodes(route: RouteBuilder, leg: CallLeg, outbound: boolean) {
  const origin = outbound
    ? (partyNode(route, leg.party, leg) ?? numberNode(route, leg.from))
    : numberNode(route, leg.from, 'caller');
  const fqdn = leg.technical?.sbcFqdn;
  const sbc = fqdn ? route.node('sbc', fqdn, 'observed', {}, `sbc:${fqdn.toLowerCase()}`) : undefined;
  // For an outbound leg this finds the node already made as the origin; for an inbound one it
  // makes it here, after the SBC, which gives the order caller, SBC, user.
  const party = partyNode(route, leg.party, leg);
  const destination = outbound ? numberNode(route, leg.to, 'external') : (party ?? numberNode(route, leg.to));
  return { origin, sbc, party, destination };
}

function failureNode(route: RouteBuilder, { success, finalSipCode, phrase }: LegTechnical, legIndex: number): string {
  const label = isTechnicalSipFailure(success, finalSipCode) ? 'failed' : 'not-connected';
  // The node has no key, so each failed leg gets its own end. A missing code or phrase is left out
  // of the note: 503 with `Unavailable` gives `503 Unavailable`, 486 alone gives `486`.
  return route.node('end', label, 'observed', { note: [finalSipCode, phrase].filter(Boolean).join(' '), legIndex });
}

/** The exports do not say reliably which number is which side, so the edges have no direction. */
export function pstnRoute({ legs }: WithLegs): JourneyRoute {
  const route = new RouteBuilder();
  for (const leg of legs) {
    const party = partyNode(route, leg.party, leg) ?? route.node('unknown', 'party', 'unknown');
    const callerId = numberNode(route, leg.pstnNumbers?.callerId);
    const destination = numberNode(route, leg.pstnNumbers?.destination);
    route.edge(callerId, party, 'observed', 'same-row', { undirected: true });
    route.edge(party, destination, 'observed', 'same-row', { undirected: true });
  }
  return route.done();
}
