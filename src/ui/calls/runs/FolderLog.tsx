/*
 * Lists what became of the folder's files in two groups: those that wait for a review, in a
 * warning with their reasons, and those already handled, with status and row count. Each group
 * shows the first few entries in the order given, and an empty group draws nothing. Rows are keyed
 * by position, so the same file name may occur more than once.
 */
import { Check } from 'lucide-react';
import type { ProcessedFileEntry } from '../../../calls/dataset/record';
import { entryOf } from '../../../core/values';
import { Badge } from '../../shell/kit/figures/Badge';
import { Notice } from '../../shell/kit/layout/Notice';
import type { Tone } from '../../shell/kit/tone';
import { useCallText } from '../display/useCallText';
import styles from './folder.module.css';

const SHOWN_WAITING = 8;
const SHOWN_HANDLED = 5;

/**
 * The review status needs a tone for the type to hold, though the handled list, which reads this
 * record, leaves such entries out.
 */
const ENTRY_TONE: Readonly<Record<ProcessedFileEntry['status'], Tone>> = {
  imported: 'ok',
  refused: 'fail',
  unchanged: 'neutral',
  'needs-review': 'warn',
};

/** What the last scans did with the files of the folder. */
export function FolderLog({ entries }: { readonly entries: readonly ProcessedFileEntry[] }) {
  const { folder: t } = useCallText();
  // Filtered before the cut, so the limits count separately: 10 waiting files among 30 entries
  // still show 8, whatever stands before them.
  const waiting = entries.filter(({ status }) => status === 'needs-review').slice(0, SHOWN_WAITING);
  const handled = entries.filter(({ status }) => status !== 'needs-review').slice(0, SHOWN_HANDLED);
  // An entry without reasons gives an empty string, and a code without a text is shown as the code
  // itself.
  const reasonsOf = ({ reasons = [] }: ProcessedFileEntry) =>
    reasons.map((code) => entryOf<string>(t.reason, code) ?? code).join(', ');

  return (
    <>
      {waiting.length > 0 && (
        <Notice tone="warn" title={<span data-tone="warn">{t.waitingTitle}</span>}>
          <ul className={styles.log}>
            {[...waiting.entries()].map(([at, entry]) => (
              <li key={at}>
                <span className="mono">{entry.fileName}</span> — {reasonsOf(entry)}
              </li>
            ))}
          </ul>
          <p className={styles.hint}>{t.waitingHint}</p>
        </Notice>
      )}
      {handled.length > 0 && (
        <ul className={styles.log}>
          {[...handled.entries()].map(([at, entry]) => (
            <li key={at} className={styles.line}>
              <Check size={14} data-tone={ENTRY_TONE[entry.status]} />
              <span className="mono">{entry.fileName}</span>
              <Badge tone={ENTRY_TONE[entry.status]}>
                {t.entryStatus[entry.status]}
                {entry.rows ? ` · ${entry.rows}` : ''}
              </Badge>
              <span className="faint">{reasonsOf(entry)}</span>
            </li>
          ))}
        </ul>
      )}
    </>
  );
}
