/*
 * Checks import drafts from the raw bytes of a file up to the requests and the problems reported.
 * Fixtures run through the real loading and inspection, and user input is imitated by patches
 * applied with editPart. The first group follows periods, zones and archives into requestsOf; the
 * tables after it pair a file and a patch with the exact problems or with the text that waitsFor
 * gives.
 */
import { describe, expect, it } from 'vitest';
import { type CallFixture, callFixture, csvFile, FIXTURE_TENANT } from '../../../../tests/support/calls/calls';
import { zipOf } from '../../../../tests/support/calls/zip';
import { inspectLoaded, loadCallFile } from '../../../calls/files/loadCallFile';
import { callText } from '../../../calls/texts/callTexts';
import { editPart, type ImportDraft, newDraft, requestsOf } from './draft';
import { sourcePatch } from './editor/choices';
import type { PartState } from './partState';
import { problemsOf, waitsFor } from './problems';

/**
 * One hour ahead of UTC on the May dates used here, so a mix-up of the tab's zone and UTC shows up
 * as a wrong hour.
 */
const TAB_ZONE = 'Europe/London';
const FILE_TIME = '2024-05-01T20:00:00.000Z';

/**
 * The edits are applied one after the other, as a user would make them, and all of them to part 0.
 */
function draftOf({ bytes, fileName }: CallFixture, ...edits: Partial<PartState>[]): ImportDraft {
  const draft = newDraft(fileName, inspectLoaded(loadCallFile(bytes, fileName)), FILE_TIME, TAB_ZONE);
  return edits.reduce((before, patch) => editPart(before, 0, patch, TAB_ZONE), draft);
}

describe('the requests of a draft', () => {
  it("reads a Power BI file in the chosen zone, and shows its period in the tab's", () => {
    // The file's first row reads 10:00. At +02:00 that is 08:00 UTC, which the London tab shows as
    // 09:00. The extraction time is entered in the tab's zone, so 20:00 becomes 19:00 UTC.
    const draft = draftOf(callFixture('vaac-call-flow'), { zone: '+02:00', extracted: '2024-05-01T20:00' });
    expect(draft.parts[0]?.state).toMatchObject({ from: '2024-05-01T09:00', to: '2024-05-01T10:06' });
    expect(requestsOf(draft, TAB_ZONE)).toMatchObject([
      {
        time: { zone: '+02:00', dateFormat: 'iso', basis: 'user-confirmed' },
        requested: { fromUtc: '2024-05-01T08:00:00.000Z', toUtc: '2024-05-01T09:06:00.000Z' },
        extractedAt: '2024-05-01T19:00:00.000Z',
      },
    ]);
  });

  it('keeps an edited period, and proposes both ends again when one is emptied', () => {
    const edits = [{ zone: 'UTC' }, { to: '2024-05-02T00:00' }];
    expect(draftOf(callFixture('vaac-call-flow'), ...edits).parts[0]?.state.to).toBe('2024-05-02T00:00');
    // Clearing the start also discards the edited end: it returns from midnight to 12:06, the
    // file's last time in UTC as London shows it.
    const emptied = draftOf(callFixture('vaac-call-flow'), ...edits, { from: '' });
    expect(emptied.parts[0]?.state).toMatchObject({ from: '2024-05-01T11:00', to: '2024-05-01T12:06' });
    expect(requestsOf(emptied, TAB_ZONE)[0]?.time.basis).toBe('user-confirmed');
  });

  it('takes the period of an archive from its parameters, and leaves a refused table out', () => {
    // The empty table comes first on purpose, so that the usable one has index 1 and the request
    // must keep its position in the archive.
    const bytes = zipOf([
      { name: 'a-empty.csv' },
      { name: 'b-usage.csv', content: callFixture('tac-pstn').bytes },
      { name: 'parameters.json', content: '{"startDate":"2024-04-25T00:00:00Z","endDate":"2024-05-02T00:00:00Z"}' },
    ]);
    const draft = editPart(draftOf({ fileName: 'usage.zip', bytes }), 1, { tenantConfirmed: true }, TAB_ZONE);
    expect(waitsFor(draft, TAB_ZONE, undefined, callText('en'))).toBeUndefined();
    expect(requestsOf(draft, TAB_ZONE)).toMatchObject([
      {
        index: 1,
        time: { zone: 'UTC', basis: 'source-documented' },
        requested: { fromUtc: '2024-04-25T00:00:00.000Z', toUtc: '2024-05-02T00:00:00.000Z' },
        requestedBasis: 'parameters.json',
      },
    ]);
  });
});

it('proposes what only numbers the rows as no identity, whatever kind the user chooses', () => {
  // The default fails the test if the file yields no part at all, which also spares a check for
  // undefined.
  const [{ part } = expect.fail()] = draftOf(csvFile('id,startDateTime', '1,2024-05-01T10:00Z')).parts;
  // The id column holds just a row number, so the proposed mapping has the start time and nothing
  // else.
  expect(sourcePatch(part, 'graph-pstn').mapping).toEqual({ startTime: 'startDateTime' });
});

const confirmed = { zone: 'UTC', tenantConfirmed: true };
/**
 * 03/04/2024 is a valid date in both orders, 3 April or 4 March, while the second column can be
 * read in one way only and brings its own zone.
 */
const eitherOrder = csvFile('Start Time,Other', '03/04/2024 10:00,2024-04-03T10:00:00Z');
const ofTenant = (tenant: string) => csvFile('Start Time,Tenant ID', `2024-05-01T10:00:00Z,${tenant}`);

// The names are compared as an ordered list, so the order in which problemsOf reports them is part
// of what is checked.
it.each<[string, CallFixture, Partial<PartState>, string[]]>([
  ['nothing confirmed', callFixture('vaac-call-flow'), {}, ['zone', 'unconfirmedTenant', 'period']],
  ['either date order', eitherOrder, confirmed, ['dateOrder', 'period']],
  ['a chosen date order', eitherOrder, { ...confirmed, dateFormat: 'mdy' }, []],
  ['another start column, with its zone', eitherOrder, { tenantConfirmed: true, mapping: { startTime: 'Other' } }, []],
  ['no start column', callFixture('tac-pstn'), { ...confirmed, mapping: { startTime: undefined } }, ['noStart']],
  [
    'an empty period',
    callFixture('tac-pstn'),
    { ...confirmed, from: '2024-05-01T10:00', to: '2024-05-01T10:00' },
    ['period'],
  ],
  ['another tenant', ofTenant('someone-else'), confirmed, ['otherTenant']],
  ["the customer's tenant", ofTenant(FIXTURE_TENANT), {}, []],
])('finds the problems of a part with %s', (_, file, patch, expected) => {
  const { parts } = draftOf(file, patch);
  // The tenant is passed in capitals, so the row with the customer's own tenant also shows that
  // case makes no difference. Wrapping the expected list asserts that the file has exactly one
  // part.
  expect(parts.map(({ part, state }) => problemsOf(part, state, TAB_ZONE, FIXTURE_TENANT.toUpperCase()))).toEqual([
    expected,
  ]);
});

/**
 * Since draftOf edits part 0 alone, a.csv is confirmed and b.csv is not. The reason must therefore
 * skip the first and name the second.
 */
const twoDays = {
  fileName: 'days.zip',
  bytes: zipOf(['a.csv', 'b.csv'].map((name) => ({ name, content: callFixture('tac-pstn').bytes }))),
};
/**
 * Leaves out the sole part, so nothing remains to import.
 */
const left = { include: false };

it.each<[string, CallFixture, Partial<PartState>, RegExp]>([
  ['a zone', callFixture('vaac-call-flow'), {}, /^Pick the UTC offset/],
  ['a confirmation in the second file', twoDays, confirmed, /^b\.csv — The tenant does not follow/],
  ['another file', csvFile(''), {}, /^The file is empty/],
  ['any file', callFixture('tac-pstn'), left, /^Tick at least one/],
])('says that the import waits for %s', (_, file, patch, reason) => {
  expect(waitsFor(draftOf(file, patch), TAB_ZONE, FIXTURE_TENANT, callText('en'))).toMatch(reason);
});
