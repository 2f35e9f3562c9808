import { clamp } from '../../core/numbers';

/** Hue, saturation and lightness, each from 0 to 1. */
export type Hsl = readonly [hue: number, saturation: number, lightness: number];

/** Channels from 0 to 255, not rounded. */
export type Rgb = readonly [red: number, green: number, blue: number];

/** A little above the 4.5 that readable text needs, so that rounding to a colour text cannot fall below it. */
const INK_CONTRAST = 4.6;
const DARKEST_INK = 0.08;

export function rgbToHsl(red: number, green: number, blue: number): Hsl {
  const [r, g, b] = [red / 255, green / 255, blue / 255];
  const max = Math.max(r, g, b);
  const min = Math.min(r, g, b);
  const lightness = (max + min) / 2;
  const range = max - min;
  if (range === 0) return [0, 0, lightness];

  const saturation = range / (lightness > 0.5 ? 2 - max - min : max + min);
  if (max === r) return [((g - b) / range + (g < b ? 6 : 0)) / 6, saturation, lightness];
  if (max === g) return [((b - r) / range + 2) / 6, saturation, lightness];
  return [((r - g) / range + 4) / 6, saturation, lightness];
}

export function hslToRgb(hue: number, saturation: number, lightness: number): Rgb {
  const high = lightness < 0.5 ? lightness * (1 + saturation) : lightness + saturation - lightness * saturation;
  const low = 2 * lightness - high;
  const channel = (offset: number) => {
    const turn = (hue + offset + 1) % 1;
    if (turn < 1 / 6) return 255 * (low + (high - low) * 6 * turn);
    if (turn < 1 / 2) return 255 * high;
    if (turn < 2 / 3) return 255 * (low + (high - low) * (2 / 3 - turn) * 6);
    return 255 * low;
  };
  return [channel(1 / 3), channel(0), channel(-1 / 3)];
}

export function luminance([red, green, blue]: Rgb): number {
  return 0.2126 * linear(red) + 0.7152 * linear(green) + 0.0722 * linear(blue);
}

export function contrastWithWhite(colour: Rgb): number {
  return 1.05 / (luminance(colour) + 0.05);
}

export function hex(colour: Rgb): string {
  const digits = colour.map((channel) => Math.round(clamp(channel, 0, 255)).toString(16));
  return `#${digits.map((pair) => pair.padStart(2, '0')).join('')}`;
}

/** The colour for fills and marks: neither washed out nor glaring. */
export function vivid([hue, saturation, lightness]: Hsl): string {
  return hex(hslToRgb(hue, clamp(saturation, 0.5, 0.92), clamp(lightness, 0.38, 0.58)));
}

/** The colour for text: darkened until it reads on white. */
export function inkOf([hue, saturation, lightness]: Hsl): string {
  const at = (level: number) => hslToRgb(hue, clamp(saturation, 0.45, 0.9), level);
  let level = Math.min(lightness, 0.55);
  while (contrastWithWhite(at(level)) < INK_CONTRAST && level > DARKEST_INK) level -= 0.02;
  return hex(at(level));
}

function linear(channel: number): number {
  const value = channel / 255;
  return value <= 0.03928 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4;
}
