import { norm } from '../../core/text';
import type { AutoAttendant, CallQueue, ResourceAccount, Snapshot } from '../../snapshot/record';

export interface ConfigIndexEntry {
  readonly kind: 'aa' | 'cq';
  readonly identity: string;
}

/** Finds a tenant's attendants and queues under any of the names that call records give them. */
export interface ConfigIndex {
  readonly byKey: Map<string, ConfigIndexEntry>;
  readonly byGuid: Map<string, ConfigIndexEntry>;
}

const KIND_OF_ASSOCIATION: Partial<Record<ResourceAccount['associatedType'], ConfigIndexEntry['kind']>> = {
  AutoAttendant: 'aa',
  CallQueue: 'cq',
};

export function emptyConfigIndex(): ConfigIndex {
  return { byKey: new Map(), byGuid: new Map() };
}

/** The first claim on a name wins: attendants, then queues, then the tenant's resource accounts. */
export function configIndex(snapshot?: Snapshot): ConfigIndex {
  const index = emptyConfigIndex();
  for (const attendant of snapshot?.autoAttendants ?? []) addApplication(index, 'aa', attendant);
  for (const queue of snapshot?.callQueues ?? []) addApplication(index, 'cq', queue);
  for (const { associatedType, associatedId, userPrincipalName: upn } of snapshot?.resourceAccounts ?? []) {
    const kind = KIND_OF_ASSOCIATION[associatedType];
    if (kind && associatedId) addKeys(index, { kind, identity: associatedId }, [upn, usernameOf(upn)]);
  }
  return index;
}

function addApplication(index: ConfigIndex, kind: ConfigIndexEntry['kind'], app: AutoAttendant | CallQueue): void {
  const entry = { kind, identity: app.identity };
  index.byGuid.set(app.identity.toLowerCase(), entry);
  addKeys(index, entry, [app.name]);
  for (const { upn, name } of app.resourceAccounts ?? []) addKeys(index, entry, [upn, usernameOf(upn), name]);
}

function addKeys({ byKey }: ConfigIndex, entry: ConfigIndexEntry, names: readonly string[]): void {
  for (const key of names.map(norm)) if (key && !byKey.has(key)) byKey.set(key, entry);
}

export function lookup(index?: ConfigIndex, text?: string): ConfigIndexEntry | undefined {
  const key = norm(text);
  if (!index || !key) return undefined;
  return index.byGuid.get(key) ?? index.byKey.get(key) ?? index.byKey.get(usernameOf(key));
}

/** The user part of a UPN, in lower case. */
export function usernameOf(text?: string): string {
  const upn = norm(text);
  const at = upn.indexOf('@');
  return at < 0 ? upn : upn.slice(0, at);
}
