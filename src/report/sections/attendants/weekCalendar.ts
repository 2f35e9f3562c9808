/*
 * Draws a week of opening hours as columns with a shared time axis. Each day's ranges are first
 * turned into spans that stay within one day, then a window is chosen that holds all of them.
 * Ticks and blocks are placed in percent of that window, so axis, grid lines and blocks must all
 * be given the same one. Times are minutes since midnight, and an end beyond DAY_MINUTES means
 * that the range runs into the next day.
 */
import { h } from '../../../markup/escape';
import { R, reportLang } from '../../../markup/language';
import type { WeekHoursDay } from '../../../models/schedule/openingHours';
import { DAY_MINUTES, formatHours, hhmm } from '../../../models/schedule/timeOfDay';

const HOUR = 60;
const SHORTEST_WINDOW = 8 * HOUR;
// The heights, in percent of a column, from which a block has room for one line of text and for two.
const ONE_LINE = 7;
/**
 * Compared with a block's share of the window, not with its length, so the same hour may have room
 * for text in a short window and none in a long one.
 */
const TWO_LINES = 16;

/** A stretch of one day, in minutes since midnight. */
interface Span {
  readonly start: number;
  readonly end: number;
}

interface Column {
  readonly day: WeekHoursDay;
  readonly blocks: readonly Span[];
}

/** The days across and the time down, cut to the hours in which something happens. */
export function weekCalendar(week: readonly WeekHoursDay[]): string {
  // For the first day the position is -1, and at(-1) gives the last day of the week. A Sunday
  // night thus goes on into Monday.
  const columns = week.map((day, position) => ({ day, blocks: openSpans(day, week.at(position - 1)) }));
  const shown = windowAround(columns.flatMap(({ blocks }) => blocks));
  const axis = ticksOf(shown).map((tick) => `<b style="top:${offset(tick, shown)}">${hhmm(tick)}</b>`);
  return [
    `<div class="wc"><div class="wc-axis">${axis.join('')}</div>`,
    `<div class="wc-grid">${columns.map((column) => dayColumn(column, shown)).join('')}</div>`,
    `<div class="wc-cap">${h(R().aa.chartRange(hhmm(shown.start), hhmm(shown.end)))}</div></div>`,
  ].join('');
}

/** A night shift is cut at midnight and goes on in the next column. */
function openSpans(day: WeekHoursDay, dayBefore: WeekHoursDay | undefined): Span[] {
  // 22:00–06:00 ends at minute 1800, so the next day gets 0 to 360. A range that ends exactly at
  // midnight is not carried over, which avoids a block of no height.
  const nights = dayBefore?.ranges.filter(({ end }) => end > DAY_MINUTES) ?? [];
  return [
    ...nights.map(({ end }) => ({ start: 0, end: end - DAY_MINUTES })),
    ...day.ranges.map(({ start, end }) => ({ start, end: Math.min(end, DAY_MINUTES) })),
  ];
}

function windowAround(spans: readonly Span[]): Span {
  // The window is the outer full hours plus one hour on each side, kept within the day:
  // 08:00–17:00 gives 07:00 to 18:00. With no spans the limits start out crossed, at 23:00 and
  // 01:00, and the loop below moves them apart until they stand at 08:00 and 16:00.
  const earliest = Math.min(DAY_MINUTES, ...spans.map(({ start }) => start));
  const latest = Math.max(0, ...spans.map(({ end }) => end));
  let start = Math.max(0, (Math.floor(earliest / HOUR) - 1) * HOUR);
  let end = Math.min(DAY_MINUTES, (Math.ceil(latest / HOUR) + 1) * HOUR);
  while (end - start < SHORTEST_WINDOW) {
    if (start > 0) start -= HOUR;
    // The length is tested again because the step before may have been enough. 10:00–14:00 begins
    // as 09:00 to 15:00 and ends as 08:00 to 16:00; 22:00–24:00 can only grow backwards, to 16:00.
    if (end - start < SHORTEST_WINDOW && end < DAY_MINUTES) end += HOUR;
  }
  return { start, end };
}

function ticksOf({ start, end }: Span): number[] {
  const step = hoursPerTick((end - start) / HOUR) * HOUR;
  const ticks: number[] = [];
  // The first tick is rounded up to a multiple of the step. In 07:00 to 18:00 the step is 2 hours,
  // so the ticks run from 08:00 to 18:00.
  for (let tick = Math.ceil(start / step) * step; tick <= end; tick += step) ticks.push(tick);
  return ticks;
}

function hoursPerTick(hoursShown: number): number {
  if (hoursShown <= 10) return 1;
  return hoursShown <= 16 ? 2 : 4;
}

function share(minutes: number, { start, end }: Span): number {
  // The divisor is not zero, since windowAround returns at least SHORTEST_WINDOW.
  return (100 * minutes) / (end - start);
}

function offset(time: number, shown: Span): string {
  return `${share(time - shown.start, shown).toFixed(2)}%`;
}

function dayColumn({ day, blocks }: Column, shown: Span): string {
  // A day with only the tail of the night before, or with hours that could not be read, is not
  // marked closed.
  const closed = blocks.length === 0 && day.raw.length === 0;
  return [
    `<div class="wc-day${closed ? ' closed' : ''}"><div class="wc-head">${h(day.short)}</div><div class="wc-col">`,
    ...ticksOf(shown).map((tick) => `<i style="top:${offset(tick, shown)}"></i>`),
    ...blocks.map((block) => openBlock(block, shown)),
    closed ? `<span class="wc-x">${h(R().aa.closed)}</span>` : '',
    `</div><div class="wc-sum">${day.minutes > 0 ? h(formatHours(day.minutes, reportLang())) : '—'}</div></div>`,
  ].join('');
}

function openBlock(block: Span, shown: Span): string {
  // In a window of 11 hours, half an hour is 4.5% and stays without text, one hour is 9.1% and
  // gets one line, and two hours are 18.2% and get two.
  const height = share(block.end - block.start, shown);
  const box = `top:${offset(block.start, shown)};height:${height.toFixed(2)}%`;
  return `<div class="wc-b${height < TWO_LINES ? ' tight' : ''}" style="${box}">${blockTimes(block, height)}</div>`;
}

function blockTimes({ start, end }: Span, height: number): string {
  if (height >= TWO_LINES) return `<span>${hhmm(start)}</span><span>${hhmm(end)}</span>`;
  return height >= ONE_LINE ? `<span class="one">${hhmm(start)}–${hhmm(end)}</span>` : '';
}
