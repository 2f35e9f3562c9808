/*
 * Makes a complete HTML document of one configuration, with a band of facts on top and the
 * chapter's shared body below. Both style sheets are written into the head, the page's own first.
 */
import { nowIso } from '../../core/clock';
import { APP_NAME, APP_VERSION } from '../../core/constants';
import type { Lang } from '../../core/languages';
import { fmtDateTime } from '../../markup/language';
import type { SbcImport } from '../../sbc/record';
import { fact, fileFacts, SBCX_CSS, sbcSectionHtml } from './chapter';
import type { SbcChapterOptions } from './options';
import pageCss from './overviewPage.css?raw';
import { esc } from './parts';
import { TXT } from './texts';

/** One configuration as a page of its own, for printing. */
export function sbcReportHtml(result: SbcImport, lang: Lang, options: SbcChapterOptions = {}): string {
  const t = TXT[lang];
  // The customer appears if one was given. The time is taken at the call, so the same import gives
  // a different page later.
  const facts = [
    ...(options.customer ? [fact(t.customer, options.customer, lang)] : []),
    ...fileFacts(result, lang),
    fact(t.generated, fmtDateTime(nowIso(), lang), lang),
  ];
  // Titles are escaped here; the facts and the section are already HTML and go in unchanged.
  return `<!DOCTYPE html>
<html lang="${esc(lang)}">
<head>
<meta charset="UTF-8">
<title>${esc(t.title)}</title>
<style>
${pageCss}
${SBCX_CSS}
</style>
</head>
<body>
<header class="band">
<span class="band-tag">${esc(t.tag)}</span>
<h1>${esc(t.title)}</h1>
<div class="band-facts">${facts.map((html) => `<span>${html}</span>`).join('')}</div>
</header>
${sbcSectionHtml(result, lang, options)}
<footer>${APP_NAME} ${APP_VERSION}</footer>
</body>
</html>
`;
}
