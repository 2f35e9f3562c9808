/*
 * Builds the contents list for the printed report: a lead sentence with the customer's name, one
 * line per entry and a legend of the badges. The words come from `R()`, so the language has to be
 * set before `renderToc` is called. Both the texts and the customer's name are escaped here.
 */
import { afterName } from '../../core/text';
import { h } from '../../markup/escape';
import { countText, R } from '../../markup/language';
import { SECTION_IDS } from '../anchors';

export interface TocEntry {
  /** Of the section element. The PDF printer removes a line by it. */
  readonly id: string;
  readonly label: string;
  readonly description: string;
  readonly count?: number | string;
}

/**
 * `partial` changes just the opening words of the lead; which lines appear depends on `entries`
 * alone.
 */
export function renderToc(entries: readonly TocEntry[], customerName: string, partial = false): string {
  const t = R().toc;
  // The lead goes on with `leadB` if the health checks are among the entries, and otherwise ends
  // in a full stop after the name.
  const hasChecks = entries.some(({ id }) => id === SECTION_IDS.healthChecks);
  return `<section class="toc print-only">
<div class="eyebrow">${h(t.eyebrow)}</div>
<h2>${h(t.title)}</h2>
<p class="toc-lead">${h(partial ? t.leadPartial : t.leadA)} <b>${h(customerName)}</b>${h(afterName(customerName, hasChecks ? t.leadB : '.'))}</p>
<ol class="toc-list">${entries.map(line).join('\n')}</ol>
${legend()}
</section>`;
}

function line({ id, label, description, count }: TocEntry): string {
  const text = `<span class="toc-t"><b>${h(label)}</b><span>${h(description)}</span></span>`;
  // Without a count the cell stays empty but is still written, so the lines keep the same parts.
  const figure = count === undefined ? '' : h(countText(count));
  // `data-section` is the hook by which `hiddenSectionScript` finds the line of a section it
  // removes.
  return `<li data-section="${h(id)}"><span class="toc-n"></span>${text}<span class="toc-c">${figure}</span></li>`;
}

function legend(): string {
  const { toc, severity, newBadge } = R();
  // In each triple the first item is the CSS class of the badge, the second its word and the third
  // the meaning beside it.
  const pairs = [
    ['pass', severity.pass, toc.legendOk],
    ['warn', severity.warn, toc.legendWarn],
    ['fail', severity.fail, toc.legendFail],
    ['new', newBadge, toc.legendNew],
  ].map(([tone, word, meaning]) => `<span><span class="badge ${tone}">${h(word)}</span>${h(meaning)}</span>`);
  return `<div class="toc-legend"><div class="eyebrow">${h(toc.legend)}</div><div class="toc-legend-row">${pairs.join('')}</div></div>`;
}
