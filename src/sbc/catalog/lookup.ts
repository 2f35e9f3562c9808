import { lc } from '../../core/text';
import { foldTableName } from '../reading/syntax';
import { CATALOG } from './catalog';
import type { TableSpec } from './entry';

export interface CatalogEntry {
  /** As the catalogue writes it. */
  readonly name: string;
  readonly spec: TableSpec;
}

const ENTRIES = new Map(Object.entries(CATALOG).map(([name, spec]) => [foldTableName(name), { name, spec }]));

/** The entry of a table, whatever letter case and blanks the file writes its name with. */
export function specFor(table: string): CatalogEntry | undefined {
  return ENTRIES.get(foldTableName(table));
}

/** The value of the map's first own key that equals the given one, ignoring case. */
export function lookupCi<Value>(map: Readonly<Record<string, Value>> | undefined, key: string): Value | undefined {
  if (!map) return undefined;
  const wanted = lc(key);
  const found = Object.keys(map).find((candidate) => lc(candidate) === wanted);
  return found === undefined ? undefined : map[found];
}
