// The small pieces that every block of the chapter is made of. They take text, unless a name says HTML.
import type { CallJourney } from '../../calls/journeys/correlation/record';
import type { Evidence } from '../../calls/journeys/vocabulary';
import { type CallTexts, callText } from '../../calls/texts/callTexts';
import { dataTable } from '../../markup/blocks/tables';
import { h } from '../../markup/escape';
import { icon } from '../../markup/icons';
import { reportLang } from '../../markup/language';
import { type BadgeTone, badge } from '../sections/parts';

export const NONE = '—';

export const EVIDENCE_BADGE: Readonly<Record<Evidence, BadgeTone>> = {
  observed: 'pass',
  correlated: 'brand',
  inferred: 'warn',
  unknown: 'neutral',
};

export function texts(): CallTexts {
  return callText(reportLang());
}

export function ev(evidence: Evidence): string {
  return badge(EVIDENCE_BADGE[evidence], texts().evidence[evidence]);
}

export function sourceNames({ sources }: CallJourney): string {
  return sources.map((source) => texts().sourceShort[source]).join(' + ');
}

export function fine(text: string): string {
  return `<p class="fine">${h(text)}</p>`;
}

export function infoLine(text: string): string {
  return `<p class="fine">${icon('info')} ${h(text)}</p>`;
}

export function bulletList(htmlItems: readonly string[]): string {
  const items = htmlItems.length > 0 ? htmlItems : [NONE];
  return `<ul class="cj-list">${items.map((html) => `<li>${html}</li>`).join('')}</ul>`;
}

/** Without an id, so the page script neither sorts nor filters it. `kind` lets the style sheet share out the width. */
export function table(kind: string, heads: readonly string[], htmlRows: readonly (readonly string[])[]): string {
  return dataTable('', heads, htmlRows, `cj-tbl cj-${kind}`);
}
