/*
 * Spells key events as chords and checks on which side of `isBrowserKey` they fall.
 */
import { expect, it } from 'vitest';
import { isBrowserKey } from './browserKeys';

function takenByBrowser(chord: string): boolean {
  const parts = chord.split('+');
  const held = (modifier: string) => parts.includes(modifier);
  // The last part is the key itself: "Ctrl+-" gives "-" with Ctrl held.
  const key = String(parts.at(-1));
  return isBrowserKey({
    key,
    ctrlKey: held('Ctrl'),
    metaKey: held('Cmd'),
    shiftKey: held('Shift'),
    altKey: held('Alt'),
  });
}

it("knows the browser's keys", () => {
  const chords =
    'F5 F12 Ctrl+r Cmd+t Ctrl+w Ctrl+- Ctrl+Shift+C Ctrl+Shift+Delete Alt+f Alt+Home Shift+Escape BrowserBack';
  // Comparing lists makes a failure name the chords that went wrong.
  expect(chords.split(' ').filter((chord) => !takenByBrowser(chord))).toEqual([]);
});

it('leaves typing, editing and closing the window alone', () => {
  // "Ctrl+V" has a capital without Shift, as under Caps Lock.
  const chords = 'f Tab Escape Ctrl+c Ctrl+V Ctrl+Shift+Z Ctrl+Shift+ArrowLeft Ctrl+Backspace Ctrl+Alt+@ Alt+F4 Cmd+q';
  expect(chords.split(' ').filter(takenByBrowser)).toEqual([]);
});
