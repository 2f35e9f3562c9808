/*
 * Renders the appendix section as one HTML string: a card on where the data came from, a card that
 * explains how to read the report, and a table of how each collector fared. `renderAppendix` hands
 * the snapshot to `sourceCard` and `collectorRows`, while `readingGuide` needs only `hasCalls`.
 * Texts come from the current report language, and the privacy line from the masking state, so
 * both must be set before the call.
 */
import { APP_NAME, APP_VERSION } from '../../../core/constants';
import { collectorError } from '../../../core/messages/collectorErrors';
import { sectionHead } from '../../../markup/blocks/sections';
import { dataTable } from '../../../markup/blocks/tables';
import { dash, kv, kvHtml } from '../../../markup/blocks/values';
import { COLLECTORS } from '../../../markup/collectors';
import { h } from '../../../markup/escape';
import { icon } from '../../../markup/icons';
import { fmtDateTime, R, reportLang } from '../../../markup/language';
import { isMasking } from '../../../markup/masking';
import type { Snapshot } from '../../../snapshot/record';
import { badge, cardPair, section, subTitle } from '../parts';

/** `hasCalls` says that a chapter of the report counts calls. */
export function renderAppendix(snapshot: Snapshot, isDemo = false, hasCalls = false): string {
  const t = R().appendix;
  return section('appendix', [
    sectionHead(t.title, t.desc, '', t.eyebrow),
    cardPair(sourceCard(snapshot, isDemo), readingGuide(hasCalls)),
    subTitle(t.statusPerCollector),
    dataTable('', t.headers, collectorRows(snapshot)),
    `<p class="fine">${icon('info')} ${h(t.footnote)}</p>`,
  ]);
}

function sourceCard(snapshot: Snapshot, isDemo: boolean): string {
  const t = R().appendix;
  const tenantId = snapshot.tenantId ? `<br><span class="upn">${h(snapshot.tenantId)}</span>` : '';
  // Counts the entries of `errors` alone. An auxiliary error gives its collector a failed badge in
  // the table below, but does not change this completeness figure.
  const failed = Object.keys(snapshot.errors).length;
  // The `kvHtml` pairs are given ready markup, which is why the ids are escaped here by hand; the
  // privacy pair is an empty string unless masking is on.
  const pairs = [
    kv(t.source, isDemo ? t.demoSource : t.psSource),
    kvHtml(t.tenant, dash(snapshot.tenantDomain) + tenantId),
    kv(t.snapshot, fmtDateTime(snapshot.createdAt)),
    kvHtml(t.snapshotId, `<span class="upn">${h(snapshot.id)}</span>`),
    kv(t.generatedBy, `${APP_NAME} v${snapshot.appVersion || APP_VERSION}`),
    kvHtml(t.completeness, failed > 0 ? badge('warn', t.failed(failed)) : badge('pass', t.complete)),
    isMasking() ? kv(t.privacy, t.privacyNote) : '',
  ];
  return card(t.sourceInfo, `<div class="kv">${pairs.join('')}</div>`);
}

function readingGuide(hasCalls: boolean): string {
  const t = R().appendix;
  const entries = t.read(hasCalls).map(([term, explanation]) => `<li><b>${h(term)}</b> — ${h(explanation)}</li>`);
  return card(t.howToRead, `<ol class="howto">${entries.join('')}</ol>`);
}

/**
 * `title` is escaped here, but `bodyHtml` goes in as it is, so callers must escape what they put
 * into it.
 */
function card(title: string, bodyHtml: string): string {
  return `<div class="card"><h3 class="card-title">${h(title)}</h3>${bodyHtml}</div>`;
}

function collectorRows({ errors, auxiliaryErrors }: Snapshot): string[][] {
  const t = R().appendix;
  // The later spread wins: a collector present in both maps shows its message from `errors`.
  const errorOf = { ...auxiliaryErrors, ...errors };
  // `COLLECTORS` fixes the rows and their order, so a collector without an error still gets a row,
  // with an OK badge.
  return COLLECTORS.map((collector) => [
    h(t.collectors[collector]),
    errorOf[collector] ? badge('fail', t.failedBadge) : badge('pass', t.okBadge),
    dash(collectorError(errorOf[collector] ?? '', reportLang())),
  ]);
}
