import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, onTestFinished } from 'vitest';
import { newId } from '../../src/core/values';
import { launchBrowser, type RunningBrowser } from '../../src/platform/browser/launchBrowser';
import { HEADLESS } from '../../src/platform/browser/switches';

export type OpenPage = (html: string, viewport?: { width: number; height: number }) => Promise<Page>;

/**
 * Gives the test file a headless browser that opens pages from disk, as a reader would. A page closes with its test,
 * which fails when a script of the page has thrown or when the page has asked for anything outside itself.
 */
export function useBrowser(): OpenPage {
  let folder: string;
  let browser: RunningBrowser;

  beforeAll(async () => {
    folder = mkdtempSync(join(tmpdir(), 'qua-page-'));
    browser = await launchBrowser(join(folder, 'profile'), HEADLESS);
  });

  afterAll(async () => {
    await browser?.close();
    rmSync(folder, { recursive: true, force: true, maxRetries: 5 });
  });

  return async (html, viewport = { width: 1440, height: 920 }) => {
    const file = join(folder, `${newId()}.html`);
    const address = pathToFileURL(file).href;
    writeFileSync(file, html);

    const page = await browser.context.newPage();
    const faults: string[] = [];
    page.on('pageerror', (error) => faults.push(`threw: ${error.message}`));
    page.on('request', (request) => {
      if (!request.url().startsWith(address)) faults.push(`asked for: ${request.url()}`);
    });
    onTestFinished(async () => {
      await page.close();
      expect(faults).toEqual([]);
    });

    await page.setViewportSize(viewport);
    await page.goto(address);
    return page;
  };
}
