/*
 * Lists health checks as rows in the UI language, the worst first. The checks are localized, then
 * filtered, then sorted, so a filter sees the localized check.
 */
import { useMemo } from 'react';
import { localizeChecks } from '../../../snapshot/health/checks';
import { worstFirst } from '../../../snapshot/health/score';
import type { HealthCheck, Snapshot } from '../../../snapshot/record';
import { useLang } from '../../shell/language/useLang';
import { HealthRow } from './HealthRow';

export interface HealthListProps {
  readonly checks: readonly HealthCheck[];
  readonly compact?: boolean;
  readonly filter?: (check: HealthCheck) => boolean;
  /** With them, the reason why a check was not assessed is given in the UI language too. */
  readonly errors?: Snapshot['errors'];
}

export function HealthList({ checks, compact = false, filter, errors }: HealthListProps) {
  const lang = useLang();
  // Only the localizing is memoized. The filter and the sort run on every render, so a caller may
  // pass an inline filter without losing the memo.
  const localized = useMemo(() => localizeChecks(checks, lang, errors), [checks, lang, errors]);
  return (
    <ul>
      {worstFirst(filter ? localized.filter(filter) : localized).map((check) => (
        <HealthRow key={check.id} check={check} compact={compact} />
      ))}
    </ul>
  );
}
