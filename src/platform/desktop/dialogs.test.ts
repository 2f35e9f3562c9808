import { afterEach, describe, expect, test, vi } from 'vitest';
import { CAN_STAND_IN_FOR_DESKTOP, useDesktopStandIn } from '../../../tests/standIns/desktop';
import { CAN_STAND_IN_FOR_WINDOWS, useWindowsStandIn } from '../../../tests/standIns/windows';
import { useUserData } from '../../../tests/support/stores/userData';
import { mainT } from '../../core/messages/main';
import { dialogCommand } from './dialogCommands';
import { askFolder, askSavePath } from './dialogs';

const PDF = { name: 'PDF', extension: 'pdf' };

describe.runIf(CAN_STAND_IN_FOR_DESKTOP)('a dialog', () => {
  const userData = useUserData();
  const desktop = useDesktopStandIn();

  test('proposes a name that is safe for a file, and answers the path exactly as chosen', async () => {
    // The space at the end belongs to the name: a plain `trim` of the output would lose it.
    desktop.choose('/tmp/Zoë ’s rapport.pdf ');
    // The backslash and the slash become one underscore each, and the nine characters from the
    // colon up to U+007F become nine. Dots, `&` and `$(x)` stay, as no shell reads them.
    const path = await askSavePath('$(title)', '..\\a/b:*?"<>|\n\u007f Zoë & Co, $(x).pdf', PDF);
    expect(path).toBe('/tmp/Zoë ’s rapport.pdf ');
    expect(desktop.calls('zenity')).toEqual([
      expect.arrayContaining(['--save', '--title=$(title)', '--filename=.._a_b_________ Zoë & Co, $(x).pdf']),
    ]);
  });

  test('that is cancelled answers nothing, whatever the toolkit mutters', async () => {
    desktop.fail(1, 'Gtk-WARNING: no theme');
    expect(await askFolder('Title')).toBeUndefined();
  });

  // The first row has the exit code of a cancel, and only the text about the display makes it a
  // failure. The second has no text, so the message names the program and its code.
  test.each([
    [1, 'Gtk-WARNING: cannot open display:', 'Cannot open the dialog: Gtk-WARNING: cannot open display:'],
    [255, '', 'Cannot open the dialog: zenity (exit 255)'],
  ])('that ends with %d and %j is a failure', async (exitCode, errors, message) => {
    desktop.fail(exitCode, errors);
    await expect(askFolder('Title')).rejects.toThrow(message);
  });

  test('without its program says what to install', async () => {
    vi.stubEnv('PATH', userData.root);
    await expect(askFolder('Title')).rejects.toThrow('zenity does not start. Check that it is installed');
  });
});

describe.runIf(CAN_STAND_IN_FOR_WINDOWS)('a dialog of Windows', () => {
  useUserData();
  const windows = useWindowsStandIn();
  afterEach(() => void vi.unstubAllGlobals());

  test('says that PowerShell is restricted', async () => {
    vi.stubGlobal('process', { ...process, platform: 'win32' });
    // Code 1 is not the cancel code 2, so the printed language mode, trimmed of its line end,
    // decides the message.
    windows.act({ stdout: 'ConstrainedLanguage\r\n', exitCode: 1 });
    await expect(askFolder('Title')).rejects.toThrow(mainT('en').constrainedLanguage);
  });
});

test('on macOS the values follow the script, where none can be taken for an option', () => {
  // Before the `--`, this title would be read as another piece of script. The quote in the name
  // would end a string if it were pasted into the statement.
  const { args } = dialogCommand({ kind: 'save', title: '-e', proposedName: '" & quit', filter: PDF }, 'darwin');
  expect(args.slice(args.indexOf('--'))).toEqual(['--', '-e', '" & quit']);
});
