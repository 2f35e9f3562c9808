/*
 * Draws the way of a call through an attendant as HTML: numbers, name and question on top, then
 * one lane for each period. A lane takes the first child of its period as the flow, and each
 * choice in that flow becomes a row with key, hint and destination. The model nodes are only read
 * here; which destinations exist was settled when the circuit was built. Labels are escaped here
 * or handed to the shared block helpers.
 */
import { classes } from '../../../core/text';
import { h } from '../../../markup/escape';
import { DEST_ICON, icon, PERIOD_ICON } from '../../../markup/icons';
import { R, RL } from '../../../markup/language';
import { phone } from '../../../markup/masking';
import { destLabel, destSub } from '../../../markup/nodeLabels';
import type { CircuitLane, CircuitNode, LaneGroup, PeriodKey } from '../../../models/circuit/model';
import type { AutoAttendant } from '../../../snapshot/record';
import { blockLines, keyBadge } from '../flowBlocks';
import { badge } from '../parts';

const ARROW = '<span class="cfp-arrow"></span>';

/** From the dial-in numbers, through each period, to the destination of every key. */
export function flowDiagram(attendant: AutoAttendant, lane?: CircuitLane, defaultPeriod?: CircuitNode): string {
  // Without a lane in the circuit there is no diagram at all, not even for a default period that
  // was passed in.
  if (!lane) return '';
  const lanes = lane.main.children.map((period) => periodLaneHtml(period));
  if (defaultPeriod) lanes.push(periodLaneHtml(defaultPeriod, 'default'));
  return `<div class="cfp">${rootRow(attendant, lane.group)}<div class="cfp-lanes">${lanes.join('')}</div></div>`;
}

export function noDialInBadge(group?: LaneGroup): string {
  // Only 'unknown' gets the neutral badge. Every other group, and no group, gives the warning, so
  // callers should use this only where no number was found.
  return group === 'unknown' ? badge('neutral', RL().flow.groups.unknown) : badge('warn', R().aa.noDialIn);
}

function rootRow({ name, resourceAccounts }: AutoAttendant, group: LaneGroup): string {
  // Accounts without a number are dropped. If none remains, the badge stands where the numbers
  // would be.
  const numbers = resourceAccounts
    .filter(({ phoneNumber }) => phoneNumber)
    .map(({ phoneNumber }) => `<span class="cfp-num">${icon('phone')}${h(phone(phoneNumber))}</span>`);
  const steps = [
    `<div class="cfp-nums">${numbers.join('') || noDialInBadge(group)}</div>`,
    `<div class="cfp-aa">${icon('menu')}<b>${h(name)}</b></div>`,
    `<div class="cfp-q">${icon('clock')}${h(R().aa.whenCall)}</div>`,
  ];
  return `<div class="cfp-root">${steps.join(ARROW)}</div>`;
}

export function periodLaneHtml(period: CircuitNode, extraTone?: PeriodKey | 'default'): string {
  // An explicit tone wins, then the first of the period's keys, then 'open'. The tone sets both
  // the lane's class and its icon.
  const tone = extraTone ?? period.periods?.[0] ?? 'open';
  // For 'default' the array has one item, so `sub` is undefined and the lane shows no second line.
  const [iconName, sub] = tone === 'default' ? ['route'] : [PERIOD_ICON[tone], period.sub];
  const [flow] = period.children;
  return [
    `<div class="cfp-lane t-${tone}">`,
    `<div class="cfp-when"><span class="cfp-wi">${icon(iconName)}</span>${blockLines(period.label, sub)}</div>`,
    `<div class="cfp-body">${flow ? flowHtml(flow) : `<div class="cfp-empty">${h(period.label)}</div>`}</div></div>`,
  ].join('');
}

function flowHtml(flow: CircuitNode): string {
  // Without a greeting, the second line counts the choices.
  const greeting = flow.sub?.startsWith('“') ? `<div class="cfp-greet">${icon('mic')}${h(flow.sub)}</div>` : '';
  return `${greeting}<div class="cfp-rows">${keyRows(flow)}</div>`;
}

function keyRows(flow: CircuitNode): string {
  const { kind, label, children, ports } = flow;
  // A direct flow has no key to press, so its only row uses the key 'auto'. Without a destination
  // it gives no rows.
  if (kind === 'direct') return children[0] ? row('auto', label, children[0]) : '';
  // Any other kind that is not a menu is itself the destination, so it is drawn as a box without a
  // key.
  if (kind !== 'menu') return destBox(flow);
  // Ports and children belong together by position: ports[1] describes children[1]. A child
  // without a port still gets a row, under the key '?'.
  return children.map((destination, port) => row(ports?.[port]?.key ?? '?', ports?.[port]?.hint, destination)).join('');
}

/**
 * An empty hint counts as none. Key "2" without a hint then reads "Key 2" in English, while 'auto'
 * has a text of its own.
 */
export function row(key: string, hint: string | undefined, destination: CircuitNode): string {
  const texts = RL().flow;
  return [
    `<div class="cfp-row">${keyBadge(key)}`,
    `<span class="cfp-hint">${h(hint || (key === 'auto' ? texts.auto : texts.key(key)))}</span>`,
    `<span class="cfp-line"></span>${destBox(destination)}</div>`,
  ].join('');
}

export function destBox(node: CircuitNode): string {
  // The kind sets the class and the icon; a kind without an icon in DEST_ICON gets the arrow.
  return [
    `<div class="${classes('cfp-dest', `k-${node.kind}`, node.warn && 'warn')}">`,
    `<span class="cfp-di">${icon(DEST_ICON[node.kind] ?? 'arrow')}</span>`,
    `<span class="cfp-dt">${blockLines(destLabel(node), destSub(node), node.note)}</span></div>`,
  ].join('');
}
