/*
 * Runs the program from the command line to write a sample report and checks its exit status, its
 * output and the files left behind. All runs go through writeSample, which adds the sample switch,
 * hides the display and waits for the process to end. The tests cover the default sample, one
 * shaped by options while the application is running, and the ways it can fail. A failure before
 * the page is written ends with status 1, whereas a missing browser costs just the PDF and leaves
 * status 0.
 */
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { pdfPages, pdfPaper } from '../../support/pdf';
import { sbcFixturePath } from '../../support/sbc';
import { startApp, testHome } from '../harness/app';
import type { Home } from '../harness/home';
import { processesOf } from '../harness/processes';
import { MANAGED_BROWSER, runProgram } from '../harness/program';

async function writeSample(home: Home, args: readonly string[], env: NodeJS.ProcessEnv = {}) {
  // Undefined takes both variables away, so a sample that needed a screen would fail even on a
  // machine that has one.
  const withoutDisplay = { DISPLAY: undefined, WAYLAND_DISPLAY: undefined, ...env };
  const program = runProgram(home, { args: [...args, '--gen-sample'], env: withoutDisplay });
  // Properties are evaluated in order, so the output is read after the process has exited and is
  // complete.
  return { status: await program.exited, output: program.output() };
}

test('the sample is written without a display, and nothing else stays behind', async () => {
  const home = testHome();
  const base = join(home.root, 'out', 'sample-report-technical');

  const { status, output } = await writeSample(home, []);

  expect(status).toBe(0);
  expect(output).toContain(`Sample report written to ${base}.html\n`);
  expect(output).toContain(`Sample PDF written to ${base}.pdf\n`);
  expect(pdfPaper(`${base}.pdf`)).toBe('A4');
  const [cover, ...pages] = pdfPages(`${base}.pdf`);
  expect(cover).not.toContain('Quorvane-rapport ·');
  for (const [index, page] of pages.entries()) {
    expect(page).toMatch(/^Demo Klant Quorvane-rapport · \d/);
    // The cover is page 1 and was split off, so index 0 is page 2. With a cover and 4 more pages,
    // the first footer reads "2/5".
    expect(page).toMatch(new RegExp(`Tarvelin · Vertrouwelijk ${index + 2} ?/ ?${pages.length + 1}$`));
  }
  // Apart from the log folder nothing may stay in the user data, and the temporary folder must be
  // empty again.
  expect([readdirSync(home.userData), readdirSync(home.temp)]).toEqual([['logs'], []]);
  if (process.platform === 'linux') await expect.poll(() => processesOf(home)).toEqual([]);
});

test('the options shape the sample, also while the application runs', async () => {
  // The running application and the sample share one home, so neither may block the other.
  const { home } = await startApp();
  const logo = '<svg xmlns="http://www.w3.org/2000/svg"><rect width="100%" height="100%" fill="red"/></svg>';
  // Written in the home's root because the options name it by a relative path, just as "a/b" is
  // looked for under that root below.
  writeFileSync(join(home.root, 'logo.svg'), logo);

  const options = [
    '--profile=privacy',
    '--lang=en',
    '--changes',
    '--name=Zoë',
    '--by=',
    '--logo=logo.svg',
    `--sbc=${sbcFixturePath()}`,
    '--out=a/b',
  ];
  expect(await writeSample(home, options)).toMatchObject({ status: 0 });

  const base = join(home.root, 'a', 'b', 'sample-report-privacy-en');
  const html = readFileSync(`${base}.html`, 'utf8');
  // Pure red, #ff0000, becomes #f50a0a, so the colour proves that the logo file was read.
  expect(['--brand: #f50a0a;', 'id="changes"', 'badge new'].filter((part) => !html.includes(part))).toEqual([]);
  const pages = pdfPages(`${base}.pdf`);
  expect(pages[1]).toMatch(/^Zoë Quorvane report · /);
  expect(pages.join()).toMatch(/SBC configuration .* File: sbc01\.ini .* Teams ↔ SBC/);
  expect(pages.join()).not.toMatch(/Peeters|Tarvelin · Confidential/);
});

test('a failure before the PDF ends the process with status 1 and one sentence', async () => {
  expect(await writeSample(testHome(), ['--logo=missing.png'])).toEqual({
    status: 1,
    output: expect.stringMatching(/^The sample report could not be written: .*missing\.png'\n$/),
  });
});

test('without a browser the page is still written', async () => {
  const home = testHome();

  const { status, output } = await writeSample(home, [], { QUA_BROWSER: 'no-such-browser' });

  expect(status).toBe(0);
  // The missing browser is reported in the output, but the run still counts as successful because
  // the page was written.
  expect(output).toContain('PDF failed: QUA_BROWSER names "no-such-browser"');
  expect(readdirSync(join(home.root, 'out'))).toEqual(['sample-report-technical.html']);
  // Writing a sample must not create settings for a user who has none.
  expect(existsSync(join(home.userData, 'settings.json'))).toBe(false);
});

test.runIf(process.platform !== 'win32').each(['HeadlessMode', 'RemoteDebuggingAllowed', 'DeveloperToolsAvailability'])(
  'a PDF that the browser policy %s stops fails with a sentence about policies',
  async (BROWSER_POLICY) => {
    const home = testHome();
    const { output } = await writeSample(home, [], { QUA_BROWSER: MANAGED_BROWSER, BROWSER_POLICY });
    expect(output).toMatch(/^PDF failed: .* perhaps because of a browser policy: /m);
    expect(readdirSync(home.temp)).toEqual([]);
  },
);
