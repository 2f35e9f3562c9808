import { asArray, isRecord } from '../../core/values';

// Cmdlet output is loosely shaped: a property comes under several spellings, as a text, a record or a list, or not at all.

/** The properties of one object that a cmdlet returned. */
export type CmdletRecord = Readonly<Record<string, unknown>>;

export const GUID_RE = /[0-9a-f]{8}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{12}/i;

const NAMING_PROPERTIES = ['DisplayName', 'Name', 'Identity', 'UserPrincipalName', 'SimpleName', 'Id', 'Value'];

export function rec(value: unknown): CmdletRecord {
  return typeof value === 'object' && value !== null ? (value as CmdletRecord) : {};
}

/** The value as a record, unless it has no property at all. */
export function filledRecord(value: unknown): CmdletRecord | undefined {
  const record = rec(value);
  return Object.keys(record).length > 0 ? record : undefined;
}

function isPresent(value: unknown): boolean {
  return value !== undefined && value !== null && value !== '';
}

function valueIgnoringCase(record: CmdletRecord, name: string): unknown {
  for (const key in record) {
    if (key.length !== name.length) continue;
    if (key === name || key.toLowerCase() === name.toLowerCase()) return record[key];
  }
  return undefined;
}

/** The first of the properties that has a value; each name is tried as it is spelled, then ignoring case. */
export function pick(record: unknown, ...names: string[]): unknown {
  return firstPresent(record, names);
}

// The readers hand their names on as a list: spreading them again costs dearly over a large tenant's million reads.
function firstPresent(record: unknown, names: readonly string[]): unknown {
  if (!isRecord(record)) return undefined;
  for (const name of names) {
    const exact = record[name];
    if (isPresent(exact)) return exact;
    const other = valueIgnoringCase(record, name);
    if (isPresent(other)) return other;
  }
  return undefined;
}

export function displayStr(value: unknown): string {
  if (typeof value === 'string') return value;
  if (value === undefined || value === null) return '';
  if (Array.isArray(value)) return value.map(displayStr).filter(Boolean).join(', ');
  if (!isRecord(value)) return String(value);
  for (const property of NAMING_PROPERTIES) {
    const text = displayStr(value[property]);
    if (text) return text;
  }
  return '';
}

export function str(record: unknown, ...names: string[]): string {
  return displayStr(firstPresent(record, names));
}

export function optionalStr(record: unknown, ...names: string[]): string | undefined {
  return displayStr(firstPresent(record, names)) || undefined;
}

export function bool(record: unknown, ...names: string[]): boolean | undefined {
  const value = firstPresent(record, names);
  if (value === undefined) return undefined;
  return typeof value === 'string' ? value.toLowerCase() === 'true' : Boolean(value);
}

export function num(record: unknown, ...names: string[]): number | undefined {
  const value = firstPresent(record, names);
  if (value === undefined || isRecord(value)) return undefined;
  const number = Number(Array.isArray(value) ? displayStr(value) : value);
  return Number.isFinite(number) ? number : undefined;
}

/** PowerShell writes a list of one as that one value. */
export function list(record: unknown, ...names: string[]): unknown[] {
  return asArray(firstPresent(record, names));
}

export function strList(record: unknown, ...names: string[]): string[] {
  return asArray(firstPresent(record, names)).map(displayStr);
}

export function extractGuid(text?: string | null): string | undefined {
  return text ? GUID_RE.exec(text)?.[0].toLowerCase() : undefined;
}

/** Where a call goes: the target's name when the cmdlet gives one, else its id. */
export function stringifyTarget(value: unknown): string | undefined {
  if (!value) return undefined;
  if (typeof value === 'string' || typeof value === 'number') return String(value);
  return (
    optionalStr(value, 'DisplayName', 'Name', 'UserPrincipalName', 'Uri') ??
    optionalStr(value, 'Id', 'Identity', 'EntityId', 'ObjectId')
  );
}
