/*
 * Builds the standalone page that compares two snapshots: a header with both times and the total,
 * a pill with the count of each kind, a callout for skipped sections and a table of changes. One
 * list of kinds steers both the pills and the rows, so that they follow the same order. Each
 * change becomes one row of HTML cells, and the result goes into the shared document wrapper
 * together with the logo's colours.
 */
import type { Lang } from '../../core/languages';
import { dataTable } from '../../markup/blocks/tables';
import { dash } from '../../markup/blocks/values';
import { h } from '../../markup/escape';
import { countText, labelled, R } from '../../markup/language';
import { breakable } from '../../markup/lineBreaks';
import { detailParts } from '../../snapshot/comparison/detailParts';
import type { ChangeKind, SnapshotChange, SnapshotComparison } from '../../snapshot/comparison/record';
import { htmlDocument } from '../page/document';
import { sectionLabel, skippedCallout } from '../sections/findings/changes';
import { healthPill } from '../sections/findings/healthChecks';
import { badge, emptyNote } from '../sections/parts';
import { brandFromLogo } from '../theme/brand';
import { renderLogoHtml } from '../theme/logo';

/**
 * The state that styles a kind, used for its pill and for the badge in its rows, so that the two
 * match.
 */
export const KIND_BADGE = { added: 'pass', changed: 'warn', removed: 'fail' } as const;

/**
 * Also decides what is counted: a kind left out here would lose its pill and its rows, and the
 * total in the header, which counts the rows, would drop with them.
 */
const KIND_ORDER: readonly ChangeKind[] = ['added', 'changed', 'removed'];

/** A page of its own, never masked. Call it inside `withLogoColours` to get the logo's colours. */
export function generateDiffHtml(
  diff: SnapshotComparison,
  leftTime: string,
  rightTime: string,
  logoDataUrl?: string,
  lang: Lang = 'nl',
): string {
  const { htmlLang, diffPage: t } = R(lang);
  const changesOf = (kind: ChangeKind) => diff.changes.filter((change) => change.kind === kind);
  // A kind without changes keeps its pill, with a count of 0.
  const pills = KIND_ORDER.map((kind) => {
    const count = changesOf(kind).length;
    return healthPill(KIND_BADGE[kind], countText(count, lang), t.pills[kind](count));
  });
  // Within a kind the order of `diff.changes` stays: removed A, new B, changed C, new D become B,
  // D, C, A.
  const rows = KIND_ORDER.flatMap(changesOf).map((change) => changeRow(change, lang));
  return htmlDocument({
    htmlLang,
    title: t.title(diff.customerName),
    styles: [brandFromLogo(logoDataUrl).css],
    bodyHtml: `<main class="main solo">
<header class="hero">
<div class="hero-main">${renderLogoHtml(logoDataUrl, lang)}<div class="hero-text">
<div class="hero-kicker">${h(t.kicker)}</div>
<h1>${h(diff.customerName)}</h1>
<div class="hero-meta"><span>${h(leftTime)}</span><span>→</span><span>${h(rightTime)}</span></div>
</div></div>
<div class="hero-count"><b>${countText(rows.length, lang)}</b><span>${h(t.changes(rows.length))}</span></div>
</header>
<div class="health-summary">${pills.join('')}</div>
${skippedCallout(diff.skipped, lang)}
${rows.length > 0 ? dataTable('tbl-diff', t.headers, rows) : emptyNote(t.empty)}
</main>`,
  });
}

/**
 * The cells must follow the order of `t.headers`. They hold HTML, so plain text has to be escaped
 * here.
 */
function changeRow({ kind, section, label, identity, details }: SnapshotChange, lang: Lang): string[] {
  return [
    badge(KIND_BADGE[kind], R(lang).diffPage.kinds[kind]),
    h(sectionLabel(section, lang)),
    breakable(label || identity),
    dash(detailsText(details, lang)),
  ];
}

/**
 * A phrase stays as it is, while a field with two values gets the colon of the language: in
 * French, `numéro: 1 → 2` gets a no-break space before its colon. An empty result shows as a dash
 * in the row.
 */
function detailsText(details: string | undefined, lang: Lang): string {
  const parts = detailParts(details).map((part) =>
    part.form === 'phrase' ? part.text : labelled(part.field, `${part.older} → ${part.newer}`, lang),
  );
  return parts.join('; ');
}
