import { spawn } from 'node:child_process';
import { EventEmitter } from 'node:events';
import { afterEach, expect, test, vi } from 'vitest';
import { isKeptPage } from '../../src/app/handlers/acceptedPaths';
import { readListStore } from '../../src/core/storage/storeFile';
import { openPath, revealPath } from '../../src/platform/desktop/openPath';
import { readFromFolder } from '../../src/platform/pages/files';
import { fileAt } from '../../src/platform/reportView/reportSite';
import { frameUrl } from '../../src/ui/export/viewer/frame/address';
import { historyEntry } from '../support/stores/historyEntry';

// The path rules of Windows, over a disk on which every file exists and holds its own path.
vi.mock('node:path', async (original) => (await original<typeof import('node:path')>()).win32);
vi.mock('node:os', () => ({ homedir: () => "C:\\Users\\Zoë d'Hondt", tmpdir: () => 'C:\\Users\\ZODHON~1\\Temp' }));
vi.mock('node:fs', () => ({ existsSync: () => true }));
vi.mock('node:fs/promises', () => ({ readFile: async (path: string) => path }));
vi.mock('node:child_process');
vi.mock('../../src/core/storage/storeFile');

const LOCAL = String.raw`C:\Users\Zoë d'Hondt\OneDrive - R&D, 100% #1\Acme`;
const SHARED = String.raw`\\server\Zoë d'Hondt$\Acme`;

afterEach(() => {
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
});

test.each([
  [`${LOCAL}\\report.html`, true],
  [`${LOCAL}\\report.html`.toLowerCase(), true],
  [`${SHARED}\\report.html`, true],
  [`${SHARED}\\diff_a_b.html`, true],
  [String.raw`C:\Users\ZODHON~1\Temp\quorvane\studio\page.html`, true],
  [`${LOCAL}\\other.html`, false],
  [`${LOCAL}\\..\\diff_a_b.html`, false],
  [`${LOCAL.replace('C:', 'D:')}\\report.html`, false],
  [`${SHARED.replace('server', 'stranger')}\\report.html`, false],
])('the viewer is served %s: %s', (path, served) => {
  const entries = [LOCAL, SHARED].map((folder) => historyEntry('a', folder, { htmlPath: `${folder}\\report.html` }));
  vi.mocked(readListStore).mockReturnValue(entries);

  expect(isKeptPage(fileAt(new URL(frameUrl(path)).pathname, 'win32') ?? '')).toBe(served);
});

test("a backslash does not lead out of the UI's folder", async () => {
  expect((await readFromFolder(LOCAL, '/assets/a.js'))?.body).toBe(`${LOCAL}\\assets\\a.js`);
  expect(await readFromFolder(LOCAL, '/..\\Acme2\\a.js')).toBeUndefined();
});

test('Explorer gets a path with backslashes, in quotes and otherwise untouched', async () => {
  vi.stubEnv('SYSTEMROOT', 'C:\\Windows');
  vi.stubGlobal('process', { ...process, platform: 'win32' });
  vi.mocked(spawn, { partial: true }).mockImplementation(() => {
    const child = Object.assign(new EventEmitter(), { unref() {} });
    queueMicrotask(() => child.emit('spawn'));
    return child as ReturnType<typeof spawn>;
  });

  await openPath(`${LOCAL}/a.pdf`);
  await revealPath(`${SHARED}/a.pdf`);

  const verbatim = expect.objectContaining({ windowsVerbatimArguments: true });
  expect(vi.mocked(spawn).mock.calls).toEqual([
    ['C:\\Windows\\explorer.exe', [`"${LOCAL}\\a.pdf"`], verbatim],
    ['C:\\Windows\\explorer.exe', [`/select,"${SHARED}\\a.pdf"`], verbatim],
  ]);
});
