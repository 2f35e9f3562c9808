/*
 * Checks the HTML strings that the report blocks return, mostly by exact text or by a pattern over
 * the markup. Text that may come from a tenant must be escaped exactly once wherever a block
 * writes it. The other groups cover missing and masked values, tables and their location filter,
 * the folding of small groups into one bar, and the arithmetic of the score ring. The expected
 * words are Dutch, as no test here sets a report language.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { pct } from '../../core/numbers';
import { ICONS, icon } from '../icons';
import { agentInitials } from '../initials';
import { setMasking } from '../masking';
import { distribution, type TallyEntry, tally } from './distribution';
import { scoreRing } from './score';
import { missingNote, sectionHead, stat, unavailable } from './sections';
import { dataTable, locationFilterOptions, locationFilterSelect } from './tables';
import { dash, kv, lineUri, upn, yesNo } from './values';

// Masking is state of its module: left on by one test, it would change the output of the next.
afterEach(() => setMasking(false));

const capturesOf = (pattern: RegExp, html: string) => [...html.matchAll(pattern)].map((match) => match.slice(1));

describe('text from a tenant', () => {
  // Holds the five characters that need escaping, and no semicolon, at which `lineUri` would split
  // it.
  const hostile = `<x a="1" b='2'>&`;
  const escaped = '&lt;x a=&quot;1&quot; b=&#39;2&#39;&gt;&amp;';

  // `places` is how often the block writes the hostile text. For `lineUri` that is two only while
  // masking is off, as a masked one drops the extension.
  it.each<[block: string, html: () => string, places: number]>([
    ['kv', () => kv(hostile, hostile), 2],
    ['upn', () => upn(hostile), 1],
    ['lineUri', () => lineUri(`${hostile};ext=${hostile}`), 2],
    ['dataTable', () => dataTable('t', [hostile], [['']], '', [{ 'data-loc': hostile }]), 2],
    ['locationFilterSelect', () => locationFilterSelect('f', [hostile]), 2],
    ['sectionHead', () => sectionHead(hostile, hostile, '', hostile), 3],
    ['stat', () => stat(hostile, hostile), 2],
    ['missingNote', () => missingNote([hostile], hostile), 2],
    ['unavailable', () => unavailable(hostile, hostile), 2],
    ['distribution', () => distribution(hostile, [[hostile, 1]]), 2],
  ])('is escaped once by %s', (_block, html, places) => {
    expect(html()).not.toContain('<x');
    // Splitting at n occurrences gives n + 1 pieces. Text escaped twice would hold `&amp;lt;`,
    // which does not match, so the count would fall short.
    expect(html().split(escaped)).toHaveLength(places + 1);
  });
});

describe('values', () => {
  it('tells a missing value from zero and from no', () => {
    expect([dash(undefined), dash(0)]).toEqual(['<span class="nil">—</span>', '0']);
    expect([undefined, false, true].map(yesNo)).toEqual(['—', 'Nee', 'Ja']);
  });

  it('masks addresses and numbers, and then leaves the extension out', () => {
    // The extension stands behind another parameter and in capitals, and must still be found.
    const uri = 'tel:+3225550123;x=1;EXT=123';
    expect(lineUri(uri)).toBe('<span class="num">+3225550123</span> <span class="ext">ext 123</span>');
    setMasking(true);
    expect(lineUri(uri)).toBe('<span class="num">+3225550***</span>');
    expect(upn('anna@example.be')).toBe('<span class="upn">a***@example.be</span>');
  });

  it('takes the initials of a name or an address', () => {
    expect(['Anna de Wit', 'bo.maes@example.be', 'émile', ' -'].map(agentInitials)).toEqual(['AD', 'BM', 'É', '?']);
  });

  it('draws the info icon for an unknown name', () => {
    // Each plain object inherits `constructor`, so a bare lookup would find a function where no
    // icon exists.
    expect(icon('constructor')).toContain(ICONS.info);
  });
});

describe('tables', () => {
  it('gives each row its own attributes and takes its cells as HTML', () => {
    // The empty object keeps the attributes in step with the rows: the first row gets none, the
    // second its own.
    const html = dataTable('t', ['Name'], [['<b>a</b>'], ['b']], '', [{}, { 'data-loc': 'Gent' }]);
    expect(html).toContain('<tbody><tr><td><b>a</b></td></tr><tr data-loc="Gent"><td>b</td></tr></tbody>');
  });

  it('writes a notice in place of a table without rows', () => {
    expect(dataTable('t', ['Name'], [])).toBe('<div class="empty">Geen gegevens beschikbaar.</div>');
  });

  it('offers each location once, in the order of the alphabet', () => {
    // "gent" and "Gent" differ only in case and both stay; the repeated "gent" and the empty
    // values go. "É" sorts as an E, before the G.
    const locations = locationFilterOptions(['gent', 'Évere', '', undefined, 'Aalst', 'Gent', 'gent']);
    const values = (includeNone: boolean) =>
      capturesOf(/value="(.*?)"/g, locationFilterSelect('f', locations, includeNone)).flat();
    expect(values(true)).toEqual(['', '__none__', 'Aalst', 'Évere', 'gent', 'Gent']);
    expect(values(false)).not.toContain('__none__');
  });
});

describe('distribution', () => {
  // Captures label, bar width, count and share of each bar, with room for two groups before the
  // rest is folded.
  const barsOf = (entries: TallyEntry[]) =>
    capturesOf(/"bar-l">(.*?)<.*?width:(\d+)%.*?"bar-n">(\d+)<small>(\d+)%/g, distribution('Title', entries, 2));

  it('folds the smallest groups into one bar, which may be the longest', () => {
    // "c" is dropped for its zero. "d" and "e" fold into one bar of 4, the longest, so "b" is
    // drawn at 3/4 = 75% wide, while its share is 3 of all 9, or 33%.
    expect(
      barsOf([
        ['a', 2],
        ['b', 3],
        ['c', 0],
        ['d', 2],
        ['e', 2],
      ]),
    ).toEqual([
      ['b', '75', '3', '33'],
      ['a', '50', '2', '22'],
      ['Overige (2)', '100', '4', '44'],
    ]);
  });

  it('keeps a tiny group visible, and draws no card for nothing', () => {
    // The share of "b" rounds to 0%, but its bar keeps the minimum width of 2%.
    expect(
      barsOf([
        ['a', 999],
        ['b', 1],
      ])[1],
    ).toEqual(['b', '2', '1', '0']);
    expect(distribution('Title', [['a', 0]])).toBe('');
  });

  it('counts trimmed values, the blank and the missing ones together', () => {
    expect(tally(['b ', '', 'b', ' ', undefined], 'none')).toEqual([
      ['b', 2],
      ['none', 3],
    ]);
  });

  it('rounds half a percent up', () => {
    // 23 of 40 is 57.5%, which becomes 58. A total of zero gives 0 and not infinity.
    expect([pct(23, 40), pct(1, 3), pct(5, 0)]).toEqual([58, 33, 0]);
  });
});

describe('scoreRing', () => {
  // The gap is the undrawn part of the circle: at 75 a quarter of 380.13, so 95.03. A score of 120
  // closes the ring but is still printed as 120. The pairs 75/74 and 55/54 sit on either side of a
  // change of colour.
  it.each([
    [120, 'pass', '0.00'],
    [75, 'pass', '95.03'],
    [74, 'warn', '98.83'],
    [55, 'warn', '171.06'],
    [54, 'fail', '174.86'],
  ])('draws %i in the %s colour', (score, tone, gap) => {
    const svg = scoreRing(score, 132, 11);
    expect(svg).toContain(`stop-color:var(--${tone})`);
    expect(svg).toContain(`stroke-dasharray="380.13" stroke-dashoffset="${gap}"`);
    expect(svg).toContain(`>${score}</text>`);
  });

  it('gives each ring a gradient of its own', () => {
    // The backreference matches only where a ring refers to the very id that it defines.
    const ids = capturesOf(/id="(\w+)".*?url\(#\1\)/g, scoreRing(10) + scoreRing(90)).flat();
    expect(new Set(ids).size).toBe(2);
  });
});
