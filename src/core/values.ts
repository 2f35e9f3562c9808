/** A record while it is being built: the same fields, writable. */
export type Draft<T> = T extends object ? { -readonly [Key in keyof T]: Draft<T[Key]> } : T;

export function newId(): string {
  return crypto.randomUUID();
}

export function asArray<T>(value: T | readonly T[] | null | undefined): T[] {
  if (value === undefined || value === null) return [];
  return (Array.isArray(value) ? value : [value]) as T[];
}

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

export function isText(value: unknown): value is string {
  return typeof value === 'string';
}

/** The value of a JSON text; nothing when it is no JSON. */
export function parseOrNothing(json: string): unknown {
  try {
    return JSON.parse(json);
  } catch {
    return undefined;
  }
}

/** Looks up a key from outside, so that "constructor" or "__proto__" finds nothing. */
export function entryOf<Value>(table: Readonly<Record<string, Value>>, key: string | undefined): Value | undefined {
  return key !== undefined && Object.hasOwn(table, key) ? table[key] : undefined;
}

/** Drops the fields that have no value; stored records leave those out. */
export function definedFields<T extends object>(record: T): T {
  // A plain loop: the call journeys run this millions of times.
  const kept = {} as T;
  for (const key in record) {
    const value = record[key];
    if (value !== undefined && key !== '__proto__') kept[key] = value;
  }
  return kept;
}

/** Ends a switch over a union: the compiler refuses the call while a case is missing. */
export function assertNever(value: never): never {
  throw new Error(`Unhandled case: ${JSON.stringify(value)}`);
}
