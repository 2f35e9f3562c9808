/*
 * Turns an icon name into an inline SVG string. The drawings hold just the inner shapes, their
 * keys define which names exist, and one function wraps a chosen drawing in the shared svg
 * element. The lookup tables translate node kinds, periods, severities and kinds of change into
 * those names, so the compiler rejects a table that points to a drawing that does not exist.
 * Callers first look up a name in the table that fits their diagram and then pass it on to be
 * drawn.
 */
import { entryOf } from '../core/values';
import type { ChangeKind } from '../snapshot/comparison/record';
import type { Severity } from '../snapshot/record';
import { h } from './escape';

/**
 * Spans 2.5 to 21.5 on both axes. With a stroke of 2 the ink reaches from 1.5 to 22.5, so the
 * outline is not clipped by the 24 by 24 view box.
 */
const DISC = '<circle cx="12" cy="12" r="9.5"/>';
/**
 * The shoulders end at x = 15.5, which leaves the right side free: "users" puts a second figure
 * there and "userx" a cross.
 */
const PERSON_AT_LEFT = '<circle cx="9" cy="8" r="3.75"/><path d="M2.5 20.5a6.5 5.5 0 0 1 13 0"/>';

/** Strokes on a 24 by 24 grid. */
export const ICONS = {
  phone:
    '<path d="M5 3h3.5l2 5L8 10a13 13 0 0 0 6 6l2-2.5 5 2V19a2 2 0 0 1-2 2C10.5 20.5 3.5 13.5 3 5a2 2 0 0 1 2-2z"/>',
  clock: `${DISC}<path d="M12 6.5V12l3.5 2.5"/>`,
  layers: '<path d="M12 3l9 4.5-9 4.5-9-4.5zM3 12l9 4.5 9-4.5M3 16.5l9 4.5 9-4.5"/>',
  users: `${PERSON_AT_LEFT}<path d="M16 4.5a3.75 3.75 0 0 1 0 7M18.5 15.8a5.5 5.5 0 0 1 3 4.7"/>`,
  user: '<circle cx="12" cy="7.5" r="4"/><path d="M4.5 21a7.5 6 0 0 1 15 0"/>',
  userx: `${PERSON_AT_LEFT}<path d="M17 8l4.5 4.5M21.5 8L17 12.5"/>`,
  music: '<circle cx="6.5" cy="18" r="2.5"/><circle cx="17.5" cy="16" r="2.5"/><path d="M9 18V5.5l11-2V16"/>',
  route:
    '<circle cx="5.5" cy="19" r="2.5"/><circle cx="18.5" cy="5" r="2.5"/><path d="M8 19h8.5a3.5 3.5 0 0 0 0-7h-9a3.5 3.5 0 0 1 0-7H16"/>',
  check: `${DISC}<path d="M8 12.5l2.75 2.75L16 9.5"/>`,
  alert: '<path d="M12 3l10 17.5H2zM12 10v3.75M12 17.25v.01"/>',
  fail: `${DISC}<path d="M9 9l6 6M15 9l-6 6"/>`,
  server:
    '<rect x="3" y="3" width="18" height="7.5" rx="2"/><rect x="3" y="13.5" width="18" height="7.5" rx="2"/><path d="M7 6.75h.01M7 17.25h.01"/>',
  pin: '<path d="M12 22c-4.5-4-7.5-7.75-7.5-12a7.5 7.5 0 0 1 15 0c0 4.25-3 8-7.5 12z"/><circle cx="12" cy="10" r="2.5"/>',
  calendar: '<rect x="3.5" y="5" width="17" height="16" rx="2"/><path d="M8 2.5v4M16 2.5v4M3.5 10.5h17"/>',
  mic: '<rect x="9" y="2.5" width="6" height="11.5" rx="3"/><path d="M5.5 11a6.5 6.5 0 0 0 13 0M12 17.5v4"/>',
  globe: `${DISC}<path d="M2.5 12h19M12 2.5c5.5 5 5.5 14 0 19-5.5-5-5.5-14 0-19z"/>`,
  hash: '<path d="M10 3.5l-2.5 17M16.5 3.5l-2.5 17M4.5 9h16M3.5 15h16"/>',
  grid: '<path d="M3.5 3.5H10V10H3.5zM14 3.5h6.5V10H14zM3.5 14H10v6.5H3.5zM14 14h6.5v6.5H14z"/>',
  shield: '<path d="M12 2.5l8 3V12c0 4.5-3.25 7.75-8 9.5-4.75-1.75-8-5-8-9.5V5.5z"/>',
  menu: '<path d="M4 6h16M4 12h16M4 18h10"/>',
  arrow: '<path d="M4.5 12h15M13.5 6l6 6-6 6"/>',
  info: `${DISC}<path d="M12 11.5v5M12 7.75v.01"/>`,
  sun: '<circle cx="12" cy="12" r="4"/><path d="M12 2.5v2M12 19.5v2M2.5 12h2M19.5 12h2M5.3 5.3l1.4 1.4M17.3 17.3l1.4 1.4M5.3 18.7l1.4-1.4M17.3 6.7l1.4-1.4"/>',
  moon: '<path d="M10.5 3.2a9 9 0 1 0 10.3 10.3A7.5 7.5 0 0 1 10.5 3.2z"/>',
  search: '<circle cx="10.5" cy="10.5" r="7"/><path d="M15.5 15.5L21 21"/>',
  copy: '<rect x="8.5" y="8.5" width="12.5" height="12.5" rx="2"/><path d="M15.5 5a2 2 0 0 0-2-2H5a2 2 0 0 0-2 2v8.5a2 2 0 0 0 2 2"/>',
  back: '<path d="M19.5 12h-15M10.5 6l-6 6 6 6"/>',
  chevron: '<path d="M5.5 9l6.5 6.5L18.5 9"/>',
  loop: '<path d="M3.5 11.5a5 5 0 0 1 5-5h12M17 3l3.5 3.5L17 10M20.5 12.5a5 5 0 0 1-5 5h-12M7 14l-3.5 3.5L7 21"/>',
  x: '<path d="M5.5 5.5l13 13M18.5 5.5l-13 13"/>',
  voicemail: '<circle cx="6" cy="12" r="3.75"/><circle cx="18" cy="12" r="3.75"/><path d="M6 15.75h12"/>',
  scan: '<path d="M3 7.5V3h4.5M16.5 3H21v4.5M21 16.5V21h-4.5M7.5 21H3v-4.5M14 14l2.5 2.5"/><circle cx="11.5" cy="11.5" r="3.5"/>',
} as const;

/**
 * Follows the keys of the drawings, so a new drawing is usable at once, and removing or renaming
 * one breaks the build at every table here that still names it.
 */
export type IconName = keyof typeof ICONS;
/**
 * Checks the values but leaves the keys open. A table that uses it with "satisfies" keeps its own
 * exact keys, while one annotated with it can be indexed by any string.
 */
type IconTable = Readonly<Record<string, IconName>>;

/** Size and colour come from the stylesheet. An unknown name draws the info icon. */
export function icon(name: string | undefined, extraClass = ''): string {
  // Without "fill none" the closed shapes would turn into solid blobs. The round caps also matter
  // for the dots: a step such as "v.01" is almost without length, and its caps are what make it
  // visible.
  const strokes = 'fill="none" stroke="currentColor" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"';
  // The name only selects a drawing and is never written into the markup itself, so it needs no
  // escaping.
  const drawing = entryOf(ICONS, name) ?? ICONS.info;
  // The extra class is escaped because it lands inside a quoted attribute; the drawing goes in
  // raw, since escaping would show its tags as text. Screen readers skip the element, so whatever
  // the icon means must also be told by text near it.
  return `<svg class="i ${h(extraClass)}" viewBox="0 0 24 24" ${strokes} aria-hidden="true">${drawing}</svg>`;
}

/** By node kind of the call circuit. */
export const ICON = {
  number: 'phone',
  nonumber: 'phone',
  aa: 'menu',
  period: 'clock',
  menu: 'menu',
  direct: 'arrow',
  cq: 'users',
  user: 'user',
  external: 'globe',
  operator: 'user',
  voicemail: 'mic',
  disconnect: 'fail',
  announcement: 'mic',
  directory: 'user',
  aaRef: 'route',
  unknown: 'alert',
  none: 'info',
} as const satisfies IconTable;

/**
 * Keyed by the kind of period rather than of node, so these keys must not be looked up in the node
 * tables.
 */
export const PERIOD_ICON = {
  open: 'sun',
  always: 'clock',
  closed: 'moon',
  holiday: 'calendar',
} as const satisfies IconTable;

/** By destination kind in an attendant's own diagram; any other kind is drawn as "arrow". */
export const DEST_ICON: IconTable = {
  cq: 'users',
  user: 'user',
  external: 'globe',
  operator: 'user',
  voicemail: 'mic',
  disconnect: 'fail',
  announcement: 'mic',
  directory: 'user',
  aaRef: 'menu',
  unknown: 'alert',
  none: 'info',
  direct: 'arrow',
};

/** By node kind of a column graph. */
export const KIND_ICON = {
  number: 'phone',
  aa: 'menu',
  cq: 'users',
  agents: 'user',
  user: 'user',
  external: 'globe',
  operator: 'user',
  voicemail: 'mic',
  policy: 'shield',
  usage: 'layers',
  route: 'route',
  sbc: 'server',
  more: 'grid',
} as const satisfies IconTable;

/**
 * Unlike the tables keyed by plain strings, this one must cover the whole union: a severity added
 * to the type fails to compile until it gets an icon here.
 */
export const severityIcon: Readonly<Record<Severity, IconName>> = {
  fail: 'fail',
  warn: 'alert',
  pass: 'check',
  unknown: 'info',
};

/**
 * Every kind of change needs both a tone and an icon. The tone borrows the severity names without
 * "unknown", and each icon is the one that severity has above: "removed" takes the tone "fail" and
 * the icon "fail".
 */
export const CHANGE_KIND: Readonly<
  Record<ChangeKind, { readonly tone: Exclude<Severity, 'unknown'>; readonly icon: IconName }>
> = {
  added: { tone: 'pass', icon: 'check' },
  removed: { tone: 'fail', icon: 'fail' },
  changed: { tone: 'warn', icon: 'alert' },
};
