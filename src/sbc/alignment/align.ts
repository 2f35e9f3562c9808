/*
 * Combines an SBC import and a tenant snapshot into one result. For each gateway it picks a peer,
 * runs the checks and follows voice routes through their usages to policies and user counts. The
 * finished gateways then settle which Microsoft peers are left over and what the tally is. Failed
 * collectors travel with the result, so that assessed can later tell a real zero from an unknown
 * one.
 */
import { sum } from '../../core/numbers';
import { lc } from '../../core/text';
import type { CollectorName, PstnGateway, Snapshot } from '../../snapshot/record';
import { type SbcPeer, sbcPeers } from '../peers/peers';
import type { SbcImport } from '../record';
import { checksFor } from './checks';
import { bears, parentDomain, pickPeer } from './pickPeer';
import type { GatewayAlignment, SbcAlignment } from './record';

/**
 * Only failures of these collectors are reported, and in this order.
 */
const SOURCES: readonly CollectorName[] = ['gateways', 'voiceRoutes', 'voiceRoutingPolicies', 'users'];

/** Holds each Direct Routing gateway of a snapshot against the SBC peer that serves it. */
export function alignTeamsSbc(
  result: SbcImport,
  snapshot: Snapshot,
  peers: readonly SbcPeer[] = sbcPeers(result),
): SbcAlignment {
  const gateways = snapshot.gateways.map((gateway) => alignGateway(gateway, peers, snapshot));
  return {
    snapshotDate: snapshot.createdAt,
    gateways,
    unmatchedPeers: peers
      .filter((peer) => peer.microsoft && !gateways.some((gateway) => belongsTo(peer, gateway)))
      .map((peer) => peer.id),
    tally: tallyOf(gateways),
    failedCollectors: SOURCES.filter((collector) => snapshot.errors[collector]),
  };
}

export type AssessedParts = Readonly<Record<'gateways' | 'routes' | 'policies' | 'users', boolean>>;

/** Which parts of an alignment can be trusted. Where one cannot, an empty list or a 0 means "not known". */
export function assessed({ failedCollectors }: SbcAlignment): AssessedParts {
  const collected = (collector: CollectorName) => !failedCollectors.includes(collector);
  const routes = collected('voiceRoutes');
  // Policies are found through routes and users through policies, so one failed step also makes
  // the later ones unknown.
  const policies = routes && collected('voiceRoutingPolicies');
  return { gateways: collected('gateways'), routes, policies, users: policies && collected('users') };
}

function alignGateway(gateway: PstnGateway, peers: readonly SbcPeer[], snapshot: Snapshot): GatewayAlignment {
  const { peer, by } = pickPeer(gateway, peers, snapshot.gateways);
  // A route may list a gateway by either name; case is ignored, spaces are not.
  const names = [lc(gateway.identity), lc(gateway.fqdn)];
  const routes = snapshot.voiceRoutes.filter((route) =>
    route.onlinePstnGatewayList.some((name) => names.includes(lc(name))),
  );
  const usages = new Set(routes.flatMap((route) => route.pstnUsages.map(lc)));
  // Filtering the policies, rather than walking the usages, keeps a policy single when several of
  // its usages match.
  const policies = snapshot.voiceRoutingPolicies.filter((policy) =>
    policy.pstnUsages.some((usage) => usages.has(lc(usage))),
  );
  // A policy without a count adds 0.
  const users = sum(policies.map((policy) => policy.assignedUserCount ?? 0));
  return { gateway, peerId: peer?.id, matchedBy: by, checks: checksFor(gateway, peer), routes, policies, users };
}

/** One of several groups with a gateway's name is checked; the others are that gateway's too. */
function belongsTo(peer: SbcPeer, { gateway: { fqdn }, peerId, matchedBy }: GatewayAlignment): boolean {
  // With sbc.acme.example matched by domain, other peers that bear acme.example belong to it too.
  // After any other outcome, even no match, only the full name counts.
  return peer.id === peerId || bears(peer, matchedBy === 'domain' ? parentDomain(fqdn) : fqdn);
}

function tallyOf(gateways: readonly GatewayAlignment[]): SbcAlignment['tally'] {
  // Starting at 0 keeps a status in the tally when no check has it.
  const tally = { match: 0, mismatch: 0, unknown: 0, info: 0 };
  for (const { status } of gateways.flatMap(({ checks }) => checks)) tally[status]++;
  return tally;
}
