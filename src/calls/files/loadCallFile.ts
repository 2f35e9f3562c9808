import { createHash } from 'node:crypto';
import { decodeText } from '../csv/decode';
import type { CallTable } from '../dataset/table';
import { tableFromCsv } from '../inspection/csvTable';
import { tableFromGraphJson } from '../inspection/graphTable';
import { inspect } from '../inspection/inspect';
import type { ImportIssue } from '../issue';
import type { CallFileInspection, CallFilePart, LoadedCallFile } from './callFile';
import { type CallParameters, readParametersJson } from './parameters';
import { readZip, type ZipEntry } from './zip';
import { isZip, ZipError } from './zipLayout';

const JSON_NAME = /\.json$/i;
const PARAMETERS_NAME = /(?:^|[/\\])parameters\.json$/i;
const SHOWN_NAME_LENGTH = 120;

export function sha256(bytes: Uint8Array): string {
  return createHash('sha256').update(bytes).digest('hex');
}

/** A bad archive or table shows in the issues. Throws only for Graph JSON whose items cannot be read. */
export function loadCallFile(bytes: Uint8Array, fileName: string): LoadedCallFile {
  const meta = { fileName, sha256: sha256(bytes), size: bytes.length };
  if (isZip(bytes)) return { kind: 'zip', ...meta, ...loadArchive(bytes, fileName) };
  const kind = JSON_NAME.test(fileName) ? 'json' : 'csv';
  return { kind, ...meta, parts: [{ meta, table: readTable(bytes, fileName) }], issues: [] };
}

export function inspectLoaded(file: LoadedCallFile): CallFileInspection {
  return { ...file, parts: file.parts.map(({ table, meta }) => inspect(table, meta)) };
}

function readTable(bytes: Uint8Array, name: string): CallTable {
  return JSON_NAME.test(name) ? tableFromGraphJson(decodeText(bytes).text) : tableFromCsv(bytes);
}

function loadArchive(bytes: Uint8Array, fileName: string): Pick<LoadedCallFile, 'parts' | 'params' | 'issues'> {
  let entries: ZipEntry[];
  try {
    entries = readZip(bytes);
  } catch (error) {
    const reason = error instanceof ZipError ? error.reason : 'corrupt';
    return { parts: [], issues: [{ level: 'error', code: 'zip-refused', args: { reason } }] };
  }

  const parts: CallFilePart[] = [];
  let params: CallParameters | undefined;
  for (const { name, data } of entries) {
    if (!data) continue;
    if (PARAMETERS_NAME.test(name)) {
      params = readParametersJson(decodeText(data).text);
    } else {
      const meta = { fileName, entryName: name, sha256: sha256(data), size: data.length };
      parts.push({ meta, table: readTable(data, name) });
    }
  }
  return { parts, ...(params && { params }), issues: entries.flatMap(skipIssues) };
}

function skipIssues({ name, skipped: reason }: ZipEntry): ImportIssue[] {
  if (!reason || reason === 'directory') return [];
  const level = reason === 'unsupported-type' ? 'info' : 'warning';
  return [{ level, code: 'zip-entry-skipped', args: { name: name.slice(0, SHOWN_NAME_LENGTH), reason } }];
}
