import { CircleCheck, CircleX, TriangleAlert } from 'lucide-react';
import { IconChip } from '../../../shell/kit/layout/IconChip';
import { useT } from '../../../shell/language/useT';
import { useCallText } from '../../display/useCallText';
import { IssueList } from '../IssueList';
import type { PartOutcome } from '../requests';
import styles from './steps.module.css';

export function DoneStep({ outcomes }: { readonly outcomes: readonly PartOutcome[] }) {
  const t = useCallText();
  const { common } = useT();
  const whole = outcomes.every(({ ok }) => ok);
  return (
    <>
      <h3 className={styles.title}>
        <IconChip icon={whole ? CircleCheck : TriangleAlert} tone={whole ? 'ok' : 'warn'} />
        {t.wizard.doneTitle}
      </h3>
      <ul className={styles.outcomes}>
        {outcomes.map(({ index, ok, source, name, run }) => (
          <li key={index} className={styles.outcome} data-tone={ok ? 'ok' : 'fail'}>
            {ok ? <CircleCheck size={16} /> : <CircleX size={16} />}
            <div>
              <p>
                <b>{t.source[source]}</b> <span className="mono faint">{name}</span>
              </p>
              <p className={styles.text}>{run ? t.wizard.doneBody(run.counts) : common.notImported}</p>
              <IssueList issues={run?.issues ?? []} />
            </div>
          </li>
        ))}
      </ul>
    </>
  );
}
