/*
 * Checks how the back-end texts pick their language and how their sentences with counts or error
 * details are put together. The settings store is replaced by a mock that answers English unless a
 * test overrides one call, so the tests read no real settings.
 */
import { describe, expect, it, vi } from 'vitest';
import { expectSameShapeInEveryLanguage } from '../../../tests/support/messageTables';
import { appLang, mainMessages, mainT } from './main';

/**
 * Vitest moves vi.mock above the imports, so the mock function its factory uses has to be created
 * in vi.hoisted to exist by then.
 */
const loadSettings = vi.hoisted(() => vi.fn(() => ({ language: 'en' })));
vi.mock('../settings/store', () => ({ loadSettings }));

describe('mainT', () => {
  it('follows a change of the UI language at once', () => {
    expect(mainT()).toBe(mainMessages.en);
    loadSettings.mockReturnValueOnce({ language: 'fr' });
    expect(mainT()).toBe(mainMessages.fr);
  });

  // The mocked setting is English, so getting Dutch shows that an unknown code does not fall back
  // to the setting.
  it('speaks Dutch, not the UI language, when asked for an unknown language', () => {
    expect(mainT('de')).toBe(mainMessages.nl);
  });

  it('speaks Dutch when the settings cannot be loaded', () => {
    loadSettings.mockImplementationOnce(() => {
      throw new Error('EACCES');
    });
    expect(appLang()).toBe('nl');
  });
});

describe('mainMessages', () => {
  it('has the same shape in every language', () => {
    expectSameShapeInEveryLanguage(mainMessages);
  });

  // The patterns end in $, which proves that no waiting clause follows when review is 0; \D+
  // proves that a missing folder hides both counts.
  it.each([
    ['nl', /: 0 bestanden geïmporteerd\.$/, /: 3 .*, 2 wachten op .* Oproepen\.$/, /^\D+ niet gevonden \D+$/],
    ['fr', /: 0 fichier importé\.$/, /: 3 .*, 2 en attente .* Appels\.$/, /^\D+ introuvable \D+$/],
    ['en', /: 0 files imported\.$/, /: 3 .*, 2 waiting .* Calls tab\.$/, /^\D+ not found \D+$/],
  ])('reports a scan of the call import folder in %s', (lang, nothing, waiting, missing) => {
    const { callsFolderScan } = mainT(lang);
    expect(callsFolderScan(0, 0, false)).toMatch(nothing);
    expect(callsFolderScan(3, 2, false)).toMatch(waiting);
    expect(callsFolderScan(3, 2, true)).toMatch(missing);
  });

  it.each([
    ['nl', 'Verbinding mislukt (exit 1). ', 'Geen extra details.'],
    ['fr', 'Échec de la connexion (code 1). ', 'Aucun détail supplémentaire.'],
    ['en', 'Connection failed (exit 1). ', 'No further details.'],
  ])('gives the detail of a failed connection, or says there is none, in %s', (lang, start, noDetail) => {
    expect(mainT(lang).connectFailed('1', 'Access denied')).toBe(`${start}Access denied`);
    expect(mainT(lang).connectFailed('1', '')).toBe(start + noDetail);
  });
});
