export interface ZoneClock {
  readonly year: number;
  /** From 1. */
  readonly month: number;
  readonly day: number;
  readonly hour: number;
  readonly minute: number;
  readonly second: number;
}

/** Making a converter costs far more than using one. */
export const dtfCache = new Map<string, Intl.DateTimeFormat>();

/** Throws for a zone name that the platform does not know. */
export function partsFormatter(timeZone: string): Intl.DateTimeFormat {
  const formatter =
    dtfCache.get(timeZone) ??
    new Intl.DateTimeFormat('en-US', {
      timeZone,
      hourCycle: 'h23',
      era: 'short',
      year: 'numeric',
      month: 'numeric',
      day: 'numeric',
      hour: 'numeric',
      minute: 'numeric',
      second: 'numeric',
    });
  dtfCache.set(timeZone, formatter);
  return formatter;
}

/** What the clocks of a named zone read at an instant. */
export function zoneClock(instant: Date | number, timeZone: string): ZoneClock {
  const parts = partsFormatter(timeZone).formatToParts(instant);
  const text = (field: Intl.DateTimeFormatPartTypes) => parts.find(({ type }) => type === field)?.value;
  const read = (field: keyof ZoneClock) => Number(text(field));
  return {
    // "No date" is often written as the first moment of the year 1, which west of Greenwich is still 1 BC.
    year: text('era') === 'BC' ? 1 - read('year') : read('year'),
    month: read('month'),
    day: read('day'),
    hour: read('hour'),
    minute: read('minute'),
    second: read('second'),
  };
}
