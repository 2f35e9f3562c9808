/*
 * Gives each kind of simulator step its icon and its colour, the latter as the name of a CSS
 * custom property.
 */
import {
  CalendarDays,
  CircleHelp,
  Clock,
  Hash,
  type LucideIcon,
  PhoneIncoming,
  PhoneOff,
  TriangleAlert,
  Users,
  Waypoints,
} from 'lucide-react';
import { KIND } from '../graph/kinds';
import type { SimStepKind } from './engine/record';

/**
 * The Record type makes a new step kind a compile error until it has a look here. A tone is a bare
 * name such as '--warn', so it needs var() around it to serve as a CSS value.
 */
export const STEP_META: Readonly<Record<SimStepKind, { readonly icon: LucideIcon; readonly tone: `--${string}` }>> = {
  entry: { icon: PhoneIncoming, tone: '--accent' },
  time: { icon: KIND.aa.icon, tone: '--a3' },
  holiday: { icon: CalendarDays, tone: '--a1' },
  hours: { icon: Clock, tone: '--a2' },
  flow: { icon: Waypoints, tone: '--a3' },
  menu: { icon: Hash, tone: '--ink-2' },
  queue: { icon: Users, tone: '--a1' },
  rule: { icon: Waypoints, tone: '--muted' },
  end: { icon: PhoneOff, tone: '--ink' },
  assumption: { icon: CircleHelp, tone: '--warn' },
  warning: { icon: TriangleAlert, tone: '--fail' },
};
