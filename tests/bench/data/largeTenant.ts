/*
 * Builds a large phone tenant in which each record works out its site, its name and the ids of its
 * neighbours from its own index. Ids and numbers are pure functions of an index, so records can
 * refer to one another before the others are made. Users, attendants and queues come first; the
 * accounts then write themselves onto their owners while the snapshot's fields are being gathered.
 * Resolution and the health rules run last, in that order, on the finished whole.
 */
import { slugify } from '../../../src/core/text';
import type { Draft } from '../../../src/core/values';
import {
  demoAccount,
  demoAttendant,
  demoFlow,
  demoNumber,
  demoOption,
  demoQueue,
  openOn,
  soundGateway,
  transfer,
  userLine,
  voiceSettings,
  WEEKDAYS,
  wholeDays,
} from '../../../src/snapshot/demo/building';
import { itemAt } from '../../../src/snapshot/demo/large/random';
import { runHealthRules } from '../../../src/snapshot/health/checks';
import {
  type AutoAttendant,
  type CallQueue,
  emptySnapshot,
  type PhoneNumber,
  type ResourceAccount,
  type Snapshot,
  type VoiceUser,
} from '../../../src/snapshot/record';
import { resolveSnapshot } from '../../../src/snapshot/resolution/resolve';
import { guid, line, times } from './series';

/**
 * References are computed from these sizes and from the lengths of MENUS and TEAMS, so changing
 * one of them moves the ids on both sides. A site needs more users than its queues reach into: the
 * last staffed team starts at 8 × 12 = 96 and ends at the site's user 110.
 */
const SITES = 50;
const USERS_PER_SITE = 400;
const AGENTS_PER_QUEUE = 15;
const DOMAIN = 'example.com';
const MENUS = ['Onthaal', 'Klantendienst', 'Techniek', 'Administratie', 'Wachtdienst', 'Oud menu'];
const TEAMS = 'Receptie Verkoop Offertes Support Planning Facturatie Personeel Magazijn Kwaliteit Archief'.split(' ');

/**
 * With 17 first names, 23 initials, 19 stems and 13 endings, a combination returns only after 17 ×
 * 23 × 19 × 13 = 96,577 users, more than the 40,000 of scale 2. Adding or removing one entry can
 * give two lists a common factor and shorten that cycle.
 */
const FIRST_NAMES =
  'Lotte Zoë Amélie Noah Jan Sofie François Inès Wout Els Youssef Marie Pieter Chloé Bram An Loïc'.split(' ');
const STEMS = 'Peet Jans Ma Jacob Mert Will Cla Goos Wout Verm Dub Lamb Dup Herm Aert Mich Smet Lem Cool'.split(' ');
const ENDINGS = 'ers sens aert ens ems eulen ois ont ans ière inck els aux'.split(' ');
const INITIALS = [...'ABCDEFGHIJKLMNOPRSTVWYZ'];

/**
 * A resolved and checked snapshot, the same on every call. Scale 1 has 300 attendants, 500 queues, 20,000 users and
 * as many numbers in the inventory, at 50 sites; everything grows with the number of sites.
 */
export function largeTenant(scale = 1): Snapshot {
  // Whole sites only, and at least one: a scale of 0.9 gives 45, while 0.001 rounds to 0 and is
  // raised to 1.
  const sites = Math.max(1, Math.round(SITES * scale));
  const users = times(sites * USERS_PER_SITE, user);
  const autoAttendants = times(sites * MENUS.length, attendant);
  const callQueues = times(sites * TEAMS.length, queue);
  const snapshot = emptySnapshot({
    id: 'large-tenant',
    profileId: 'bench',
    createdAt: '2026-03-02T09:00:00.000Z',
    customerName: 'Large tenant',
    tenantDomain: DOMAIN,
    users,
    phoneNumbers: users.map(inventoryNumber),
    autoAttendants,
    callQueues,
    resourceAccounts: resourceAccounts(autoAttendants, callQueues),
    ...locations(sites),
    ...directRouting(sites),
  });
  // The result of this call is not used; the health rules read the same snapshot object
  // afterwards, so they must stay behind it.
  resolveSnapshot(snapshot);
  return { ...snapshot, healthChecks: runHealthRules(snapshot) };
}

/**
 * The remainder keeps the index inside the list, so a running index can go on for ever. The list
 * must not be empty.
 */
const cycle = <Item>(items: readonly Item[], index: number) => itemAt(items, index % items.length);
/**
 * Names count from 1 while sites count from 0: "Vestiging 12" is site 11.
 */
const siteName = (site: number) => `Vestiging ${site + 1}`;
const siteOfUser = (index: number) => Math.floor(index / USERS_PER_SITE);

/** The lengths of the four lists share no factor, so names hardly repeat and come in no order. */
function user(index: number): Draft<VoiceUser> {
  // Index 20 takes stem 1, ending 7, first name 3 and initial 20, which makes "Noah W. Jansont".
  const surname = cycle(STEMS, index) + cycle(ENDINGS, index);
  const displayName = `${cycle(FIRST_NAMES, index)} ${cycle(INITIALS, index)}. ${surname}`;
  return {
    objectId: guid('user', index),
    displayName,
    userPrincipalName: `${slugify(displayName).toLowerCase()}@${DOMAIN}`,
    ...(index % 8 !== 7 && userLine(line(index), String(10_000 + index))),
    ...voiceSettings(siteName(siteOfUser(index))),
  };
}

/** The number that a user without a line would have had is spare. */
function inventoryNumber({ objectId, telephoneNumber }: VoiceUser, index: number): Draft<PhoneNumber> {
  // The index is that of the user, so an assigned number equals the user's own line. Users 7, 15,
  // 23 and so on have no line; their numbers get a location but no assignment.
  return demoNumber(line(index), {
    ...(telephoneNumber && { assignedPstnTargetId: objectId }),
    locationId: guid('location', siteOfUser(index)),
  });
}

/** A site's first menu leads to all but its last, each leads back to it, and all fall back on one queue at night. */
function attendant(index: number): Draft<AutoAttendant> {
  // Index 7 is menu 1 of site 1, whose first menu is attendant 6. It leads to queues 11 and 14 and
  // back to attendant 6.
  const site = Math.floor(index / MENUS.length);
  const menu = index % MENUS.length;
  const main = index - menu;
  const name = `${cycle(MENUS, index)} ${siteName(site)}`;
  // The first menu has five targets and the others three, so keys 1 to 5 are the highest in use
  // and never collide with 8 and 0 below. Queue offsets end at 5 + 3 = 8, which keeps the site's
  // tenth queue out of reach.
  const targets =
    menu === 0
      ? [guid('queue', site * TEAMS.length), ...times(4, (at) => guid('attendant', main + at + 1))]
      : [...times(2, (at) => guid('queue', site * TEAMS.length + menu + 3 * at)), guid('attendant', main)];
  const menuPrompt = targets.map((_, at) => `Voor ${cycle(TEAMS, menu + at)}, druk ${at + 1}.`).join(' ');
  return demoAttendant({
    identity: guid('attendant', index),
    name,
    operator: guid('user', site * USERS_PER_SITE),
    businessHours: openOn(WEEKDAYS, '08:30–12:00', '13:00–17:00'),
    holidays: [wholeDays('Nieuwjaar', '2026-01-01', '2026-01-02'), wholeDays('Kerstmis', '2026-12-25', '2026-12-26')],
    defaultCallFlow: demoFlow('Open', { greeting: `Welkom bij ${name}.`, menuPrompt }, [
      ...targets.map((target, at) => transfer(String(at + 1), target, { destinationType: 'ApplicationEndpoint' })),
      transfer('8', guid('user', site * USERS_PER_SITE + menu + 1), { destinationType: 'User' }),
      demoOption('0', 'TransferCallToOperator'),
    ]),
    afterHoursCallFlow: demoFlow('Gesloten', { greeting: 'Wij zijn nu gesloten.' }, [
      transfer('1', guid('queue', 0), { destinationType: 'ApplicationEndpoint' }),
      transfer('2', `+32470${100_000 + site}`, { destinationType: 'ExternalPstn' }),
    ]),
    holidayCallFlow: demoFlow('Feestdag', { greeting: 'Vandaag zijn wij gesloten.' }, [
      demoOption('auto', 'DisconnectCall'),
    ]),
  });
}

/** A site's last queue has no agents, and nothing leads to it. */
function queue(index: number): Draft<CallQueue> {
  const site = Math.floor(index / TEAMS.length);
  const team = index % TEAMS.length;
  // Teams start 12 users apart but take 15, so neighbours share three agents: team 0 has users 0
  // to 14 of the site, team 1 has 12 to 26. Of each fifteen, the agents at 4, 9 and 14 are opted
  // out.
  const firstAgent = site * USERS_PER_SITE + team * (AGENTS_PER_QUEUE - 3);
  return demoQueue({
    identity: guid('queue', index),
    name: `${cycle(TEAMS, index)} ${siteName(site)}`,
    routingMethod: cycle(['Attendant', 'RoundRobin', 'LongestIdle'], index),
    agents: times(team === TEAMS.length - 1 ? 0 : AGENTS_PER_QUEUE, (at) => ({
      objectId: guid('user', firstAgent + at),
      userPrincipalName: guid('user', firstAgent + at),
      optIn: at % 5 !== 4,
    })),
    greeting: 'Een ogenblik, wij helpen u zo snel mogelijk.',
    timeoutSeconds: 120,
    timeoutAction: 'Forward',
    timeoutDestination: team === 0 ? guid('attendant', site * MENUS.length) : guid('queue', index - team),
    overflowThreshold: 20,
    overflowAction: 'SharedVoicemail',
    overflowDestination: `Voicemail ${siteName(site)}`,
    noAgentAction: 'Disconnect',
  });
}

/** Gives every attendant and queue an account. Half of the attendants and a fifth of the queues can be dialled. */
function resourceAccounts(attendants: Draft<AutoAttendant>[], queues: Draft<CallQueue>[]): Draft<ResourceAccount>[] {
  // One index runs through attendants and then queues, which keeps account ids and numbers unique
  // across both. With 300 attendants, the first queue has index 300 and gets +3225000300;
  // subtracting the attendants makes the fifths count from the first queue. The push changes the
  // owner itself, so this must run once per owner.
  return [...attendants, ...queues].map((owner, index) => {
    const isAttendant = index < attendants.length;
    const hasNumber = isAttendant ? index % 2 === 0 : (index - attendants.length) % 5 === 0;
    const dialIn = hasNumber ? { phoneNumber: `+322${5_000_000 + index}` } : {};
    const name = `${isAttendant ? 'AA' : 'CQ'} ${owner.name}`;
    const upn = `account${index}@${DOMAIN}`;
    owner.resourceAccounts.push({ name, upn, ...dialIn });
    return demoAccount({
      objectId: guid('account', index),
      displayName: name,
      userPrincipalName: upn,
      ...dialIn,
      associatedType: isAttendant ? 'AutoAttendant' : 'CallQueue',
      associatedName: owner.name,
      associatedId: owner.identity,
    });
  });
}

/**
 * One address and one location for each site. The assigned count matches the inventory, where all
 * 400 numbers of a site carry its location.
 */
function locations(sites: number): Partial<Draft<Snapshot>> {
  return {
    civicAddresses: times(sites, (site) => ({ identity: guid('address', site), city: 'Gent', locationCount: 1 })),
    emergencyLocations: times(sites, (site) => ({
      identity: guid('location', site),
      civicAddressId: guid('address', site),
      description: siteName(site),
      assignedCount: USERS_PER_SITE,
    })),
  };
}

/** A policy, a usage and a route for each site, and an SBC for every ten. */
function directRouting(sites: number): Partial<Draft<Snapshot>> {
  // The site name is the key that ties policy, usage and route together, so all three must be made
  // from this one list.
  const names = times(sites, siteName);
  // Sites 0 to 9 use sbc1, sites 10 to 19 sbc2. Rounding the gateway count up gives a last, partly
  // filled group its SBC too: 12 sites need two.
  const sbc = (index: number) => `sbc${index + 1}.${DOMAIN}`;
  return {
    gateways: times(Math.ceil(sites / 10), (index) => soundGateway(sbc(index), sbc(index), 500)),
    voiceRoutes: names.map((name, site) => ({
      identity: name,
      priority: site,
      numberPattern: '^\\+32\\d{8,9}$',
      pstnUsages: [name],
      onlinePstnGatewayList: [sbc(Math.floor(site / 10))],
    })),
    pstnUsages: names.map((name) => ({ identity: name, linkedRoutes: [name] })),
    voiceRoutingPolicies: names.map((name) => ({
      identity: name,
      pstnUsages: [name],
      assignedUserCount: USERS_PER_SITE,
    })),
    dialPlans: [{ identity: 'BE', normalizationRules: [{ pattern: '^0(\\d{8,9})$', translation: '+32$1' }] }],
    callingPolicies: [{ identity: 'AllowCalling' }],
  };
}
