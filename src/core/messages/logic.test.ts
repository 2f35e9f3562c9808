/*
 * Checks the shared texts of the logic in all three languages. The tables must agree in shape and
 * cover the report's sections and presets, and L must find the right block. The rest calls single
 * texts with the counts and names at which their wording changes.
 */
import { describe, expect, it } from 'vitest';
import { expectSameShapeInEveryLanguage } from '../../../tests/support/messageTables';
import { ALL_SECTIONS, REPORT_PROFILES } from '../settings/reportOptions';
import { L, type LogicTexts, logicMessages } from './logic';

describe('logicMessages', () => {
  it('has the same shape in every language', () => {
    expectSameShapeInEveryLanguage(logicMessages);
  });

  // Arrays are compared, so the order of the keys counts as well as their presence.
  it('names every report section and preset', () => {
    expect(Object.keys(L().sections)).toEqual(ALL_SECTIONS);
    expect(Object.keys(L().profiles)).toEqual(Object.keys(REPORT_PROFILES));
  });

  // Ids are matched exactly, so "FR" is no language. "constructor" is a name that plain objects
  // inherit: a lookup that did not keep to own keys would return a function instead of the Dutch
  // block.
  it.each([undefined, 'de', 'FR', 'constructor'])('is read in Dutch for the language %s', (lang) => {
    expect(L(lang)).toBe(logicMessages.nl);
  });

  // Each row holds a call and its result in Dutch, French and English. French takes the singular
  // for 0, the others the plural. Whole minutes are worded as minutes, so 120 gives 2 minutes but
  // 90 stays in seconds. An empty name drops its part of the sentence, and the number signed in is
  // named only where it differs from the number configured.
  it.each<[text: (texts: LogicTexts) => string, nl: string, fr: string, en: string]>([
    [(t) => t.hours(40, 0), '40u', '40h', '40h'],
    [(t) => t.hours(0, 5), '0u05', '0h05', '0h05'],
    [(t) => t.duration(0), '0 seconden', '0 seconde', '0 seconds'],
    [(t) => t.duration(1), '1 seconde', '1 seconde', '1 second'],
    [(t) => t.duration(60), '1 minuut', '1 minute', '1 minute'],
    [(t) => t.duration(90), '90 seconden', '90 secondes', '90 seconds'],
    [(t) => t.duration(120), '2 minuten', '2 minutes', '2 minutes'],
    [(t) => t.diff.tally.added(1), 'Toegevoegd', 'Ajouté', 'Added'],
    [(t) => t.diff.tally.added(2), 'Toegevoegd', 'Ajoutés', 'Added'],
    [(t) => t.graph.openDays(0), '0 open dagen', '0 jour ouvert', '0 open days'],
    [(t) => t.graph.agents(0), 'Geen agents', "Pas d'agents", 'No agents'],
    [(t) => t.graph.agents(2), '2 agents', '2 agents', '2 agents'],
    [(t) => t.flow.agents(0), 'Niemand in deze wachtrij', 'Personne dans cette file', 'Nobody in this queue'],
    [(t) => t.flow.agents(1), '1 medewerker', '1 collaborateur', '1 team member'],
    [
      (t) => t.sim.voicemailAt('Anne É.'),
      'De beller kan een bericht inspreken bij Anne É.',
      "L'appelant peut laisser un message auprès d'Anne É.",
      'The caller can leave a message for Anne É.',
    ],
    [(t) => t.sim.ruleVoicemail(''), 'naar voicemail', 'vers la messagerie vocale', 'to voicemail'],
    [
      (t) => t.sim.ruleSharedVoicemail('Sales'),
      'naar gedeelde voicemail van Sales',
      'vers la messagerie vocale partagée de Sales',
      'to shared voicemail of Sales',
    ],
    [
      (t) => t.sim.queueDetail(1, 1, t.routing.Serial),
      '1 agent geconfigureerd · Serieel',
      '1 agent configuré · Série',
      '1 agent configured · Serial',
    ],
    [
      (t) => t.sim.queueDetail(3, 1, t.routing.Serial),
      '3 agents geconfigureerd, 1 aangemeld · Serieel',
      '3 agents configurés, 1 connecté · Série',
      '3 agents configured, 1 signed in · Serial',
    ],
  ])('words counts and optional parts (%$)', (text, ...expected) => {
    expect([text(L('nl')), text(L('fr')), text(L('en'))]).toEqual(expected);
  });

  // An empty zone would otherwise leave bare quotation marks; each language puts its own marks
  // around the word.
  it.each([
    ['nl', '"onbekend"'],
    ['fr', '« inconnu »'],
    ['en', '"unknown"'],
  ])('calls an empty time zone unknown in %s', (lang, quoted) => {
    expect(L(lang).sim.tzUnresolved('', 'Reception')).toContain(quoted);
  });
});
