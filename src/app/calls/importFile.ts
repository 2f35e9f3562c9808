/*
 * Reads a call file from disk and either describes its parts or merges the chosen ones into a
 * customer's stored data set. Inspecting and importing each read the file anew through the same
 * checks, so nothing is held between the two steps but the digest the caller hands back. An import
 * goes through its requests one by one: every merge starts from the data set the one before it
 * left, and a single save at the end stores the outcome of all of them. Requests are cleaned
 * before use, since they arrive as unknown values.
 */
import { readFileSync, statSync } from 'node:fs';
import { basename } from 'node:path';
import { importTable, type TableImport } from '../../calls/dataset/importTable';
import { layoutKey, savePreset } from '../../calls/dataset/presets';
import { type MergedReading, mergeReading } from '../../calls/dataset/readings';
import type { CallDataset } from '../../calls/dataset/record';
import { describeRunForLog } from '../../calls/dataset/runs';
import { loadDataset, saveDataset } from '../../calls/dataset/store';
import { type CallFilePart, MAX_FILE_BYTES } from '../../calls/files/callFile';
import { inspectLoaded, loadCallFile, sha256 } from '../../calls/files/loadCallFile';
import { nowIso } from '../../core/clock';
import { logger } from '../../core/log';
import { sum } from '../../core/numbers';
import type { CustomerProfile } from '../../core/profiles/record';
import { errorKind } from '../../core/text';
import { newId } from '../../core/values';
import {
  type CallFileError,
  type CallImportAnswer,
  type CallInspectAnswer,
  type ImportPartResult,
  MAX_PART_REQUESTS,
} from '../bridge/callMessages';
import { cleanInterval, cleanMapping, cleanTime, cleanUtc, fieldsOf, isStr, LONGEST_PATH, SOURCES } from './requests';

type ReadFile =
  | { readonly ok: true; readonly bytes: Buffer; readonly name: string; readonly path: string }
  | { readonly ok: false; readonly error: CallFileError };

export function readFile(path: unknown): ReadFile {
  if (!isStr(path, LONGEST_PATH)) return { ok: false, error: 'notFile' };
  // Decided on the name alone, in any letter case, before the disk is touched: `calls.CSV` passes
  // and `calls.xlsx` is refused.
  if (!/\.(?:csv|txt|zip|json)$/i.test(path)) return { ok: false, error: 'unsupported' };
  try {
    const stats = statSync(path);
    if (!stats.isFile()) return { ok: false, error: 'notFile' };
    // The size is looked at before the bytes are read, so a file over the limit is never loaded
    // into memory. A file of exactly the limit still passes.
    if (stats.size > MAX_FILE_BYTES) return { ok: false, error: 'tooLarge' };
    return { ok: true, bytes: readFileSync(path), name: basename(path), path };
  } catch {
    // A path that does not exist ends up here too, because `statSync` throws for it.
    return { ok: false, error: 'read' };
  }
}

/** Never fails: the answer says what went wrong. */
export function inspectCallFile(path: unknown): CallInspectAnswer {
  const file = readFile(path);
  if (!file.ok) return file;
  try {
    const inspection = inspectLoaded(loadCallFile(file.bytes, file.name));
    const rows = sum(inspection.parts.map(({ rowCount }) => rowCount));
    logger.info(`[calls] bestand bekeken: ${inspection.kind}, ${inspection.parts.length} deel/delen, ${rows} rijen`);
    return { ok: true, inspection, path: file.path };
  } catch (error) {
    logger.warn('[calls] bestand kon niet bekeken worden', errorKind(error));
    return { ok: false, error: 'read' };
  }
}

/** The digest is that of the inspected file: what the user confirmed holds for those bytes only. */
export function importCallFile(
  profile: CustomerProfile,
  path: unknown,
  digest: unknown,
  requests: unknown,
): CallImportAnswer {
  const file = readFile(path);
  if (!file.ok) return file;
  // Compared before anything is parsed. A missing digest, or one that is no string, is refused the
  // same way as one of other bytes.
  if (sha256(file.bytes) !== digest) return { ok: false, error: 'changed' };
  const { parts } = loadCallFile(file.bytes, file.name);

  let dataset = loadDataset(profile.id);
  const results: ImportPartResult[] = [];
  // Anything but a list counts as no requests at all, and those past the limit are dropped. An
  // entry that is no record becomes an empty one and falls out at the check of its index.
  for (const request of (Array.isArray(requests) ? requests : []).slice(0, MAX_PART_REQUESTS).map(fieldsOf)) {
    const { index } = request;
    if (typeof index !== 'number') continue;
    // With two parts, an index of 7, -1 or 0.5 finds nothing and its request is passed over. The
    // results can therefore be fewer than the requests, and `index` tells which part each one
    // belongs to.
    const part = parts[index];
    const imported = part && importPart(profile, part, request);
    if (!imported) continue;
    // A refused reading still has a run to report, but no data set of its own, so it carries the
    // current one on unchanged.
    const merged = imported.ok ? withImport(dataset, part, imported) : { ...imported, dataset };
    const { ok, run } = merged;
    dataset = merged.dataset;
    results.push({ index, ok, run });
    logger.info(`[calls] import ${ok ? 'ok' : 'geweigerd'} — ${describeRunForLog(run)}`);
  }
  return { ok: true, results, dataset: saveDataset(dataset) };
}

/** Nothing for a request that makes no sense. */
function importPart(
  profile: CustomerProfile,
  part: CallFilePart,
  request: Readonly<Record<string, unknown>>,
): TableImport | undefined {
  // Yields the entry of the known list, not the value that was sent, so its type is certain from
  // here on.
  const source = SOURCES.find((id) => id === request.source);
  const time = cleanTime(request.time);
  if (!source || !time) return undefined;
  // The mapping is held against the headers of this very part. A tenant counts as confirmed for a
  // literal `true` only, not for 'yes' or 1.
  return importTable(part.table, part.meta, {
    runId: newId(),
    profileId: profile.id,
    source,
    mapping: cleanMapping(request.mapping, part.table.headers),
    time,
    tenant: { profileTenantId: profile.tenantId, confirmed: request.tenantConfirmed === true },
    requested: cleanInterval(request.requested),
    requestedBasis: request.requestedBasis === 'parameters.json' ? 'parameters.json' : 'user',
    extractedAt: cleanUtc(request.extractedAt),
    extractedBasis: 'user',
    now: nowIso(),
  });
}

/** Also remembers the layout, which lets the import folder take the next such file. */
function withImport(before: CallDataset, part: CallFilePart, imported: TableImport): MergedReading {
  const merged = mergeReading(before, part, imported, Date.now());
  // A refused merge must not leave a layout behind for later files.
  if (!merged.ok) return merged;
  const { source, headers, mapping, time, importedAt } = merged.run;
  const preset = { source, headerKey: layoutKey(headers), mapping, time };
  return { ...merged, dataset: savePreset(merged.dataset, preset, importedAt) };
}
