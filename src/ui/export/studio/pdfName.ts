import { APP_NAME } from '../../../core/constants';
import type { PdfSettings, ReportProfileKey } from '../../../core/settings/reportOptions';
import { slugify as folderSlug } from '../../../core/text';

const PROFILE_SUFFIX: Readonly<Record<ReportProfileKey, string>> = {
  technical: '',
  management: '_compact',
  privacy: '_privacy',
};

/** Unlike in a folder's name, an accented letter counts as a separator. */
export function slugify(name: string): string {
  return folderSlug(name.replace(/[^A-Za-z0-9]/g, ' '));
}

/** The name that the save dialog proposes. Its day is that of the export in UTC. */
export function pdfName(
  customerName: string,
  date: string,
  { profile, reportLanguage = 'nl' }: Partial<Pick<PdfSettings, 'profile' | 'reportLanguage'>>,
): string {
  const day = (new Date(date).toJSON() ?? '').slice(0, 10).replaceAll('-', '');
  const language = reportLanguage === 'nl' ? '' : `_${reportLanguage.toUpperCase()}`;
  return `${APP_NAME}_${slugify(customerName)}_${day}${PROFILE_SUFFIX[profile ?? 'technical'] ?? ''}${language}.pdf`;
}
