/*
 * Produces a sample report from demo data for the command line and then ends the process. The
 * arguments become a request, from which a snapshot is made and, where asked for, an earlier
 * version, calls and an SBC configuration. The HTML page is written first, since the PDF is
 * printed from that file. Errors thrown along the way end in one message and exit code 1.
 */
import { resolve } from 'node:path';
import { demoDataset } from '../../calls/demo/demoDataset';
import { nowIso } from '../../core/clock';
import { fixAppLang } from '../../core/messages/main';
import { applyPreset, DEFAULT_PDF_SETTINGS, type PdfPrintOptions } from '../../core/settings/reportOptions';
import { ensureFolder } from '../../core/storage/storeFile';
import { messageOf } from '../../core/text';
import { fmtDateTime } from '../../markup/language';
import { shutDown } from '../../platform/shutdown';
import { generateReportHtml } from '../../report/assemble';
import type { CallsChapterInput } from '../../report/calls/input';
import { previousOptions } from '../../report/identities';
import { generatePdf } from '../../report/pdf/generatePdf';
import { writeReportFile } from '../../report/reportFile';
import { withLogoColours } from '../../report/theme/withLogoColours';
import { compareSnapshots } from '../../snapshot/comparison/compare';
import { alteredCopy } from '../../snapshot/demo/alteredCopy';
import { DEMO_DOMAIN } from '../../snapshot/demo/sampleNames';
import { largeSampleSnapshot, sampleSnapshot } from '../../snapshot/demo/samples';
import type { Snapshot } from '../../snapshot/record';
import { callsChapterInput } from '../calls/reportOption';
import { readSbcConfig } from '../sbc/readConfig';
import { sbcReportInput } from '../sbc/reportOption';
import { type SampleRequest, sampleBaseName, sampleRequestOf } from './commandLine';
import { readLogoFile } from './logoFile';

/** Writes a report of demo data as HTML and PDF. It needs no display, and leaves the user's stores alone. */
export async function writeSampleAndQuit(): Promise<void> {
  // The command line speaks English, and looking up the user's language would create the settings.
  fixAppLang('en');
  try {
    // The first two arguments are the Node program and the script, so the request starts at the
    // third.
    const result = await generatePdf(await writeSamplePage(sampleRequestOf(process.argv.slice(2))));
    console.log(result.success ? `Sample PDF written to ${result.path}` : `PDF failed: ${result.error}`);
  } catch (error) {
    console.error(`The sample report could not be written: ${messageOf(error)}`);
    // Returning here keeps the normal shutdown below from running as well.
    return shutDown(1);
  }
  return shutDown();
}

/** Answers how the page is to be printed. */
async function writeSamplePage(request: SampleRequest): Promise<PdfPrintOptions> {
  const { lang, preparedBy } = request;
  // Read before anything is built, so a refused logo stops the run without leaving files behind.
  const logoDataUrl = request.logoFile && readLogoFile(request.logoFile);
  const snapshot = snapshotFor(request);
  // An altered copy plays the earlier export. Without it the report has no marks for new items and
  // no comparison.
  const earlier = request.changes ? alteredCopy(snapshot) : undefined;
  // The preset is applied over the defaults, and the sections and masking of the page are taken
  // from the outcome.
  const settings = applyPreset({ ...DEFAULT_PDF_SETTINGS, preparedBy, reportLanguage: lang }, request.profileKey);
  // The callback also reads the SBC file, so an error there still comes before the first write.
  const html = await withLogoColours(logoDataUrl, () =>
    generateReportHtml(snapshot, {
      ...previousOptions(earlier),
      logoDataUrl,
      sections: settings.sections,
      maskPii: settings.maskPii,
      appendix: true,
      sbc: request.sbcFile ? sbcReportInput(readSbcConfig(request.sbcFile), snapshot) : undefined,
      calls: request.calls ? demoCalls(snapshot) : undefined,
      diff: earlier && compareSnapshots(earlier, snapshot, lang),
      isDemo: true,
      preparedBy,
      lang,
    }),
  );

  // HTML and PDF share this absolute base path and differ in extension alone.
  const base = resolve(request.folder, sampleBaseName(request));
  const htmlPath = `${base}.html`;
  // The output folder may not exist yet, so it has to come before the write.
  ensureFolder(request.folder);
  writeReportFile(htmlPath, html);
  console.log(`Sample report written to ${htmlPath}`);
  const date = fmtDateTime(snapshot.createdAt, lang);
  // Carries the page just written as the source and the PDF path as the target, next to the
  // settings used for the page.
  return { ...settings, customerName: snapshot.customerName, date, htmlPath, savePath: `${base}.pdf` };
}

function demoCalls(snapshot: Snapshot): CallsChapterInput {
  // The demo calls are anchored to the snapshot's creation time in milliseconds, so both parts of
  // the report belong to the same moment. The fixed time zone keeps the result independent of the
  // computer's own.
  return callsChapterInput(demoDataset('sample', Date.parse(snapshot.createdAt)), snapshot, 'Europe/Brussels');
}

function snapshotFor({ large, customerName }: SampleRequest): Snapshot {
  // The large sample gets the name as given, possibly undefined; the default name below is for the
  // small one.
  if (large) return largeSampleSnapshot(customerName);
  // Read once, so that the creation and update times are equal.
  const now = nowIso();
  const name = customerName ?? 'Demo Klant';
  return sampleSnapshot({ id: 'sample', name, tenantDomain: DEMO_DOMAIN, createdAt: now, updatedAt: now });
}
