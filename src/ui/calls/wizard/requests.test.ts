/*
 * Tests how a file is inspected and how an import is sent in portions, against a mocked bridge.
 * `importSixty` packs one table sixty times into an archive and imports it, which takes two
 * requests, of 50 and 10 parts. The tests script `callsImport` to succeed, reject or refuse, and
 * then compare the outcome with the calls that were made.
 */
import { expect, it } from 'vitest';
import { callFixture } from '../../../../tests/support/calls/calls';
import { zipOf } from '../../../../tests/support/calls/zip';
import { bridgeFailure, useUiPage } from '../../../../tests/support/uiPage';
import type { ImportPartRequest } from '../../../app/bridge/callMessages';
import { inspectLoaded, loadCallFile } from '../../../calls/files/loadCallFile';
import { newDraft } from './draft';
import { importDraft, importEnded, inspectFile } from './requests';

const { api } = useUiPage();
const { callsImport } = api;
// Drops the name of the method and hands the other arguments to the `callsImport` mock, whose
// result becomes the `answer` that `sendParts` unpacks. The parts are thus the fourth argument of
// each recorded call.
Object.assign(api, { unread: async (_name: string, ...args: unknown[]) => ({ answer: await callsImport(...args) }) });

function importSixty() {
  const { bytes: content } = callFixture('tac-pstn');
  // The names run from day-10.csv to day-69.csv, so sorting them as text keeps their numeric
  // order. Index 3 is day-13.csv.
  const archive = zipOf(Array.from({ length: 60 }, (_, at) => ({ name: `day-${at + 10}.csv`, content })));
  const inspection = inspectLoaded(loadCallFile(archive, 'days.zip'));
  const draft = newDraft('days.zip', inspection, '2024-05-01T20:00:00.000Z', 'UTC');
  return importDraft(draft, 'p1', 'UTC');
}

/** Answers for all parts but the fourth. Its data set is the number of parts that it was sent. */
async function backEnd(_path: string, _id: string, _digest: string, parts: readonly ImportPartRequest[]) {
  const results = parts.filter(({ index }) => index !== 3).map(({ index }) => ({ index, ok: true }));
  return { ok: true, results, dataset: parts.length };
}

it('takes the time of the file for the moment of its export', async () => {
  const { bytes, fileName } = callFixture('tac-pstn');
  api.callsInspect.mockResolvedValue({ ok: true, inspection: inspectLoaded(loadCallFile(bytes, fileName)) });
  // The file can be empty because the mocked inspection supplies the content; what counts here is
  // its modification time.
  const file = new File([], fileName, { lastModified: Date.parse('2024-05-02T09:30Z') });
  expect(await inspectFile(file, 'UTC')).toMatchObject({ parts: [{ state: { extracted: '2024-05-02T09:30' } }] });
});

it('sends fifty parts at a time, and counts a part without a result as failed', async () => {
  callsImport.mockImplementation(backEnd);
  const { parts, saved, error } = await importSixty();
  expect(callsImport.mock.calls.map((args) => args[3].length)).toEqual([50, 10]);
  // The data set is 10, not 60, because `saved` holds the last answer and `backEnd` returns the
  // size of the request it was sent.
  expect([parts.length, saved?.answer.dataset, error]).toEqual([60, 10, undefined]);
  expect(parts.filter(({ ok }) => !ok)).toEqual([{ index: 3, ok: false, source: 'tac-pstn', name: 'day-13.csv' }]);
});

it('makes a tab that opens meanwhile wait for the last request', async () => {
  callsImport.mockImplementation(backEnd);
  // Not awaited on purpose: `importDraft` registers the import before it returns, so `importEnded`
  // already finds it. Two calls afterwards show that it did not resolve between the requests.
  void importSixty();
  await importEnded('p1');
  expect(callsImport).toHaveBeenCalledTimes(2);
});

it('keeps what was saved before a request failed', async () => {
  callsImport.mockImplementationOnce(backEnd).mockRejectedValueOnce(bridgeFailure('The disk is full'));
  const { parts, saved, error } = await importSixty();
  // The first request brings 49 results for its 50 parts. The ten parts of the rejected request
  // have no result and count as failed.
  expect([parts.filter(({ ok }) => ok).length, saved?.answer.dataset, error]).toEqual([49, 50, 'The disk is full']);
});

it('stops at a refusal', async () => {
  callsImport.mockResolvedValue({ ok: false, error: 'changed' });
  expect(await importSixty()).toMatchObject({ saved: undefined, error: 'The file has changed. Choose it again.' });
  // The refusal is thrown inside the loop over the portions, so the second one is not sent.
  expect(callsImport).toHaveBeenCalledOnce();
});
