/*
 * Feeds the import damaged and oversized files, to pin down what must hold for input that nobody
 * wrote by hand. Two properties mutate text at random: one checks that the import returns a
 * consistent result, the other that a planted secret stays out of it. A table of short texts then
 * checks that an import which would grow out of proportion is refused.
 */
import { readFileSync } from 'node:fs';
import fc from 'fast-check';
import { describe, expect, it } from 'vitest';
import { importedText, iniTable, PLANTED_SECRET, sbcFixturePath } from '../../../tests/support/sbc';
import { importSbcConfig } from './importConfig';

/**
 * The fixed seed makes the 2000 cases the same in each run, so a failure can be repeated.
 */
const RUNS = { seed: 1, numRuns: 2000 };
const place = fc.nat(10_000);
/**
 * What follows the break matters: an empty line, a comment, an indented comment or the start of a
 * section header.
 */
const lineBreak = fc.constantFrom('\n', '\n\n', '\n;', '\n ;\n;', '\n[');
const punctuation = fc.constantFrom('"', "'", ',', ';', '=', ':', ' ', '[', ']', '\\');

/**
 * Cuts and inserts in one go: `spliced('abcd', 1, 2, 'X')` gives 'aXd'. A cut past the end just
 * stops there, because `slice` clamps.
 */
function spliced(text: string, at: number, removed: number, inserted: string): string {
  return text.slice(0, at) + inserted + text.slice(at + removed);
}

describe('a mutated file', () => {
  it('never makes the import throw', () => {
    // Latin-1 maps each byte to one character, so the fixture's bytes survive the way back through
    // `Buffer.from`.
    const original = readFileSync(sbcFixturePath('damaged.ini'), 'latin1');
    const inserted = fc.oneof(punctuation, lineBreak, fc.string({ unit: 'binary', maxLength: 3 }));
    const edits = fc.array(fc.tuple(place, fc.nat(40), inserted), { maxLength: 20 });
    const property = fc.property(edits, fc.constantFrom('', '\xff\xfe'), (changes, mark) => {
      // The modulus is the length plus one, so an edit can also append, and an emptied text gives
      // place 0 instead of NaN.
      const text = changes.reduce((sofar, [at, ...edit]) => spliced(sofar, at % (sofar.length + 1), ...edit), original);
      const result = importSbcConfig(Buffer.from(mark + text, 'latin1'), 'mutated.ini');
      expect(result.sourceLines).toHaveLength(result.status === 'failed' ? 0 : result.file.lineCount);
      // Fails when two rows get the same id, since one object would then overwrite the other.
      expect(Object.keys(result.objects)).toHaveLength(result.counts.rows);
    });
    fc.assert(property, RUNS);
  });

  // A secret is known by its name or its table, so those stay on its line: lines go, double or become comments,
  // and the values of a row are damaged or broken over lines.
  it('never shows a secret', () => {
    const original = [
      `;Product Key: ${PLANTED_SECRET}`,
      '[SNMP Params]',
      `SNMPReadOnlyCommunityString_0 = '${PLANTED_SECRET}'`,
      `Greeting = $1$${PLANTED_SECRET}`,
      iniTable('WebUsers', ['Username', 'Password', 'Status'], [['Admin', PLANTED_SECRET, 1]]),
      iniTable('SRD', ['Name', 'Note'], [['Default', `$1$${PLANTED_SECRET}`]]),
      iniTable('SBCUserInfoTable', ['LocalUser', 'Password'], [['100', `a;b,${PLANTED_SECRET}`]]),
    ].flatMap((part) => part.trimEnd().split('\n'));

    const damaged = (line: string) => {
      // The place of the first value's opening quote. Edits start there, which leaves the table
      // name and index whole.
      const values = line.indexOf('= "') + 2;
      if (!/^(?:WebUsers|SBCUserInfoTable) /.test(line)) return fc.constant(line);
      const at = fc.integer({ min: values, max: line.length });
      const inserted = fc.option(fc.oneof(punctuation, lineBreak), { nil: '' });
      return fc.tuple(at, fc.nat(1), inserted).map((edit) => spliced(line, ...edit));
    };
    // Eight times in nine the line goes to `damaged`, which returns lines outside the two tables
    // unchanged.
    const fate = (line: string) =>
      fc.oneof({ arbitrary: damaged(line), weight: 8 }, fc.constantFrom('', `;${line}`, `${line}\n${line}`));
    const property = fc.property(fc.tuple(...original.map(fate)), (lines) => {
      expect(JSON.stringify(importedText(lines.join('\n')))).not.toContain(PLANTED_SECRET);
    });
    fc.assert(property, RUNS);
  });
});

describe('a small file that describes a huge import', () => {
  // Repeated for 5000 rows, this name comes to a billion characters, though the file has about
  // 245,000.
  const long = 'x'.repeat(200_000);
  it.each([
    ['a row of a million values', `[T]\nT 0 = ${','.repeat(1_000_000)};`],
    ['long column names', `[T]\nFORMAT i = ${long};\n${'T 0 = 1;\n'.repeat(5000)}`],
    ['a long table name', `[${long}]\nFORMAT i = A;\n${'T 0 = 1;\n'.repeat(5000)}`],
    ['a long section name', `[${long}]\n${'A = 1\n'.repeat(5000)}`],
    [
      'a long index that many rows refer to',
      `[SRD]\nFORMAT i = Name;\nSRD ${long} = a;\n${iniTable('ProxySet', ['SRDName'], Array(5000).fill(['a']))}`,
    ],
    [
      'many addresses that many groups share',
      iniTable('ProxySet', ['ProxyName'], [['a']]) +
        iniTable('ProxyIp', ['ProxySetId'], Array(1000).fill([0])) +
        iniTable('IPGroup', ['ProxySetName'], Array(1000).fill(['a'])),
    ],
  ])('is refused: %s', (_, text) => {
    expect(() => importedText(text)).toThrow('too large');
  });
});
