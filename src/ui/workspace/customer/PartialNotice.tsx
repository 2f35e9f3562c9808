/*
 * Turns the errors of a snapshot into a warning that names the collectors which failed, in the
 * current language.
 */
import { TriangleAlert } from 'lucide-react';
import { failedCollectorNames } from '../../../snapshot/collectorNames';
import type { Snapshot } from '../../../snapshot/record';
import { Notice } from '../../shell/kit/layout/Notice';
import { useT } from '../../shell/language/useT';

/** Names what the tabs of a partial snapshot can't show. */
export function PartialNotice({ errors }: Pick<Snapshot, 'errors'>) {
  const { customer, lang } = useT();
  const failed = failedCollectorNames(errors, lang);
  // With no names to give, the notice is left out altogether, so callers can render it for
  // complete snapshots too.
  if (!failed) return null;
  return (
    <Notice tone="warn" icon={TriangleAlert}>
      <b>{customer.partialExport}</b> {customer.notCollected(failed)}
    </Notice>
  );
}
