import type { ReportSection } from '../../core/settings/reportOptions';
import { norm } from '../../core/text';
import type { SnapshotChange } from './record';

type FieldValue = string | number | undefined;

export type LabelledPair = readonly [label: string, older: FieldValue, newer: FieldValue];

/** Order does not matter, repeats do. */
export function sameSet(left: readonly string[] = [], right: readonly string[] = []): boolean {
  if (left.length !== right.length) return false;
  const sortedRight = right.map(norm).sort();
  return left
    .map(norm)
    .sort()
    .every((text, index) => text === sortedRight[index]);
}

/** A no-break space keeps the "; " in a name such as "Maes; Jef" from being read as the end of a difference. */
export function inOnePart(text: string): string {
  return text.replaceAll('; ', ';\u00a0');
}

export function describePair([label, older, newer]: LabelledPair): string {
  const shown = (value: FieldValue) => inOnePart(String(value ?? '')) || '—';
  return `${label}: ${shown(older)} → ${shown(newer)}`;
}

export function joinDetails(parts: readonly (string | false | undefined)[]): string | undefined {
  return parts.filter(Boolean).join('; ') || undefined;
}

/** Describes the pairs that differ; nothing when none does. */
export function compact(pairs: readonly LabelledPair[]): string | undefined {
  return joinDetails(pairs.filter(([, older, newer]) => norm(older) !== norm(newer)).map(describePair));
}

/** Appends the added and changed items in the newer list's order, then the removed ones in the older list's. */
export function diffList<Item>(
  changes: SnapshotChange[],
  section: ReportSection,
  older: readonly Item[] | undefined,
  newer: readonly Item[] | undefined,
  identityOf: (item: Item) => string,
  labelOf: (item: Item) => string,
  detailsOf: (older: Item, newer: Item) => string | undefined,
): void {
  const before = byIdentity(older, identityOf);
  const after = byIdentity(newer, identityOf);
  const naming = (item: Item) => ({ identity: identityOf(item), label: labelOf(item) });
  for (const [key, item] of after) {
    const previous = before.get(key);
    if (previous === undefined) {
      changes.push({ section, kind: 'added', ...naming(item) });
      continue;
    }
    const details = detailsOf(previous, item);
    if (details) changes.push({ section, kind: 'changed', ...naming(item), details });
  }
  for (const [key, item] of before) {
    if (!after.has(key)) changes.push({ section, kind: 'removed', ...naming(item) });
  }
}

/** Of two items with one identity the later wins. A snapshot of an older version may lack the list. */
function byIdentity<Item>(items: readonly Item[] | undefined, identityOf: (item: Item) => string): Map<string, Item> {
  const index = new Map(items?.map((item) => [norm(identityOf(item)), item]));
  index.delete('');
  return index;
}
