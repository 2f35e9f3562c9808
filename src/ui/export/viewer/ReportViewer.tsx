/*
 * Shows one report with its header, an optional insights panel and the dialog that makes a PDF.
 * `ReportViewer` reads from the store which report is open and mounts an `OpenReport` for it,
 * keyed by export and path. `OpenReport` keeps the preview: the dialog delivers one, the frame
 * then shows that path instead of the stored one, and the banner drops it again. A finished PDF
 * leaves the report as it is and ends in a toast and a refresh of the data.
 */
import { FileText, Printer } from 'lucide-react';
import { AnimatePresence, motion } from 'motion/react';
import { useRef, useState } from 'react';
import { nowIso } from '../../../core/clock';
import { reportLanguageFor } from '../../../core/settings/record';
import type { PdfSettings } from '../../../core/settings/reportOptions';
import { newId } from '../../../core/values';
import { ease } from '../../shell/appearance/motion';
import { Button } from '../../shell/kit/controls/Button';
import { EmptyState } from '../../shell/kit/layout/EmptyState';
import { tr, useT } from '../../shell/language/useT';
import { previousExport } from '../../shell/store/history';
import { reportFailure } from '../../shell/store/reportFailure';
import { store, useStore } from '../../shell/store/useStore';
import { openOutside } from '../../workspace/actions/files';
import { useCustomerOf } from '../../workspace/customers/status/ExportMarks';
import { PdfSettingsDialog } from '../studio/PdfSettingsDialog';
import { ReportFrame } from './frame/ReportFrame';
import { InsightsPanel } from './InsightsPanel';
import { PreviewBanner } from './PreviewBanner';
import styles from './ReportViewer.module.css';
import { ExportMenu } from './tools/ExportMenu';
import { useViewerTools, type ViewerTools } from './tools/useViewerTools';
import { ViewerHeader } from './ViewerHeader';

/**
 * Used for the width and for the slide distance alike, so the panel starts and ends exactly one
 * width to the right of its place.
 */
const PANEL_WIDTH = 340;

interface Preview {
  /** The next rendering may come under the same path. */
  readonly id: string;
  readonly path: string;
  /**
   * The settings this preview was made with. The banner describes them, and the dialog opens with
   * them the next time.
   */
  readonly settings: PdfSettings;
}

export function ReportViewer() {
  const { common, reports } = useT();
  const htmlPath = useStore((state) => state.viewerHtmlPath);
  // Turns the store's null into undefined, the form in which `OpenReport` takes a missing id.
  const historyId = useStore((state) => state.viewerHistoryId ?? undefined);
  // Called above the keyed `OpenReport`, so opening another report does not mount this hook anew.
  // It also has to stay before the early return, because React needs the same hooks on each
  // render.
  const tools = useViewerTools();

  if (!htmlPath) {
    const back = <Button onClick={() => store().goBack()}>{common.back}</Button>;
    return <EmptyState icon={FileText} title={reports.viewer.noReport} action={back} />;
  }
  // Keyed, so that a preview stays with its own export, also one that has yet to arrive.
  return <OpenReport key={`${historyId} ${htmlPath}`} htmlPath={htmlPath} historyId={historyId} tools={tools} />;
}

interface OpenReportProps {
  readonly htmlPath: string;
  readonly historyId: string | undefined;
  readonly tools: ViewerTools;
}

function OpenReport({ htmlPath, historyId, tools }: OpenReportProps) {
  const { common, reports } = useT();
  const settings = useStore((state) => state.settings);
  const history = useStore((state) => state.history);
  // Undefined without an id, or as long as the history does not hold it. The report still shows
  // then, under the default title and without the insights panel.
  const entry = history.find(({ id }) => id === historyId);
  const customer = useCustomerOf(entry);
  const [sheetOpen, setSheetOpen] = useState(false);
  const [preview, setPreview] = useState<Preview>();
  const report = useRef<HTMLDivElement>(null);
  // What the frame shows. The PDF dialog keeps getting `htmlPath`, so a new PDF or preview starts
  // from the stored report and not from an earlier preview.
  const shownPath = preview?.path ?? htmlPath;
  const title = entry?.customerName ?? reports.viewer.defaultTitle;
  // The user's PDF defaults, with the report language replaced by the one that applies to this
  // customer. Falsy until the settings are there; until then the PDF button is disabled and the
  // dialog is not mounted.
  const pdfDefaults = settings && { ...settings.defaultPdf, reportLanguage: reportLanguageFor(settings, customer) };

  function showOriginal() {
    // Focus moves to the report first, because the button that was pressed vanishes with the
    // banner and keyboard users would lose their place. The `tabIndex` of -1 on that element is
    // what lets it take focus.
    report.current?.focus();
    setPreview(undefined);
  }

  return (
    <>
      <ViewerHeader title={title} entry={entry} tools={tools}>
        <ExportMenu entry={entry} storedPath={htmlPath} shownPath={shownPath} />
        <Button disabled={!settings} onClick={() => setSheetOpen(true)}>
          <Printer />
          {reports.viewer.makePdf}
        </Button>
      </ViewerHeader>
      <div className={styles.body}>
        <div ref={report} tabIndex={-1} className={styles.report}>
          {preview && <PreviewBanner settings={preview.settings} onDrop={showOriginal} />}
          <ReportFrame
            key={preview?.id}
            path={shownPath}
            title={title}
            zoom={tools.zoom}
            onView={tools.setView}
            onFound={tools.find.onFound}
          />
        </div>
        <AnimatePresence initial={false}>
          {tools.insights && entry && (
            <motion.div
              className={styles.side}
              style={{ width: PANEL_WIDTH }}
              initial={{ x: PANEL_WIDTH }}
              animate={{ x: 0, transition: { duration: 0.3, ease } }}
              exit={{ x: PANEL_WIDTH, transition: { duration: 0.14 } }}
            >
              <InsightsPanel entry={entry} />
            </motion.div>
          )}
        </AnimatePresence>
      </div>
      {pdfDefaults && (
        <PdfSettingsDialog
          open={sheetOpen}
          // A preview calls itself the source of the PDF.
          defaults={preview?.settings ?? pdfDefaults}
          customerName={entry?.customerName ?? common.customer}
          date={entry?.createdAt ?? nowIso()}
          htmlPath={htmlPath}
          historyId={historyId}
          hasPrevious={entry !== undefined && previousExport(entry, history) !== undefined}
          onClose={() => setSheetOpen(false)}
          onPreview={(path, used) => {
            // A fresh id changes the key of `ReportFrame`, which loads its page only once. Without
            // it, a second preview under the same path would leave the old page standing.
            setPreview({ id: newId(), path, settings: used });
            setSheetOpen(false);
          }}
          onDone={(path) => {
            // Closes the dialog only; a preview that is showing stays.
            setSheetOpen(false);
            announcePdf(path);
          }}
        />
      )}
    </>
  );
}

/**
 * Runs from a callback and not during a render, so it takes its texts from `tr` instead of the
 * `useT` hook. The toast does not wait for the refresh, and a refresh that fails is reported
 * separately.
 */
function announcePdf(path: string): void {
  const { common, reports } = tr();
  // Opens the PDF only when the user presses the button in the toast.
  const onAction = () => openOutside(path);
  store().pushToast({ tone: 'ok', title: reports.viewer.pdfDone, body: path, actionLabel: common.openFile, onAction });
  // The export now has a copy of it.
  store().refreshData().catch(reportFailure);
}
