/*
 * Chooses the icon and colour in which a block of the call flow is drawn. One table covers the
 * kinds of block, the other the periods. A block that has periods takes its look from the first of
 * them, and a warning then replaces the colour alone.
 */
import {
  ArrowUpRight,
  Calendar,
  CircleHelp,
  Clock,
  ContactRound,
  Globe,
  Headset,
  ListTree,
  Megaphone,
  Moon,
  Phone,
  PhoneForwarded,
  PhoneOff,
  Sun,
  User,
  Users,
  Voicemail,
} from 'lucide-react';
import type { CircuitNode, CircuitNodeKind, PeriodKey } from '../../../models/circuit/model';
import type { Look } from '../graph/kinds';

/**
 * Typed as a full record, so a new kind does not compile until it has a look here.
 */
export const CF_KIND: Readonly<Record<CircuitNodeKind, Look>> = {
  number: { icon: Phone, color: '--accent' },
  nonumber: { icon: PhoneOff, color: '--faint' },
  aa: { icon: ListTree, color: '--a3' },
  period: { icon: Clock, color: '--p-open' },
  menu: { icon: ListTree, color: '--a3' },
  direct: { icon: PhoneForwarded, color: '--a2' },
  cq: { icon: Users, color: '--a1' },
  user: { icon: User, color: '--p-dest' },
  external: { icon: Globe, color: '--p-dest' },
  operator: { icon: Headset, color: '--p-dest' },
  voicemail: { icon: Voicemail, color: '--p-dest' },
  disconnect: { icon: PhoneOff, color: '--fail' },
  announcement: { icon: Megaphone, color: '--warn' },
  directory: { icon: ContactRound, color: '--p-dest' },
  aaRef: { icon: ArrowUpRight, color: '--a3' },
  unknown: { icon: CircleHelp, color: '--warn' },
  none: { icon: CircleHelp, color: '--faint' },
};

/**
 * Lane also takes the colour of a wire from this table.
 */
export const TONE: Readonly<Record<PeriodKey, Look>> = {
  open: { icon: Sun, color: '--p-open' },
  always: { icon: Clock, color: '--p-open' },
  closed: { icon: Moon, color: '--p-closed' },
  holiday: { icon: Calendar, color: '--p-holiday' },
};

/**
 * A 'menu' with the periods ['closed'] and a warning gets the moon, in '--warn' instead of
 * '--p-closed'.
 */
export function blockLook({ kind, periods, warn }: CircuitNode): Look {
  const period = periods?.[0];
  const { icon, color } = period ? TONE[period] : CF_KIND[kind];
  return { icon, color: warn ? '--warn' : color };
}
