/*
 * Shows, before an export, which call data would go into the report and lets the user leave it
 * out. Two independent requests supply the stored dataset and a scan of the linked folder, and
 * each part of the card appears once its data is there. Coverage is computed from the dataset's
 * runs and drives the badge and the facts. The switch saves to the settings and does not wait for
 * either request.
 */
import { Folder, PhoneIncoming } from 'lucide-react';
import { useMemo, useState } from 'react';
import type { FolderScanSummary } from '../../../../calls/folder/record';
import { computeCoverage, type SourceCoverage } from '../../../../calls/journeys/analysis/coverage';
import { profileOf } from '../../../../calls/sources/profiles';
import { whenWithOffset } from '../../../../calls/texts/times';
import { rollingWindow } from '../../../../calls/time/windows';
import { zoneFor } from '../../../../calls/time/zones';
import { latestFirst } from '../../../../core/clock';
import { distinct } from '../../../../core/collections';
import type { CustomerProfile } from '../../../../core/profiles/record';
import { STATUS_TONE } from '../../../calls/display/tones';
import { useCallText } from '../../../calls/display/useCallText';
import { callRequests } from '../../../calls/worker/callRequests';
import { startCallWorker } from '../../../calls/worker/callWorker';
import type { DatasetOutline } from '../../../calls/worker/protocol';
import { Switch } from '../../../shell/kit/controls/Switch';
import { Badge } from '../../../shell/kit/figures/Badge';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../../shell/kit/layout/cards/CardHeader';
import { useLatestEffect } from '../../../shell/kit/useLatestEffect';
import { useColon } from '../../../shell/language/useLang';
import { useStore } from '../../../shell/store/useStore';
import { pdfChange, saveSettings } from '../../settings/saveSettings';
import styles from './CallExportOption.module.css';

export function CallExportOption({ profile }: { readonly profile: CustomerProfile }) {
  const texts = useCallText();
  // The same zone sets the requested period and the times in `Facts`, so both speak of the same
  // days.
  const zone = zoneFor(profile);
  // A dataset without runs gives no coverage, hence no badge and no facts, but the text that there
  // is nothing yet. While `dataset` is undefined or null, that text stays away too.
  const { dataset, scan } = useCallData(profile);
  // All that the card tells follows from the runs.
  const coverage = useMemo(
    () =>
      dataset?.runs.length ? computeCoverage({ ...dataset, records: [] }, rollingWindow(Date.now(), zone)) : undefined,
    [dataset, zone],
  );
  const title = (
    <span className={styles.title}>
      {texts.exportOption.title}
      {coverage && <Badge tone={STATUS_TONE[coverage.status]}>{texts.coverage.status[coverage.status]}</Badge>}
    </span>
  );
  return (
    <Card className={styles.card}>
      <CardHeader icon={PhoneIncoming} title={title} subtitle={texts.exportOption.body} actions={<IncludeSwitch />} />
      <FolderLine linked={Boolean(profile.callImport)} scan={scan} />
      {coverage && <Facts coverage={coverage} zone={zone} />}
      {dataset?.runs.length === 0 && <p className="faint">{texts.exportOption.none}</p>}
    </Card>
  );
}

/**
 * An undefined field has no answer, because it is still awaited or its request failed; null is an
 * answer without content.
 */
interface CallData {
  readonly dataset?: DatasetOutline | null;
  readonly scan?: FolderScanSummary | null;
}

/** A request that fails leaves the card without data: the export itself does not depend on it. */
function useCallData({ id, callImport }: CustomerProfile): CallData {
  const [data, setData] = useState<CallData>({});
  // Runs again for another customer or another folder path. Other changes to `callImport` do not
  // repeat the requests.
  useLatestEffect(
    (latest) => {
      // The answers come in either order, so each is merged into what is known instead of
      // replacing it.
      const keep = latest((answer: CallData) => setData((known) => ({ ...known, ...answer })));
      const worker = startCallWorker();
      // Clears the previous customer's data at once, so it is not shown under the new one while
      // the requests run.
      setData({});
      // `allSettled` lets one request fail without touching the other and leaves no rejection
      // unhandled. The worker serves only the first request, so it is closed as soon as that one
      // settles, well or badly.
      void Promise.allSettled([
        callRequests(worker)
          .callsDataset(id)
          .then((dataset) => keep({ dataset }))
          .finally(worker.close),
        window.api.callsFolderPreview(id).then((scan) => keep({ scan })),
      ]);
      // Stops a worker that is still busy when the card goes or the customer changes. After a
      // finished request this is the second call of `close`.
      return worker.close;
    },
    [id, callImport?.path],
  );
  return data;
}

function IncludeSwitch() {
  const { include } = useCallText().exportOption;
  // Counts as on unless it is explicitly false, so missing settings or a missing field show the
  // switch as on.
  const included = useStore((state) => state.settings?.defaultPdf.includeCalls !== false);
  const save = (includeCalls: boolean) => void saveSettings(pdfChange(() => ({ includeCalls })));
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: the switch is its control
    <label className={styles.include}>
      {include}
      <Switch checked={included} onChange={save} label={include} />
    </label>
  );
}

/**
 * Has three outcomes: a warning when the folder is gone, a line about the scan, or the text for no
 * folder.
 */
function FolderLine({ linked, scan }: Pick<CallData, 'scan'> & { readonly linked: boolean }) {
  const { folder } = useCallText();
  // A folder is linked but no scan is known, so saying that there is none would be wrong; the line
  // stays away.
  if (linked && !scan) return null;
  const lost = scan?.folderMissing;
  const found = scan ? folder.exportLine(scan) : folder.exportNone;
  return (
    <p className={styles.folder} data-tone={lost ? 'warn' : 'neutral'}>
      <Folder size={14} />
      {lost ? folder.missing : found}
    </p>
  );
}

/**
 * Rendered only with coverage, so at least one run exists by then.
 */
function Facts({ coverage, zone }: { readonly coverage: SourceCoverage; readonly zone: string }) {
  const texts = useCallText();
  const { sources, window, missing } = coverage;
  const labels = texts.exportOption;
  // Takes the extraction time of a source, or its last import when that is missing, and keeps the
  // latest of all. `sort` puts undefined values last whatever the comparison says, so a source
  // without a time cannot push out one that has it.
  const [newest] = sources.map(({ extractedAt, lastImport }) => extractedAt ?? lastImport).sort(latestFirst);
  // Sources that share a latency note yield the same text, which is then shown once.
  const delays = distinct(sources.map(({ source }) => texts.coverage.latencyText[profileOf(source).latency.note]));
  const period = [window.fromUtc, window.toUtc].map((utc) => whenWithOffset(utc, zone));
  return (
    <>
      <div className={styles.facts}>
        <Row label={labels.source} value={sources.map(({ source }) => texts.sourceShort[source]).join(', ')} />
        <Row label={labels.last} value={whenWithOffset(newest, zone)} />
        <Row label={labels.requested} value={period.join(' → ')} />
        <Row label={labels.latency} value={delays.join(' · ')} />
      </div>
      {missing.length > 0 && (
        <Row label={labels.missing} value={missing.map((code) => texts.missing[code]).join(' ')} />
      )}
    </>
  );
}

/**
 * An empty value, such as a join over an empty list, shows as a dash so that the label does not
 * stand alone.
 */
export function Row({ label, value }: { readonly label: string; readonly value: string }) {
  const colon = useColon();
  return (
    <p className={styles.row}>
      <span className="faint">
        {label}
        {colon}
      </span>
      {value || '—'}
    </p>
  );
}
