/*
 * Checks the import from text to finished result: the figures for a full configuration, the order
 * of the issues, the status, and what is kept of files that are not ini at all. Several tests also
 * search the serialised result for a planted secret, so that a leak through whichever property is
 * noticed.
 */
import { describe, expect, it } from 'vitest';
import { importedFixture, importedText, iniTable, PLANTED_SECRET } from '../../../tests/support/sbc';

describe('importSbcConfig', () => {
  it('imports a whole configuration', () => {
    const result = importedFixture();
    expect(result).toMatchObject({
      status: 'parsed-with-warnings',
      file: { fileName: 'sbc01.ini', encoding: 'utf-8', lineEndings: 'lf', lineCount: result.sourceLines.length },
      importedAt: '2025-05-12T09:00:00.000Z',
      softwareVersion: '7.40A.500.019',
      board: 'Virtual SBC',
      counts: { tables: 34, knownTables: 32, params: 27, masked: 11, unresolved: 1, warnings: 1, errors: 0 },
    });
    // Also shows that no row was lost to a repeated id.
    expect(result.counts.rows).toBe(Object.keys(result.objects).length);
    expect(result.routing).toHaveLength(19);
    expect(result.proxyAddresses['ProxySet#0']?.[0]?.srv?.targets).toHaveLength(3);
    expect(JSON.stringify(result)).not.toContain(PLANTED_SECRET);
  });

  it('takes hostile names as data, also once stored', () => {
    const result = importedFixture('damaged.ini');
    // The result must survive storage as JSON, including keys such as `__proto__` that plain
    // objects treat specially.
    expect(JSON.parse(JSON.stringify(result))).toEqual(result);
    expect(result.objects['__proto__#constructor']?.fields).toMatchObject([
      { key: 'constructor', text: 'toString' },
      { key: '__proto__', text: 'valueOf' },
    ]);
    expect(result.objects['IP2IPRouting#5']?.refs.at(-1)?.targetId).toBe('IPGroup#1');
    expect(JSON.stringify(result)).not.toContain(PLANTED_SECRET);
  });

  it('orders the issues by level and line, and ends with the masked values', () => {
    const { issues } = importedText('Password = x\n[Odd]\nFORMAT i = A;\nOdd 0 = 1, 2;\n[SRD]\nSRD 0 = a;\n[\\SRD]');
    expect(issues.map(({ code, line }) => [code, line])).toEqual([
      ['no-format', 5],
      ['no-end-mark', 2],
      ['too-many-values', 4],
      ['unknown-table', 2],
      ['secret-masked', undefined],
    ]);
  });

  // Two bare sections fail without an issue, as the status counts tables and parameters. An issue
  // of level info, such as 'unknown-table', leaves the status at 'parsed'.
  it.each([
    ['a\0', 'failed', ['binary-file']],
    ['', 'failed', ['empty-file']],
    [';Board: X', 'failed', ['no-ini-content']],
    ['[One]\n[Two]', 'failed', []],
    ['Password = x', 'parsed', ['secret-masked']],
    [iniTable('Odd', ['A'], []), 'parsed', ['unknown-table']],
    ['[SRD]\nSRD 0 = a;\n[\\SRD]', 'parsed-with-warnings', ['no-format']],
    [`<pre>\n${iniTable('SRD', ['Name'], [])}`, 'parsed-with-warnings', ['unparsable-line']],
  ])('judges %j as %s', (text, status, codes) => {
    const result = importedText(text);
    expect([result.status, result.issues.map(({ code }) => code)]).toEqual([status, codes]);
  });

  it.each([
    'configure voip\n',
    '["hush"]\n',
    '<!DOCTYPE html>\n<input name="user"\nvalue="hush"\npassword="hush">\n',
    '\ufeff\n  <!-- Saved -->\n[hush]\nvar = 1;\n',
  ])('keeps nothing of a file in another form that begins with %j', (start) => {
    const text = `${start}  auth-key "${PLANTED_SECRET}"\n  activate\nexit`;
    const result = importedText(text);
    const lineCount = text.split('\n').length;
    // The line count is still that of the whole file, although its lines are not kept.
    expect(result).toMatchObject({ status: 'failed', file: { lineCount }, issues: [{ code: 'no-ini-content' }] });
    expect([result.issues.length, result.counts.warnings, result.counts.errors]).toEqual([1, 0, 1]);
    expect(JSON.stringify(result)).not.toContain(PLANTED_SECRET);
  });

  // "Board IP" is not taken for the board. A `board` entry wins over the hardware type even when
  // it is empty, hence the second result.
  it.each([
    [';HW BOARD TYPE: 79\n;Board IP: 1', '79'],
    [';HW Board Type: 79\n;board:', ''],
  ])('finds the board in %j', (text, board) => {
    expect(importedText(text).board).toBe(board);
  });

  it('picks out the high-availability parameters', () => {
    // `HA` must be in capitals and followed by another capital, which rules out both `HangUp` and
    // `HA_Mode`.
    expect(importedText('HAPriority=1\nHangUp=1\nHA_Mode=1').haParams).toMatchObject([{ name: 'HAPriority' }]);
  });
});
