import { GRAPHITE, type ReportTheme } from '../../core/settings/reportThemes';
import { type Hsl, hex, hslToRgb, inkOf, rgbToHsl, vivid } from './colours';

const HUE_BUCKETS = 24;
const MIN_ALPHA = 140;
/** Fewer pixels of one hue are the fringe of an edge, not a colour of the logo. */
const MIN_BUCKET_SIZE = 6;

/** The pixels of about one hue. */
interface Bucket {
  readonly count: number;
  readonly mean: Hsl;
}

/** The theme of a logo's pixels, four bytes each: blue, green, red, alpha. Nothing when they give no colour. */
export function fromBitmap(bitmap: Uint8Array): ReportTheme | undefined {
  const pixels = visiblePixels(bitmap);
  const ranked = hueBuckets(pixels.filter(isColourful))
    .filter(({ count }) => count >= MIN_BUCKET_SIZE)
    .sort((left, right) => weightOf(right) - weightOf(left));
  const [primary] = ranked;
  if (!primary) return isDark(pixels) ? GRAPHITE : undefined;

  const [hue, saturation] = primary.mean;
  const second = secondColour(primary, ranked);
  return {
    brand: vivid(primary.mean),
    brandInk: inkOf(primary.mean),
    accent: vivid(second),
    accentInk: inkOf(second),
    // Low in saturation, or it would turn brown or olive.
    deep: hex(hslToRgb(hue, Math.min(0.28, 0.4 * saturation), 0.085)),
    fromLogo: true,
  };
}

function visiblePixels(bitmap: Uint8Array): Hsl[] {
  const pixels: Hsl[] = [];
  for (let start = 0; start < bitmap.length; start += 4) {
    const [blue = 0, green = 0, red = 0, alpha = 0] = bitmap.subarray(start, start + 4);
    if (alpha >= MIN_ALPHA) pixels.push(rgbToHsl(red, green, blue));
  }
  return pixels;
}

function isColourful([, saturation, lightness]: Hsl): boolean {
  return saturation >= 0.2 && lightness >= 0.1 && lightness <= 0.93;
}

/** White counts as background. */
function isDark(pixels: readonly Hsl[]): boolean {
  const countBelow = (limit: number) => pixels.filter(([, , lightness]) => lightness < limit).length;
  const opaque = countBelow(0.94);
  return opaque > 0 && countBelow(0.35) / opaque > 0.08;
}

/** In the order of their first pixels. */
function hueBuckets(pixels: readonly Hsl[]): Bucket[] {
  const buckets = new Map<number, Bucket>();
  for (const [hue, saturation, lightness] of pixels) {
    const index = Math.round(hue * HUE_BUCKETS) % HUE_BUCKETS;
    // Red lies on both sides of the seam of the circle, and the plain mean of those hues is cyan.
    const unwrapped = index === 0 && hue > 0.5 ? hue - 1 : hue;
    buckets.set(index, withPixel(buckets.get(index), [unwrapped, saturation, lightness]));
  }
  return [...buckets.values()].map(({ count, mean: [hue, saturation, lightness] }) => ({
    count,
    mean: [hue < 0 ? hue + 1 : hue, saturation, lightness],
  }));
}

function withPixel(bucket: Bucket | undefined, pixel: Hsl): Bucket {
  if (!bucket) return { count: 1, mean: pixel };
  const { count, mean } = bucket;
  const newMean = (part: 0 | 1 | 2) => (mean[part] * count + pixel[part]) / (count + 1);
  return { count: count + 1, mean: [newMean(0), newMean(1), newMean(2)] };
}

function weightOf({ count, mean: [, saturation] }: Bucket): number {
  return count * saturation;
}

/** Another colour of the logo when it has one of some size, else a neighbour of the first. */
function secondColour(primary: Bucket, ranked: readonly Bucket[]): Hsl {
  const [hue, saturation, lightness] = primary.mean;
  const other = ranked.find(({ count, mean }) => hueDistance(mean[0], hue) > 0.08 && count >= 0.12 * primary.count);
  return other?.mean ?? [(hue + 0.09) % 1, Math.min(saturation, 0.85), Math.min(lightness + 0.06, 0.5)];
}

function hueDistance(left: number, right: number): number {
  const distance = Math.abs(left - right);
  return Math.min(distance, 1 - distance);
}
