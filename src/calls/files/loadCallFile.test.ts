import fc from 'fast-check';
import { expect, test } from 'vitest';
import { zipOf } from '../../../tests/support/calls/zip';
import { GraphJsonError } from '../inspection/graphValues';
import { inspectLoaded, loadCallFile, sha256 } from './loadCallFile';
import { readZip } from './zip';
import { ZipError } from './zipLayout';

const start = '2024-05-01T08:00:00.000Z';
const csv = `Start Time,Caller ID,Note\r\n${start},+3231234567,"a ""b"""\r\n13/05/2024 1:00 PM,,\r\n`;
const user = { identity: { user: { id: 'u', tenantId: 't' } } };
const session = { id: 's', startDateTime: start, caller: user, segments: [] };
const graph = JSON.stringify({
  value: [{ id: 'c', startDateTime: start, participants_v2: [user], sessions: [session] }],
});
const parameters = JSON.stringify({ startDate: start });

test.each([
  ['calls.txt', csv, 'csv', 'csv', 2],
  ['calls.JSON', graph, 'json', 'graph-json', 1],
])('%s is one part', (fileName, content, kind, format, rowCount) => {
  const bytes = Buffer.from(content);
  const file = { fileName, size: bytes.length, sha256: sha256(bytes) };
  const inspection = inspectLoaded(loadCallFile(bytes, fileName));
  expect(inspection).toMatchObject({ kind, ...file, parts: [{ file, format, rowCount }], issues: [] });
});

test('an archive, whatever its name, gives its tables, its period and what was skipped', () => {
  const archive = zipOf([
    { name: 'export/' },
    { name: 'parameters.json', content: '{}' },
    { name: 'export/calls.csv', content: 'abc' },
    { name: 'export\\PARAMETERS.json', content: parameters },
    { name: 'myparameters.json', content: graph },
    { name: `${'x'.repeat(130)}.pdf` },
    { name: '../calls.csv', content: csv },
  ]);
  const digestOfAbc = 'ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad';
  expect(loadCallFile(archive, 'day.json')).toMatchObject({
    kind: 'zip',
    params: { from: start },
    parts: [
      { meta: { fileName: 'day.json', entryName: 'export/calls.csv', sha256: digestOfAbc, size: 3 } },
      { meta: { entryName: 'myparameters.json' }, table: { format: 'graph-json' } },
    ],
    issues: [
      { level: 'info', code: 'zip-entry-skipped', args: { name: 'x'.repeat(120), reason: 'unsupported-type' } },
      { level: 'warning', code: 'zip-entry-skipped', args: { name: '../calls.csv', reason: 'unsafe-name' } },
    ],
  });
});

test('a refused archive gives no parts, not even those before the fault', () => {
  const archive = zipOf([
    { name: 'a.csv', content: csv },
    { name: 'b.csv', size: 0xffffffff },
  ]);
  expect(loadCallFile(archive, 'day.zip')).toMatchObject({
    parts: [],
    issues: [{ level: 'error', code: 'zip-refused', args: { reason: 'zip64' } }],
  });
});

/** The bytes with a few stretches overwritten, removed or added. */
function mutated(original: Buffer): fc.Arbitrary<Buffer> {
  const token = fc
    .constantFrom('"', ',', '\r', '\n', '9', '-', '\xff\xff\xff\xff')
    .map((text) => Buffer.from(text, 'latin1'));
  const edit = fc.record({
    at: fc.noBias(fc.nat(original.length)),
    added: fc.oneof(token, fc.uint8Array({ maxLength: 4 })),
    // Without a count the edit overwrites, which leaves the offsets in an archive right.
    removed: fc.option(fc.nat(12), { freq: 2 }),
  });
  return fc
    .array(edit, { minLength: 1, maxLength: 3 })
    .map((edits) =>
      edits.reduce<Buffer>(
        (bytes, { at, added, removed }) =>
          Buffer.concat([bytes.subarray(0, at), added, bytes.subarray(at + (removed ?? added.length))]),
        original,
      ),
    );
}

/** Changed bytes mostly end at the JSON parser, so this keeps the syntax and puts another value in one place. */
const reshapedGraph = fc.tuple(fc.noBias(fc.nat(30)), fc.jsonValue({ maxDepth: 2 })).map(([place, other]) => {
  let visited = 0;
  return Buffer.from(JSON.stringify(JSON.parse(graph), (_, value) => (visited++ === place ? other : value)));
});

test('damaged files give issues or a known refusal, never another failure', () => {
  const archive = zipOf([
    { name: 'a.csv', content: csv },
    { name: 'b.json', content: graph, method: 0 },
    { name: 'parameters.json', content: parameters },
  ]);
  const files = fc.oneof(
    fc.tuple(fc.constant('a.csv'), mutated(Buffer.from(csv))),
    fc.tuple(fc.constant('a.csv'), mutated(Buffer.from(`\uFEFF${csv}`, 'utf16le'))),
    fc.tuple(fc.constant('a.json'), fc.oneof(mutated(Buffer.from(graph)), reshapedGraph)),
    fc.tuple(fc.constant('a.zip'), mutated(archive)),
  );
  const failsOnlyWith = (known: new (...args: never[]) => Error, read: () => unknown) => {
    try {
      read();
    } catch (error) {
      if (!(error instanceof known)) throw error;
    }
  };
  fc.assert(
    fc.property(files, ([name, bytes]) => {
      failsOnlyWith(ZipError, () => readZip(bytes));
      failsOnlyWith(GraphJsonError, () => inspectLoaded(loadCallFile(bytes, name)));
    }),
    { seed: 1, numRuns: 2000 },
  );
});
