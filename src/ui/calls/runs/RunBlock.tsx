/*
 * Shows one import run: its source and file, a status badge, facts about its periods and format,
 * and the issues found. A run without rows also gets a switch to confirm that zero calls is right.
 * Nothing is stored here; deleting and confirming are passed to the parent together with the run,
 * and the new state has to come back through the props.
 */
import { Trash2 } from 'lucide-react';
import type { ImportRun } from '../../../calls/dataset/record';
import type { CallTexts } from '../../../calls/texts/callTexts';
import { whenWithOffset } from '../../../calls/texts/times';
import type { UtcInterval } from '../../../calls/time/intervals';
import { classes } from '../../../core/text';
import { Button } from '../../shell/kit/controls/Button';
import { Switch } from '../../shell/kit/controls/Switch';
import { Badge } from '../../shell/kit/figures/Badge';
import { useColon } from '../../shell/language/useLang';
import { ISSUE_TONE, issueText } from '../display/issues';
import { useCallText } from '../display/useCallText';
import styles from './runs.module.css';

export interface RunBlockProps {
  readonly run: ImportRun;
  readonly zone: string;
  readonly onDelete: (run: ImportRun) => void;
  /**
   * Gets the wanted state of the switch, so the same callback also takes a confirmation back.
   */
  readonly onConfirmZero: (run: ImportRun, confirmed: boolean) => void;
}

export function RunBlock({ run, zone, onDelete, onConfirmZero }: RunBlockProps) {
  const t = useCallText();
  const colon = useColon();
  // A file from within another is shown with both names, such as "calls.zip › july.csv"; the
  // tooltip repeats it in full, as the line may cut it.
  const file = run.entryName ? `${run.fileName} › ${run.entryName}` : run.fileName;
  return (
    <li className={styles.run}>
      <div className={styles.line}>
        <b>{t.source[run.source]}</b>
        <StatusBadge run={run} />
        {run.auto && <Badge>{t.folder.auto}</Badge>}
        <span className={classes(styles.file, 'mono truncate')} data-tip={file}>
          {file}
        </span>
        <Button icon variant="ghost" size="sm" tip={t.deleteRun} onClick={() => onDelete(run)}>
          <Trash2 className={styles.bin} />
        </Button>
      </div>
      <ul className={styles.facts}>
        {factsOf(run, zone, t, colon).map((fact) => (
          <li key={fact}>{fact}</li>
        ))}
      </ul>
      {run.issues.length > 0 && (
        <ul className={styles.issues}>
          {[...run.issues.entries()].map(([at, issue]) => (
            <li key={at} data-tone={ISSUE_TONE[issue.level]}>
              • {issueText(issue, t)}
            </li>
          ))}
        </ul>
      )}
      {run.counts.rows === 0 && (
        <div className={styles.line}>
          <Switch label={t.confirmZero} checked={!!run.zeroConfirmed} onChange={(on) => onConfirmZero(run, on)} />
          <p>
            {t.confirmZero} — <span className="faint">{t.confirmZeroHint}</span>
          </p>
        </div>
      )}
    </li>
  );
}

/**
 * The order matters: a demo run is marked as such whatever its profile status. A status other than
 * documented is shown as its raw value, and manual alone gets the info tone.
 */
function StatusBadge({ run: { demo, profileStatus } }: Pick<RunBlockProps, 'run'>) {
  const t = useCallText();
  if (demo) return <Badge tone="warn">{t.demoBadge}</Badge>;
  if (profileStatus === 'documented') return <Badge>Learn</Badge>;
  return <Badge tone={profileStatus === 'manual' ? 'info' : 'neutral'}>{profileStatus}</Badge>;
}

/**
 * Each fact also serves as its React key in the list, so no two may be the same. The labels in
 * front keep them apart even when the times are equal, as when a run was requested and observed
 * over the same period.
 */
function factsOf(run: ImportRun, zone: string, t: CallTexts, colon: string): string[] {
  const at = (utc?: string) => whenWithOffset(utc, zone);
  // A run can lack a requested or observed period; its label then stays, followed by a dash.
  const during = (period?: UtcInterval) => (period ? `${at(period.fromUtc)} → ${at(period.toUtc)}` : '—');
  // All times are given in the zone chosen for display, whereas the zone in the fifth fact is the
  // one recorded with the run.
  return [
    `${t.coverage.imported}${colon}${at(run.importedAt)}`,
    `${t.coverage.extracted}${colon}${at(run.extractedAt)}`,
    `${t.coverage.requested}${colon}${during(run.requested)}`,
    `${t.coverage.observed}${colon}${during(run.observed)}`,
    `${t.zone}${colon}${run.time.zone} · ${run.time.dateFormat} · ${run.schemaVersion}`,
    t.wizard.doneBody(run.counts),
  ];
}
