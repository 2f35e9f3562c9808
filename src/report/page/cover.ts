/*
 * Builds the first page of the printed report: logo or word mark, customer, tenant and date, the
 * health score, and four figures on what was collected. Small helpers each answer a piece of HTML
 * that `renderCoverPage` inserts as it is, so each escapes its own texts. The language comes from
 * `R()` without an argument, so it has to be set before the call.
 */
import { checksScore, checksScoreWord, scoreRing } from '../../markup/blocks/score';
import { h } from '../../markup/escape';
import { countText, fmtDateTime, R } from '../../markup/language';
import { collectedCounts } from '../../snapshot/counts';
import { healthTally } from '../../snapshot/health/score';
import type { HealthCheck, Snapshot } from '../../snapshot/record';
import { logoImage } from '../theme/logo';
import { brandMarkSvg, coverArt, wordMarkParts } from './brandMark';
import { DOT, PRODUCT_AND_VERSION, reservations, tenantName } from './identification';

/**
 * The browser lays out all pages again when the first turns out to have other margins than it expected.
 * The rule stands inside the cover, so that it goes when the printer removes that.
 */
const FIRST_PAGE_RULE = '<style>@supports not (-moz-appearance: none) { @page :first { margin: 0; } }</style>';

export function renderCoverPage(snapshot: Snapshot, logoDataUrl?: string, preparedBy = '', isDemo?: boolean): string {
  const t = R();
  // Escaped in parts, because the result carries markup and goes into the page unchanged. Without
  // a name the span in the foot stays empty.
  const author = preparedBy ? `${h(t.cover.preparedBy)} <b>${h(preparedBy)}</b>` : '';
  return `<section class="cover print-only">${FIRST_PAGE_RULE}${coverArt()}
<div class="cover-top">${logoOrWordMark(logoDataUrl)}<span class="cover-pill">${h(t.confidential)}</span></div>
<div class="cover-main">
<div class="cover-kicker">${h(t.kicker)}</div>
<h1>${h(snapshot.customerName)}</h1>
<div class="cover-meta">${metaLine(snapshot, isDemo)}</div>
</div>
<div class="cover-panel">${score(snapshot.healthChecks)}${figures(snapshot)}</div>
<div class="cover-foot"><span>${author}</span><span>${h(PRODUCT_AND_VERSION)}</span></div>
</section>`;
}

/**
 * An absent or empty logo gives the product's own mark and its name in two parts.
 */
function logoOrWordMark(logoDataUrl: string | undefined): string {
  if (logoDataUrl) return `<div class="cover-logo">${logoImage(logoDataUrl)}</div>`;
  const [first, second] = wordMarkParts();
  return `<div class="cover-wordmark">${brandMarkSvg(52)}<span><small>${h(first)}</small><b>${h(second)}</b></span></div>`;
}

/**
 * The reservations, such as demo data or a partial export, come after the tenant and the date. All
 * of them are joined in one go, so a dot also stands before each mark.
 */
function metaLine(snapshot: Snapshot, isDemo?: boolean): string {
  const items = [tenantName(snapshot), fmtDateTime(snapshot.createdAt)].map((item) => `<span>${h(item)}</span>`);
  const marks = reservations(snapshot, isDemo).map((text) => `<span class="cover-mark">${h(text)}</span>`);
  return [...items, ...marks].join(DOT);
}

function score(checks: readonly HealthCheck[]): string {
  const t = R();
  // Failures and warnings are added up in the line below the score, while unknown results are
  // passed separately: 2 failed, 3 warned and 1 unknown of 20 checks give `scoreSub(5, 20, 1)`.
  const { fail, warn, unknown } = healthTally(checks);
  return `<div class="cover-score">${scoreRing(checksScore(checks), 104, 9)}<div>
<div class="k">${h(t.healthScore)}</div>
<div class="cover-word">${h(checksScoreWord(checks))}</div>
<div class="cover-sub">${h(t.cover.scoreSub(fail + warn, checks.length, unknown))}</div>
</div></div>`;
}

function figures(snapshot: Snapshot): string {
  const labels = R().counts;
  const counts = collectedCounts(snapshot);
  const { assignedNumbers, phoneNumbers } = counts;
  // Tests for `undefined` and not for a falsy value, so that a tenant with 0 numbers still gets a
  // figure. Without a count of numbers, the whole tile goes without one, instead of showing half a
  // fraction.
  const inUse =
    phoneNumbers === undefined ? undefined : `${countText(assignedNumbers)}<small>/${countText(phoneNumbers)}</small>`;
  const tiles = [
    figure(counts.autoAttendants, labels.autoAttendants),
    figure(counts.callQueues, labels.callQueues),
    figure(counts.users, labels.usersShort),
    figure(inUse, labels.numbersInUse),
  ];
  return `<div class="cover-figures">${tiles.join('')}</div>`;
}

/**
 * The value is not escaped, since the numbers in use bring their own `<small>`; pass no raw tenant
 * text here. The label is plain text and is escaped.
 */
function figure(valueHtml: string | number | undefined, label: string): string {
  return `<div><div class="v">${countText(valueHtml)}</div><div class="k">${h(label)}</div></div>`;
}
