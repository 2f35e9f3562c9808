/*
 * Checks the exports of one small call data set: journey CSV, leg CSV, normalised JSON and case
 * JSON. The data set and its analysis are built once at module level and shared, so the tests
 * differ in the mask flag, the number of journeys or the records they pass in. Inline snapshots
 * fix the CSV text, the piecewise writers are compared with the whole documents, and the last
 * table compares masked output with unmasked output.
 */
import { describe, expect, it } from 'vitest';
import { at, callDataset, callRecord, importRun } from '../../../../tests/support/calls/callRecords';
import type { CallDataset } from '../../dataset/record';
import { rollingWindow } from '../../time/windows';
import { analyze } from '../analysis/analyze';
import { caseJson, normalizedJson, normalizedJsonPieces } from './documents';
import { journeysCsv, journeysCsvPieces } from './journeysCsv';
import { legsCsv, legsCsvPieces } from './legsCsv';

/**
 * A fixed instant instead of the clock keeps the snapshots the same on each run. The zone shows up
 * in `start_local`: 10:00 UTC on 10 March becomes 11:00:00 in Brussels.
 */
const analysed = (of: CallDataset) =>
  analyze(of, { window: rollingWindow(Date.parse(at('12:00')), 'Europe/Brussels') });
/**
 * The quotes, brackets and line break in the customer need care in JSON, so a piecewise writer
 * that escaped or split them differently would fail the comparison with `JSON.stringify`.
 */
const meta = { generatedAt: at('13:00'), customer: 'Acme ["x"]\n' };

/**
 * Both call-flow rows carry conference `c1`, and the snapshot shows them as one journey with two
 * legs. The comma in the queue name makes the CSV writer quote that cell.
 */
const answered = { conferenceId: 'c1', cqName: 'Sales, EU', cqResult: 'Agent Answered', agentUsername: 'annpeeters' };
/**
 * The records make two journeys: an answered one from two call-flow rows, and a failed one from a
 * single Direct Routing row. The latter belongs to its own run, sits in an entry of a zip file and
 * has a line break in its SIP phrase, so run selection, the file column and quoting are all
 * exercised.
 */
const dataset = callDataset(
  [
    callRecord('vaac-call-flow', { ...answered, leg: '1', aaName: 'Main', talkTimeSec: '42' }),
    callRecord('vaac-call-flow', { ...answered, leg: '2' }),
    callRecord(
      'tac-direct-routing',
      {
        correlationId: 'd1',
        callType: 'ByotIn',
        callerNumber: '+32470111222',
        calleeNumber: '+3220000100',
        userUpn: 'bob.maes@acme.example',
        userDisplayName: 'Bob Maes',
        sbcFqdn: 'sbc.acme.example',
        success: 'No',
        finalSipCode: '503',
        finalSubcode: '0',
        finalSipPhrase: 'Service\nUnavailable',
      },
      { runId: 'dr', times: { start: at('11:00') }, locator: { file: 'usage.zip', entry: 'dr.csv', row: 7 } },
    ),
  ],
  [importRun(), importRun({ id: 'dr', source: 'tac-direct-routing', auto: true })],
);
const analysis = analysed(dataset);

/**
 * Gives one case document per journey, in the order of the analysis. The argument passed as
 * undefined goes with the `no-snapshot` signal that the case test expects.
 */
function casesOf(mask: boolean) {
  return analysis.journeys.map((journey) => caseJson(journey, analysis, dataset, undefined, mask, meta));
}

/** Journey ids are hashes, so each is replaced by its place. */
function linesOf(csv: string): string[] {
  // Ids are numbered from 1 by their position, so the first journey reads as J1 in journey rows
  // and leg rows alike.
  const readable = analysis.journeys.reduce((text, { id }, place) => text.replaceAll(id, `J${place + 1}`), csv);
  // Rows end in CRLF, while the line break inside the quoted SIP phrase is a bare LF, so that cell
  // stays within one item. The final CRLF leaves the empty last item of each snapshot.
  return readable.replace('\ufeff', '').split('\r\n');
}

describe('the CSV files', () => {
  it('hold a row for each journey', () => {
    // Neither call-flow row has a caller number, hence the empty cells and the `caller-unknown`
    // flag of J1. The phone numbers of J2 begin with an apostrophe because a spreadsheet could
    // otherwise take the leading plus for a formula.
    expect(linesOf(journeysCsv(analysis, false))).toMatchInlineSnapshot(`
      [
        "journey_id,start_utc,start_local,time_zone,caller,caller_masked_by_source,dialed,auto_attendants,call_queues,answered_by_agent,outcome,outcome_evidence,outcome_source_value,grouping,grouping_evidence,sources,legs,flags,provisional,demo",
        "J1,2026-03-10T10:00:00.000Z,2026-03-10 11:00:00,Europe/Brussels,,,,Main,"Sales, EU",annpeeters,agent-answered,observed,,call-identifier,correlated,vaac-call-flow,2,caller-unknown,false,false",
        "J2,2026-03-10T11:00:00.000Z,2026-03-10 12:00:00,Europe/Brussels,'+32470111222,false,'+3220000100,,,,failed,observed,503,single-record,observed,tac-direct-routing,1,technical-failure,false,false",
        "",
      ]
    `);
  });

  it('hold a row for each leg', () => {
    // The second leg has neither attendant nor talk time, so those cells are empty while the first
    // shows Main and 42. The third has no leg number, and its file is the zip entry `dr.csv`.
    expect(linesOf(legsCsv(analysis, dataset, false))).toMatchInlineSnapshot(`
      [
        "journey_id,leg_id,leg_index,source,start_utc,end_utc,invite_utc,failure_utc,original_start_text,original_zone,direction,call_type,from,to,party,pstn_caller_id_field,pstn_destination_number_field,auto_attendant,call_queue,agent_username,aa_portion_sec,cq_portion_sec,talk_time_sec,invite_to_end_sec,connected_sec,duration_supplied_by,outcomes,sbc_fqdn,final_sip_code,final_microsoft_subcode,final_sip_phrase,success,operator,connectivity,source_ids,source_file,source_row,missing_fields,provisional",
        "J1,r1,1,vaac-call-flow,2026-03-10T10:00:00.000Z,,,,,UTC,,,,,,,,Main,"Sales, EU",annpeeters,,,42,,,,cq:agent-answered(Agent Answered),,,,,,,,conferenceId=c1,calls.csv,2,,false",
        "J1,r2,2,vaac-call-flow,2026-03-10T10:00:00.000Z,,,,,UTC,,,,,,,,,"Sales, EU",annpeeters,,,,,,,cq:agent-answered(Agent Answered),,,,,,,,conferenceId=c1,calls.csv,2,,false",
        "J2,r3,,tac-direct-routing,2026-03-10T11:00:00.000Z,,,,,UTC,inbound,ByotIn,'+32470111222,'+3220000100,Bob Maes,,,,,,,,,,,,leg:not-connected(No),sbc.acme.example,503,0,"Service
      Unavailable",false,,DirectRouting,drCorrelationId=d1,dr.csv,7,,false",
        "",
      ]
    `);
  });
});

describe('the JSON documents', () => {
  it('summarise every run, without its mapping and marks', () => {
    // The analysis has no records, so both runs must be listed even though no journey refers to
    // them.
    const { schema, runs } = normalizedJson(analysed(callDataset([], dataset.runs)), dataset, false, meta);
    expect(schema).toBe('quorvane/call-journeys/1');
    expect(runs.map(({ id }) => id)).toEqual(['run', 'dr']);
    // String keys come back in insertion order, so this fixes the order of the fields as well as
    // their names. The fallback to an empty object makes an absent run fail here instead of
    // throwing.
    expect(Object.keys(runs[1] ?? {}).join(' ')).toBe(
      'id source profileStatus schemaVersion fileName fileSha256 importedAt time tenantBasis counts issues',
    );
  });

  it('give a case only its own records and runs', () => {
    // `toMatchObject` ignores extra properties but compares array lengths, so a record or run that
    // leaked in from the other journey would fail.
    expect(casesOf(false)).toMatchObject([
      { sourceRecords: [{ values: { leg: '1' } }, { values: { leg: '2' } }], runs: [{ id: 'run' }] },
      {
        schema: 'quorvane/call-journeys/1/case',
        configuration: { signals: [{ code: 'no-snapshot' }] },
        sourceRecords: [{ locator: { row: 7 } }],
        runs: [{ id: 'dr' }],
      },
    ]);
  });
});

// The counts cover an empty list, a single item and two items with a separator between them, which
// is where joined pieces most easily drift from the whole.
it.each([0, 1, 2])('writes %i journeys in pieces with the bytes of the whole', (count) => {
  const some = { ...analysis, journeys: analysis.journeys.slice(0, count) };
  const whole = JSON.stringify(normalizedJson(some, dataset, true, meta), null, 2);
  expect([...normalizedJsonPieces(some, dataset, true, meta)].join('')).toBe(whole);
  expect([...journeysCsvPieces(some, true)].join('')).toBe(journeysCsv(some, true));
  expect([...legsCsvPieces(some, dataset, true)].join('')).toBe(legsCsv(some, dataset, true));
});

// Each entry pairs the label for the test name with a writer that takes the mask flag.
it.each<[string, (mask: boolean) => string]>([
  ['journey CSV', (mask) => journeysCsv(analysis, mask)],
  ['leg CSV', (mask) => legsCsv(analysis, dataset, mask)],
  ['normalised JSON', (mask) => [...normalizedJsonPieces(analysis, dataset, mask, meta)].join('')],
  ['case', (mask) => JSON.stringify(casesOf(mask))],
])('a masked %s names nobody', (_, write) => {
  // The numbers are matched without their prefix, so a change in how the leading digits are
  // written does not hide a leak.
  const personal = /peeters|maes|470111222|20000100/i;
  // The unmasked text must match first; otherwise the masked check could pass just because the
  // export held no personal data.
  expect(write(false)).toMatch(personal);
  expect(write(true)).not.toMatch(personal);
});
