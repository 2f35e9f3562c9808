/*
 * Builds the user section: figures, distributions by routing policy and by location, a filter and
 * a table. The location of each user is worked out once and then feeds the distribution, the
 * filter and the row attributes. It has three states, a text, an empty string for a location that
 * is missing and undefined for one that is not needed, and the code below depends on keeping the
 * last two apart. When the users themselves were not collected, the error replaces everything
 * under the head.
 */
import { distribution, tally } from '../../../markup/blocks/distribution';
import { newBadge, stat, unavailable } from '../../../markup/blocks/sections';
import {
  dataTable,
  locationFilterOptions,
  locationFilterSelect,
  type RowAttributes,
} from '../../../markup/blocks/tables';
import { dash, lineUri, upn } from '../../../markup/blocks/values';
import { h } from '../../../markup/escape';
import { R } from '../../../markup/language';
import { person } from '../../../markup/masking';
import { hasNumber, lacksEmergencyLocation } from '../../../snapshot/callerLocation';
import { displayStr } from '../../../snapshot/parsing/readers';
import type { Snapshot, VoiceUser } from '../../../snapshot/record';
import { SECTION_IDS } from '../../anchors';
import { attentionStat, badge, cardPair, countOf, headOf, section, stats, toolbar } from '../parts';

export function renderUsers({ users, errors }: Snapshot, newIds: ReadonlySet<string>): string {
  // An error of the number collector does not hide the users; it only makes their missing
  // locations uncertain.
  const body = errors.users
    ? [unavailable(R().users.users, errors.users)]
    : userBlocks(users, newIds, !errors.phoneNumbers);
  return section(SECTION_IDS.users, [headOf('users', countOf(users, errors.users)), ...body]);
}

/** Most users have the location of their number, so without the numbers nobody can be said to lack one. */
function userBlocks(users: readonly VoiceUser[], newIds: ReadonlySet<string>, locationsKnown: boolean): string[] {
  const t = R().users;
  const locations = users.map(locationOf);
  // Only undefined is dropped. Empty strings must stay, because the distribution counts them under
  // the label for a missing location, or under a dash when locations are not known.
  const neededLocations = locations.filter((location) => location !== undefined);
  const policies = users.map((user) => user.voiceRoutingPolicy);
  const withoutNumber = users.filter(lacksNumber).length;
  const sharing = users.filter(onSharedLine).length;
  const rows = users.map((user) => userRow(user, newIds, locationsKnown));
  // Same order as the rows. A user who needs no location gets no attribute at all, which differs
  // from an empty one.
  const rowAttributes = locations.map(
    (location): RowAttributes => (location === undefined ? {} : { 'data-loc': location }),
  );
  return [
    stats([
      stat(users.length, t.users),
      stat(users.length - withoutNumber - sharing, t.withNumber),
      attentionStat(withoutNumber, t.withoutNumber),
      attentionStat(locationsKnown ? users.filter(lacksEmergencyLocation).length : undefined, t.withoutLocation),
    ]),
    cardPair(
      distribution(t.perPolicy, tally(policies, t.globalDefault)),
      distribution(t.perLocation, tally(neededLocations, locationsKnown ? t.noLocation : '—')),
    ),
    toolbar('q-users', t.search, locationFilterSelect('f-users-loc', locationFilterOptions(locations), locationsKnown)),
    dataTable('tbl-users', t.headers, rows, '', rowAttributes),
  ];
}

function userRow(user: VoiceUser, newIds: ReadonlySet<string>, locationsKnown: boolean): string[] {
  const t = R().users;
  const name = h(person(user.displayName)) + newBadge(newIds.has(user.userPrincipalName));
  // The warning appears only when locations are known; otherwise a user who seems to lack one gets
  // the plain cell.
  return [
    `${name}<div class="sub">${upn(user.userPrincipalName)}</div>`,
    numberCell(user),
    dash(user.voiceRoutingPolicy),
    dash(user.callingPolicy),
    dash(user.dialPlan),
    locationsKnown && lacksEmergencyLocation(user) ? badge('warn', t.noLocation) : dash(locationOf(user)),
  ];
}

function numberCell(user: VoiceUser): string {
  const { noNumber, sharedCalling } = R().users;
  // The missing number is dealt with first, so what remains has shared calling, a number, or no
  // need of one. The line URI is preferred to the bare telephone number.
  if (lacksNumber(user)) return badge('warn', noNumber);
  return onSharedLine(user) ? h(sharedCalling) : lineUri(user.lineUri || user.telephoneNumber);
}

/**
 * Empty for whoever lacks a location, a dash where only its id is known, and undefined for whoever needs none.
 * The city of an account is no emergency location.
 */
function locationOf(user: VoiceUser): string | undefined {
  if (lacksEmergencyLocation(user)) return '';
  const named = displayStr(user.emergencyLocation) || (user.locationId && '—');
  return named || (user.sharedCallingPolicy && R().users.sharedCalling);
}

/** Whether the number and the location are those of a resource account. */
function onSharedLine(user: VoiceUser): boolean {
  // A number of the user's own outweighs the policy: someone with both is treated as an ordinary
  // user.
  return Boolean(user.sharedCallingPolicy) && !hasNumber(user);
}

function lacksNumber(user: VoiceUser): boolean {
  // Voice must be exactly true, so an undefined setting raises no warning. Excluding the shared
  // calling policy keeps this apart from onSharedLine: no user meets both, and the subtraction in
  // the figures takes nobody off twice.
  return user.enterpriseVoiceEnabled === true && !hasNumber(user) && !user.sharedCallingPolicy;
}
