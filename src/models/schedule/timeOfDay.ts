import { twoDigits } from '../../core/clock';
import type { Lang } from '../../core/languages';
import { L } from '../../core/messages/logic';

export const DAY_MINUTES = 24 * 60;

/** The first time in a text ("8:30", "8.30", "8h30") as minutes since midnight, at most a whole day. */
export function clock(text: string): number | undefined {
  const time = /(\d{1,2})[:.h](\d{2})/.exec(text);
  return time ? Math.min(Number(time[1]) * 60 + Number(time[2]), DAY_MINUTES) : undefined;
}

export function hhmm(minutes: number): string {
  return `${twoDigits(Math.floor(minutes / 60))}:${twoDigits(minutes % 60)}`;
}

export function formatHours(minutes: number, lang: Lang = 'nl'): string {
  return L(lang).hours(Math.floor(minutes / 60), minutes % 60);
}
