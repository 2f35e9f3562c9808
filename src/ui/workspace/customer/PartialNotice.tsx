import { TriangleAlert } from 'lucide-react';
import type { Snapshot } from '../../../snapshot/record';
import { Notice } from '../../shell/kit/layout/Notice';
import { useT } from '../../shell/language/useT';

/** Names what the tabs of a partial snapshot can't show. */
export function PartialNotice({ errors }: Pick<Snapshot, 'errors'>) {
  const { customer } = useT();
  const failed = Object.keys(errors);
  if (failed.length === 0) return null;
  return (
    <Notice tone="warn" icon={TriangleAlert}>
      <b>{customer.partialExport}</b> {customer.notCollected(failed.join(', '))}
    </Notice>
  );
}
