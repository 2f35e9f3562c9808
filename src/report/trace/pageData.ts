/*
 * Gathers a trace pack, its texts and the finished icon markup into one JSON string for a page to
 * carry. Icon names are swapped for drawings before serialising, so the data holds markup and no
 * names to look up.
 */
import { type IconName, icon, PERIOD_ICON } from '../../markup/icons';
import type { PeriodKey } from '../../models/circuit/model';
import type { TraceKind, TracePack } from '../../models/trace/pack/record';
import type { TraceTexts } from '../../models/trace/texts';

/** All that the overlay knows, written into the page as JSON. */
export interface TracePageData {
  readonly pack: TracePack;
  readonly t: TraceTexts;
  /** Inline SVG. */
  readonly icons: {
    readonly kinds: Readonly<Record<TraceKind, string>>;
    readonly periods: Readonly<Record<PeriodKey, string>>;
    readonly ui: Readonly<Record<keyof typeof UI_ICON, string>>;
  };
}

/**
 * The type check demands an entry for each TraceKind, so a new kind does not compile until it has
 * an icon.
 */
export const KIND_ICON = {
  number: 'phone',
  aa: 'menu',
  cq: 'users',
  user: 'user',
  external: 'globe',
  voicemail: 'voicemail',
  operator: 'user',
  disconnect: 'fail',
  announcement: 'mic',
  directory: 'user',
  unknown: 'alert',
  none: 'info',
  phone: 'hash',
} as const satisfies Record<TraceKind, IconName>;

const UI_ICON = {
  search: 'search',
  arrow: 'arrow',
  back: 'back',
  copy: 'copy',
  check: 'check',
  alert: 'alert',
  loop: 'loop',
  chevron: 'chevron',
  x: 'x',
  scan: 'scan',
} as const;

/** Holds no "<", so no name can end the element around it. */
export function pageDataJson(pack: TracePack, t: TraceTexts): string {
  // The spread comes first, so this arrow replaces the plain one that drawn made.
  const ui = { ...drawn(UI_ICON), arrow: icon('arrow', 'tx-arr') };
  const data: TracePageData = { pack, t, icons: { kinds: drawn(KIND_ICON), periods: drawn(PERIOD_ICON), ui } };
  // In JSON a "<" can only stand inside a string, where the escape parses back to the same
  // character.
  return JSON.stringify(data).replaceAll('<', '\\u003c');
}

function drawn<Key extends string>(names: Readonly<Record<Key, IconName>>): Record<Key, string> {
  const entries = Object.entries<IconName>(names).map(([key, name]) => [key, icon(name)]);
  return Object.fromEntries(entries);
}
