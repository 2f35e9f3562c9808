/*
 * Lists the collectors that failed during an export, each cut to one line with its full text as a
 * tip, and renders nothing when there were no failures.
 */
import { TriangleAlert } from 'lucide-react';
import { collectorFailures } from '../../../../snapshot/collectorNames';
import type { Snapshot } from '../../../../snapshot/record';
import { Notice } from '../../../shell/kit/layout/Notice';
import { useT } from '../../../shell/language/useT';

/**
 * Limits the rows but not the number in the title: with 9 failures the title is given 9 and 6 rows
 * follow.
 */
const SHOWN_ERRORS = 6;

export function CollectorErrors({ errors }: { readonly errors: Snapshot['errors'] }) {
  const { exporting, lang } = useT();
  const lines = collectorFailures(errors, lang).map(({ name, error }) => `${name} — ${error}`);
  if (lines.length === 0) return null;
  return (
    <Notice tone="warn" icon={TriangleAlert} title={exporting.collectorErrors(lines.length)}>
      <ul>
        {lines.slice(0, SHOWN_ERRORS).map((line) => (
          <li key={line} className="truncate" data-tip={line}>
            {line}
          </li>
        ))}
      </ul>
    </Notice>
  );
}
