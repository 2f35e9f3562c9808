/*
 * Reads the parts of Direct Routing: gateways, voice routes, routing policies, PSTN usages and
 * dial plans. Most functions map raw items to records one by one. Usages are the exception: they
 * need the parsed routes, since they list which routes use them and also include usages that
 * appear in a route alone.
 */
import { appendTo, distinct } from '../../core/collections';
import type { Draft } from '../../core/values';
import type { PstnGateway, PstnUsage, TenantDialPlan, VoiceRoute, VoiceRoutingPolicy } from '../record';
import { bool, list, num, optionalStr, pick, str, strList } from './readers';

export function parseGateways(items: readonly unknown[]): PstnGateway[] {
  // The identity goes before the other names for the domain name. Failover counts as enabled as
  // soon as a failover time is present, whatever its value, and the separate flag is consulted
  // only without one.
  return items.map((item) => ({
    identity: str(item, 'Identity'),
    fqdn: str(item, 'Identity', 'Fqdn', 'Gateway'),
    enabled: bool(item, 'Enabled'),
    sipSignalingPort: num(item, 'SipSignalingPort'),
    maxConcurrentSessions: num(item, 'MaxConcurrentSessions'),
    mediaBypass: bool(item, 'MediaBypass'),
    failoverEnabled: pick(item, 'FailoverTimeSeconds') !== undefined || bool(item, 'FailoverEnabled'),
    forwardPai: bool(item, 'ForwardPAI', 'ForwardPai'),
    sendSipOptions: bool(item, 'SendSIPOptions', 'SendSipOptions'),
  }));
}

export function parseVoiceRoutes(items: readonly unknown[]): Draft<VoiceRoute>[] {
  // A route's usages and gateways are lists of names here. The usages are what later links the
  // route to the PSTN usages.
  return items.map((item) => ({
    identity: str(item, 'Identity'),
    priority: num(item, 'Priority'),
    numberPattern: optionalStr(item, 'NumberPattern'),
    pstnUsages: strList(item, 'OnlinePstnUsages', 'PstnUsage'),
    onlinePstnGatewayList: strList(item, 'OnlinePstnGatewayList'),
  }));
}

/**
 * The overloads let a caller with a definite text get a text back, without having to handle
 * undefined.
 */
export function withoutTag(policy: string): string;
export function withoutTag(policy: string | undefined): string | undefined;
export function withoutTag(policy: string | undefined): string | undefined {
  // Removes the prefix at the start only and in this exact case, so "Tag:Sales" becomes "Sales"
  // and a name without it stays the same.
  return policy?.replace(/^Tag:/, '');
}

/** Their users are counted once resolution has told users from resource accounts. */
export function parseVoiceRoutingPolicies(items: readonly unknown[]): Draft<VoiceRoutingPolicy>[] {
  return items.map((item) => ({
    identity: str(item, 'Identity'),
    pstnUsages: strList(item, 'OnlinePstnUsages'),
    assignedUserCount: 0,
  }));
}

/** The usages that the tenant lists, then those that only a route names. */
export function parsePstnUsages(items: readonly unknown[], routes: readonly VoiceRoute[]): Draft<PstnUsage>[] {
  // Turns the relation around, from the usages of a route to the routes of a usage.
  const routesOf = new Map<string, string[]>();
  for (const route of routes) {
    // A route that names a usage twice must be linked to it once, hence the distinct usages.
    for (const usage of distinct(route.pstnUsages)) appendTo(routesOf, usage, route.identity);
  }
  // The one item that holds the list has its scope, "Global", as identity.
  const listed = items.flatMap((item) => strList(item, 'Usage', 'OnlinePstnUsages', 'Identity'));
  // With A and B listed and a route r1 that names B and C, the result is A without routes, then B
  // and C each with r1. Empty names are left out.
  return distinct([...listed, ...routesOf.keys()])
    .filter(Boolean)
    .map((identity) => ({ identity, linkedRoutes: routesOf.get(identity) ?? [] }));
}

export function parseDialPlans(items: readonly unknown[]): Draft<TenantDialPlan>[] {
  // The rules keep the order in which the plan lists them.
  return items.map((item) => ({
    identity: str(item, 'Identity'),
    simpleName: optionalStr(item, 'SimpleName'),
    normalizationRules: list(item, 'NormalizationRules').map((rule) => ({
      name: optionalStr(rule, 'Name'),
      pattern: optionalStr(rule, 'Pattern'),
      translation: optionalStr(rule, 'Translation'),
    })),
  }));
}
