/*
 * Shows the status of a reference as a badge.
 */
import type { SbcReference, SbcReferenceStatus } from '../../../sbc/record';
import { Badge } from '../../shell/kit/figures/Badge';
import type { Tone } from '../../shell/kit/tone';
import { useT } from '../../shell/language/useT';

/**
 * `satisfies` demands a tone for every status, while `as const` keeps the exact values.
 */
export const REF_TONE = {
  resolved: 'ok',
  'case-insensitive': 'info',
  unresolved: 'fail',
  none: 'neutral',
  any: 'neutral',
} as const satisfies Record<SbcReferenceStatus, Tone>;

/**
 * Only a clear hit or miss gets a dot, and 'none' is a dash instead of a text.
 */
export function RefStatus({ r: { status } }: { readonly r: SbcReference }) {
  const { sbc } = useT();
  return (
    <Badge tone={REF_TONE[status]} dot={status === 'resolved' || status === 'unresolved'}>
      {status === 'none' ? '—' : sbc.ref[status]}
    </Badge>
  );
}
