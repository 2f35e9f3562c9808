/*
 * Turns the stored profiles into JSON text and takes such text in again. An import parses the
 * text, drops unsound fields from each item, skips items that are nameless or already known,
 * settles the ids and writes once at the end, so a refused text leaves the store untouched.
 * Accepted items join the very list that later items are compared with, which catches duplicates
 * within one file too.
 */
import { nowIso } from '../clock';
import { isLang } from '../languages';
import { mainT } from '../messages/main';
import { parseJson } from '../storage/storeFile';
import { entryOf, isRecord, isText, newId } from '../values';
import { type CustomerProfile, safeLogo } from './record';
import { readProfiles, writeProfiles } from './store';

/** An id becomes part of file names. */
const SAFE_ID = /^[A-Za-z0-9_-]{1,80}$/;

/**
 * The type demands a check for every field of `CustomerProfile`, so a field added there does not
 * compile until it has one here.
 */
const FIELD_CHECKS: Readonly<Record<keyof CustomerProfile, (value: unknown) => boolean>> = {
  id: isText,
  name: isText,
  tenantDomain: isText,
  tenantId: isText,
  contactName: isText,
  contactEmail: isText,
  notes: isText,
  logoDataUrl: (value) => safeLogo(value) !== undefined,
  favorite: (value) => typeof value === 'boolean',
  tags: (value) => Array.isArray(value) && value.every(isText),
  reportLanguage: isLang,
  timeZone: isText,
  lastExportAt: isText,
  lastExportStatus: isText,
  createdAt: isText,
  updatedAt: isText,
  callImport: isCallImportFolder,
};

export function exportProfilesJson(): string {
  return JSON.stringify(readProfiles(), null, 2);
}

/** Adds the customers of a profile export file that are not there yet. */
export function importProfilesJson(text: string): { imported: number; skipped: number } {
  const items = parseJson(text);
  if (!Array.isArray(items)) throw new Error(mainT().invalidProfileFile);
  const profiles = readProfiles();
  const now = nowIso();
  let imported = 0;
  // An item that is no object becomes an empty one and is skipped for want of a name, so it does
  // not stop the rest.
  for (const item of items.map(soundFields)) {
    if (!item.name || profiles.some((profile) => isSameCustomer(profile, item))) continue;
    // An unusable id costs the customer only that id, not the import.
    const id = item.id && isUsableId(item.id, profiles) ? item.id : newId();
    // `||` lets an empty `createdAt` count as absent. The fields after the spread override those
    // of the item.
    profiles.push({ ...item, id, name: item.name, createdAt: item.createdAt || now, updatedAt: now });
    imported++;
  }
  writeProfiles(profiles);
  return { imported, skipped: items.length - imported };
}

/** On Windows, ids that differ only in case would name one file. */
function isUsableId(id: string, profiles: readonly CustomerProfile[]): boolean {
  // Stored ids are not checked on reading, hence `String`: a missing or numeric one must not throw
  // here.
  return SAFE_ID.test(id) && profiles.every((other) => String(other.id).toLowerCase() !== id.toLowerCase());
}

/** Known fields of the wrong type are left out; fields of a later version pass. */
function soundFields(item: unknown): Partial<CustomerProfile> {
  if (!isRecord(item)) return {};
  // An unknown key has no check, so the call yields undefined and `?? true` keeps the field.
  return Object.fromEntries(Object.entries(item).filter(([key, value]) => entryOf(FIELD_CHECKS, key)?.(value) ?? true));
}

/**
 * The flag and the period may be absent or null, but a wrong type in either drops the whole
 * folder.
 */
function isCallImportFolder(value: unknown): boolean {
  return (
    isRecord(value) &&
    isText(value.path) &&
    typeof (value.tenantConfirmed ?? false) === 'boolean' &&
    typeof (value.periodHours ?? 0) === 'number'
  );
}

/**
 * An equal id is enough, even under another name. Without one, name and domain must both match.
 */
function isSameCustomer(profile: CustomerProfile, item: Partial<CustomerProfile>): boolean {
  if (item.id && profile.id === item.id) return true;
  return profile.name === item.name && domainOf(profile) === domainOf(item);
}

/**
 * Without a domain on either side, the name alone decides.
 */
function domainOf({ tenantDomain }: Partial<CustomerProfile>): string {
  return isText(tenantDomain) ? tenantDomain.toLowerCase() : '';
}
