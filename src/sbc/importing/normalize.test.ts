/*
 * Tests how parsed tables become named, labelled objects with ids of their own. The helpers below
 * parse the text first, so the cases are written as ini text and depend on the parser too, but the
 * references are left unresolved.
 */
import { describe, expect, it } from 'vitest';
import { iniTable } from '../../../tests/support/sbc';
import { parseIniSyntax } from '../reading/parseIni';
import { normalize } from './normalize';

const normalized = (text: string) => normalize(parseIniSyntax(text.split('\n')));
const objectsIn = (text: string) => Object.values(normalized(text).objects);

describe('normalize', () => {
  it('knows a table in any spelling, and keeps that spelling', () => {
    const { tables, objects, issues } = normalized(
      iniTable('ipgroup', ['type', 'Other', 'Name'], [[1, 'x', 'Phones', 'more']]) + iniTable('Odd', ['A'], [[1]]),
    );
    expect(tables).toMatchObject([
      { name: 'ipgroup', title: 'IPGroup', known: true, summaryColumns: ['Name', 'Type'], objectIds: ['ipgroup#0'] },
      { name: 'Odd', category: 'other', known: false, summaryColumns: [], rowCount: 1, columnCount: 1 },
    ]);
    expect(objects['ipgroup#0']).toMatchObject({ name: 'Phones', category: 'ipgroup', line: 3, extra: ['more'] });
    expect(issues).toEqual([{ level: 'info', code: 'unknown-table', line: 5, table: 'Odd' }]);
  });

  it('labels codes, and adds the summary columns that the file lacks with their defaults', () => {
    const [address, rule] = objectsIn(
      iniTable('ProxyIp', ['IpAddress', 'ProxySetId'], [['a', 0]]) +
        iniTable('MessageManipulations', ['actiontype', 'RowRole'], [[2, 'constructor']]),
    );
    const absent = { text: '', state: 'not-in-file', masked: false };
    // The first two fields come from the row; what follows are the summary columns that it lacks.
    // The strict comparison also rejects properties that are present but undefined.
    expect(address?.fields.slice(2)).toStrictEqual([
      { key: 'ProxyIpIndex', column: 'ProxyIp_ProxyIpIndex', ...absent },
      {
        key: 'TransportType',
        column: 'ProxyIp_TransportType',
        ...absent,
        enumLabel: 'Not configured',
        documentedDefault: '-1',
      },
    ]);
    expect(rule?.fields[0]).toMatchObject({ enumLabel: 'Modify', enumSource: expect.stringContaining('7.60') });
    // A value named like an inherited object property must not find a label.
    expect(rule?.fields[1]).not.toHaveProperty('enumLabel');
  });

  it('names a row by its name column, else by another name, else by its index', () => {
    // `Name` wins although `ProxySetName` comes first. The last row has an empty and an obscured
    // name, so its index is used.
    const rows = [
      ['Set', 'Group'],
      ['Set', ''],
      ['', '$1$abc'],
    ];
    const names = objectsIn(iniTable('IPGroup', ['ProxySetName', 'Name'], rows)).map(({ name }) => name);
    expect(names).toEqual(['Group', 'Set', 'IPGroup 2']);
  });

  it('gives every row an id of its own', () => {
    const { objects } = normalized('[T]\nT 1 = a;\nT 1 = b;\n[\\T]\n'.repeat(3));
    // The second table's row at position 1 finds `T#1@1` taken and becomes `T#1@1~2`; the third
    // table's becomes `~3`.
    expect(Object.keys(objects)).toEqual(['T#1', 'T#1@1', 'T#1@0', 'T#1@1~2', 'T#1@0~2', 'T#1@1~3']);
  });

  it.each([
    ['no FORMAT', 'DialPlan 0 = a, b;', ['#1=a', '#2=b', 'Name?', 'PrefixCaseSensitivity?']],
    ['a late FORMAT', 'DialPlan 0 = a;\nFORMAT i = Name;', ['Name?', 'PrefixCaseSensitivity?', '#1=a']],
    [
      'a second FORMAT',
      'FORMAT i = Name, a, B;\nDialPlan 0 = n, 1, 2;\nFORMAT i = B, C, A;',
      ['B=2', 'A=1', 'PrefixCaseSensitivity?', 'Name=n'],
    ],
  ])('loses no value of a table with %s', (_, body, expected) => {
    const fields = objectsIn(`[DialPlan]\n${body}`)[0]?.fields;
    // A question mark stands for a field without a value in the row.
    expect(fields?.map(({ key, text, state }) => (state === 'value' ? `${key}=${text}` : `${key}?`))).toEqual(expected);
  });
});
