/*
 * Lets the user choose, scan and disconnect the folder from which a customer's call files are
 * imported. The folder is read from the profile and the log from the dataset, both owned by the
 * parent; this card keeps only the busy flag and the last summary. A scan hands its new dataset to
 * the parent, and the log and the time of the last scan come back down through the props.
 */
import { Folder, FolderOpen, Info, RefreshCw, Unlink } from 'lucide-react';
import { motion } from 'motion/react';
import { useRef, useState } from 'react';
import type { FolderScanSummary } from '../../../calls/folder/record';
import type { CustomerProfile } from '../../../core/profiles/record';
import { itemVariants } from '../../shell/appearance/motion';
import { Button } from '../../shell/kit/controls/Button';
import { Card } from '../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../shell/kit/layout/cards/CardHeader';
import { Disclosure } from '../../shell/kit/layout/Disclosure';
import { useCallText } from '../display/useCallText';
import { useCallRequests } from '../worker/callRequests';
import type { DatasetOutline } from '../worker/protocol';
import { FolderLog } from './FolderLog';
import { FolderSettings } from './FolderSettings';
import styles from './folder.module.css';
import { chooseImportFolder, saveFolder, scanImportFolder } from './folderActions';

export interface ImportFolderCardProps {
  readonly profile: CustomerProfile;
  /**
   * Null or absent gives an empty log and no last scan.
   */
  readonly dataset?: Pick<DatasetOutline, 'autoImport'> | null;
  readonly zone: string;
  readonly onDataset: (dataset: DatasetOutline) => void;
}

export function ImportFolderCard({ profile, dataset, zone, onDataset }: ImportFolderCardProps) {
  const { folder: t } = useCallText();
  const { callsFolderScan } = useCallRequests();
  const [busy, setBusy] = useState(false);
  // Holds the result of a scan started here, so it is gone when the card is mounted again.
  const [summary, setSummary] = useState<FolderScanSummary>();
  const folder = profile.callImport;
  const log = dataset?.autoImport;
  // The choose button is there with or without a folder, which makes it a steady place for the
  // focus.
  const choose = useRef<HTMLButtonElement>(null);

  // The button shows its loading state for as long as the scan is awaited.
  async function scanNow() {
    setBusy(true);
    const scan = await scanImportFolder(callsFolderScan, profile.id);
    // Comes before the check, so that a scan without a result frees the button too.
    setBusy(false);
    // Without a result the earlier summary stays and the parent keeps its dataset.
    if (!scan) return;
    setSummary(scan.summary);
    onDataset(scan.dataset);
  }

  function disconnect() {
    // Its button goes with the folder.
    choose.current?.focus();
    void saveFolder(profile.id, () => null);
  }

  // Scan and disconnect need a folder, so without one only the choose button is offered.
  const actions = (
    <>
      <Button ref={choose} variant="secondary" onClick={() => chooseImportFolder(profile.id)}>
        <FolderOpen /> {folder ? t.change : t.choose}
      </Button>
      {folder && (
        <>
          <Button loading={busy} onClick={scanNow}>
            {!busy && <RefreshCw />} {t.scan}
          </Button>
          <Button icon variant="ghost" tip={t.remove} onClick={disconnect}>
            <Unlink />
          </Button>
        </>
      )}
    </>
  );

  return (
    <Card>
      <CardHeader icon={Folder} title={t.title} subtitle={t.body} actions={actions} />
      <div className={styles.column}>
        {folder ? (
          <motion.div className={styles.column} variants={itemVariants} initial="hidden" animate="show">
            <FolderSettings profile={profile} folder={folder} lastScan={log?.lastScan} zone={zone} />
            {summary && <p>{t.result(summary)}</p>}
            <FolderLog entries={log?.processed ?? []} />
          </motion.div>
        ) : (
          <p className="faint">{t.none}</p>
        )}
        <Disclosure icon={Info} title={t.howTitle}>
          <ul>
            {t.how.map((line) => (
              <li key={line}>{line}</li>
            ))}
          </ul>
        </Disclosure>
      </div>
    </Card>
  );
}
