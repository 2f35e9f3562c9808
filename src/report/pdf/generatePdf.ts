/*
 * Turns a report's HTML into a PDF file. `writePdf` gets the HTML, has it printed and writes the
 * bytes; `prepareForPrint` runs scripts in the loaded page before printing, to take out unwanted
 * parts and add the print styles. An error at any of these steps is logged and returned as a
 * failed result.
 */
import { readFileSync } from 'node:fs';
import { logger } from '../../core/log';
import { explained } from '../../core/messages/explain';
import { ALL_SECTIONS, type PdfPrintOptions, type ReportSection } from '../../core/settings/reportOptions';
import { replaceFile } from '../../core/storage/storeFile';
import { messageOf } from '../../core/text';
import { printToPdf, type RunScript } from '../../platform/printing/printToPdf';
import { SECTION_IDS } from '../anchors';
import { pagedMediaCss, usableInk } from './pagedMedia';
import type { PdfResult } from './result';

const READ_INK = "getComputedStyle(document.documentElement).getPropertyValue('--brand-ink')";

/** Prints a report file. Never fails: the result says what went wrong. */
export function generatePdf(options: PdfPrintOptions): Promise<PdfResult> {
  // Reading inside the callback puts it within the `try` of `writePdf`, so a missing file becomes
  // a result and no exception.
  return writePdf(options, async () => readFileSync(options.htmlPath, 'utf8'));
}

/** As `generatePdf`, for a report that `build` has yet to make. */
export async function writePdf(options: PdfPrintOptions, build: () => Promise<string>): Promise<PdfResult> {
  const path = options.savePath;
  try {
    const html = await build();
    // The file is replaced after printing has succeeded; a failed print leaves an earlier PDF
    // untouched.
    replaceFile(path, [await printToPdf(html, (run) => prepareForPrint(run, options))]);
    logger.info('PDF geschreven', path);
    return { success: true, path };
  } catch (error) {
    logger.error('PDF generatie mislukt', error);
    return { success: false, path, error: messageOf(explained(error)) };
  }
}

/** Removes the sections that were not chosen, with their lines in the contents. Empty when all were chosen. */
export function hiddenSectionScript(sections: readonly ReportSection[] | undefined, includeHealth: boolean): string {
  const chosen = new Set(sections);
  // The health checks need both their place in `sections` and this flag.
  if (!includeHealth) chosen.delete('healthChecks');
  const hidden = ALL_SECTIONS.filter((section) => !chosen.has(section)).map((section) => SECTION_IDS[section]);
  // One selector covers the section element and its line in the contents, so the two cannot get
  // out of step.
  return hidden.map((id) => removalScript(`#${id}, .toc-list [data-section='${id}']`)).join('\n');
}

async function prepareForPrint(run: RunScript, options: PdfPrintOptions): Promise<void> {
  const removals = [
    options.includeCoverPage ? '' : removalScript('.cover'),
    options.includeToc ? '' : removalScript('.toc'),
    hiddenSectionScript(options.sections, options.includeHealthChecks),
  ];
  await run(removals.join('\n'));
  // The ink is known only to the page's styles, so it is read there, then cleaned because it goes
  // into new CSS.
  const css = pagedMediaCss(options, usableInk(String(await run(READ_INK))));
  // `JSON.stringify` makes the style sheet a valid string literal, with its quotes and line breaks
  // escaped.
  await run(`document.head.appendChild(document.createElement('style')).textContent = ${JSON.stringify(css)};`);
}

function removalScript(selector: string): string {
  return `for (const element of document.querySelectorAll(${JSON.stringify(selector)})) element.remove();`;
}
