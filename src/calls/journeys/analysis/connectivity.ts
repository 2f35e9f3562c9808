/*
 * Counts a snapshot's phone numbers by type, and its gateways, to tell which ways to the telephone
 * network are set up.
 */
import { groupBy } from '../../../core/collections';
import type { Snapshot } from '../../../snapshot/record';

/** The tenant's numbers per way to the telephone network (Direct Routing, Calling Plan, Operator Connect), and its SBCs. */
export interface ConfiguredConnectivity {
  /**
   * False without a snapshot. The counts are then 0 as well, so read this before taking a 0 to
   * mean that nothing is configured.
   */
  readonly known: boolean;
  readonly dr: number;
  readonly cp: number;
  readonly oc: number;
  readonly gateways: number;
}

export function configuredConnectivity(snapshot?: Snapshot): ConfiguredConnectivity {
  // Case and spaces are dropped, so "Direct Routing" and "DirectRouting" both count under
  // `directrouting`.
  const byType = groupBy(snapshot?.phoneNumbers ?? [], ({ numberType }) =>
    numberType?.toLowerCase().replace(/\s/g, ''),
  );
  const count = (type: string) => byType.get(type)?.length ?? 0;
  return {
    known: snapshot !== undefined,
    dr: count('directrouting'),
    cp: count('callingplan'),
    oc: count('operatorconnect'),
    gateways: snapshot?.gateways?.length ?? 0,
  };
}

export function configuredConnectivityLite(snapshot: Snapshot): { readonly dr: boolean } {
  const { dr, gateways } = configuredConnectivity(snapshot);
  // Either one suffices, as a gateway can be set up before any number is assigned.
  return { dr: dr > 0 || gateways > 0 };
}
