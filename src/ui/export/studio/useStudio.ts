import { useState } from 'react';
import { localeOf } from '../../../core/languages';
import type { PdfSettings } from '../../../core/settings/reportOptions';
import { messageOf } from '../../../core/text';
import { useStillOpen } from '../../shell/kit/overlays/useStillOpen';
import { useT } from '../../shell/language/useT';
import { reportFailure } from '../../shell/store/reportFailure';
import { cleanName, normalise } from './form';
import { pdfName } from './pdfName';

export interface StudioOptions {
  readonly open: boolean;
  readonly defaults: PdfSettings;
  readonly customerName: string;
  /** The time of the export. */
  readonly date: string;
  /** The stored report. */
  readonly htmlPath: string;
  /** Without it there is no snapshot to render anew, and only the stored report can be printed. */
  readonly historyId?: string;
  readonly onDone: (pdfPath: string) => void;
  readonly onPreview?: (htmlPath: string, settings: PdfSettings) => void;
}

type Request = 'pdf' | 'preview';

/** The form of the sheet and its two requests. A request outlasts the sheet, and then tells of a failure in a toast. */
export function useStudio({
  open,
  defaults,
  customerName,
  date,
  htmlPath,
  historyId,
  onDone,
  onPreview,
}: StudioOptions) {
  const t = useT();
  const fresh = normalise(defaults, t.lang);
  const [form, setForm] = useState(fresh);
  const [busy, setBusy] = useState<Request>();
  const [error, setError] = useState<string>();

  // By content: every reload brings new objects, and a reset would switch masking off unnoticed.
  const basis = open && t.lang + JSON.stringify(fresh, Object.keys(fresh).sort());
  const [builtFrom, setBuiltFrom] = useState(basis);
  if (basis !== builtFrom) {
    setBuiltFrom(basis);
    setForm(fresh);
    setError(undefined);
  }

  const inView = useStillOpen(open);

  const fileName = pdfName(customerName, date, form);
  const settings = { ...form, preparedBy: cleanName(form.preparedBy) };

  async function send(request: Request, work: () => Promise<void>) {
    setBusy(request);
    setError(undefined);
    await work().catch((failure) => {
      // The sheet shows a failure as it comes, with the name of the request in front.
      if (inView.current) setError(messageOf(failure));
      else reportFailure(failure, request === 'pdf' ? t.reports.pdf.failed : undefined);
    });
    setBusy(undefined);
  }

  async function run() {
    const shownDate = new Date(date).toLocaleString(localeOf(form.reportLanguage));
    const options = { ...settings, customerName, date: shownDate, htmlPath, savePath: fileName, historyId };
    const answer = await window.api.exportPdf(options);
    if (answer.canceled) return;
    if (!answer.success) throw new Error(answer.error || t.reports.pdf.failed);
    onDone(answer.path);
  }

  async function showPreview() {
    if (historyId) onPreview?.((await window.api.previewPdf(historyId, settings)).htmlPath, settings);
  }

  return {
    form,
    setForm,
    fileName,
    busy,
    error,
    run: () => send('pdf', run),
    showPreview: () => send('preview', showPreview),
  };
}
