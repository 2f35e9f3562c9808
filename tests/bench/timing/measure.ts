/** The bound that a figure should keep. */
export type Target = { readonly atMost: number } | { readonly atLeast: number };

export interface Repeats {
  readonly runs?: number;
  /** Runs before the timed ones, which let the compiler and caches settle. */
  readonly warmUps?: number;
}

export function median(values: readonly number[]): number {
  const sorted = values.toSorted((a, b) => a - b);
  const middle = (sorted.length - 1) / 2;
  return ((sorted[Math.floor(middle)] ?? Number.NaN) + (sorted[Math.ceil(middle)] ?? Number.NaN)) / 2;
}

/** The median time that the work takes, in milliseconds. Work that answers a promise is waited for. */
export async function medianMs(work: () => unknown, { runs = 5, warmUps = 1 }: Repeats = {}): Promise<number> {
  const times: number[] = [];
  globalThis.gc?.();
  for (let run = 0; run < warmUps + runs; run++) {
    const start = performance.now();
    await work();
    times.push(performance.now() - start);
  }
  return median(times.slice(warmUps));
}

/** Prints one figure. A missed target makes `npm run bench` end with a failure. */
export function report(label: string, value: number, unit: string, target?: Target): void {
  const figure = `${rounded(value).padStart(9)} ${unit.padEnd(4)}`;
  console.log(`  ${label.padEnd(64)} ${figure} ${target ? judge(value, unit, target) : ''}`.trimEnd());
}

/** Prints how many times the baseline a figure is. */
export function reportRatio(label: string, value: number, baseline: number, target?: Target): void {
  report(`${label} (${rounded(value)} / ${rounded(baseline)})`, value / baseline, '×', target);
}

function judge(value: number, unit: string, target: Target): string {
  const [met, bound] =
    'atMost' in target
      ? [value <= target.atMost, `at most ${target.atMost}`]
      : [value >= target.atLeast, `at least ${target.atLeast}`];
  if (!met) process.exitCode = 1;
  return `${met ? 'ok    ' : 'MISSED'} ${bound} ${unit}`;
}

function rounded(value: number): string {
  return Math.abs(value) >= 100 ? value.toFixed(0) : value.toPrecision(3);
}
