/*
 * Guards the assembled report texts: the languages must match in shape, the appendix must have a
 * row for each collector, and texts with counts must read correctly in Dutch, French and English.
 */
import { describe, expect, it } from 'vitest';
import { expectSameShapeInEveryLanguage } from '../../tests/support/messageTables';
import { AUXILIARY_COLLECTORS } from '../snapshot/record';
import { COLLECTORS } from './collectors';
import { type ReportTexts, reportMessages } from './texts';

describe('reportMessages', () => {
  it('has the same shape in every language', () => {
    expectSameShapeInEveryLanguage(reportMessages);
  });

  it('has a row in the appendix for every collector of a snapshot', () => {
    // Proves only that the auxiliary collectors are present, wherever they stand in the list.
    expect(COLLECTORS).toEqual(expect.arrayContaining([...AUXILIARY_COLLECTORS]));
    // Arrays are compared in order, so this also fixes the sequence of the rows: moving a
    // collector in the message table without moving it in the list fails here.
    expect(Object.keys(reportMessages.nl.appendix.collectors)).toEqual(COLLECTORS);
  });

  // Each case picks one text from a language's block, so the same arguments serve all three
  // languages. The counts 0 and 1 are there because the languages differ: French writes "0 jour"
  // in the singular, Dutch and English use the plural.
  it.each<[text: (texts: ReportTexts) => string, nl: string, fr: string, en: string]>([
    [(t) => t.aa.dayCount(0), '0 dagen', '0 jour', '0 days'],
    [(t) => t.appendix.failed(1), '1 collector mislukt', '1 collecteur en échec', '1 collector failed'],
    [
      (t) => t.cover.scoreSub(3, 16, 0),
      '3 van 16 controles vragen aandacht',
      '3 contrôles sur 16 à examiner',
      '3 of 16 checks need attention',
    ],
    [
      (t) => t.cover.scoreSub(3, 16, 2),
      '3 van 16 controles vragen aandacht · 2 niet beoordeeld',
      '3 contrôles sur 16 à examiner · 2 non évalués',
      '3 of 16 checks need attention · 2 not assessed',
    ],
    [(t) => t.diffPage.changes(1), 'wijziging', 'modification', 'change'],
    [
      (t) => `1 ${t.dashboard.free(1)}, 0 ${t.dashboard.assigned(0)}`,
      '1 vrij, 0 toegewezen',
      '1 libre, 0 attribué',
      '1 free, 0 assigned',
    ],
    [(t) => t.coverage(16, 16), 'Op basis van 16 controles.', 'Sur la base de 16 contrôles.', 'Based on 16 checks.'],
    [
      (t) => t.coverage(14, 16),
      'Op basis van 14 van 16 controles — 2 niet beoordeeld door ontbrekende gegevens.',
      'Sur la base de 14 contrôles sur 16 — 2 non évalués faute de données.',
      'Based on 14 of 16 checks — 2 not assessed due to missing data.',
    ],
  ])('words counts and optional parts (%$)', (text, ...expected) => {
    expect([text(reportMessages.nl), text(reportMessages.fr), text(reportMessages.en)]).toEqual(expected);
  });
});
