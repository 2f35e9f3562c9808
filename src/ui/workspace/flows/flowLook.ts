/*
 * Holds the colours and icons by which the workspace shows call flows and the places where menu
 * options lead. Both tables are keyed by a closed union, so a new period or destination kind does
 * not compile until it has a look here. The colours are CSS variables, which the browser resolves
 * when it draws.
 */
import { ArrowRight, type LucideIcon, Megaphone, PhoneOff, User } from 'lucide-react';

export type FlowPeriod = 'open' | 'closed' | 'holiday' | 'default';
export type DestinationKind = 'transfer' | 'operator' | 'disconnect' | 'announcement' | 'other';

interface DestinationStyle {
  readonly background: string;
  readonly color: string;
  readonly icon: LucideIcon;
}

/** The colour of the dot before the title of a call flow. */
export const TONE: Readonly<Record<FlowPeriod, string>> = {
  open: 'var(--a2)',
  closed: 'var(--muted)',
  holiday: 'var(--a1)',
  default: 'var(--faint)',
};

export const PERIOD_TONE = TONE;

/**
 * One token gives both the text and its pale ground: tinted('--ok', 13, ArrowRight) has the colour
 * var(--ok) on a background of 13% of it mixed into transparent.
 */
function tinted(token: `--${string}`, percent: number, icon: LucideIcon): DestinationStyle {
  return { background: `color-mix(in srgb, var(${token}) ${percent}%, transparent)`, color: `var(${token})`, icon };
}

/** The pill that says where a menu option leads. */
export const DEST_STYLE: Readonly<Record<DestinationKind, DestinationStyle>> = {
  transfer: tinted('--ok', 13, ArrowRight),
  operator: tinted('--a4', 16, User),
  disconnect: tinted('--fail', 12, PhoneOff),
  announcement: tinted('--warn', 14, Megaphone),
  other: { background: 'var(--wash-2)', color: 'var(--ink-2)', icon: ArrowRight },
};
