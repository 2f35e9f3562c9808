/*
 * Renders emergency addresses as cards and the locations within them as a table, with three totals
 * on top. `renderEmergencyLocations` decides whether there is anything to show, and
 * `locationBlocks` does the joining: it indexes the addresses by place and by identity and groups
 * the locations by address. Cards and table share one `holders` function, so both treat an unknown
 * number of holders alike. Each half has its own collector and can fail without taking the other
 * along.
 */
import { groupBy, indexBy } from '../../../core/collections';
import { stat, unavailable } from '../../../markup/blocks/sections';
import { dataTable } from '../../../markup/blocks/tables';
import { dash } from '../../../markup/blocks/values';
import { h } from '../../../markup/escape';
import { icon } from '../../../markup/icons';
import { countText, R, RL } from '../../../markup/language';
import { firstFailedCollector } from '../../../snapshot/failedCollector';
import { locationName } from '../../../snapshot/parsing/emergency';
import type { CivicAddress, EmergencyLocation, Snapshot } from '../../../snapshot/record';
import { SECTION_IDS } from '../../anchors';
import { attentionStat, badge, cardGrid, countOf, headOf, section, stats, subTitle, whenCollected } from '../parts';

export function renderEmergencyLocations(snapshot: Snapshot): string {
  const { emergencyLocations, errors } = snapshot;
  // Only a failure of both collectors replaces the whole body, and the notice then gives the error
  // of the addresses.
  const body =
    errors.civicAddresses && errors.emergencyLocations
      ? [unavailable(RL().sections.emergencyLocations, errors.civicAddresses)]
      : locationBlocks(snapshot);
  const count = countOf(emergencyLocations, errors.emergencyLocations);
  return section(SECTION_IDS.emergencyLocations, [headOf('emergencyLocations', count), ...body]);
}

function locationBlocks({ civicAddresses, emergencyLocations: locations, errors }: Snapshot): string[] {
  const t = R().em;
  // Addresses with the same place key collapse into one card, and the total above counts these
  // places, not the registrations.
  const addresses = [...indexBy(civicAddresses, placeKey).values()];
  // An empty identity becomes `undefined`, so no address is filed under the empty string. That is
  // the key looked up for a location without an address id, which would otherwise match the wrong
  // address.
  const addressById = indexBy(civicAddresses, (address) => address.identity || undefined);
  const locationsAt = groupBy(locations, (location) => location.civicAddressId);
  // The number of holders is trusted only if locations, users and phone numbers were all
  // collected. If one of them failed, the texts and the total of unassigned locations receive
  // `undefined`, so that a count of 0 is not presented as a fact.
  const holdersKnown = !firstFailedCollector(errors, ['emergencyLocations', 'users', 'phoneNumbers']);
  const holders = ({ assignedCount }: EmergencyLocation) => countText(holdersKnown ? assignedCount : undefined);
  const cards = addresses.map((address) => addressCard(address, locationsAt.get(address.identity) ?? [], holders));
  const rows = locations.map((location) => [
    h(locationName(location)),
    addressCell(addressById.get(location.civicAddressId ?? '')),
    location.assignedCount === 0 ? badge('neutral', holders(location)) : `<b>${h(holders(location))}</b>`,
  ]);
  return [
    stats([
      stat(countOf(addresses, errors.civicAddresses), t.addresses),
      stat(countOf(locations, errors.emergencyLocations), t.locations),
      attentionStat(
        holdersKnown ? locations.filter(({ assignedCount }) => !assignedCount).length : undefined,
        t.unassigned,
      ),
    ]),
    subTitle(t.addresses),
    whenCollected(t.addresses, errors.civicAddresses, cardGrid('addrs', cards, t.noAddresses)),
    subTitle(t.locations),
    whenCollected(t.locations, errors.emergencyLocations, dataTable('tbl-locs', t.headers, rows)),
  ];
}

/** A tenant may hold one address several times, each with an identity of its own. */
function placeKey({ companyName, houseNumber, street, city, postalCode }: CivicAddress): string {
  // Missing fields join as empty text and case is ignored: Dok 4, 9000 Gent without a company
  // gives `|4|dok|gent|9000`, and so does the same address in GENT. Country and description play
  // no part, so addresses that differ only there share a card.
  return [companyName, houseNumber, street, city, postalCode].join('|').toLowerCase();
}

function addressCard(
  address: CivicAddress,
  locations: readonly EmergencyLocation[],
  holders: (location: EmergencyLocation) => string,
): string {
  // Empty pieces drop out before the comma is placed: "9000 Gent, BE" in full, or just "BE" when
  // postal code and city are missing.
  const town = [words(address.postalCode, address.city), address.country].filter(Boolean).join(', ');
  const chips = locations.map(
    (location) => `<span class="chip">${h(locationName(location))} <small>${h(holders(location))}</small></span>`,
  );
  // The title falls back from company name to description to a general word; the street line falls
  // back to a dash.
  return [
    `<div class="addr"><span class="addr-i">${icon('pin')}</span><div class="addr-t">`,
    `<b>${h(address.companyName || address.description || R().em.address)}</b>`,
    `<span>${h(words(address.street, address.houseNumber) || '—')}</span><span>${h(town)}</span>`,
    chips.length > 0 ? `<div class="chips">${chips.join('')}</div>` : '',
    '</div></div>',
  ].join('');
}

function addressCell(address: CivicAddress | undefined): string {
  return dash(address && words(address.street, address.houseNumber, address.postalCode, address.city));
}

/**
 * Skips empty strings as well as `undefined`, so a missing part leaves no double space. With no
 * parts left the result is an empty string, which lets callers apply a fallback.
 */
function words(...parts: readonly (string | undefined)[]): string {
  return parts.filter(Boolean).join(' ');
}
