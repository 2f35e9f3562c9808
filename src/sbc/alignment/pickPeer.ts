import { norm } from '../../core/text';
import type { PstnGateway } from '../../snapshot/record';
import type { SbcPeer } from '../peers/peers';
import type { MatchStrategy } from './record';

export interface PeerMatch {
  readonly peer?: SbcPeer;
  readonly by?: MatchStrategy;
}

/**
 * The peer that serves a gateway, one of the tenant's `gateways`. A stronger strategy on any peer beats a weaker one on
 * a Microsoft peer.
 */
export function pickPeer(
  { fqdn }: PstnGateway,
  peers: readonly SbcPeer[],
  gateways: readonly PstnGateway[] = [],
): PeerMatch {
  // Local media optimisation gives several groups one name. Those that no rule uses come last.
  const microsoft = peers
    .filter((peer) => peer.microsoft)
    .sort((one, other) => Number(isRouted(other)) - Number(isRouted(one)));
  const pool = [...microsoft, ...peers.filter((peer) => !peer.microsoft)];
  const domain = parentDomain(fqdn);
  const [only] = microsoft.length === 1 ? microsoft : [];
  // Each SBC of a redundant set has a file of its own, and this one may be another gateway's.
  const isAnothers = only && gateways.some((other) => bears(only, other.fqdn) || bears(only, parentDomain(other.fqdn)));
  // Such SBCs may share their domain as SIP Group Name. A carrier's trunk has it as Local Host Name.
  const servesDomain = (peer: SbcPeer) =>
    eq(peer.localHostName, domain) ||
    (eq(peer.sipGroupName, domain) && !gateways.some((other) => eq(peer.localHostName, other.fqdn)));
  const candidates: PeerMatch[] = [
    { by: 'localHostName', peer: pool.find((peer) => eq(peer.localHostName, fqdn)) },
    { by: 'sipGroupName', peer: pool.find((peer) => eq(peer.sipGroupName, fqdn)) },
    { by: 'domain', peer: microsoft.find(servesDomain) },
    { by: 'onlyMicrosoftPeer', peer: isAnothers ? undefined : only },
  ];
  return candidates.find(({ peer }) => peer) ?? {};
}

function isRouted({ routesIn, routesOut }: SbcPeer): boolean {
  return routesIn.length + routesOut.length > 0;
}

export function bears({ localHostName, sipGroupName }: SbcPeer, name: string): boolean {
  return eq(localHostName, name) || eq(sipGroupName, name);
}

/** Whether two host names are the same; a name that is absent or empty equals none. */
export function eq(one: string | undefined, other: string | undefined): boolean {
  const name = norm(one);
  return name !== '' && name === norm(other);
}

export function parentDomain(fqdn: string): string {
  return fqdn.split('.').slice(1).join('.');
}
