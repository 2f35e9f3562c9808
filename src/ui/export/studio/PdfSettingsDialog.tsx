/*
 * Lays out the sheet in which a PDF is set up, previewed and made. `useStudio` owns the form, the
 * file name and the two requests; the parts of the sheet get the form and its setter, so a change
 * in one of them shows in the others, in the miniature and in the file name. The footer buttons
 * start the requests and share one busy state.
 */
import { Eye, FileText, Printer, TriangleAlert } from 'lucide-react';
import { chosenSections } from '../../../core/settings/reportOptions';
import { Button } from '../../shell/kit/controls/Button';
import { bringIntoView, Notice } from '../../shell/kit/layout/Notice';
import { Sheet } from '../../shell/kit/overlays/Sheet';
import { useT } from '../../shell/language/useT';
import { DocumentFields } from './DocumentFields';
import { PageThumb } from './PageThumb';
import styles from './PdfSettingsDialog.module.css';
import { ProfilePresets } from './ProfilePresets';
import { SectionList } from './SectionList';
import { Extras, LayoutSwitches } from './Switches';
import { type StudioOptions, useStudio } from './useStudio';

export interface PdfSettingsDialogProps extends StudioOptions {
  /** Whether the customer has an older export. */
  readonly hasPrevious: boolean;
  readonly onClose: () => void;
}

export function PdfSettingsDialog({ hasPrevious, onClose, ...options }: PdfSettingsDialogProps) {
  const { common, reports } = useT();
  const t = reports.pdf;
  const { form, setForm, fileName, busy, error, run, showPreview } = useStudio(options);
  // Without an id the profiles, the arrows in the section list, the extras and the preview button
  // are left out. An empty id counts as none.
  const studio = Boolean(options.historyId);
  // Rules out an empty report and a second request during the first. It asks `chosenSections`
  // rather than `form.sections`, because the health checks count only while their switch is on: as
  // the only section with the switch off, they leave 0.
  const blocked = chosenSections(form).length === 0 || busy !== undefined;
  const editing = { form, onChange: setForm };

  // A running request replaces the icon of its own button, while the other one is merely disabled.
  // Cancel stays usable, since a request carries on after the sheet has closed.
  const footer = (
    <>
      <Button variant="ghost" onClick={onClose}>
        {common.cancel}
      </Button>
      {studio && options.onPreview && (
        <Button variant="secondary" disabled={blocked} loading={busy === 'preview'} onClick={showPreview}>
          {busy !== 'preview' && <Eye />}
          {t.showPreview}
        </Button>
      )}
      <Button disabled={blocked} loading={busy === 'pdf'} onClick={run}>
        {busy !== 'pdf' && <Printer />}
        {busy === 'pdf' ? t.generating : t.make}
      </Button>
    </>
  );

  return (
    <Sheet open={options.open} onClose={onClose} eyebrow={t.eyebrow} title={t.title} footer={footer}>
      <div className={styles.form}>
        <PageThumb form={form} hasPrevious={hasPrevious} />
        {studio && <ProfilePresets {...editing} />}
        <DocumentFields {...editing} />
        <SectionList {...editing} reorder={studio} />
        {studio && <Extras {...editing} hasPrevious={hasPrevious} />}
        <LayoutSwitches {...editing} />
        <p className={styles.fileName}>
          <FileText size={15} />
          <span className="mono truncate">{fileName}</span>
        </p>
        {error && (
          <Notice ref={bringIntoView} role="alert" tone="fail" icon={TriangleAlert} className={styles.error}>
            {error}
          </Notice>
        )}
      </div>
    </Sheet>
  );
}
