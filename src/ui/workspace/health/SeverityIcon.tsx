/*
 * Draws the icon of a severity, coloured by the CSS variable --tone, with the tone named in
 * data-tone.
 */
import type { Severity } from '../../../snapshot/record';
import { META } from './severities';

export function SeverityIcon({ severity, size }: { readonly severity: Severity; readonly size: number }) {
  const { icon: Icon, tone } = META[severity];
  return <Icon size={size} color="var(--tone)" data-tone={tone} />;
}
