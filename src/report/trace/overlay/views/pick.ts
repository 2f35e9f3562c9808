/*
 * Draws the detail pane's start view: four kind icons joined by arrows, an introduction, and one
 * button per jump in the page totals.
 */
import { h } from '../../../../markup/escape';
import { grouped, type TracePage } from '../tracePage';

/** What the detail pane shows until something is selected. */
export function pickHtml(page: TracePage): string {
  const { t, icons } = page;
  const picture = (['number', 'aa', 'cq', 'user'] as const)
    .map((kind) => `<span class="tx-ico" data-kind="${kind}">${icons.kinds[kind]}</span>`)
    .join(icons.ui.arrow);
  return `<div class="tx-pick"><div class="tx-pick-art">${picture}</div>
<h3>${h(t.pickTitle)}</h3><p>${h(t.pickBody)}</p>
<div class="tx-eyebrow">${h(t.discover)}</div><div class="tx-quicks">${quickButtons(page)}</div>
<p class="tx-note-s">${h(t.snapshotNote)}</p></div>`;
}

/**
 * A jump's `key` serves twice, as the button's `data-quick` value and as the key of its text in
 * `t.quick`, so a new jump needs a text under the same key.
 */
function quickButtons({ t, totals }: TracePage): string {
  const buttons = totals.jumps.map(
    ({ key, n, warn }) =>
      `<button type="button" class="tx-quick${warn ? ' warn' : ''}" data-quick="${key}">${h(t.quick[key])} <b>${grouped(n)}</b></button>`,
  );
  return buttons.join('');
}
