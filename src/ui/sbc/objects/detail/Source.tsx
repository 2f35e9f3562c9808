/*
 * Shows the lines of the file that hold an object or, when widened, those of its whole table. The
 * caller owns the widened state, and the button only asks it for the opposite.
 */
import type { SbcObject, SbcTableSummary } from '../../../../sbc/record';
import { Button } from '../../../shell/kit/controls/Button';
import { useT } from '../../../shell/language/useT';
import { tableTitle } from '../../texts/sbc';
import { SourceLines } from '../SourceLines';
import { DetailSection } from './DetailSection';

export interface SourceProps {
  readonly lines: readonly string[];
  readonly object: SbcObject;
  readonly summary: SbcTableSummary | undefined;
  /** Shows the object's whole table. */
  readonly widened: boolean;
  readonly onWiden: (widened: boolean) => void;
}

export function Source({ lines, object: { line, endLine }, summary, widened, onWiden }: SourceProps) {
  const { sbc } = useT();
  const range = widened && summary ? summary : { startLine: line, endLine };
  const toggle = summary && (
    <Button variant="ghost" size="sm" aria-expanded={widened} onClick={() => onWiden(!widened)}>
      <span className="truncate">{`${widened ? '−' : '+'} ${tableTitle(sbc, summary.name)}`}</span>
    </Button>
  );
  return (
    <DetailSection title={sbc.detail.source} hint={sbc.detail.sourceHint} action={toggle}>
      <SourceLines lines={lines} from={range.startLine} to={range.endLine} mark={[line, endLine]} />
    </DetailSection>
  );
}
