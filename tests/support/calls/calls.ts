import { readFileSync } from 'node:fs';
import { importTable, type TableImport } from '../../../src/calls/dataset/importTable';
import { type CallDataset, emptyDataset } from '../../../src/calls/dataset/record';
import type { TableImportRequest } from '../../../src/calls/dataset/request';
import { mergeRun } from '../../../src/calls/dataset/runs';
import { loadCallFile } from '../../../src/calls/files/loadCallFile';
import { inspect } from '../../../src/calls/inspection/inspect';
import type { FileSourceId } from '../../../src/calls/sources/profile';
import { DAY_MS } from '../../../src/core/clock';

/** The day of all calls in the fixtures, which lie between 08:00 and 15:00 UTC. */
export const FIXTURE_DAY = '2024-05-01';
/** The zone of the call-flow and the manual fixture; the others are in UTC. */
export const FIXTURE_ZONE = 'Europe/Brussels';
/** Named by the call record only. */
export const FIXTURE_TENANT = '11111111-aaaa-4bbb-8ccc-222222222222';

export interface CallFixture {
  readonly fileName: string;
  readonly bytes: Buffer;
}

/** A day to move the fixtures to when they must survive a save. */
export function yesterday(): string {
  return new Date(Date.now() - DAY_MS).toISOString().slice(0, 10);
}

/** A small export of the given kind. */
export function callFixture(source: FileSourceId, day = FIXTURE_DAY): CallFixture {
  const fileName = `${source}.${source.startsWith('graph') ? 'json' : 'csv'}`;
  const text = readFileSync(new URL(`../../fixtures/calls/${fileName}`, import.meta.url), 'utf8');
  return { fileName, bytes: Buffer.from(text.replaceAll(FIXTURE_DAY, day)) };
}

export function csvFile(...lines: string[]): CallFixture {
  return { fileName: 'calls.csv', bytes: Buffer.from(lines.join('\n')) };
}

export function graphFile(content: unknown): CallFixture {
  return { fileName: 'calls.json', bytes: Buffer.from(JSON.stringify(content)) };
}

/** Imports a file for the customer "p1" as a user would who accepts every suggestion. */
export function importFile({ fileName, bytes }: CallFixture, request: Partial<TableImportRequest> = {}): TableImport {
  const [part] = loadCallFile(bytes, fileName).parts;
  if (!part) throw new Error(`${fileName} holds no table`);
  const { suggested, mapping, needsZone, dateFormats } = inspect(part.table, part.meta);
  return importTable(part.table, part.meta, {
    runId: `run-${suggested}`,
    profileId: 'p1',
    source: suggested,
    mapping,
    time: {
      zone: needsZone ? FIXTURE_ZONE : 'UTC',
      dateFormat: dateFormats[0] ?? 'iso',
      basis: needsZone ? 'user-confirmed' : 'source-documented',
    },
    tenant: { profileTenantId: FIXTURE_TENANT, confirmed: true },
    now: `${FIXTURE_DAY}T20:00:00.000Z`,
    ...request,
  });
}

export function datasetOf(...imports: readonly TableImport[]): CallDataset {
  return imports.reduce((dataset, { run, records }) => mergeRun(dataset, run, records).dataset, emptyDataset('p1'));
}

/** The fixtures of these kinds, imported on the evening of their day. */
export function fixtureDataset(sources: readonly FileSourceId[], day = FIXTURE_DAY): CallDataset {
  return datasetOf(...sources.map((source) => importFile(callFixture(source, day), { now: `${day}T20:00:00.000Z` })));
}
