/*
 * Compares two snapshots section by section and lists what was added, changed or removed, together
 * with the sections that could not be compared. compareSnapshots walks COMPARED_SECTIONS in order,
 * asks reasonToSkip about each section, and otherwise lets that section's list comparers append to
 * one shared array of changes. comparer ties the list, identity, label and details functions of an
 * item type to diffList, which matches the items by identity. The Sides object carries both
 * snapshots, the texts and the gaps through these steps.
 */
import type { Lang } from '../../core/languages';
import { L, type LogicTexts } from '../../core/messages/logic';
import type { ReportSection } from '../../core/settings/reportOptions';
import { collectorName } from '../collectorNames';
import { firstFailedCollector } from '../failedCollector';
import { locationName } from '../parsing/emergency';
import type { CollectorName, Snapshot } from '../record';
import { attendantDetails } from './attendantDetails';
import {
  accountDetails,
  gatewayDetails,
  locationDetails,
  numberDetails,
  policyDetails,
  queueDetails,
  routeDetails,
  userDetails,
} from './details';
import { diffList } from './differences';
import { type Gaps, gapsBetween } from './gaps';
import type { SkippedSection, SnapshotChange, SnapshotComparison } from './record';

/** A section is compared only when these were collected on both sides: missing data is no removal. */
export const SECTION_SOURCES: Readonly<Record<ReportSection, readonly CollectorName[]>> = {
  resourceAccounts: ['resourceAccounts'],
  autoAttendants: ['autoAttendants'],
  callQueues: ['callQueues'],
  users: ['users'],
  directRouting: ['gateways', 'voiceRoutes', 'voiceRoutingPolicies', 'pstnUsages'],
  emergencyLocations: ['civicAddresses', 'emergencyLocations'],
  phoneNumbers: ['phoneNumbers'],
  healthChecks: [],
};

export function failedSource(snapshot: Snapshot, section: ReportSection): CollectorName | undefined {
  return firstFailedCollector(snapshot.errors, SECTION_SOURCES[section]);
}

/**
 * The caller decides which snapshot is older, as the dates are not checked here. With the
 * arguments swapped, an added item would come out as removed.
 */
export function compareSnapshots(older: Snapshot, newer: Snapshot, lang: Lang = 'nl'): SnapshotComparison {
  const sides: Sides = { older, newer, lang, texts: L(lang), gaps: gapsBetween(older, newer) };
  const changes: SnapshotChange[] = [];
  const skipped: SkippedSection[] = [];
  for (const [section, lists] of COMPARED_SECTIONS) {
    const reason = reasonToSkip(section, sides);
    // One failed source skips the whole section: when only voiceRoutes failed in one snapshot, the
    // gateways and policies are left out as well, and the section appears once in skipped with no
    // changes.
    if (reason) skipped.push({ section, reason });
    else for (const compareList of lists) compareList(changes, section, sides);
  }
  return {
    leftId: older.id,
    rightId: newer.id,
    leftDate: older.createdAt,
    rightDate: newer.createdAt,
    customerName: newer.customerName,
    changes,
    skipped,
  };
}

interface Sides {
  readonly older: Snapshot;
  readonly newer: Snapshot;
  readonly lang: Lang;
  readonly texts: LogicTexts;
  readonly gaps: Gaps;
}

/**
 * The older side is asked first, so when both sides have a failed source the reason names only the
 * older one's collector. Undefined means that the section can be compared.
 */
function reasonToSkip(section: ReportSection, { older, newer, lang, texts: { diff } }: Sides): string | undefined {
  const inOlder = failedSource(older, section);
  if (inOlder) return diff.skipped(collectorName(inOlder, lang), diff.older);
  const inNewer = failedSource(newer, section);
  return inNewer && diff.skipped(collectorName(inNewer, lang), diff.newer);
}

/**
 * Leaves out the item type, so that comparers for accounts, queues and routes fit in one table.
 */
type ListComparer = (changes: SnapshotChange[], section: ReportSection, sides: Sides) => void;

function comparer<Item>(list: {
  items: (snapshot: Snapshot) => readonly Item[];
  identity: (item: Item) => string;
  label: (item: Item, texts: LogicTexts) => string;
  details: (older: Item, newer: Item, texts: LogicTexts, gaps: Gaps) => string | undefined;
}): ListComparer {
  return (changes, section, sides) =>
    diffList(
      changes,
      section,
      list.items(sides.older),
      list.items(sides.newer),
      list.identity,
      (item) => list.label(item, sides.texts),
      (older, newer) => list.details(older, newer, sides.texts, sides.gaps),
    );
}

const accounts = comparer({
  items: (snapshot) => snapshot.resourceAccounts,
  // An empty string also falls through to the next candidate. An account for which all four are
  // empty is left out of the comparison, because byIdentity drops the empty key.
  identity: (account) => account.objectId || account.userPrincipalName || account.identity || account.displayName,
  label: (account) => account.displayName,
  details: accountDetails,
});

const attendants = comparer({
  items: (snapshot) => snapshot.autoAttendants,
  identity: (attendant) => attendant.identity,
  label: (attendant) => attendant.name,
  details: attendantDetails,
});

const queues = comparer({
  items: (snapshot) => snapshot.callQueues,
  // Matching goes by identity, so a queue renamed from "Sales" to "Support" is one change of its
  // name and not a removal with an addition.
  identity: (queue) => queue.identity,
  label: (queue) => queue.name,
  details: queueDetails,
});

const users = comparer({
  items: (snapshot) => snapshot.users,
  identity: (user) => user.objectId || user.userPrincipalName,
  label: (user) => user.displayName,
  details: userDetails,
});

const gateways = comparer({
  items: (snapshot) => snapshot.gateways,
  identity: (gateway) => gateway.fqdn || gateway.identity,
  label: (gateway) => gateway.fqdn,
  details: gatewayDetails,
});

const routes = comparer({
  items: (snapshot) => snapshot.voiceRoutes,
  // Gateways, routes and policies share one section. The prefix keeps a route and a policy with
  // the same name apart in the resulting changes.
  identity: (route) => `route:${route.identity}`,
  label: (route, { diff }) => diff.voiceRoute(route.identity),
  details: routeDetails,
});

const policies = comparer({
  items: (snapshot) => snapshot.voiceRoutingPolicies,
  identity: (policy) => `policy:${policy.identity}`,
  // The "Tag:" prefix goes only from the label: "Tag:BE" keeps the identity "policy:Tag:BE" and is
  // labelled with "BE".
  label: (policy, { diff }) => diff.policy(policy.identity.replace(/^tag:/i, '')),
  details: policyDetails,
});

const numbers = comparer({
  items: (snapshot) => snapshot.phoneNumbers,
  identity: (number) => number.telephoneNumber,
  label: (number) => number.telephoneNumber,
  details: numberDetails,
});

const locations = comparer({
  items: (snapshot) => snapshot.emergencyLocations,
  identity: (location) => location.identity,
  label: locationName,
  details: locationDetails,
});

/** In the order of the changes. */
const COMPARED_SECTIONS: readonly (readonly [ReportSection, readonly ListComparer[]])[] = [
  ['resourceAccounts', [accounts]],
  ['autoAttendants', [attendants]],
  ['callQueues', [queues]],
  ['users', [users]],
  ['directRouting', [gateways, routes, policies]],
  ['phoneNumbers', [numbers]],
  ['emergencyLocations', [locations]],
];
