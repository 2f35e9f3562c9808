/*
 * Shows how an import ended: a title for the whole, then a row for each part with its source,
 * name, counts and issues. `toneOf` reduces an outcome to ok, warn or fail, and the title and the
 * icons follow from these tones.
 */
import { CircleCheck, CircleX, TriangleAlert } from 'lucide-react';
import { keptNothing } from '../../../../calls/dataset/retention';
import type { CallTexts } from '../../../../calls/texts/callTexts';
import { IconChip } from '../../../shell/kit/layout/IconChip';
import { useT } from '../../../shell/language/useT';
import { useCallText } from '../../display/useCallText';
import { IssueList } from '../IssueList';
import type { PartOutcome } from '../requests';
import styles from './steps.module.css';

/**
 * The keys are the possible tones, and the return type of `toneOf` is derived from them, so a new
 * tone needs its icon here first.
 */
const ICONS = { ok: CircleCheck, warn: TriangleAlert, fail: CircleX };

export function DoneStep({ outcomes }: { readonly outcomes: readonly PartOutcome[] }) {
  const t = useCallText();
  const { common } = useT();
  const tones = outcomes.map(toneOf);
  const whole = tones.every((tone) => tone === 'ok');
  return (
    <>
      <h3 className={styles.title}>
        <IconChip icon={whole ? CircleCheck : TriangleAlert} tone={whole ? 'ok' : 'warn'} />
        {titleOf(tones, t.wizard)}
      </h3>
      <ul className={styles.outcomes}>
        {outcomes.map((outcome) => {
          const { index, source, name, run } = outcome;
          const tone = toneOf(outcome);
          const Icon = ICONS[tone];
          return (
            <li key={index} className={styles.outcome} data-tone={tone}>
              <Icon size={16} />
              <div>
                <p>
                  <b>{t.source[source]}</b> <span className="mono faint">{name}</span>
                </p>
                <p className={styles.text}>{run ? t.wizard.doneBody(run.counts) : common.notImported}</p>
                <IssueList issues={run?.issues ?? []} />
              </div>
            </li>
          );
        })}
      </ul>
    </>
  );
}

/**
 * The best tone decides the title, while the icon beside it asks for all parts to be ok. One
 * imported and one failed part thus give `doneTitle` with the warning icon; a warn and a fail give
 * `nothingKept`.
 */
function titleOf(tones: readonly string[], { doneTitle, nothingKept, nothingChanged }: CallTexts['wizard']): string {
  if (tones.includes('ok')) return doneTitle;
  return tones.includes('warn') ? nothingKept : nothingChanged;
}

function toneOf({ ok, run }: PartOutcome): keyof typeof ICONS {
  if (!ok) return 'fail';
  // The request for such a part succeeded, but nothing of it was kept, so it is neither a failure
  // nor a plain success.
  return run && keptNothing(run) ? 'warn' : 'ok';
}
