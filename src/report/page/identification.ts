import { APP_NAME, APP_VERSION } from '../../core/constants';
import { R } from '../../markup/language';
import type { Snapshot } from '../../snapshot/record';

export const PRODUCT_AND_VERSION = `${APP_NAME} v${APP_VERSION}`;

/** Stands between the items of a meta line. */
export const DOT = '<i class="dot"></i>';

export function tenantName({ tenantDomain, tenantId }: Snapshot): string {
  return tenantDomain || tenantId || R().signedInTenant;
}

/** What a reader must know of the data before the first figure. */
export function reservations({ partial }: Snapshot, isDemo = false): string[] {
  const t = R();
  return [...(isDemo ? [t.appendix.demoSource] : []), ...(partial ? [t.partialExport] : [])];
}
