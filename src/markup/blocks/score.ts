/*
 * Turns health checks into a score, a word and a note on coverage, and draws a score as an SVG
 * ring. The figures come from `healthScore`, which each of the three check functions runs anew on
 * the checks it is given. `scoreRing` takes a bare number instead, so the caller decides which
 * score is drawn. Its colours follow the severity of that score, unless the pale set for a dark
 * ground is asked for.
 */
import { clamp } from '../../core/numbers';
import { healthScore, scoreSeverity, scoreWord } from '../../snapshot/health/score';
import type { HealthCheck } from '../../snapshot/record';
import { h } from '../escape';
import { R, reportLang } from '../language';

interface RingColours {
  readonly track: string;
  readonly from: string;
  readonly to: string;
}

const ON_DARK_GROUND: RingColours = {
  track: 'rgba(255,255,255,.16)',
  from: '#fff',
  to: 'color-mix(in srgb, var(--accent) 55%, #fff)',
};

// Gives each ring of a page a gradient id of its own.
let ringSeq = 0;

export function checksScore(checks: readonly HealthCheck[]): number {
  return healthScore(checks).score;
}

export function checksScoreWord(checks: readonly HealthCheck[]): string {
  const { score, coverage } = healthScore(checks);
  return scoreWord(score, coverage, reportLang());
}

export function coverageNote(checks: readonly HealthCheck[]): string {
  if (checks.length === 0) return '';
  const { coverage, total } = healthScore(checks);
  return R().coverage(coverage, total);
}

/** `light` draws a pale ring for a dark ground. */
export function scoreRing(score: number, size = 120, stroke = 10, light = false): string {
  // `url(#…)` looks an id up in the whole page, so rings that shared one would all take the
  // colours of the first.
  const gradientId = `rg${++ringSeq}`;
  const { track, from, to } = light ? ON_DARK_GROUND : coloursOf(score);
  const centre = size / 2;
  // Half the stroke falls outside the radius: at size 120 and stroke 10 the radius is 55, and the
  // outer edge just touches the border at 60.
  const radius = (size - stroke) / 2;
  const circumference = 2 * Math.PI * radius;
  // The dash is as long as the circle, and this offset hides its end. With a radius of 55 the
  // circle measures 345.58, so a score of 75 hides 86.39. The clamp bounds only the arc, not the
  // printed number.
  const gap = circumference * (1 - clamp(score, 0, 100) / 100);
  const circle = `cx="${centre}" cy="${centre}" r="${radius}" fill="none" stroke-width="${stroke}"`;
  return [
    `<svg class="ring" width="${size}" height="${size}" viewBox="0 0 ${size} ${size}"`,
    ` role="img" aria-label="${h(R().scoreAria(score))}">`,
    `<defs><linearGradient id="${gradientId}" x1="0" y1="0" x2="1" y2="1">`,
    `<stop offset="0" style="stop-color:${from}"/><stop offset="1" style="stop-color:${to}"/></linearGradient></defs>`,
    `<circle ${circle} style="stroke:${track}"/>`,
    `<circle ${circle} stroke="url(#${gradientId})" stroke-linecap="round" transform="rotate(-90 ${centre} ${centre})"`,
    ` stroke-dasharray="${circumference.toFixed(2)}" stroke-dashoffset="${gap.toFixed(2)}"/>`,
    `<text class="ring-n" x="${centre}" y="${centre}" text-anchor="middle" dominant-baseline="central"`,
    ` style="font-size:${Math.round(size * 0.3)}px">${score}</text></svg>`,
  ].join('');
}

function coloursOf(score: number): RingColours {
  const tone = `var(--${scoreSeverity(score)})`;
  return { track: 'var(--line-soft)', from: tone, to: tone };
}
