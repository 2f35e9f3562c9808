/*
 * Tells the user that the report on screen is a preview and with which PDF settings it was made:
 * the profile, the language and whether personal data is masked. The button hands control back
 * through `onDrop`; the banner itself holds no state.
 */
import { Eye } from 'lucide-react';
import { LANGUAGES } from '../../../core/languages';
import { normaliseProfileKey, type PdfSettings } from '../../../core/settings/reportOptions';
import { Button } from '../../shell/kit/controls/Button';
import { useT } from '../../shell/language/useT';
import styles from './PreviewBanner.module.css';

export interface PreviewBannerProps {
  readonly settings: PdfSettings;
  readonly onDrop: () => void;
}

export function PreviewBanner({ settings, onDrop }: PreviewBannerProps) {
  const { logic, reports } = useT();
  const t = reports.viewer;
  // Undefined when the setting matches no known language; the banner then leaves the language out.
  const language = LANGUAGES.find(({ id }) => id === settings.reportLanguage);
  return (
    <div className={styles.banner}>
      <Eye size={15} className={styles.icon} />
      <p role="status">
        {t.preview} <b>{logic.profiles[normaliseProfileKey(settings.profile)].label}</b>
        {language && ` · ${language.native}`}
        {settings.maskPii && t.masked} <span className="muted">{t.previewIsSource}</span>
      </p>
      <Button variant="secondary" size="sm" onClick={onDrop}>
        {t.showOriginal}
      </Button>
    </div>
  );
}
