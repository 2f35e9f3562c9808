/*
 * Pins the percentage arithmetic of spans and ticks with a window of exactly one day, so that six
 * hours make 25 per cent and noon lies at 50.
 */
import { expect, test } from 'vitest';
import { journeyTicks, spanOf } from './positions';

/**
 * The literal zero before the day limits it to a single digit, 1 to 9.
 */
const at = (time: string, day = 2) => `2024-05-0${day}T${time}.000Z`;
const DAY = { fromUtc: at('00:00:00'), toUtc: at('00:00:00', 3) };

test.each([
  ['more than the window', at('00:00:00', 1), at('00:00:00', 4), { left: 0, width: 100 }],
  ['the afternoon', at('12:00:00'), at('18:00:00'), { left: 50, width: 25 }],
  ['a few seconds', at('06:00:00'), at('06:00:05'), { left: 25, width: 0.4 }],
  ['the day before', at('00:00:00', 1), at('00:00:00'), undefined],
  ['the day after', at('00:00:00', 3), at('00:00:00', 4), undefined],
])('a period of %s', (_, fromUtc, toUtc, span) => {
  // Five seconds are about 0.006 per cent of the day, so that case gets the minimum width of 0.4.
  expect(spanOf({ fromUtc, toUtc }, DAY)).toEqual(span);
});

test('a journey is ticked on its first source only', () => {
  // The first journey also names a second source, which must get no entry in the map.
  const ticks = journeyTicks(
    [
      { startUtc: at('06:00:00'), sources: ['tac-direct-routing', 'graph-direct-routing'] },
      { startUtc: at('12:00:00'), sources: ['tac-pstn'] },
      { startUtc: at('18:00:00'), sources: ['tac-direct-routing'] },
    ],
    DAY,
  );
  expect(Object.fromEntries(ticks)).toEqual({ 'tac-direct-routing': [25, 75], 'tac-pstn': [50] });
});
