/*
 * Shows the connected folder with its state and last scan, and lets the user confirm the tenant
 * and set the period. The saved values come in through the profile and go out through amendFolder;
 * only the folder's status and the text being typed live here. The effect refreshes both when the
 * settings or the last scan change.
 */
import { Clock } from 'lucide-react';
import { useState } from 'react';
import type { FolderStatus } from '../../../calls/folder/record';
import { whenWithOffset } from '../../../calls/texts/times';
import { type CallImportFolder, type CustomerProfile, LONGEST_PERIOD_HOURS } from '../../../core/profiles/record';
import { classes } from '../../../core/text';
import { Checkbox } from '../../shell/kit/fields/Checkbox';
import { TextInput } from '../../shell/kit/fields/TextInput';
import { useLatestEffect } from '../../shell/kit/useLatestEffect';
import { useColon } from '../../shell/language/useLang';
import { reportFailure } from '../../shell/store/reportFailure';
import { useCallText } from '../display/useCallText';
import styles from './folder.module.css';
import { amendFolder, periodHoursOf } from './folderActions';

interface FolderSettingsProps {
  readonly profile: CustomerProfile;
  readonly folder: CallImportFolder;
  /**
   * Without it, the line about the last scan is left out.
   */
  readonly lastScan?: string;
  readonly zone: string;
}

export function FolderSettings({ profile: { id, name }, folder, lastScan, zone }: FolderSettingsProps) {
  const { folder: t } = useCallText();
  const colon = useColon();
  // Taken apart so that the effect can depend on the values themselves and not on the identity of
  // the folder object.
  const { path, tenantConfirmed, periodHours } = folder;
  // Null until the back end has answered. The folder is called missing only when exists is exactly
  // false, so no warning shows while the answer is on its way.
  const [status, setStatus] = useState<FolderStatus | null>(null);
  // Kept as text, since a field can be empty or half typed; it is saved when the field loses the
  // focus.
  const [period, setPeriod] = useState('');

  // The back end's answer depends on the setting and the last scan.
  useLatestEffect(
    (latest) => {
      setPeriod(String(periodHours ?? ''));
      window.api.callsFolderStatus(id).then(latest(setStatus), reportFailure);
    },
    [id, path, tenantConfirmed, periodHours, lastScan],
  );

  // The min and max of a number field do not stop someone from typing a value outside them, so the
  // text goes through periodHoursOf first.
  function savePeriod() {
    const hours = periodHoursOf(period);
    // A number that is not kept must not stay in sight.
    setPeriod(String(hours ?? ''));
    // Leaving the field without a change saves nothing: 24 typed over a saved 24 is the same
    // number.
    if (hours !== periodHours) void amendFolder(id, { periodHours: hours });
  }

  return (
    <>
      <div className={styles.line}>
        <span className={classes(styles.path, 'mono')}>{path}</span>
        {status?.exists && <span className="muted">{t.status(status)}</span>}
        {status?.exists === false && <span data-tone="warn">{t.missing}</span>}
        {lastScan && (
          <span className="faint">
            <Clock size={13} /> {t.lastScan}
            {colon}
            {whenWithOffset(lastScan, zone)}
          </span>
        )}
      </div>
      <Checkbox checked={tenantConfirmed} onChange={(confirmed) => amendFolder(id, { tenantConfirmed: confirmed })}>
        {t.confirm({ customer: name })}
      </Checkbox>
      <div>
        <div className={styles.line}>
          {t.periodA}
          <TextInput
            type="number"
            min={1}
            max={LONGEST_PERIOD_HOURS}
            className={styles.hours}
            aria-label={`${t.periodA} … ${t.periodB}`}
            value={period}
            onChange={setPeriod}
            onBlur={savePeriod}
          />
          {t.periodB}
        </div>
        <p className={styles.hint}>{t.periodHint}</p>
      </div>
    </>
  );
}
