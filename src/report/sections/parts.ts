import type { ReportSection } from '../../core/settings/reportOptions';
import { sectionHead, stat, unavailable } from '../../markup/blocks/sections';
import { h } from '../../markup/escape';
import { countText, R, RL } from '../../markup/language';

export type BadgeTone = 'pass' | 'warn' | 'fail' | 'neutral' | 'brand';

export function section(id: string, blocks: readonly string[]): string {
  return `<section id="${id}" class="sec">\n${blocks.filter(Boolean).join('\n')}\n</section>`;
}

/** The head of one of the sections that the user can choose. */
export function headOf(name: ReportSection, count?: string | number): string {
  return sectionHead(RL().sections[name], R().sectionDesc[name], count === undefined ? '' : countChip(count));
}

/** How many there are, or a dash when their collector failed. */
export function countOf(items: readonly unknown[], error?: string): number | string {
  return error ? '—' : items.length;
}

/** What stands in a section, unless its collector failed. */
export function whenCollected(title: string, error: string | undefined, html: string): string {
  return error ? unavailable(title, error) : html;
}

export function countChip(count: string | number): string {
  return `<span class="count-chip">${h(countText(count))}</span>`;
}

export function subTitle(title: string, count?: number): string {
  return `<h3 class="sub-title">${h(title)}${count === undefined ? '' : ` ${countChip(count)}`}</h3>`;
}

export function badge(tone: BadgeTone, text: string): string {
  return `<span class="badge ${tone}">${h(text)}</span>`;
}

export function stats(tiles: readonly string[]): string {
  return `<div class="stats">${tiles.join('')}</div>`;
}

/** A figure that ought to be zero. */
export function attentionStat(count: number | undefined, label: string): string {
  return stat(countText(count), label, count ? 'warn' : '');
}

export function cardPair(left: string, right: string): string {
  return left || right ? `<div class="dist-grid">${left}${right}</div>` : '';
}

export function cardGrid(className: string, cards: readonly string[], emptyText: string): string {
  return cards.length > 0 ? `<div class="${className}">${cards.join('')}</div>` : emptyNote(emptyText);
}

export function emptyNote(text: string): string {
  return `<div class="empty">${h(text)}</div>`;
}

/** The page script finds the search field by its id. */
export function toolbar(searchId: string, placeholder: string, filterHtml = ''): string {
  const field = `<input class="search" id="${searchId}" type="text" placeholder="${h(placeholder)}" aria-label="${h(placeholder)}">`;
  return `<div class="toolbar screen-only">${field}${filterHtml}</div>`;
}
