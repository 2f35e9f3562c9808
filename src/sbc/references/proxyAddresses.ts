/*
 * Builds the addresses of each proxy set out of rows whose references have already been followed.
 * A row leads to its proxy set and perhaps to an SRV row, whose numbered columns become the nested
 * targets. Cutting the port off an address is kept apart, because resolving references needs it
 * too.
 */
import { appendTo } from '../../core/collections';
import { definedFields } from '../../core/values';
import { field, target, val } from '../accessors';
import type { SbcImport, SbcObject, SbcProxyAddress, SbcSrvRecord, SbcSrvTarget } from '../record';

/**
 * Slot 2 stands for the columns `Dns2`, `Port2`, `Priority2` and `Weight2`.
 */
const SRV_SLOTS = [1, 2, 3];

/** An address without its port. More than one colon outside brackets makes it a bare IPv6 address. */
export function hostOf(address: string): string {
  const text = address.trim();
  // A bracket that is never closed gives an empty host: `indexOf` answers -1, so the slice ends at
  // 0.
  if (text.startsWith('[')) return text.slice(0, text.indexOf(']') + 1);
  const colon = text.indexOf(':');
  return colon >= 0 && colon === text.lastIndexOf(':') ? text.slice(0, colon) : text;
}

export function srvTargets(row: SbcObject): SbcSrvRecord {
  const transport = field(row, 'TransportType');
  return definedFields({
    id: row.id,
    transport: transport?.state === 'value' ? transport.text : undefined,
    transportLabel: transport?.enumLabel,
    targets: SRV_SLOTS.flatMap((slot) => srvTarget(row, slot) ?? []),
  });
}

function srvTarget(row: SbcObject, slot: number): SbcSrvTarget | undefined {
  const host = val(row, `Dns${slot}`);
  // A slot without a host is dropped by the `flatMap` above, even if it has a port.
  if (host === undefined) return undefined;
  return definedFields({
    host,
    port: val(row, `Port${slot}`),
    priority: val(row, `Priority${slot}`),
    weight: val(row, `Weight${slot}`),
  });
}

/** The addresses of each proxy set, from `ProxyIp` rows whose references are resolved. */
export function gatherProxyAddresses(
  rows: readonly SbcObject[],
  objects: SbcImport['objects'],
): SbcImport['proxyAddresses'] {
  const addresses = new Map<string, SbcProxyAddress[]>();
  for (const row of rows) {
    const proxySet = target({ objects }, row, 'ProxySetId');
    // A row that leads to no proxy set is left out. Within a set the addresses keep the order of
    // `rows`.
    if (proxySet) appendTo(addresses, proxySet.id, proxyAddress(row, target({ objects }, row, 'IpAddress')));
  }
  return Object.fromEntries(addresses);
}

function proxyAddress(row: SbcObject, srvRow: SbcObject | undefined): SbcProxyAddress {
  const transport = field(row, 'TransportType');
  return definedFields({
    id: row.id,
    address: field(row, 'IpAddress')?.text ?? '',
    transport: transport?.text ?? '',
    transportLabel: transport?.enumLabel,
    line: row.line,
    srv: srvRow && srvTargets(srvRow),
  });
}
