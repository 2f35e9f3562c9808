/*
 * Runs each masking rule on the same value with masking off and then on, and checks that the lines
 * of a drawn node are masked by the node's kind. Masking is state of the module, so every test
 * switches it on for itself and a hook switches it off afterwards.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { email, maskItem, maskNames, maskNumbers, person, phone, setMasking } from './masking';
import { destLabel, destSub, label, sub } from './nodeLabels';

afterEach(() => setMasking(false));

const RULES = { person, email, phone, maskNames, maskItem, maskNumbers };

describe('masking', () => {
  // The fourth column is given only where a value changes even without masking, as when a phone
  // number loses its "TEL:"; otherwise the unmasked result must equal the input.
  it.each<[rule: keyof typeof RULES, value: string, masked: string, unmasked?: string]>([
    ['person', ' Anna  de Wit', 'A. D. W.'],
    ['person', '𠮷田 émile', '𠮷. É.'],
    ['person', 'Jef Vermeiren (night shift)', 'J. V.'],
    ['person', 'anna@example.be', 'a***@example.be'],
    ['person', '  ', '—'],
    ['person', '', ''],
    ['email', 'anna@example.be@rest', 'a***@example.be'],
    ['email', 'anna', 'anna'],
    ['phone', 'TEL:+3225550123', '+3225550***', '+3225550123'],
    ['phone', '12345', '12345'],
    ['phone', '123456', '123***'],
    ['maskNames', "Jean-Luc D'Hondt, élise B 2 (+3)", 'J. D., É. B 2 (+3)'],
    ['maskNames', 'Łukasz Dvořák, Иван', 'Ł. D., И.'],
    ['maskItem', 'Mail anna.w@example.be or bo@example.be now', 'Mail a***@example.be or b***@example.be now'],
    ['maskItem', ' +32 2 555 01 23', '+3225550***'],
    ['maskItem', '123456', '123456'],
    ['maskItem', "Anne-Marie van 't Hof", "A. V. '. H."],
    ['maskItem', 'Rachel Peeters', 'R. P.'],
    ['maskItem', 'aa-Main Line', 'aa-Main Line'],
    ['maskItem', 'CQ Sales', 'CQ Sales'],
    ['maskItem', 'Reception', 'Reception'],
    ['maskItem', 'one two three four five', 'one two three four five'],
    ['maskNumbers', 'after 30 s → +32 2 555 01 23 now', 'after 30 s → +3225550*** now', 'after 30 s → +3225550123 now'],
    ['maskNumbers', 'code 1234567', 'code 1234567'],
  ])('%s turns "%s" into "%s"', (rule, value, masked, unmasked = value) => {
    // Has to come before masking is switched on, since the same call is checked in both states.
    expect(RULES[rule](value)).toBe(unmasked);
    setMasking(true);
    expect(RULES[rule](value)).toBe(masked);
  });
});

describe('the lines of a masked node', () => {
  // After the kind come the expected label and sub of the circuit, then those of an attendant's
  // own diagram. A "number" node has its label treated as a phone number, so "Anna Piot" loses its
  // last three characters, but only in the circuit.
  it.each([
    ['number', 'Anna P***', 'Bo Maes', 'Anna Piot', 'Bo Maes'],
    ['external', 'Anna P***', 'Bo Maes', 'Anna P***', 'Bo Maes'],
    ['user', 'A. P.', 'Bo Maes', 'A. P.', 'Bo Maes'],
    ['operator', 'Anna Piot', 'B. M.', 'Anna Piot', 'B. M.'],
    ['aaRef', 'Anna Piot', 'Bo Maes', 'Anna Piot', 'Ander keuzemenu'],
  ])('follow its kind, not its text: %s', (kind, ...expected) => {
    setMasking(true);
    const node = { kind, label: 'Anna Piot', sub: 'Bo Maes' };
    expect([label(node), sub(node), destLabel(node), destSub(node)]).toEqual(expected);
  });

  it('hide the number of a dead end', () => {
    setMasking(true);
    expect(sub({ kind: 'none', label: 'Not associated', sub: '+3225550123' })).toBe('+3225550***');
  });
});
