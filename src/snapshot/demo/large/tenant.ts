/*
 * Assembles the large demo tenant. Staff are drawn first, and their users and direct numbers go
 * into the snapshot; then the shared services and the campuses are added to it in place, followed
 * by spare numbers and the count per location. One seeded generator serves the whole build, so an
 * extra draw early on shifts each later one.
 */
import { nowIso } from '../../../core/clock';
import type { Draft } from '../../../core/values';
import { emptySnapshot, type PhoneNumber, type Snapshot, type VoiceUser } from '../../record';
import { countNumbersAtLocations, demoNumber, soundGateway, userLine, voiceSettings } from '../building';
import { addCampus, CARE_GROUP } from './campus';
import { locationAt, premises } from './premises';
import { rng } from './random';
import { addSharedServices } from './sharedServices';
import { num, SITES } from './sites';
import { drawStaff, type StaffMember } from './staff';

const SEED = 20261028;
/**
 * These must stay clear of the staff tails, 100 to 199, and of the tails that services use in the
 * same blocks.
 */
const SPARE_TAILS = [890, 891, 892, 893, 894, 895];

/** A care group with six sites and 600 users, the same on every call. Neither resolved nor checked. */
export function largeDemoSnapshot(
  id: string,
  profileId: string,
  customerName?: string,
  createdAt?: string,
  domain?: string,
): Draft<Snapshot> {
  // An empty string counts as missing here, as it does for the customer name and creation date
  // below.
  const tenantDomain = domain || 'lindeveld.example';
  const rand = rng(SEED);
  const staff = drawStaff(rand, tenantDomain);
  const snapshot = emptySnapshot({
    id,
    profileId,
    createdAt: createdAt || nowIso(),
    customerName: customerName || CARE_GROUP,
    tenantDomain,
    users: staff.map(voiceUser),
    phoneNumbers: staff.map(directNumber),
    ...directRouting(tenantDomain),
    ...premises(customerName || CARE_GROUP),
  });

  const tenant = { snapshot, staff, rand };
  const shared = addSharedServices(tenant);
  for (const site of SITES.keys()) addCampus(tenant, site, shared);
  snapshot.phoneNumbers.push(...spareNumbers());
  // Has to follow the spare numbers, which have a location too.
  countNumbersAtLocations(snapshot);
  return snapshot;
}

/**
 * The extension is the site counted from 1 and then the tail: site 5 with tail 199 gives 6199.
 * Every seventh member gets the international policy, 85 of the 600.
 */
function voiceUser({ site, tail, ...names }: StaffMember, index: number): Draft<VoiceUser> {
  return {
    ...names,
    ...userLine(num(site, tail), `${site + 1}${tail}`),
    ...voiceSettings((index + 1) % 7 === 0 ? 'BE-International' : 'BE-National'),
  };
}

function directNumber({ site, tail, displayName, userPrincipalName }: StaffMember): Draft<PhoneNumber> {
  return demoNumber(num(site, tail), {
    assignedTo: userPrincipalName,
    assignedDisplayName: displayName,
    locationId: locationAt(site),
  });
}

function spareNumbers(): Draft<PhoneNumber>[] {
  return SITES.flatMap((_, site) =>
    SPARE_TAILS.map((tail) => demoNumber(num(site, tail), { locationId: locationAt(site) })),
  );
}

function directRouting(domain: string): Partial<Draft<Snapshot>> {
  // Host names are tied to the tenant's domain, and the route lists the gateways by that full
  // name.
  const gateways = ['sbc1', 'sbc2'].map((host) => soundGateway(host, `${host}.${domain}`, 200));
  return {
    gateways,
    voiceRoutes: [
      {
        identity: 'BE-All',
        priority: 1,
        numberPattern: '^\\+',
        pstnUsages: ['BE-National'],
        onlinePstnGatewayList: gateways.map(({ fqdn }) => fqdn),
      },
    ],
    voiceRoutingPolicies: [
      { identity: 'Tag:BE-National', pstnUsages: ['BE-National'], assignedUserCount: 0 },
      { identity: 'Tag:BE-International', pstnUsages: ['BE-National'], assignedUserCount: 0 },
    ],
    pstnUsages: [{ identity: 'BE-National', linkedRoutes: ['BE-All'] }],
  };
}
