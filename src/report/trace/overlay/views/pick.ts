import { h } from '../../../../markup/escape';
import { callEndRef, countOfKinds, type TracePage } from '../tracePage';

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

function quickButtons(page: TracePage): string {
  const { t, totals, index } = page;
  const button = (key: keyof typeof t.quick, figure: number, classes = 'tx-quick') =>
    `<button type="button" class="${classes}" data-quick="${key}">${h(t.quick[key])} <b>${figure}</b></button>`;
  const callEnd = callEndRef(page);
  const external = countOfKinds(page, ['external']);
  return [
    button('numbers', countOfKinds(page, ['number'])),
    button('attention', totals.attention, 'tx-quick warn'),
    totals.unreachable > 0 ? button('unreachable', totals.unreachable, 'tx-quick warn') : '',
    callEnd ? button('hangups', index.inn.get(callEnd)?.length ?? 0) : '',
    external > 0 ? button('external', external) : '',
  ].join('');
}
