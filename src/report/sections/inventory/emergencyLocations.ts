import { groupBy, indexBy } from '../../../core/collections';
import { stat, unavailable } from '../../../markup/blocks/sections';
import { dataTable } from '../../../markup/blocks/tables';
import { dash } from '../../../markup/blocks/values';
import { h } from '../../../markup/escape';
import { icon } from '../../../markup/icons';
import { R, RL } from '../../../markup/language';
import type { CivicAddress, EmergencyLocation, Snapshot } from '../../../snapshot/record';
import { SECTION_IDS } from '../../anchors';
import { attentionStat, badge, cardGrid, headOf, section, stats, subTitle } from '../parts';

export function renderEmergencyLocations(snapshot: Snapshot): string {
  const { emergencyLocations, errors } = snapshot;
  const body =
    errors.civicAddresses && errors.emergencyLocations
      ? [unavailable(RL().sections.emergencyLocations, errors.civicAddresses)]
      : locationBlocks(snapshot);
  return section(SECTION_IDS.emergencyLocations, [headOf('emergencyLocations', emergencyLocations.length), ...body]);
}

function locationBlocks({ civicAddresses, emergencyLocations: locations }: Snapshot): string[] {
  const t = R().em;
  const addresses = [...indexBy(civicAddresses, placeKey).values()];
  const addressById = indexBy(civicAddresses, (address) => address.identity || undefined);
  const locationsAt = groupBy(locations, (location) => location.civicAddressId);
  const cards = addresses.map((address) => addressCard(address, locationsAt.get(address.identity) ?? []));
  const rows = locations.map((location) => locationRow(location, addressById.get(location.civicAddressId ?? '')));
  return [
    stats([
      stat(addresses.length, t.addresses),
      stat(locations.length, t.locations),
      attentionStat(locations.filter((location) => !location.assignedCount).length, t.unassigned),
    ]),
    subTitle(t.addresses),
    cardGrid('addrs', cards, t.noAddresses),
    subTitle(t.locations),
    dataTable('tbl-locs', t.headers, rows),
  ];
}

/** A tenant may hold one address several times, each with an identity of its own. */
function placeKey({ companyName, houseNumber, street, city, postalCode }: CivicAddress): string {
  return [companyName, houseNumber, street, city, postalCode].join('|').toLowerCase();
}

function addressCard(address: CivicAddress, locations: readonly EmergencyLocation[]): string {
  const town = [words(address.postalCode, address.city), address.country].filter(Boolean).join(', ');
  const chips = locations.map(
    (location) => `<span class="chip">${h(labelOf(location))} <small>${h(location.assignedCount)}</small></span>`,
  );
  return [
    `<div class="addr"><span class="addr-i">${icon('pin')}</span><div class="addr-t">`,
    `<b>${h(address.companyName || address.description || R().em.address)}</b>`,
    `<span>${h(words(address.street, address.houseNumber) || '—')}</span><span>${h(town)}</span>`,
    chips.length > 0 ? `<div class="chips">${chips.join('')}</div>` : '',
    '</div></div>',
  ].join('');
}

function locationRow(location: EmergencyLocation, address: CivicAddress | undefined): string[] {
  return [
    h(labelOf(location)),
    dash(address && words(address.street, address.houseNumber, address.postalCode, address.city)),
    location.assignedCount > 0 ? `<b>${h(location.assignedCount)}</b>` : badge('neutral', '0'),
  ];
}

function labelOf({ description, location, identity }: EmergencyLocation): string {
  return description || location || identity;
}

function words(...parts: readonly (string | undefined)[]): string {
  return parts.filter(Boolean).join(' ');
}
