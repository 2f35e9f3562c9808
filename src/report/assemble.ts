/*
 * Builds the customer's report as one HTML string. `generateReportHtml` sets masking, language and
 * trace data for the whole process, has `buildReportHtml` put the page together, and then puts the
 * defaults back. The renderers read that state instead of getting it passed, so the order of these
 * steps matters.
 */
import { cleanPreparedBy } from '../core/settings/reportOptions';
import { R, setReportLang } from '../markup/language';
import { setMasking } from '../markup/masking';
import { localizeChecks } from '../snapshot/health/checks';
import type { Snapshot } from '../snapshot/record';
import { reportChapters } from './chapters';
import { namesOfPeople } from './namesOfPeople';
import type { ReportOptions } from './options';
import { renderCoverPage } from './page/cover';
import { htmlDocument } from './page/document';
import { renderFooter } from './page/footer';
import { renderHeader } from './page/header';
import { REPORT_JS } from './page/pageScript';
import { renderSidebar } from './page/sidebar';
import { renderToc } from './page/toc';
import { brandFromLogo, drawableLogo } from './theme/brand';
import { clearTrace, prepareTrace } from './trace/reportIndex';
import { renderTraceShell } from './trace/shell';
import { TRACE_CSS } from './trace/stylesheet';

/**
 * The customer's report as one self-contained page; call it inside `withLogoColours` to get the logo's colours.
 * Language, masking and trace data are state of the process while it runs, so a build never waits for anything.
 */
export function generateReportHtml(snapshot: Snapshot, options: ReportOptions = {}): string {
  const lang = options.lang ?? 'nl';
  // The names are gathered before masking is switched on, and an error while gathering them leaves
  // the state untouched.
  setMasking(Boolean(options.maskPii), options.maskPii ? peopleToMask(snapshot, options) : []);
  setReportLang(lang);
  try {
    // A copy, so that the caller's snapshot keeps its stored wording. Trace data and chapters both
    // get this copy and thus show the same text for a check.
    const localized = { ...snapshot, healthChecks: localizeChecks(snapshot.healthChecks, lang, snapshot.errors) };
    prepareTrace(localized);
    return buildReportHtml(localized, options);
  } finally {
    // Runs after a failed build too; otherwise the next use of this state in the process would
    // inherit the masking and language of this report.
    clearTrace();
    setMasking(false);
    setReportLang('nl');
  }
}

function peopleToMask(snapshot: Snapshot, { diff, previousPeople = [] }: ReportOptions): string[] {
  // The comparison and the previous export can name people who are not in the present snapshot,
  // and the report may show those names as well.
  const changed = diff?.changes.filter(({ section }) => section === 'users').map(({ label }) => label) ?? [];
  return [...namesOfPeople(snapshot), ...previousPeople, ...changed];
}

/** Only inside the state that `generateReportHtml` sets. */
export function buildReportHtml(snapshot: Snapshot, options: ReportOptions): string {
  const { isDemo } = options;
  const logo = drawableLogo(options.logoDataUrl);
  const preparedBy = cleanPreparedBy(options.preparedBy);
  // Made once and used for contents, navigation and body, which keeps the three in the same order.
  const chapters = reportChapters(snapshot, options);
  // A chapter may have a label of its own for the navigation; the contents get the chapters as
  // they are.
  const navigation = chapters.map(({ id, label, navLabel, count }) => ({ id, label: navLabel ?? label, count }));
  return htmlDocument({
    htmlLang: R().htmlLang,
    title: `${snapshot.customerName} — ${R().reportTitle}`,
    styles: [TRACE_CSS, brandFromLogo(logo).css],
    bodyHtml: `${renderCoverPage(snapshot, logo, preparedBy, isDemo)}
${renderToc(chapters, snapshot.customerName, snapshot.partial)}
<div class="wrap">
${renderSidebar(snapshot, navigation, logo)}
<main class="main">
${renderHeader(snapshot, logo, isDemo)}
${chapters.map(({ html }) => html).join('\n')}
${renderFooter(snapshot, preparedBy)}
</main>
</div>
<script>${REPORT_JS}</script>
${renderTraceShell()}`,
  });
}
