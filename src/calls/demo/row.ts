/** The cells of a row by header, in column order. */
export type DemoRow = Readonly<Record<string, string>>;

/** The UTC text of some minutes before the anchor, and some seconds later. */
export type DemoClock = (minutesAgo: number, seconds?: number) => string;
