/*
 * Renders the search overlay of a report as one HTML string, with the dialog hidden and its lists
 * still empty. Its texts follow the report language and its data come from the process-wide index,
 * so prepareTrace has to run first and clearTrace only afterwards. Inline scripts run as the
 * parser reaches them, so the dialog and the JSON stand before the engine, and the engine before
 * the overlay script.
 */
import { h } from '../../markup/escape';
import { icon, PERIOD_ICON } from '../../markup/icons';
import { reportLang } from '../../markup/language';
import { TRACE_CORE_SCRIPT } from '../../models/trace/engine/script';
import { fmt, type TraceTexts, traceText } from '../../models/trace/texts';
import { openerContent, searchInputAttrs } from './hooks';
import overlayScript from './overlay/main?script';
import { pageDataJson } from './pageData';
import { reportIndex } from './reportIndex';

export const TRACE_CLIENT: string = overlayScript;

/** The end of a report's body: the empty overlay, its data, the engine and the script that fills it. */
export function renderTraceShell(): string {
  const index = reportIndex();
  // Without an index, or with a pack that has no nodes, the report gets no button, dialog or
  // script.
  if (!index) return '';
  const t = traceText(reportLang());
  return `<button type="button" class="tx-fab screen-only" data-tx-open aria-label="${h(t.reportHint)}">${openerContent()}</button>
<div id="tx" class="tx screen-only" hidden>
<div class="tx-scrim" data-tx-close></div>
<div class="tx-panel" role="dialog" aria-modal="true" aria-label="${h(t.title)}">${panelHead(t)}${panelBody(t)}</div>
</div>
<script type="application/json" id="qua-trace-data">${pageDataJson(index.pack, t)}</script>
<script>${TRACE_CORE_SCRIPT}</script>
<script>${TRACE_CLIENT}</script>`;
}

function panelHead(t: TraceTexts): string {
  return `<div class="tx-top">
<div class="tx-title">${icon('scan')}<div><b>${h(t.title)}</b><small>${h(t.subtitle)}</small></div>
<button type="button" class="tx-close" data-tx-close aria-label="${h(t.close)}">${icon('x')}</button></div>
<label class="tx-field">${icon('search')}<input id="tx-q" ${searchInputAttrs(t.placeholder)}><kbd>Esc</kbd></label>
<div class="tx-bar"><div id="tx-chips" class="tx-chips"></div>${periodSwitch(t)}</div>
<div class="tx-hint">${h(t.hint)}</div>
</div>`;
}

function periodSwitch(t: TraceTexts): string {
  const buttons = (['all', 'open', 'closed', 'holiday'] as const).map((period) => {
    // The "all" button shows its text alone; the other three look up an icon by period.
    const content = (period === 'all' ? '' : icon(PERIOD_ICON[period])) + h(t.periods[period]);
    // Only "all" starts out pressed, so the markup itself states the initial choice.
    return `<button type="button" data-period="${period}" aria-pressed="${period === 'all'}">${content}</button>`;
  });
  return `<div id="tx-period" class="tx-seg" role="group" aria-label="${h(t.periodLabel)}">${buttons.join('')}</div>`;
}

function panelBody(t: TraceTexts): string {
  // An empty count, then trimmed, turns a text like "5 results" into a plain "results" to name the
  // list. The first form steps in where a language has no second.
  const listName = fmt(t.results[1] ?? t.results[0], { n: '' }).trim();
  return `<div class="tx-body">
<div class="tx-side">
<div class="tx-count"><span id="tx-count"></span><span class="tx-keys"><kbd>↑</kbd><kbd>↓</kbd> ${h(t.navigate)} <kbd>↵</kbd> ${h(t.select)}</span></div>
<div id="tx-list" class="tx-list" role="listbox" aria-label="${h(listName)}"></div>
</div>
<div id="tx-detail" class="tx-detail" aria-live="polite"></div>
</div>`;
}
