import type { CallJourney } from '../correlation/record';
import type { CallParty } from '../legs/record';
import type { JourneyRoute } from './record';
import { RouteBuilder } from './routeBuilder';

/** A Graph call record: one node per participant, one edge per pair that had a session. */
export function sessionRoute({ legs }: Pick<CallJourney, 'legs'>): JourneyRoute {
  const route = new RouteBuilder();
  for (const { from, to, index } of legs) {
    route.edge(participantNode(route, from), participantNode(route, to), 'observed', 'same-row', { legIndex: index });
  }
  return route.done();
}

function participantNode(route: RouteBuilder, party: CallParty | undefined): string | undefined {
  if (!party) return undefined;
  const kind = party.kind === 'phone' ? 'number' : 'user';
  return route.node(kind, party.display ?? party.value, 'observed', {}, `p:${party.value}`);
}
