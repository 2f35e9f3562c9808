/*
 * Builds the fixed pieces around a section's content: its head, figures, badges and warnings. Each
 * function returns an HTML string for the caller to join. Plain text is escaped here, while
 * parameters whose name ends in `Html` go in as they are, so the caller must have escaped those.
 * Both notes about missing things are drawn by `warning`.
 */
import { collectorError } from '../../core/messages/collectorErrors';
import { h } from '../escape';
import { icon } from '../icons';
import { countText, R, reportLang } from '../language';

/** The stylesheet counts the sections and draws the number into `sec-num`. */
export function sectionHead(title: string, description: string, metaHtml = '', eyebrow = ''): string {
  // An empty eyebrow or meta yields an empty string, which vanishes in the join, so no empty
  // element is left behind.
  return [
    '<header class="sec-head"><div class="sec-num" aria-hidden="true"></div><div class="sec-titles">',
    eyebrow && `<div class="eyebrow">${h(eyebrow)}</div>`,
    `<h2 class="section">${h(title)}</h2><p class="sec-desc">${h(description)}</p></div>`,
    metaHtml && `<div class="sec-meta">${metaHtml}</div>`,
    '</header>',
  ].join('');
}

export function stat(value: string | number, label: string, tone = ''): string {
  return `<div class="stat ${h(tone)}"><div class="stat-v">${h(countText(value))}</div><div class="stat-l">${h(label)}</div></div>`;
}

export function newBadge(isNew: boolean | undefined): string {
  return isNew ? ` <span class="badge new">${h(R().newBadge)}</span>` : '';
}

/** Names the items that lack something. They are not masked here. */
export function missingNote(items: readonly string[], label: string): string {
  // With nothing missing there is no callout at all, so a caller can append the result
  // unconditionally.
  if (items.length === 0) return '';
  const list = items.map((item) => `<span>${h(item)}</span>`).join('');
  return warning(
    label,
    ` <span class="callout-count">${countText(items.length)}</span><div class="callout-items">${list}</div>`,
  );
}

/** Stands in for the content of a section whose collector failed. */
export function unavailable(section: string, error?: string): string {
  // Without an error text the heading stands alone.
  return warning(
    R().unavailable(section),
    error ? `<div class="callout-detail">${h(collectorError(error, reportLang()))}</div>` : '',
  );
}

export function warning(heading: string, bodyHtml: string): string {
  return `<div class="callout warn">${icon('alert')}<div><strong>${h(heading)}</strong>${bodyHtml}</div></div>`;
}
