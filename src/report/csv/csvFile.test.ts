/*
 * Pins which fields are quoted, which get an apostrophe against running as a formula, and which,
 * such as phone numbers, pass unchanged.
 */
import { expect, test } from 'vitest';
import { csvEscape } from './csvFile';

// A semicolon or line end starts a new cell here: in `+1;=A1` just the second part gets an
// apostrophe.
test.each([
  ['say "hi"', '"say ""hi"""'],
  ['two\nlines', '"two\nlines"'],
  ['=HYPERLINK("x",1)', `"'=HYPERLINK(""x"",1)"`],
  ['@SUM(A1)', "'@SUM(A1)"],
  ['\t=1', "'\t=1"],
  ['\r=1', `"'\r'=1"`],
  ['+1+cmd|x', "'+1+cmd|x"],
  ['-2;x', "'-2;x"],
  ['+1;=A1;+2+cmd|x', "+1;'=A1;'+2+cmd|x"],
  ['Ann;"@x', `"Ann;'""@x"`],
  ['+32\n=A1', `"'+32\n'=A1"`],
  ['Ann\r\n"@x\r-2\n+321\n+322', `"Ann\r\n'""@x\r'-2\n+321\n+322"`],
])('%j is quoted or kept from running as a formula', (value, field) => {
  expect(csvEscape(value)).toBe(field);
});

test.each(['+32 (0)3 123.45-67', '+3231234567;ext=12', '+321;+322; +323', '-5', 'a=b'])(
  '%j stays as it is',
  (value) => {
    expect(csvEscape(value)).toBe(value);
  },
);
