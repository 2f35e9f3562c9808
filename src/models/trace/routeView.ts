import { groupBy } from '../../core/collections';
import type { PeriodFilter, PeriodKey } from '../circuit/model';
import type { InboundRoutes, TraceBranch, TraceGraph } from './engine/record';
import type { TraceEdge, TraceNode } from './pack/record';
import { count, fmt, type TraceTexts } from './texts';

// What is told of the routes to and from a node, which the search tab and the report's overlay both draw.

/** The inbound routes shown before the reader asks for all. */
export const INBOUND_PREVIEW = 8;
export const ORPHANS_SHOWN = 6;
export const AGENTS_SHOWN = 12;

/** Of one outbound walk; deeper levels are walked when the reader opens them. */
export const TREE_LEVELS = 2;

export function periodTone(edge: TraceEdge | undefined): PeriodKey | undefined {
  return edge?.periods?.[0];
}

/** When, or by which key, a call takes an edge. */
export interface EdgeCondition {
  readonly period?: PeriodKey;
  readonly keyCap?: string;
  readonly words: readonly string[];
  readonly tooltip: string;
}

/** None for the step from a dial-in number, which every call takes. */
export function edgeCondition(edge: TraceEdge, t: TraceTexts): EdgeCondition | undefined {
  if (edge.role === 'entry') return undefined;
  if (edge.role === 'agent') return { words: [t.rules.agent], tooltip: '' };
  const { when, key, hint, text } = edge;
  const keyWords = key && (key === 'auto' ? t.auto : fmt(t.key, { k: key }));
  return {
    period: periodTone(edge),
    keyCap: key === 'auto' ? '↻' : key,
    words: (key || hint || text ? [hint, text] : [when]).flatMap((word) => word || []),
    tooltip: [when, keyWords, hint, text].filter(Boolean).join(' · '),
  };
}

/** What an attendant's steps of one moment share. */
export interface StepLane {
  readonly when: string;
  readonly period: PeriodKey;
  readonly greet?: string;
}

export interface StepGroup {
  readonly lane?: StepLane;
  readonly steps: readonly TraceBranch[];
}

/** The next steps of a branch: an attendant's by moment, all others together. */
export function stepGroups({ pack, byRef }: TraceGraph, { ref, kids }: TraceBranch): StepGroup[] {
  const isAttendant = byRef.get(ref)?.kind === 'aa';
  const byMoment = groupBy(kids, (kid) => (isAttendant && pack.edges[kid.edge]?.when) || '');
  return [...byMoment].map(([when, steps]) => {
    const first = steps[0] && pack.edges[steps[0].edge];
    return when ? { lane: { when, period: periodTone(first) ?? 'open', greet: first?.greet }, steps } : { steps };
  });
}

/** Whether there is anything to draw below a branch. */
export function goesOn({ kids, agents, more }: TraceBranch): boolean {
  return more || kids.length + agents.length > 0;
}

/** What to say of a node from which the call goes nowhere. */
export function deadEndNote({ kind, warn }: TraceNode, t: TraceTexts): string {
  // One that really leads nowhere is flagged.
  if ((kind === 'number' || kind === 'unknown') && !warn) return t.nextNotCollected;
  if (kind === 'user') return t.endpointUser;
  return kind === 'aa' || kind === 'cq' || kind === 'number' ? t.nothingNext : t.endpoint;
}

/** What to say before the routes to a node. */
export interface ArrivalNote {
  readonly text: string;
  /** No call gets there. */
  readonly warn: boolean;
}

export function arrivalNote(
  node: TraceNode,
  { paths }: InboundRoutes,
  period: PeriodFilter,
  t: TraceTexts,
): ArrivalNote | undefined {
  if (node.kind === 'number') return { text: t.entryItself, warn: false };
  const direct = ownNumberNote(node, t);
  if (paths.length > 0) return direct ? { text: direct, warn: false } : undefined;
  const isAnyTime = period === 'all';
  if (!direct) return { text: isAnyTime ? t.noInbound : t.noInboundPeriod, warn: true };
  return { text: `${direct} ${isAnyTime ? t.noOther : t.noOtherPeriod}`, warn: false };
}

/** A person's own number needs no route. Without its extension it can be the main number, which leads elsewhere. */
export function ownNumberNote({ kind, numbers = [], line }: TraceNode, t: TraceTexts): string | undefined {
  const own = line ? [line, ...numbers.filter((number) => !line.startsWith(number))] : numbers;
  return kind === 'user' && own.length > 0 ? fmt(t.ownNumber, { n: own.join(', ') }) : undefined;
}

export interface RouteFigure {
  readonly key: keyof TraceTexts['stats'];
  readonly n: number;
  /** Follows the number where there are more. */
  readonly plus: '' | '+';
  readonly word: string;
}

export function routeFigures({ numbers, paths, truncated }: InboundRoutes, tree: TraceBranch, { stats }: TraceTexts) {
  const figure = (key: RouteFigure['key'], n: number, plus: RouteFigure['plus'] = ''): RouteFigure => ({
    key,
    n,
    plus,
    word: count(stats[key], n + plus),
  });
  return [
    figure('numbers', numbers),
    figure('routes', paths.length, truncated ? '+' : ''),
    figure('next', tree.kids.length),
  ] as const;
}
