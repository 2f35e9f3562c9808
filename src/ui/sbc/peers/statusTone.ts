import { CircleAlert, CircleCheck, CircleDashed, Info, type LucideIcon } from 'lucide-react';
import type { AlignmentStatus } from '../../../sbc/alignment/record';
import type { Tone } from '../../shell/kit/tone';

/** `tone` goes into `data-tone`, which gives both the colour and its tint. */
export const TONE: Readonly<Record<AlignmentStatus, { readonly tone: Tone | 'accent'; readonly icon: LucideIcon }>> = {
  match: { tone: 'ok', icon: CircleCheck },
  mismatch: { tone: 'fail', icon: CircleAlert },
  unknown: { tone: 'warn', icon: CircleDashed },
  info: { tone: 'accent', icon: Info },
};
