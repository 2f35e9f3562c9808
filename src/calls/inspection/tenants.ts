import { distinct } from '../../core/collections';
import { headerKey } from '../csv/headerKey';
import { type CallTable, cellOf } from '../dataset/table';
import type { SourceId } from '../sources/profile';

const TENANT_HEADER_KEYS = ['tenant id', 'tenantid'];

/** The tenants that a table names, in lower case. No profile maps a tenant column, so its header is enough. */
export function fileTenantsOf(table: CallTable, mappedColumn?: number): string[] {
  const column = mappedColumn ?? table.headers.findIndex((header) => TENANT_HEADER_KEYS.includes(headerKey(header)));
  return column < 0 ? graphTenants(table) : tenantIds(table.rows.map((row) => cellOf(row, column)));
}

export function graphTenants({ graphExtra = [] }: CallTable): string[] {
  return tenantIds(
    graphExtra
      .flatMap(({ participants, sessions }) => [
        ...participants,
        ...sessions.flatMap(({ caller, callee }) => [caller, callee]),
      ])
      .map((party) => party?.tenantId ?? ''),
  );
}

/** Whether a file that names these tenants can be the customer's. */
export function tenantsFit(tenants: readonly string[], source: SourceId, customerTenant: string | undefined): boolean {
  const expected = customerTenant?.toLowerCase();
  // A call record also names the tenants of its guests.
  return !expected || (tenants.includes(expected) && (tenants.length === 1 || source === 'graph-call-record'));
}

function tenantIds(texts: readonly string[]): string[] {
  return distinct(texts.map((text) => text.toLowerCase())).filter(Boolean);
}
