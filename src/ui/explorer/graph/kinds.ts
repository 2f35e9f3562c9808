/*
 * Ties each kind of graph node to an icon and a colour token, and passes such a token on to the
 * style sheets as a custom property.
 */
import {
  Globe,
  Layers,
  LayoutGrid,
  ListTree,
  type LucideIcon,
  Mic,
  Phone,
  Route,
  Server,
  ShieldCheck,
  User,
  UserRound,
  Users,
} from 'lucide-react';
import type { CSSProperties } from 'react';
import { entryOf } from '../../../core/values';

export interface Look {
  readonly icon: LucideIcon;
  /** The name of a colour token. */
  readonly color: `--${string}`;
}

/**
 * The `satisfies` check keeps the exact keys, so that a lookup such as `KIND.aa` is known to
 * exist, while each entry must still be a full look.
 */
export const KIND = {
  number: { icon: Phone, color: '--accent' },
  aa: { icon: ListTree, color: '--a3' },
  cq: { icon: Users, color: '--a1' },
  agents: { icon: UserRound, color: '--muted' },
  user: { icon: User, color: '--muted' },
  external: { icon: Globe, color: '--a4' },
  operator: { icon: User, color: '--a4' },
  voicemail: { icon: Mic, color: '--a4' },
  policy: { icon: ShieldCheck, color: '--a3' },
  usage: { icon: Layers, color: '--muted' },
  route: { icon: Route, color: '--a1' },
  sbc: { icon: Server, color: '--ok' },
  more: { icon: LayoutGrid, color: '--faint' },
} as const satisfies Record<string, Look>;

export function lookOfKind(kind: string): Look {
  // A kind that is not in the table gets the look of `more`.
  return entryOf<Look>(KIND, kind) ?? KIND.more;
}

/** Hands a colour token to the style sheet of an element and its children, as `--hue`. */
export function hue(color: Look['color']): CSSProperties {
  // For `--a3` this gives `var(--a3)`. The cast is needed because the React type has no custom
  // properties.
  return { '--hue': `var(${color})` } as CSSProperties;
}
