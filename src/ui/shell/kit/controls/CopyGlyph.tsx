/*
 * Shows the outcome of a copy as an icon. While idle it takes the colour of the text around it.
 */
import { Check, Copy, X } from 'lucide-react';
import type { CopyState } from '../clipboard';

/**
 * Needs an entry for each `CopyState`, as the lookup has no fallback.
 */
const GLYPHS = {
  idle: { Icon: Copy, color: 'currentColor' },
  copied: { Icon: Check, color: 'var(--ok)' },
  failed: { Icon: X, color: 'var(--fail)' },
} as const;

export function CopyGlyph({ state, size = 14 }: { readonly state: CopyState; readonly size?: number }) {
  const { Icon, color } = GLYPHS[state];
  return <Icon size={size} color={color} />;
}
