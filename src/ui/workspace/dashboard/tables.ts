import {
  Building2,
  CircleX,
  Clock,
  FileChartColumn,
  LogIn,
  type LucideIcon,
  Sparkles,
  TriangleAlert,
} from 'lucide-react';
import type { SnapshotCounts } from '../../../snapshot/counts';
import type { Tone } from '../../shell/kit/tone';

export type AttentionKind = 'failed' | 'partial' | 'stale' | 'never';

export const ATTENTION_META: Readonly<Record<AttentionKind, { readonly icon: LucideIcon; readonly tone: Tone }>> = {
  failed: { icon: CircleX, tone: 'fail' },
  partial: { icon: TriangleAlert, tone: 'warn' },
  stale: { icon: Clock, tone: 'warn' },
  never: { icon: Sparkles, tone: 'neutral' },
};

/** The counts that the inventory bars draw, top to bottom. */
export const ITEMS = [
  'users',
  'assignedNumbers',
  'resourceAccounts',
  'callQueues',
  'autoAttendants',
  'emergencyLocations',
  'gateways',
] as const satisfies readonly (keyof SnapshotCounts)[];

/** One for each of the `steps` of the welcome card. */
export const STEP_ICONS = [Building2, LogIn, FileChartColumn] as const;

/** The columns of the activity heatmap; the last one is the current week. */
export const WEEKS = 20;

/** @public */
export { DAY_MS as DAY } from '../../../core/clock';
