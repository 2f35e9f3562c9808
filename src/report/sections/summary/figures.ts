/*
 * Draws the figures on the dashboard: tiles with key counts, a card for the use of phone numbers
 * and a bar chart that compares the counts. The three exported functions take the same
 * KnownCounts, in which undefined means that a count is not known. That differs from 0, so the
 * value reaches countText as it is, and just the arithmetic replaces or avoids it.
 */
import { pct } from '../../../core/numbers';
import { h } from '../../../markup/escape';
import { type IconName, icon } from '../../../markup/icons';
import { countText, R } from '../../../markup/language';
import type { KnownCounts } from '../../../snapshot/counts';

export function keyFigures(counts: KnownCounts): string {
  const labels = R().counts;
  const tiles = [
    keyFigure('menu', counts.autoAttendants, labels.autoAttendants),
    keyFigure('users', counts.callQueues, labels.callQueues),
    keyFigure('user', counts.resourceAccounts, labels.resourceAccounts),
    keyFigure('phone', counts.users, labels.users),
    keyFigure('server', counts.gateways, labels.sbcs),
    keyFigure('pin', counts.emergencyLocations, labels.emergencyLocations),
  ];
  return `<div class="kpis">${tiles.join('')}</div>`;
}

function keyFigure(iconName: IconName, value: number | undefined, label: string): string {
  return [
    `<div class="kpi"><span class="kpi-i">${icon(iconName)}</span>`,
    `<div class="kpi-v">${countText(value)}</div><div class="kpi-l">${h(label)}</div></div>`,
  ].join('');
}

export function numberUsageCard({ assignedNumbers, unassignedNumbers, phoneNumbers }: KnownCounts): string {
  const texts = R().dashboard;
  // This opening leaves three div elements open: the card, the head and the block around the
  // title. Both returns below have to close them, so a change here affects each.
  const head = `<div class="card usage"><div class="usage-head"><div><div class="eyebrow">${h(texts.numberUsage)}</div>`;
  // A share needs both counts. If either is unknown, the card shows a dash and leaves out the
  // legend and the meter; a count of 0 passes this test and is drawn.
  if (assignedNumbers === undefined || phoneNumbers === undefined) {
    return `${head}<div class="usage-big">—</div></div></div></div>`;
  }
  // The same rounded share serves as the large figure and the width of the meter, so they cannot
  // disagree: 2 of 3 gives 67 for both. Without any numbers it is 0.
  const share = pct(assignedNumbers, phoneNumbers);
  return [
    head,
    `<div class="usage-big">${share}<small>%</small></div></div><div class="usage-legend">`,
    `<span><i class="sw used"></i><b>${countText(assignedNumbers)}</b> ${h(texts.assigned(assignedNumbers))}</span>`,
    `<span><i class="sw free"></i><b>${countText(unassignedNumbers)}</b> ${h(texts.free(unassignedNumbers))}</span>`,
    `<span class="muted">${h(texts.totalNumbers(countText(phoneNumbers)))}</span></div></div>`,
    `<div class="meter"><i style="width:${share}%"></i></div></div>`,
  ].join('');
}

export function breakdownCard(counts: KnownCounts): string {
  const { counts: labels, dashboard } = R();
  const rows = [
    [labels.users, counts.users],
    [labels.assignedNumbers, counts.assignedNumbers],
    [labels.resourceAccounts, counts.resourceAccounts],
    [labels.callQueues, counts.callQueues],
    [labels.autoAttendants, counts.autoAttendants],
    [labels.sbcs, counts.gateways],
  ] as const;
  // Unknown counts take part as 0 here, since a single undefined would turn the maximum into NaN
  // and spoil each bar.
  const largest = Math.max(...rows.map(([, value]) => value ?? 0));
  const bars = rows.map(([label, value]) => barRow(label, value, largest)).join('');
  return `<div class="card"><h3 class="card-title">${h(dashboard.spread)}</h3><div class="bars">${bars}</div></div>`;
}

function barRow(label: string, value: number | undefined, largest: number): string {
  // A small count would round down to an invisible bar: 1 of 500 gives 0 percent and is raised to
  // 2. Zero and unknown get no bar, and this test also means that pct runs with a largest value
  // above 0.
  const width = value ? Math.max(2, pct(value, largest)) : 0;
  return [
    `<div class="bar-row"><span class="bar-l">${h(label)}</span>`,
    `<span class="bar-t"><i style="width:${width}%"></i></span><span class="bar-n">${countText(value)}</span></div>`,
  ].join('');
}
