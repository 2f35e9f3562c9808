import { sum } from '../../core/numbers';
import type { TraceGraph } from './engine/record';
import type { TraceKind, TracePack } from './pack/record';
import type { TraceTexts } from './texts';

// The ways into a pack besides typing, which the search tab and the report's overlay both offer.

export type ChipKey = keyof TraceTexts['chips'];

export type JumpKey = keyof TraceTexts['quick'];

/** The kinds that each chip lets through; none listed means all. */
export const CHIPS: Readonly<Record<ChipKey, readonly TraceKind[]>> = {
  all: [],
  number: ['number'],
  aa: ['aa'],
  cq: ['cq'],
  user: ['user'],
  external: ['external', 'voicemail', 'operator'],
  other: ['phone', 'disconnect', 'announcement', 'directory', 'unknown', 'none'],
};

export interface Jump {
  readonly key: JumpKey;
  readonly n: number;
  readonly warn: boolean;
}

/** Of the whole pack, whatever is searched. */
export interface TraceTotals {
  /** The chips worth showing. */
  readonly chips: readonly { readonly key: ChipKey; readonly n: number }[];
  readonly attention: number;
  readonly unreachable: number;
  /** The one node at which calls are ended, if any call is. */
  readonly callEnd?: string;
  /** The jump cards worth showing. */
  readonly jumps: readonly Jump[];
}

export function kindCounts({ nodes }: TracePack): Partial<Record<TraceKind, number>> {
  const counts: Partial<Record<TraceKind, number>> = {};
  for (const { kind } of nodes) counts[kind] = (counts[kind] ?? 0) + 1;
  return counts;
}

export function traceTotals({ pack, inn }: TraceGraph): TraceTotals {
  const counts = kindCounts(pack);
  const { number = 0, external = 0 } = counts;
  const attention = pack.nodes.filter(({ warn }) => warn).length;
  const unreachable = pack.nodes.filter(({ group }) => group === 'unused').length;
  const callEnd = pack.nodes.find(({ kind }) => kind === 'disconnect')?.ref;
  const chips = (Object.keys(CHIPS) as ChipKey[]).map((key) => ({
    key,
    n: key === 'all' ? pack.nodes.length : sum(CHIPS[key].map((kind) => counts[kind] ?? 0)),
  }));
  const jumps: Jump[] = [];
  if (number > 0) jumps.push({ key: 'numbers', n: number, warn: false });
  jumps.push({ key: 'attention', n: attention, warn: true });
  if (unreachable > 0) jumps.push({ key: 'unreachable', n: unreachable, warn: true });
  if (callEnd) jumps.push({ key: 'hangups', n: inn.get(callEnd)?.length ?? 0, warn: false });
  if (external > 0) jumps.push({ key: 'external', n: external, warn: false });
  return { chips: chips.filter(({ n }) => n > 0), attention, unreachable, callEnd, jumps };
}

/** The filters that a jump card sets. */
export function filtersOfJump(key: JumpKey): { chip: ChipKey; warn: boolean; unused: boolean } {
  const chip = key === 'numbers' ? 'number' : key === 'external' ? 'external' : 'all';
  return { chip, warn: key === 'attention', unused: key === 'unreachable' };
}
