/*
 * Writes the markup by which the report's cards and rows can be filtered and traced: search
 * attributes, trace buttons, filter bars and the button that opens the search. Cards take their
 * words and numbers from the report index, while circuit rows hand in their own. Without an index
 * the card attributes, trace buttons and side button come out empty, so the index must be prepared
 * before the sections are rendered.
 */
import { h } from '../../markup/escape';
import { icon } from '../../markup/icons';
import { reportLang } from '../../markup/language';
import { trace } from '../../models/trace/engine/trace';
import { traceText } from '../../models/trace/texts';
import { reportIndex } from './reportIndex';

/** What a filter bar matches on a circuit row. Give texts and numbers as the row shows them, so masked if they are. */
export function rowAttrs(
  texts: readonly (string | undefined)[],
  numbers: readonly string[],
  warn: boolean,
  noNumber: boolean,
): string {
  // Empty texts go before the join, or they would leave double spaces between the words.
  const words = trace.fold(texts.filter(Boolean).join(' '));
  // The space keeps numbers apart: `+32 9 ***` and `12` become `329 12`, and a number without
  // digits adds nothing.
  const digits = numbers.map(trace.digits).filter(Boolean).join(' ');
  return ` data-q="${h(words)}" data-d="${digits}"${warn ? ' data-warn="1"' : ''}${noNumber ? ' data-nonum="1"' : ''}`;
}

/** What a filter bar matches on the card of an attendant or queue: its own texts and where it sends calls. */
export function traceAttrs(ref: string, extra: readonly string[] = []): string {
  const index = reportIndex();
  const node = index?.byRef.get(ref);
  if (!index || !node) return '';
  const { label, sub, numbers = [], terms = [], warn = false } = node;
  // `out` holds positions in `pack.edges`, not the edges themselves. Only direct destinations are
  // added, each by its label and the hint on its edge.
  const destinations = (index.out.get(ref) ?? []).flatMap((position) => {
    const edge = index.pack.edges[position];
    return edge ? [index.byRef.get(edge.to)?.label, edge.hint] : [];
  });
  // Labels and hints may be undefined here, as `rowAttrs` drops them.
  const texts = [label, sub, ...numbers, ...terms.map(([, value]) => value), ...extra, ...destinations];
  return rowAttrs(texts, numbers, warn, numbers.length === 0);
}

export function traceButton(ref: string): string {
  if (!reportIndex()?.byRef.has(ref)) return '';
  const t = traceText(reportLang());
  return `<button type="button" class="tx-go screen-only" data-tx-ref="${h(ref)}">${icon('route')}${h(t.trace)}</button>`;
}

/** Filters the elements that match the selector `items` in the section around it. */
export function filterBar(items: string, placeholder: string, total: number): string {
  // A single item leaves nothing to filter.
  if (total < 2) return '';
  const t = traceText(reportLang());
  // The open button must stay inside `tx-filter`: the click handler looks there for the typed
  // text, to take it along into the overlay.
  return `<div class="tx-filter screen-only" data-items="${h(items)}">
<label class="tx-ffield">${icon('search')}<input ${searchInputAttrs(placeholder)}></label>
<button type="button" class="tx-fchip" data-flag="warn" aria-pressed="false">${icon('alert')}${h(t.withAttention)}</button>
<button type="button" class="tx-fchip" data-flag="nonum" aria-pressed="false">${icon('phone')}${h(t.withoutNumber)}</button>
<span class="tx-fcount" aria-live="polite"></span>
<button type="button" class="tx-trace-open" data-tx-open>${icon('scan')}${h(t.reportHint)}</button>
</div><div class="tx-fempty screen-only" hidden>${h(t.noneShown)}</div>`;
}

export function sideSearch(): string {
  return reportIndex() ? `<button type="button" class="side-search" data-tx-open>${openerContent()}</button>` : '';
}

export function openerContent(): string {
  return `${icon('search')}<span>${h(traceText(reportLang()).title)}</span><kbd>Ctrl K</kbd>`;
}

/**
 * The placeholder is also the accessible name, as the field has no label text.
 */
export function searchInputAttrs(placeholder: string): string {
  return `type="search" placeholder="${h(placeholder)}" aria-label="${h(placeholder)}" autocomplete="off" spellcheck="false"`;
}
