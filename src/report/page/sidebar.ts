/*
 * Builds the sidebar of the on-screen report as one HTML string: logo or word mark, customer,
 * search, numbered links to the sections, and the tenant with the creation date. The caller's
 * `entries` decide which links appear and in what order. Names and labels are plain text and pass
 * through `h`, while the helpers for logo, icons and search return markup that goes in as it is.
 */
import { twoDigits } from '../../core/clock';
import { h } from '../../markup/escape';
import { icon } from '../../markup/icons';
import { countText, fmtDateTime, R } from '../../markup/language';
import type { Snapshot } from '../../snapshot/record';
import { logoImage } from '../theme/logo';
import { sideSearch } from '../trace/hooks';
import { brandMarkSvg, wordMarkParts } from './brandMark';
import { tenantName } from './identification';

export interface NavEntry {
  /** Of the section element. */
  readonly id: string;
  readonly label: string;
  readonly count?: number | string;
}

export function renderSidebar(snapshot: Snapshot, entries: readonly NavEntry[], logoDataUrl?: string): string {
  return `<aside class="sidebar screen-only">
${logoOrWordMark(logoDataUrl)}
<div class="side-name">${h(snapshot.customerName)}</div>
<div class="side-sub">${h(R().reportTitle)}</div>
${sideSearch()}
<nav>${entries.map(link).join('\n')}</nav>
<div class="side-foot">${icon('globe')} ${h(tenantName(snapshot))}<br>${icon('calendar')} ${h(fmtDateTime(snapshot.createdAt))}</div>
</aside>`;
}

function logoOrWordMark(logoDataUrl: string | undefined): string {
  // An empty data URL counts as no logo, so the word mark takes its place.
  if (logoDataUrl) return `<div class="side-logo">${logoImage(logoDataUrl)}</div>`;
  const [first, second] = wordMarkParts();
  return `<div class="side-wordmark">${brandMarkSvg(30)}<span>${h(first)}<small>${h(second)}</small></span></div>`;
}

function link({ id, label, count }: NavEntry, index: number): string {
  // Compared with `undefined`, because a count of 0 must still be shown.
  const pill = count === undefined ? '' : `<span class="c">${countText(count)}</span>`;
  // The number is the position in the list counted from 1, so dropping an entry renumbers those
  // after it.
  return `<a href="#${h(id)}"><span class="n">${twoDigits(index + 1)}</span><span class="t">${h(label)}</span>${pill}</a>`;
}
