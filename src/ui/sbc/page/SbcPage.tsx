/*
 * Switches between the start view and the open import, depending on the result in the useSbc
 * store. The buttons of both views click the same FileChooser, and a dropped file takes the same
 * path: onFile, then load. What was read does not come back as a return value but through the
 * store, which renders the page anew. The customer chosen beforehand is kept here until load needs
 * it.
 */
import { Cable, FileDown, FileUp, X } from 'lucide-react';
import { useRef, useState } from 'react';
import { Button } from '../../shell/kit/controls/Button';
import { FileChooser } from '../../shell/kit/fields/FileChooser';
import { catchFocus } from '../../shell/kit/layout/catchFocus';
import { Page } from '../../shell/kit/layout/Page';
import { PageHeader } from '../../shell/kit/layout/PageHeader';
import { useT } from '../../shell/language/useT';
import { SBC_ACCEPT } from '../accept';
import { useSbc } from '../useSbc';
import { DropView } from './DropView';
import { ResultView } from './ResultView';
import { load, pdf } from './requests';
import styles from './SbcPage.module.css';
import { useSavedList } from './useSavedList';

export function SbcPage() {
  const { sbc: t } = useT();
  const result = useSbc((state) => state.result);
  const chooser = useRef<HTMLInputElement>(null);
  const [busy, setBusy] = useState(false);
  const [importFor, setImportFor] = useState<string | null>(null);
  const { saved, onRemove } = useSavedList();
  const onPick = () => chooser.current?.click();

  async function onFile(file?: File) {
    // There may be no file, and one can still be dropped while another is being read.
    if (!file || busy) return;
    setBusy(true);
    // A refused or failed import request ends in a toast and not in a rejection, so the busy flag
    // is cleared after it as well.
    await load(file, importFor);
    setBusy(false);
  }

  // The key on importedAt gives another import a fresh ResultView. Without it, an object or source
  // line opened for the previous import would stay selected over the new one.
  return (
    <Page className={styles.page}>
      <PageHeader
        eyebrow={
          <span className={styles.eyebrow}>
            <Cable size={13} /> {t.eyebrow}
          </span>
        }
        title={t.title}
        description={t.description}
        actions={result && <Actions busy={busy} onPick={onPick} />}
      />
      <FileChooser ref={chooser} accept={SBC_ACCEPT} onFile={onFile} />
      {result ? (
        <ResultView key={result.importedAt} result={result} />
      ) : (
        <DropView {...{ busy, onPick, onFile, importFor, saved, onRemove }} onImportFor={setImportFor} />
      )}
    </Page>
  );
}

function Actions({ busy, onPick }: { readonly busy: boolean; readonly onPick: () => void }) {
  const { actions: t } = useT().sbc;
  // The PDF is requested by the id of the entry, and an import that failed is not offered for
  // export.
  const printable = useSbc(({ result, entry }) => entry !== null && result?.status !== 'failed');
  const set = useSbc((state) => state.set);
  // Separate from `busy`, so that creating a PDF does not put the spinner on the button for
  // another file.
  const [pdfBusy, setPdfBusy] = useState(false);

  async function print() {
    setPdfBusy(true);
    await pdf();
    setPdfBusy(false);
  }

  // The ref changes from undefined to catchFocus when loading ends, which makes React call it with
  // the button again. Closing clears the entry along with the result: load takes the customer from
  // the entry, so a leftover one would pass its link on to the next file.
  return (
    <>
      <Button ref={busy ? undefined : catchFocus} variant="secondary" loading={busy} onClick={onPick}>
        {!busy && <FileUp />} {t.other}
      </Button>
      <Button variant="secondary" loading={pdfBusy} disabled={!printable} onClick={print}>
        {!pdfBusy && <FileDown />} {t.exportPdf}
      </Button>
      <Button variant="ghost" icon tip={t.clear} onClick={() => set({ result: null, entry: null })}>
        <X />
      </Button>
    </>
  );
}
