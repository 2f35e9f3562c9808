/*
 * Keeps the customer profiles as one list in profiles.json. This module holds no copy: each
 * operation reads the whole list, and a change writes the whole list back, so a list held across
 * another change would undo that change when written. An update replaces the entry at its own
 * index and a new profile goes to the end, which preserves the order of the file; `listProfiles`
 * sorts only what it returns.
 */
import { join } from 'node:path';
import { nowIso } from '../clock';
import { isLang } from '../languages';
import { userDataFolder } from '../storage/folders';
import { readListStore, writeStore } from '../storage/storeFile';
import { definedFields, newId } from '../values';
import type { CustomerProfile } from './record';

/**
 * Exclusive: a zone of 63 characters is kept, one of 64 is dropped.
 */
const TIME_ZONE_LENGTH_LIMIT = 64;

function profilesPath(): string {
  return join(userDataFolder(), 'profiles.json');
}

/** In the order of the file, which is the order in which they were added. */
export function readProfiles(): CustomerProfile[] {
  return readListStore(profilesPath());
}

/**
 * The list must be complete, as a profile that is not in it is gone from the file.
 */
export function writeProfiles(profiles: readonly CustomerProfile[]): void {
  writeStore(profilesPath(), profiles);
}

export function listProfiles(): CustomerProfile[] {
  // Comparing code units would put "acme" and "École" after "Zulu"; the collator gives acme,
  // École, Fox, Zulu.
  const { compare } = new Intl.Collator('nl');
  // Whatever the type says, the file can hold a profile without a name; it sorts as an empty one,
  // so first.
  return readProfiles().sort((left, right) => compare(left.name ?? '', right.name ?? ''));
}

export function getProfile(id: string): CustomerProfile | undefined {
  return readProfiles().find((profile) => profile.id === id);
}

/** Updates the profile with the input's id, or creates one. A field given without a value is removed. */
export function upsertProfile(input: Partial<CustomerProfile>): CustomerProfile {
  const profiles = readProfiles();
  const now = nowIso();
  const stored = input.id ? profiles.find(({ id }) => id === input.id) : undefined;
  // The later spread wins, so the input goes over the stored fields and the new time over both. An
  // update takes the input's fields unchecked, where a creation selects them.
  const saved = stored ? definedFields({ ...stored, ...input, updatedAt: now }) : newProfile(input, now);
  writeProfiles(stored ? profiles.with(profiles.indexOf(stored), saved) : [...profiles, saved]);
  return saved;
}

export function deleteProfile(id: string): boolean {
  const profiles = readProfiles();
  const remaining = profiles.filter((profile) => profile.id !== id);
  // An unchanged length means that no profile had this id, and the file is left alone.
  if (remaining.length === profiles.length) return false;
  writeProfiles(remaining);
  return true;
}

/** Marks the end of an export; the customer may have been deleted while it ran. */
export function touchProfileExport(id: string, status: 'success' | 'partial'): void {
  const profiles = readProfiles();
  const stored = profiles.find((profile) => profile.id === id);
  // Going on would be harmful: `indexOf` would give -1, and `with(-1, …)` replaces the last
  // profile.
  if (!stored) return;
  const now = nowIso();
  const touched = { ...stored, lastExportAt: now, lastExportStatus: status, updatedAt: now };
  writeProfiles(profiles.with(profiles.indexOf(stored), touched));
}

/**
 * Picks the fields by name, so unknown keys and `callImport` stay behind, and the id and times of
 * the input are ignored. What is missing or refused becomes undefined and is left out, while
 * `favorite: false` remains.
 */
function newProfile(input: Partial<CustomerProfile>, now: string): CustomerProfile {
  const { reportLanguage, timeZone } = input;
  return definedFields({
    id: newId(),
    name: input.name ?? '',
    tenantDomain: input.tenantDomain,
    tenantId: input.tenantId,
    contactName: input.contactName,
    contactEmail: input.contactEmail,
    notes: input.notes,
    logoDataUrl: input.logoDataUrl,
    favorite: input.favorite,
    tags: input.tags,
    reportLanguage: isLang(reportLanguage) ? reportLanguage : undefined,
    timeZone: typeof timeZone === 'string' && timeZone.length < TIME_ZONE_LENGTH_LIMIT ? timeZone : undefined,
    lastExportAt: input.lastExportAt,
    lastExportStatus: input.lastExportStatus,
    createdAt: now,
    updatedAt: now,
  });
}
