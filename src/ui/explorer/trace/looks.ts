/*
 * Gives each kind of trace node its icon and colour, in one table that nodeLook reads and adjusts
 * for a warning.
 */
import {
  CircleDashed,
  CircleHelp,
  ContactRound,
  Globe,
  Hash,
  Headset,
  ListTree,
  Megaphone,
  Phone,
  PhoneOff,
  User,
  Users,
  Voicemail,
} from 'lucide-react';
import type { TraceKind } from '../../../models/trace/pack/record';
import type { Look } from '../graph/kinds';

export { TONE as PERIOD } from '../circuit/blockLook';

/**
 * The Record type makes a new TraceKind a type error until it has a look here. Colours are names
 * of CSS custom properties, without var().
 */
export const KIND: Readonly<Record<TraceKind, Look>> = {
  number: { icon: Phone, color: '--accent' },
  aa: { icon: ListTree, color: '--a3' },
  cq: { icon: Users, color: '--a1' },
  user: { icon: User, color: '--p-dest' },
  external: { icon: Globe, color: '--p-dest' },
  voicemail: { icon: Voicemail, color: '--p-dest' },
  operator: { icon: Headset, color: '--p-dest' },
  disconnect: { icon: PhoneOff, color: '--fail' },
  announcement: { icon: Megaphone, color: '--warn' },
  directory: { icon: ContactRound, color: '--p-dest' },
  unknown: { icon: CircleHelp, color: '--warn' },
  none: { icon: CircleDashed, color: '--faint' },
  phone: { icon: Hash, color: '--muted' },
};

/**
 * A warning changes the colour only: a user keeps its icon but goes from --p-dest to --warn. The
 * spread makes a copy, so the shared entry in KIND stays as it is.
 */
export function nodeLook(kind: TraceKind, warn = false): Look {
  return warn ? { ...KIND[kind], color: '--warn' } : KIND[kind];
}
