import { type DateOrder, ISO_ZONED, SLASHED } from './sourceTime';

/** The date orders that fit every sample; none when the samples contradict each other. */
export function detectDateFormats(samples: readonly string[]): DateOrder[] {
  const dates = samples.map((sample) => SLASHED.exec(sample.trim())).filter((match) => match !== null);
  if (dates.length === 0) return ['iso'];
  const monthGroup = { dmy: 2, mdy: 1 };
  return (['dmy', 'mdy'] as const).filter((order) => dates.every((date) => Number(date[monthGroup[order]]) <= 12));
}

export function samplesAreZoned(samples: readonly string[]): boolean {
  const filled = samples.map((sample) => sample.trim()).filter(Boolean);
  return filled.length > 0 && filled.every((sample) => ISO_ZONED.test(sample));
}
