/*
 * Tests the message tables for calls: that the languages have one shape, that Dutch is the
 * fallback, and that sentences built from arguments read well. Exact wording is checked mainly in
 * English; the other languages are mostly held to looser rules, so their phrasing can change more
 * freely.
 */
import { describe, expect, it } from 'vitest';
import { expectSameShapeInEveryLanguage } from '../../../tests/support/messageTables';
import { type CallTexts, callText, callTexts } from './callTexts';
import { codedText } from './codedText';

describe('callTexts', () => {
  it('has the same shape in every language', () => {
    expectSameShapeInEveryLanguage(callTexts);
  });

  // `toBe` asks for the very same table, not an equal one. 'de' stands for a language that has no
  // texts.
  it.each([undefined, '', 'de'])('is read in Dutch for the language "%s"', (lang) => {
    expect(callText(lang)).toBe(callTexts.nl);
  });

  // Each row builds one sentence twice, without and with its optional piece. The arguments probe
  // the edges: a count of '0' drops the piece, yet a talk time of 0 keeps it and only an empty
  // text drops it.
  it.each<[text: (texts: CallTexts, withPiece: boolean) => string, without: string, withPiece: string]>([
    [
      (t, on) => t.capability.detail['pstn-ok']({ oc: on ? 3 : '0' }),
      'Operator, duration source and call types from the export',
      'Operator, duration source and call types from the export · 3 OC numbers',
    ],
    [
      (t, on) => t.explain['pstn-operator']({ operator: 'Telco', conn: on ? 'OperatorConnect' : 'DirectRouting' }),
      'Operator: Telco.',
      'Operator: Telco (Operator Connect).',
    ],
    [
      (t, on) => t.explain['answered-by']({ who: 'an', talk: on ? 0 : '' }),
      'Answered by an (Agent Username).',
      'Answered by an (Agent Username), talk time 0 s.',
    ],
    [
      (t, on) => t.explain['established-no-human']({ who: on ? '+3225550123' : '?' }),
      'Connection established — that does not prove anyone answered.',
      'Connection with +3225550123 established — that does not prove anyone answered.',
    ],
    [
      (t, on) => t.explain['missing-leg']({ from: 2, to: on ? 4 : 2 }),
      'Leg 2 is missing from the export.',
      'Leg 2–4 is missing from the export.',
    ],
    [
      (t, on) => t.wizard.tenantConfirm({ customer: 'Acme', tenant: on ? 'acme.example' : '' }),
      'I confirm this data comes from Acme.',
      'I confirm this data comes from Acme (tenant acme.example).',
    ],
  ])('adds an optional piece only when it applies (%$)', (text, without, withPiece) => {
    expect([text(callTexts.en, false), text(callTexts.en, true)]).toEqual([without, withPiece]);
    for (const texts of [callTexts.nl, callTexts.fr]) {
      // The longer sentence must gain at least two characters, so a stray space or mark does not
      // pass for the piece.
      expect(text(texts, true).length).toBeGreaterThan(text(texts, false).length + 1);
    }
  });

  it('names what a code in a sentence stands for', () => {
    const { explain } = callText('nl');
    expect(explain['transfer-target-unknown']({ target: 'external' })).toMatch(/^Doorgeschakeld \(extern\)/);
    expect(explain['grouping-identifier']({ legs: 2, type: 'sourceRow' })).toMatch(/\(Bronrij\)\.$/);
  });

  it('words a stored code with its arguments, and has nothing for a foreign one', () => {
    const { issue } = callText('fr');
    expect(codedText(issue, 'zip-refused', { reason: 'zip64' })).toBe('ZIP refusé : zip64.');
    // Every plain object inherits a `constructor`, so a bare lookup by key would find a function
    // here instead of nothing.
    expect(codedText(issue, 'constructor')).toBeUndefined();
  });
});
