import { type LucideIcon, Minus, PencilLine, Plus } from 'lucide-react';
import type { ChangeKind } from '../../../snapshot/comparison/record';
import type { Tone } from '../../shell/kit/tone';

/** The look of a kind of change, wherever changes are shown. */
export const KIND: Readonly<Record<ChangeKind, { readonly icon: LucideIcon; readonly tone: Tone }>> = {
  added: { icon: Plus, tone: 'ok' },
  removed: { icon: Minus, tone: 'fail' },
  changed: { icon: PencilLine, tone: 'warn' },
};

export const KIND_ORDER: readonly ChangeKind[] = ['added', 'removed', 'changed'];
