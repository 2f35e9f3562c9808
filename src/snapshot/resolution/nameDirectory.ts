import { stripAccents } from '../../core/text';
import { extractGuid, GUID_RE } from '../parsing/readers';

export interface DirectoryHit {
  readonly name: string;
  /** Stored in the snapshot as it is, whatever the language. */
  readonly kind: string;
}

const ROLE_PREFIXES = /^(?:(?:aa|cq|groep|hoofdnummer|parlofoon)\s*-?\s*)+/;
const SHORT_CODE = /^\d{1,3}$/;
const GUID_LENGTH = 36;
const UNASSIGNED = 'unassigned';

/** What is left of a name without its role, so that "AA - Réception" and "Reception" meet. */
export function normalizeLookupName(name: string): string {
  return stripAccents(name.toLowerCase())
    .replace(ROLE_PREFIXES, '')
    .replace(/[^a-z0-9]+/g, '');
}

export function isUnassigned(target: string): boolean {
  return target.toLowerCase() === UNASSIGNED;
}

export function looksLikeId(text?: string): boolean {
  return text !== undefined && (GUID_RE.test(text) || SHORT_CODE.test(text));
}

/** The GUID within a longer id, such as a distinguished name. */
function guidInside(id: string): string | undefined {
  return id.length > GUID_LENGTH ? extractGuid(id) : undefined;
}

/** Every named object of a snapshot, by id and by name. Under one key, the last one added wins. */
export class NameDirectory {
  private readonly byId = new Map<string, DirectoryHit>();
  private readonly byName = new Map<string, DirectoryHit>();
  /** Not yet in `byName`: nearly every search is for an id, and making slugs of all users' names is dear. */
  private readonly unindexed: DirectoryHit[] = [];

  add(id: string | undefined, name: string | undefined, kind: string): void {
    this.addUnder([id], name, kind);
  }

  /** Adds an object that goes by several ids. */
  addUnder(ids: readonly (string | undefined)[], name: string | undefined, kind: string): void {
    if (!name) return;
    const hit = { name, kind };
    for (const id of ids) {
      if (!id) continue;
      const key = id.toLowerCase();
      this.byId.set(key, hit);
      const guid = guidInside(key);
      if (guid) this.byId.set(guid, hit);
    }
    this.unindexed.push(hit);
  }

  resolve(raw?: string): DirectoryHit | undefined {
    const key = raw?.trim().toLowerCase();
    if (!key || key === UNASSIGNED) return undefined;
    return this.byId.get(guidInside(key) ?? key) ?? this.byId.get(key) ?? this.named(key);
  }

  private named(key: string): DirectoryHit | undefined {
    for (const hit of this.unindexed.splice(0)) {
      this.byName.set(hit.name.toLowerCase(), hit);
      const slug = normalizeLookupName(hit.name);
      if (slug) this.byName.set(slug, hit);
    }
    return this.byName.get(key) ?? this.byName.get(normalizeLookupName(key));
  }
}

/** A target as people can read it; none for the codes that stand for "no target". An unknown id stays as it is. */
export function prettyTarget(raw: string | undefined, directory: NameDirectory): string | undefined {
  if (!raw || raw === '0' || raw === 'Disconnect' || isUnassigned(raw)) return undefined;
  return directory.resolve(raw)?.name ?? (SHORT_CODE.test(raw) ? undefined : raw);
}
