/*
 * Scans a customer's import folder: files are read one by one, their parts go through the
 * automatic import, and what succeeds is merged into the data set. That data set is handed on from
 * part to part and from file to file, so later ones see what earlier ones brought. Each file gets
 * one log entry, which decides at the next scan whether it is tried again. A preview takes the
 * same path and leaves out the saving.
 */
import { distinct } from '../../core/collections';
import { logger } from '../../core/log';
import { sum } from '../../core/numbers';
import type { CallImportFolder, CustomerProfile } from '../../core/profiles/record';
import { newId } from '../../core/values';
import { mergeReading, readingsOf } from '../dataset/readings';
import type { CallDataset, FolderReason, ProcessedFileEntry } from '../dataset/record';
import { keptNothing, RETENTION_DAYS } from '../dataset/retention';
import { loadDataset, saveDataset } from '../dataset/store';
import { instantOf, utcText } from '../time/instants';
import { autoImportPart, type FolderContext } from './autoImport';
import { listFolder } from './listing';
import { readNewFiles, type ScanFile } from './newFiles';
import type { FolderScan, FolderScanSummary } from './record';

/**
 * The entries at the end are dropped first. A file whose entry is gone counts as never seen if it
 * is still in the folder.
 */
const MAX_LOG_ENTRIES = 500;

export interface ScanContext extends FolderContext {
  newRunId(): string;
}

/** What scanning the customer's import folder would bring now. Saves nothing. */
export function previewScan(profile: CustomerProfile): FolderScanSummary | undefined {
  return scanOf(profile)?.summary;
}

/** Scans the customer's import folder and saves what it found. Nothing without a folder. */
export function scanForProfile(profile: CustomerProfile): FolderScan | undefined {
  const scan = scanOf(profile);
  if (!scan) return undefined;
  const { dataset, summary } = scan;
  // Without new files the data set is as it was loaded, so writing it is left out.
  const saved = summary.scanned > 0 ? saveDataset(dataset) : dataset;
  logScan(summary);
  return { dataset: saved, summary };
}

function scanOf({ id, tenantId, callImport }: CustomerProfile): FolderScan | undefined {
  return callImport && scanFolderInto(loadDataset(id), callImport, { id, tenantId }, RETENTION_DAYS);
}

export function scanFolderInto(
  dataset: CallDataset,
  folder: CallImportFolder,
  { id, tenantId }: Pick<CustomerProfile, 'id' | 'tenantId'>,
  maxAgeDays: number,
  nowMs = Date.now(),
): FolderScan {
  // This listing only tells a missing folder from an empty one; the files are listed again when
  // they are read.
  if (!listFolder(folder.path, maxAgeDays, nowMs).exists) {
    return { dataset, summary: { ...summaryOf([]), folderMissing: true } };
  }
  // One moment serves the whole scan, so its runs and log entries share the same time.
  const context = { profileId: id, tenantId, folder, now: utcText(nowMs), newRunId: newId };
  // The generator has read nothing yet. Files are read as the loop in applyFolderScan asks for
  // them, and are compared with the log from before the scan.
  return applyFolderScan(dataset, readNewFiles(folder.path, dataset, maxAgeDays, nowMs), context);
}

/** A scan without new files leaves no trace in the data set. */
export function applyFolderScan(before: CallDataset, files: Iterable<ScanFile>, context: ScanContext): FolderScan {
  let dataset = before;
  const entries: ProcessedFileEntry[] = [];
  for (const file of files) {
    const handled = handleFile(dataset, file, context);
    dataset = handled.dataset;
    entries.push(handled.entry);
  }
  const summary = summaryOf(entries);
  if (entries.length === 0) return { dataset, summary };

  // A file that was tried again gets its new entry in place of the old one. New entries go in
  // front, so the limit cuts off older ones.
  const digests = new Set(entries.map(({ sha256 }) => sha256));
  const earlier = (before.autoImport?.processed ?? []).filter(({ sha256 }) => !digests.has(sha256));
  const processed = [...entries, ...earlier].slice(0, MAX_LOG_ENTRIES);
  return { dataset: { ...dataset, autoImport: { lastScan: context.now, processed } }, summary };
}

function handleFile(
  before: CallDataset,
  { sha256, fileName, fileTime, problem, parts = [], params }: ScanFile,
  context: ScanContext,
): { dataset: CallDataset; entry: ProcessedFileEntry } {
  let dataset = before;
  let rows = 0;
  let waits = false;
  const runIds: string[] = [];
  // A file without parts gets its problem as the reason. Otherwise the reasons come from the
  // parts.
  const reasons: FolderReason[] = parts.length === 0 ? [problem ?? 'refused'] : [];
  const partContext = { ...context, presets: before.presets ?? [], params, fileTime };
  for (const { table, meta } of parts) {
    // Looked up again for each part, in the data set as it is by now, so that equal bytes earlier
    // in this scan count too. The last reading is the one to follow.
    const earlier = readingsOf(dataset, meta.sha256).at(-1);
    const outcome = autoImportPart(table, meta, { ...partContext, earlier, runId: context.newRunId() });
    if (!outcome.ok) {
      reasons.push(...outcome.reasons);
      waits ||= !outcome.refused;
      continue;
    }
    const merged = mergeReading(dataset, { table, meta }, outcome, instantOf(context.now));
    if (!merged.ok) {
      // The part gives no run, but it doesn't make the file wait either.
      reasons.push('earlier-import-stays');
      continue;
    }
    dataset = merged.dataset;
    runIds.push(outcome.run.id);
    rows += merged.run.counts.imported + merged.run.counts.updated;
    if (keptNothing(merged.run)) reasons.push('too-old');
  }

  const result =
    runIds.length > 0
      ? ({ status: rows > 0 ? 'imported' : 'unchanged', runIds, rows } as const)
      : ({ status: waits ? 'needs-review' : 'refused' } as const);
  // Without reasons this is false, and spreading false adds no field.
  const why = reasons.length > 0 && { reasons: distinct(reasons) };
  return { dataset, entry: { sha256, fileName, at: context.now, ...result, ...why } };
}

function summaryOf(entries: readonly ProcessedFileEntry[]): FolderScanSummary {
  const count = (status: ProcessedFileEntry['status']) => entries.filter((entry) => entry.status === status).length;
  return {
    scanned: entries.length,
    imported: count('imported'),
    unchanged: count('unchanged'),
    needsReview: count('needs-review'),
    refused: count('refused'),
    rows: sum(entries.map(({ rows = 0 }) => rows)),
    folderMissing: false,
  };
}

function logScan({ scanned, imported, rows, needsReview, refused, folderMissing }: FolderScanSummary): void {
  const outcomes = `${imported} geïmporteerd (${rows} rijen), ${needsReview} wacht op bevestiging, ${refused} geweigerd`;
  const missing = folderMissing ? ', map niet gevonden' : '';
  logger.info(`[calls] importmap: ${scanned} nieuw bekeken, ${outcomes}${missing}`);
}
