/*
 * Shows the lines of the imported file around one marked line. The `line` prop does two jobs: a
 * number opens the dialog at that place, null closes it. The dialog keeps no state, so the parent
 * has to set `line` back to null in onClose.
 */
import { FileSearch } from 'lucide-react';
import type { SbcImport } from '../../../sbc/record';
import { Dialog } from '../../shell/kit/overlays/Dialog';
import { DialogHeader } from '../../shell/kit/overlays/DialogHeader';
import { useT } from '../../shell/language/useT';
import { SourceLines } from '../objects/SourceLines';
import styles from './SourceDialog.module.css';

const LINES_BEFORE = 6;
const LINES_AFTER = 8;

interface SourceDialogProps {
  readonly result: SbcImport;
  readonly line: number | null;
  readonly onClose: () => void;
}

export function SourceDialog({ result, line, onClose }: SourceDialogProps) {
  const { actions, detail } = useT().sbc;
  // The second check for null narrows `line` to a number for the title and the sums below.
  return (
    <Dialog open={line !== null} onClose={onClose} width={860} label={actions.source}>
      {line !== null && (
        <>
          <DialogHeader
            icon={FileSearch}
            title={`${result.file.fileName} · ${detail.line(line)}`}
            description={detail.sourceHint}
            onClose={onClose}
          />
          <div className={styles.body}>
            <SourceLines
              lines={result.sourceLines}
              from={line - LINES_BEFORE}
              to={line + LINES_AFTER}
              mark={[line, line]}
            />
          </div>
        </>
      )}
    </Dialog>
  );
}
