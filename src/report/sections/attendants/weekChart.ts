/*
 * Presents an attendant's business hours as a calendar, a column of figures and a line of text. An
 * attendant that keeps no hours gets a short note instead, and nothing else is computed. Otherwise
 * the week is worked out once and shared by all three views. In that week `ranges` holds the hours
 * that were understood and `raw` the text that was not, and a day counts as closed only without
 * either.
 */
import { friendlyTimeZone } from '../../../markup/codeLabels';
import { h } from '../../../markup/escape';
import { icon } from '../../../markup/icons';
import { R, RL, reportLang } from '../../../markup/language';
import {
  keepsHours,
  openDaysText,
  type WeekHoursDay,
  weekHours,
  weekMinutes,
} from '../../../models/schedule/openingHours';
import { formatHours } from '../../../models/schedule/timeOfDay';
import type { AutoAttendant } from '../../../snapshot/record';
import { weekCalendar } from './weekCalendar';

/** The business hours three ways: as a calendar, in figures and written out. */
export function weekChart(attendant: AutoAttendant): string {
  if (!keepsHours(attendant)) {
    // The second part is false when there are no holidays and is filtered out before joining.
    const text = [R().aa.alwaysOpen, attendant.holidays.length > 0 && RL().flow.holidaysApart];
    const note = `<b>${h(RL().flow.periods.always)}</b><span>${h(text.filter(Boolean).join(' '))}</span>`;
    return `<div class="wc-always">${icon('clock')}<div>${note}</div></div>`;
  }
  const week = weekHours(attendant, reportLang());
  const sentence = hoursSentence(week);
  return [
    `<div class="wk2">${weekCalendar(week)}<div class="wk2-side">${figures(attendant, week)}${legend(attendant)}</div></div>`,
    sentence && `<div class="wk2-text">${sentence}</div>`,
  ].join('');
}

/**
 * Falls back to the stored code if there is no friendly name. An empty result hides the figure for
 * the time zone.
 */
export function zoneName({ timeZone }: AutoAttendant): string | undefined {
  return friendlyTimeZone(timeZone) || timeZone;
}

function figures(attendant: AutoAttendant, week: readonly WeekHoursDay[]): string {
  const texts = R().aa;
  // Looks at a day's own hours only. A Monday reached just by Sunday's night shift is listed as
  // closed here, though the calendar draws a block in it.
  const closedDays = week.filter(({ ranges, raw }) => ranges.length + raw.length === 0).map(({ long }) => long);
  const zone = zoneName(attendant);
  return [
    figure('wk2-big', texts.openPerWeek, formatHours(weekMinutes(week), reportLang())),
    figure('wk2-kv', texts.openOn, openDaysText(week) || '—'),
    figure('wk2-kv', texts.closedOn, closedDays.join(', ') || texts.noneClosed),
    zone && figure('wk2-kv', texts.timeZoneShort, zone),
  ].join('');
}

function figure(className: string, label: string, value: string): string {
  return `<div class="${className}"><span>${h(label)}</span><b>${h(value)}</b></div>`;
}

function legend({ holidays }: AutoAttendant): string {
  const { legendOpen, legendClosed, legendHoliday } = R().aa;
  const entry = (marker: string, text: string) => `<span><i class="${marker}"></i>${h(text)}</span>`;
  const holiday = holidays.length > 0 ? entry('lg-holiday', legendHoliday) : '';
  return `<div class="wk2-legend">${entry('lg-open', legendOpen)}${entry('lg-closed', legendClosed)}${holiday}</div>`;
}

/** Days in a row that have the same hours are named together. */
export function hoursSentence(week: readonly WeekHoursDay[]): string {
  // `last` stays unset for a run of one day, which is then named "Thu" and not as a range.
  const runs: { readonly first: string; last?: string; readonly hours: string }[] = [];
  for (const { short, ranges, raw } of week) {
    // The joined text is what days are compared by, so the same ranges in another order would
    // start a new run. A closed day gives an empty string.
    const hours = [...ranges.map(({ text }) => text.replace(' – ', '–')), ...raw].join(', ');
    const run = runs.at(-1);
    if (run?.hours === hours) run.last = short;
    else runs.push({ first: short, hours });
  }
  // Runs without hours go only now, as they had to stand between equal days during the loop.
  // Monday, Tuesday and Thursday with equal hours give "Mon–Tue" and "Thu". A week without hours
  // ends as an empty string, and weekChart then leaves the text block out.
  return runs
    .filter(({ hours }) => hours)
    .map(({ first, last, hours }) => `<span><b>${h(last ? `${first}–${last}` : first)}</b> ${h(hours)}</span>`)
    .join('');
}
