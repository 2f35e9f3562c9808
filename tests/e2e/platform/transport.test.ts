/*
 * Drives the bridge between page and back end in a real browser, with a single operation `run` and
 * a single stream `line`. A call of `api.run` in the page arrives in `handle`, which notes its
 * arguments in `requests` and returns what the current `answer` gives; `push` goes the other way.
 * Browser, page and bridge are shared by all tests, while `requests`, `answer` and the loaded
 * document are renewed before each.
 */
import { rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Locator, Page } from 'playwright-core';
import { afterAll, beforeAll, beforeEach, expect, it } from 'vitest';
import { watchOwnPage } from '../../../src/platform/bridge/channel';
import { FiledAnswer } from '../../../src/platform/bridge/filedAnswer';
import { openBridge } from '../../../src/platform/bridge/openBridge';
import { createParkedAnswers } from '../../../src/platform/bridge/parkedAnswers';
import { launchBrowser, type RunningBrowser } from '../../../src/platform/browser/launchBrowser';
import { HEADLESS } from '../../../src/platform/browser/switches';
import { serveSites } from '../../../src/platform/pages/sites';
import { createHome, type Home } from '../harness/home';

// The transport with operations of its own, on pages without a policy, so that only its own checks protect it.
const OWN = 'https://own.invalid';
const FOREIGN = 'https://foreign.invalid';

/**
 * These names exist in the browser, inside functions passed to `evaluate`; here they are declared
 * for the type checker.
 */
declare const api: {
  run(...args: unknown[]): Promise<unknown>;
  onLine(callback: (line: unknown) => void): () => void;
};
declare function quorvaneBridge(request: string): void;

let home: Home;
let browser: RunningBrowser;
let page: Page;
let push: (stream: string, payload: unknown) => void;
let requests: (readonly unknown[])[];
let answer: () => unknown;

beforeAll(async () => {
  home = createHome();
  browser = await launchBrowser(home.userData, HEADLESS);
  page = await browser.context.newPage();
  const parked = createParkedAnswers();
  // Parked answers are looked up first, and any other path gets a small page whose file input the
  // file test needs.
  const read = async (path: string) => parked.take(path) ?? { contentType: 'text/html', body: '<input type="file">' };
  await serveSites(
    browser.context,
    [OWN, FOREIGN].map((origin) => ({ origin, policy: '', read })),
  );
  // The bridge is opened before the page first goes to its origin in `beforeEach`.
  push = await openBridge(await watchOwnPage(await browser.context.newCDPSession(page), OWN), {
    members: { operations: ['run'], subscriptions: { onLine: 'line' } },
    parked,
    // `push` returns the new length, which is at least 1, so `answer` runs for each request.
    handle: (_name, args) => requests.push(args) && answer(),
  });
});

beforeEach(async () => {
  requests = [];
  answer = () => undefined;
  // Loading anew also drops the listeners and subscriptions that the previous test left in the
  // page.
  await page.goto(OWN);
});

afterAll(async () => {
  await browser.close();
  home.remove();
});

it('hands over arguments as they were given', async () => {
  // Values that plain JSON would lose: it drops a key holding undefined, and turns NaN and an
  // undefined array element into null. The text 'undefined' must stay a text. `toStrictEqual`
  // tells a key with undefined from a missing key.
  const args = [{ gone: undefined, deep: [{ none: null }, undefined], nan: Number.NaN }, ['undefined'], 'é\0😀'];
  expect(await page.evaluate((values) => api.run(...values), args)).toBeUndefined();
  expect(requests).toStrictEqual([args]);
});

it('turns a picked or dropped file into its path, and a made-up one into none', async () => {
  const file = join(home.root, 'sbc één.ini');
  writeFileSync(file, '[SYSTEM]');
  await page.setInputFiles('input', file);
  await page.evaluate(async () => {
    await api.run(document.querySelector('input')?.files?.[0], new File(['x'], '/etc/passwd'));
    // Without cancelling `dragover` the browser would not let the page take the drop.
    addEventListener('dragover', (event) => event.preventDefault());
    addEventListener('drop', (event) => {
      event.preventDefault();
      void api.run(event.dataTransfer?.files[0]);
    });
  });
  const session = await browser.context.newCDPSession(page);
  const data = { items: [], files: [file], dragOperationsMask: 1 };
  for (const type of ['dragEnter', 'dragOver', 'drop'] as const) {
    await session.send('Input.dispatchDragEvent', { type, x: 300, y: 300, data });
  }
  // The drop handler does not wait for its call, so the second request may still be on its way.
  // The made-up file arrives as an empty text, not as the path it claims in its name.
  await expect.poll(() => requests).toEqual([[file, ''], [file]]);
});

it.each([10, 1_000_000])('delivers every push in order before an answer of %i characters', async (length) => {
  const lines = Array.from({ length: 200 }, (_, index) => `line ${index}`);
  // All 200 lines are pushed before the answer is returned, and one push goes to a stream without
  // a subscription, which must not show up.
  answer = () => {
    for (const line of lines) push('line', line);
    push('other', 'not a line');
    return 'é'.repeat(length);
  };
  const received = await page.evaluate(async () => {
    const seen: unknown[] = [];
    const keep = (line: unknown) => seen.push(line);
    api.onLine(() => {
      throw new Error('A failing subscriber stops no other.');
    });
    api.onLine(keep);
    // Subscribes the same function a second time and cancels that at once. The earlier
    // subscription has to survive, so each line is seen once, neither twice nor not at all.
    api.onLine(keep)();
    const value = await api.run();
    // `seen` is copied as soon as the answer is there, so a line delivered later would be missing.
    return [...seen, value];
  });
  expect(received).toEqual([...lines, 'é'.repeat(length)]);
});

it('delivers an answer that is larger than any message the browser accepts', async () => {
  // The sign takes three bytes in UTF-8, which makes 90 million bytes. The page compares the text
  // itself and sends back just a boolean.
  const length = 30_000_000;
  answer = () => '€'.repeat(length);
  expect(await page.evaluate(async (count) => (await api.run()) === '€'.repeat(count), length)).toBe(true);
});

it('fills an answer from a file, which it has read by the time that may change', async () => {
  const data = { items: Array.from({ length: 20_000 }, (_, at) => `${at}${'€'.repeat(150)}`), after: [] };
  const path = join(home.root, "één's.json");
  writeFileSync(path, JSON.stringify(data));
  // Deletes the file as soon as `read` is done. The first call must therefore already hold the
  // content, and the second finds no file and is refused.
  const whileUnchanged = (read: () => Promise<void>) => read().then(() => rmSync(path, { force: true }));
  // `at` names the key that the file's content fills, so the null under `data` is replaced.
  answer = () => new FiledAnswer({ ok: true, data: null }, { path, at: 'data', whileUnchanged });
  const run = () => page.evaluate(async () => JSON.stringify(await api.run()));
  expect((await run()) === JSON.stringify({ ok: true, data })).toBe(true);
  await expect(run()).rejects.toThrow('could not be read');
});

it('gives any kind of error the one prefix', async () => {
  // The error's own type is not kept: a SyntaxError arrives with the plain "Error:" in front of
  // its message.
  answer = () => Promise.reject(new SyntaxError('Not JSON'));
  const message = await page.evaluate(() => api.run().catch((error: Error) => error.message));
  expect(message).toBe("Error invoking remote method 'run': Error: Not JSON");
});

it('serves no inner frame and no foreign page, even one that gets hold of the binding', async () => {
  // In the own page `api` is expected but not the binding, which must not remain within reach of
  // the page's scripts.
  const bridgeGlobals = () => ['api', 'quorvaneBridge'].filter((name) => name in window);
  /** From the page's own world, to which a second debugger gives the binding back. */
  const forgeRequestIn = async (root: Locator) => {
    const session = await browser.context.newCDPSession(page);
    await session.send('Runtime.enable');
    await session.send('Runtime.addBinding', { name: 'quorvaneBridge' });
    const request = { id: 1, name: 'run', args: ['forged'], fileCount: 0 };
    // Sends a request shaped like a genuine one, so its origin is what has to get it turned down.
    await root.evaluate((_, json) => quorvaneBridge(json), JSON.stringify(request));
    await session.detach();
  };

  await page.setContent(`<iframe src="${OWN}/inner"></iframe><iframe src="${FOREIGN}"></iframe>`);
  expect(await Promise.all(page.frames().map((frame) => frame.evaluate(bridgeGlobals)))).toEqual([['api'], [], []]);
  await forgeRequestIn(page.locator('iframe').first().contentFrame().locator('html'));

  await page.goto(FOREIGN);
  expect(await page.evaluate(bridgeGlobals)).toEqual([]);
  await forgeRequestIn(page.locator('html'));

  await page.goto(OWN);
  // A genuine call comes last. A forged one that had been served would stand ahead of it in
  // `requests`.
  await page.evaluate(() => api.run('own'));
  expect(requests).toEqual([['own']]);
});
