/*
 * Supplies the texts that tell a user why the start failed, in Dutch, French and English.
 * `findBrowser` throws two of them when it finds no program; `launchBrowser` chooses among three
 * others by the browser's last words and the kind of error. `unlessRefused` reuses the one about a
 * policy for a first page step that fails.
 */
import { appLang } from '../core/messages/main';
import { blockOf, defineMessages } from '../core/messages/table';

/** Why the window does not open. */
const startMessages = defineMessages({
  nl: {
    alreadyRunning: 'Quorvane is al actief.',
    noBrowser: 'Quorvane heeft een browser nodig: installeer Microsoft Edge, Google Chrome of Chromium.',
    // Kept apart from `noBrowser` because a named browser is never replaced by an installed one:
    // the user has to correct the variable, not install something.
    namedBrowserMissing: (name: string) =>
      `QUA_BROWSER noemt "${name}", maar dat programma bestaat niet: kies Microsoft Edge, Google Chrome of Chromium.`,
    noDisplay:
      'Quorvane heeft een scherm nodig: start het in een desktopsessie of installeer Xvfb en gebruik xvfb-run.',
    // The detail is the browser's own output, or the system's error when it could not be started,
    // so it stays untranslated within the sentence.
    browserFailed: (detail: string) => `De browser kon niet starten: ${detail}`,
    browserRefuses:
      'De browser werkt niet mee, mogelijk door een browserbeleid: zie edge://policy of chrome://policy, of geef met QUA_BROWSER een andere browser op.',
  },
  fr: {
    alreadyRunning: "Quorvane est déjà en cours d'exécution.",
    noBrowser: "Quorvane a besoin d'un navigateur : installez Microsoft Edge, Google Chrome ou Chromium.",
    namedBrowserMissing: (name) =>
      `QUA_BROWSER désigne « ${name} », qui n'existe pas : choisissez Microsoft Edge, Google Chrome ou Chromium.`,
    noDisplay:
      "Quorvane a besoin d'un écran : lancez-le dans une session de bureau, ou installez Xvfb et utilisez xvfb-run.",
    browserFailed: (detail) => `Le navigateur n'a pas pu démarrer : ${detail}`,
    browserRefuses:
      "Le navigateur ne coopère pas, peut-être à cause d'une stratégie de navigateur : consultez edge://policy ou chrome://policy, ou indiquez un autre navigateur avec QUA_BROWSER.",
  },
  en: {
    alreadyRunning: 'Quorvane is already running.',
    noBrowser: 'Quorvane needs a browser: install Microsoft Edge, Google Chrome or Chromium.',
    namedBrowserMissing: (name) =>
      `QUA_BROWSER names "${name}", which does not exist: choose Microsoft Edge, Google Chrome or Chromium.`,
    noDisplay: 'Quorvane needs a display: start it in a desktop session, or install Xvfb and use xvfb-run.',
    browserFailed: (detail) => `The browser could not start: ${detail}`,
    browserRefuses:
      'The browser does not cooperate, perhaps because of a browser policy: see edge://policy or chrome://policy, or name another browser with QUA_BROWSER.',
  },
});

/**
 * The default is evaluated at each call without an argument, not once at loading, so `appLang` is
 * asked when a message is needed.
 */
export function startT(lang: string = appLang()) {
  return blockOf(startMessages, lang);
}
