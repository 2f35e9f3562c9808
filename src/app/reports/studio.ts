/*
 * Builds the report of a stored export anew with the options chosen in the studio. Data is
 * gathered first: the history entry, its snapshot, the calls and the customer. A synchronous step
 * then picks the earlier export to compare with, settles the language and generates the HTML. The
 * result is either written to a page for the viewer or handed to a caller that needs just the
 * HTML, such as the PDF print.
 */
import { APP_AUTHOR } from '../../core/constants';
import { type HistoryEntry, isDemoExport, isEarlier } from '../../core/history/record';
import { getHistoryEntry } from '../../core/history/store';
import { studioPagePath } from '../../core/history/studioPages';
import { type Lang, normaliseLang } from '../../core/languages';
import { logger } from '../../core/log';
import { mainT } from '../../core/messages/main';
import type { CustomerProfile } from '../../core/profiles/record';
import { getProfile } from '../../core/profiles/store';
import { reportLanguageFor } from '../../core/settings/record';
import {
  chosenSections,
  normaliseProfileKey,
  type PdfSettings,
  REPORT_PROFILES,
} from '../../core/settings/reportOptions';
import { loadSettings } from '../../core/settings/store';
import { definedFields } from '../../core/values';
import { generateReportHtml } from '../../report/assemble';
import type { CallsChapterInput } from '../../report/calls/input';
import { previousOptions } from '../../report/identities';
import { writeReportFile } from '../../report/reportFile';
import { withLogoColours } from '../../report/theme/withLogoColours';
import { compareSnapshots } from '../../snapshot/comparison/compare';
import { loadSnapshot, newestPreviousSnapshot } from '../../snapshot/files';
import type { Snapshot } from '../../snapshot/record';
import { callsBefore } from '../calls/forReports';
import { sbcReportOption } from '../sbc/reportOption';
import type { StudioPage } from './results';

/**
 * Only the sections are required; the build supplies a default for each other option it uses when
 * that is left out.
 */
export type StudioSettings = Pick<PdfSettings, 'sections'> & Partial<PdfSettings>;

/**
 * What has been loaded for one report before the build starts.
 */
interface Subject {
  readonly entry: HistoryEntry;
  readonly customer?: CustomerProfile;
  readonly snapshot: Snapshot;
  readonly calls?: CallsChapterInput;
}

interface StudioReport {
  readonly html: string;
  readonly lang: Lang;
  /**
   * Undefined when no comparison was made, whereas 0 means that one was made and found nothing.
   */
  readonly changes?: number;
}

/** Writes the report of an export with the chosen options to a page for the viewer. */
export async function renderStudioHtml(historyId: string, settings: StudioSettings): Promise<StudioPage> {
  const { html, lang, changes } = await buildStudioReport(historyId, settings);
  // The name holds the export, the preset and the language, as in "day1_privacy_fr.html". Other
  // options are not in it, so a render that differs in masking alone goes to the same path. An
  // unknown preset is normalised first, which keeps its raw text out of the path.
  const htmlPath = studioPagePath(historyId, normaliseProfileKey(settings.profile), lang);
  writeReportFile(htmlPath, html);
  logger.debug('Studio-HTML gerenderd', htmlPath);
  return definedFields({ htmlPath, changes });
}

/** Builds the report of an export anew with the chosen options. The stored report and snapshot stay as they are. */
export async function buildStudioReport(historyId: string, settings: StudioSettings): Promise<StudioReport> {
  const entry = getHistoryEntry(historyId);
  if (!entry) throw new Error(mainT().exportNotFound);
  const snapshot = loadSnapshot(entry.jsonPath);
  // Calls are left out on an explicit false only; an absent option includes them, as with the SBC
  // chapter and the appendix. Waiting for them here keeps the build inside the colour callback
  // synchronous.
  const calls = settings.includeCalls === false ? undefined : await callsBefore(entry.profileId, snapshot);
  const customer = getProfile(entry.profileId);
  return withLogoColours(customer?.logoDataUrl, () => build({ entry, customer, snapshot, calls }, settings));
}

function build({ entry, customer, snapshot, calls }: Subject, settings: StudioSettings): StudioReport {
  // Other exports of the same customer qualify if they are earlier than this one. There may be
  // none, and then the report has neither marks nor a comparison.
  const previous = newestPreviousSnapshot(entry.profileId, entry.id, (other) => isEarlier(other, entry));
  // An empty language counts as absent and falls back to the customer's or the general setting.
  const lang = normaliseLang(settings.reportLanguage || reportLanguageFor(loadSettings(), customer));
  // Unlike the other chapters, this one has to be asked for.
  const diff = settings.includeChanges && previous ? compareSnapshots(previous, snapshot, lang) : undefined;
  // The earlier snapshot is passed on even without a comparison, because the marks for new items
  // rest on it. An explicit masking choice, including false, wins over that of the preset.
  const html = generateReportHtml(snapshot, {
    ...previousOptions(previous),
    logoDataUrl: customer?.logoDataUrl,
    sections: chosenSections(settings),
    maskPii: settings.maskPii ?? REPORT_PROFILES[normaliseProfileKey(settings.profile)].mask,
    appendix: settings.includeAppendix !== false,
    sbc: settings.includeSbc === false ? undefined : sbcReportOption(entry.profileId, snapshot),
    calls,
    diff,
    isDemo: isDemoExport(entry),
    preparedBy: settings.preparedBy ?? APP_AUTHOR,
    lang,
  });
  return { html, lang, changes: diff?.changes.length };
}
