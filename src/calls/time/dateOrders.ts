import { type DateOrder, ISO_LOCAL, ISO_ZONED, SLASHED } from './sourceTime';

/** The date orders that fit every sample; none when the samples contradict each other. */
export function detectDateFormats(samples: readonly string[]): DateOrder[] {
  const slashed = samples.map((sample) => SLASHED.exec(sample.trim())).filter((match) => match !== null);
  // A date such as 13/14/2026 fits no order, so it says nothing about the others.
  const dates = slashed.filter(([, first, second]) => isMonth(first) || isMonth(second));
  if (dates.length === 0) return slashed.length === 0 || samples.some(isIso) ? ['iso'] : [];
  const monthGroup = { dmy: 2, mdy: 1 };
  return (['dmy', 'mdy'] as const).filter((order) => dates.every((date) => isMonth(date[monthGroup[order]])));
}

function isMonth(number: string | undefined): boolean {
  return Number(number) <= 12;
}

function isIso(sample: string): boolean {
  return ISO_ZONED.test(sample.trim()) || ISO_LOCAL.test(sample.trim());
}

export function samplesAreZoned(samples: readonly string[]): boolean {
  const filled = samples.map((sample) => sample.trim()).filter(Boolean);
  return filled.length > 0 && filled.every((sample) => ISO_ZONED.test(sample));
}
