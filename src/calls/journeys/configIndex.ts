import { norm } from '../../core/text';
import type { AutoAttendant, CallQueue, ResourceAccount, Snapshot } from '../../snapshot/record';

export interface ConfigIndexEntry {
  readonly kind: 'aa' | 'cq';
  readonly identity: string;
}

/** Finds a tenant's attendants and queues under any of the names that call records give them. */
export interface ConfigIndex {
  readonly byKey: Map<string, ConfigIndexEntry>;
  /** An attendant and a queue can share a name, and a record's column tells which of them it names. */
  readonly ofKind: Readonly<Record<ConfigIndexEntry['kind'], Map<string, ConfigIndexEntry>>>;
  readonly byGuid: Map<string, ConfigIndexEntry>;
}

const KIND_OF_ASSOCIATION: Partial<Record<ResourceAccount['associatedType'], ConfigIndexEntry['kind']>> = {
  AutoAttendant: 'aa',
  CallQueue: 'cq',
};

export function emptyConfigIndex(): ConfigIndex {
  return { byKey: new Map(), ofKind: { aa: new Map(), cq: new Map() }, byGuid: new Map() };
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

function addKeys({ byKey, ofKind }: ConfigIndex, entry: ConfigIndexEntry, names: readonly string[]): void {
  for (const key of names.map(norm).filter(Boolean)) {
    for (const keys of [byKey, ofKind[entry.kind]]) if (!keys.has(key)) keys.set(key, entry);
  }
}

/** Of namesakes, the one of that kind. */
export function lookup(
  index?: ConfigIndex,
  text?: string,
  kind?: ConfigIndexEntry['kind'],
): ConfigIndexEntry | undefined {
  const key = norm(text);
  if (!index || !key) return undefined;
  const find = (name: string) => (kind && index.ofKind[kind].get(name)) ?? index.byKey.get(name);
  return index.byGuid.get(key) ?? find(key) ?? find(usernameOf(key));
}

/** The user part of a UPN, in lower case. */
export function usernameOf(text?: string): string {
  const upn = norm(text);
  const at = upn.indexOf('@');
  return at < 0 ? upn : upn.slice(0, at);
}
