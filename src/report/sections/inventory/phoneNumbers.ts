/*
 * Builds the phone number section of the report as one HTML string. If the collector of the
 * numbers failed, its error takes the place of the whole body; otherwise the body is figures, a
 * stacked bar, two distributions and a searchable table. The figures and the bar draw on one split
 * of the numbers into users, resource accounts, others and free ones. The table and the
 * distributions are read from the numbers themselves, with the same helpers, so both use the same
 * words for a type or a location.
 */
import { pct } from '../../../core/numbers';
import { capitalised } from '../../../core/text';
import { distribution, tally } from '../../../markup/blocks/distribution';
import { newBadge, stat, unavailable } from '../../../markup/blocks/sections';
import { dataTable, locationFilterOptions, locationFilterSelect } from '../../../markup/blocks/tables';
import { dash } from '../../../markup/blocks/values';
import { h } from '../../../markup/escape';
import { countText, labelled, R, RL } from '../../../markup/language';
import { person, phone } from '../../../markup/masking';
import { holderOf, locationOf, type NumberSplit, splitNumbers, typeOf } from '../../../models/numberPlan';
import { codeText } from '../../../snapshot/codeText';
import { isAssigned } from '../../../snapshot/counts';
import type { PhoneNumber, Snapshot } from '../../../snapshot/record';
import { SECTION_IDS } from '../../anchors';
import { attentionStat, badge, cardPair, countOf, headOf, section, stats, toolbar } from '../parts';

export function renderPhoneNumbers(snapshot: Snapshot, newIds: ReadonlySet<string>): string {
  const { phoneNumbers, errors } = snapshot;
  const body = errors.phoneNumbers
    ? [unavailable(RL().sections.phoneNumbers, errors.phoneNumbers)]
    : numberBlocks(phoneNumbers, splitNumbers(snapshot), newIds);
  return section(SECTION_IDS.phoneNumbers, [
    headOf('phoneNumbers', countOf(phoneNumbers, errors.phoneNumbers)),
    ...body,
  ]);
}

/**
 * A count in the split may be undefined, which means unknown and shows as a dash, whereas 0 is a
 * real figure. The block for other numbers appears only above 0.
 */
function numberBlocks(numbers: readonly PhoneNumber[], split: NumberSplit, newIds: ReadonlySet<string>): string[] {
  const t = R().pn;
  const total = numbers.length;
  const locations = numbers.map(locationOf);
  const rows = numbers.map((number) => numberRow(number, newIds));
  // Attributes and rows are matched by position, so both must keep the order of the numbers;
  // sorting or filtering one alone would put a row under the wrong location.
  const rowAttributes = locations.map((location) => ({ 'data-loc': location }));
  // Occupancy counts whatever is not free: with 40 numbers of which 10 are free, it is the share
  // of 30 in 40, or 75%.
  return [
    stats([
      stat(total, t.total),
      stat(split.users ?? '—', t.toUsers),
      stat(split.resourceAccounts ?? '—', t.toRa),
      ...(split.other > 0 ? [stat(split.other, t.other)] : []),
      attentionStat(split.free, freeLabel(split)),
      stat(`${pct(total - split.free, total)}%`, t.occupancy),
    ]),
    assignmentCard(split, total),
    cardPair(
      distribution(t.perLocation, tally(locations, t.noLocation)),
      distribution(t.perType, tally(numbers.map(typeText), t.unknown)),
    ),
    toolbar('q-pn', t.search, locationFilterSelect('f-pn-loc', locationFilterOptions(locations))),
    dataTable('tbl-pn', t.headers, rows, '', rowAttributes),
  ];
}

/** In French, it follows the count. */
function freeLabel({ free }: NumberSplit): string {
  return capitalised(R().dashboard.free(free));
}

function assignmentCard(split: NumberSplit, total: number): string {
  const t = R().pn;
  const shares = [
    { className: 's-users', label: t.users, count: split.users },
    { className: 's-ra', label: t.ra, count: split.resourceAccounts },
    ...(split.other > 0 ? [{ className: 's-other', label: t.other, count: split.other }] : []),
    { className: 's-free', label: freeLabel(split), count: split.free },
  ];
  const segments = shares.flatMap(({ className, label, count }) => {
    // An unknown or zero share gets no segment, but the legend below still names it.
    if (!count) return [];
    // Shares are rounded one by one, so the widths may miss 100 by a hair: three equal shares give
    // 33.33 each, 99.99 together.
    const width = ((count / total) * 100).toFixed(2);
    return `<i class="${className}" style="width:${width}%" title="${h(labelled(label, countText(count)))}"></i>`;
  });
  const legend = shares.map(
    ({ className, label, count }) => `<span><i class="${className}"></i>${h(label)} ${share(count, total)}</span>`,
  );
  return `<div class="card stack-card"><h3 class="card-title">${h(t.plan)}</h3>
<div class="stack">${segments.join('')}</div><div class="stack-legend">${legend.join('')}</div></div>`;
}

function share(count: number | undefined, total: number): string {
  return count === undefined ? '<b>—</b>' : `<b>${countText(count)}</b> <small>${pct(count, total)}%</small>`;
}

function typeText(number: PhoneNumber): string {
  return codeText(typeOf(number), RL());
}

function numberRow(number: PhoneNumber, newIds: ReadonlySet<string>): string[] {
  const t = R().pn;
  // The cells follow the order of the headers. Newness is looked up by the raw number, not by the
  // text that masking may have changed. An empty location is falsy after escaping too, and so
  // yields the warning badge.
  return [
    `<span class="num">${h(phone(number.telephoneNumber))}</span>${newBadge(newIds.has(number.telephoneNumber))}`,
    dash(typeText(number)),
    isAssigned(number) ? dash(person(holderOf(number))) : badge('neutral', t.free),
    h(locationOf(number)) || badge('warn', t.noLocation),
    dash(codeText(number.activationState, RL())),
  ];
}
