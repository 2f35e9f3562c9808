/*
 * Decides whether a table from the import folder can be imported without the user, and imports it
 * if so. The layout is settled first, then how times are read, then the tenant; what stays open is
 * returned as reasons, and importTable runs only when there are none. An earlier import of the
 * same bytes goes before the presets, and a preset for the same headers before what the inspection
 * suggests.
 */
import type { CallImportFolder } from '../../core/profiles/record';
import { entryOf } from '../../core/values';
import { importTable } from '../dataset/importTable';
import { layoutKey } from '../dataset/presets';
import type { CallRecord, FolderReason, ImportPreset, ImportRun, TimeBasis } from '../dataset/record';
import type { CallFileMeta, CallTable } from '../dataset/table';
import type { CallParameters } from '../files/parameters';
import { inspect } from '../inspection/inspect';
import type { TableInspection } from '../inspection/record';
import { withoutRowNumbers } from '../sources/mapping';
import { profileOf } from '../sources/profiles';
import { HOUR, instantOf, utcText } from '../time/instants';

export interface FolderContext {
  readonly profileId: string;
  readonly tenantId?: string;
  readonly folder: CallImportFolder;
  readonly now: string;
}

export interface PartContext extends FolderContext {
  readonly presets: readonly ImportPreset[];
  /** The newest stored import of the same bytes: however it read them, the user saw the outcome. */
  readonly earlier?: ImportRun;
  readonly params?: CallParameters;
  readonly fileTime: string;
  readonly runId: string;
}

/** A part that is neither imported nor refused waits for the user. */
export type PartOutcome =
  | { readonly ok: true; readonly run: ImportRun; readonly records: readonly CallRecord[] }
  | { readonly ok: false; readonly refused: boolean; readonly reasons: readonly FolderReason[] };

type Layout = Pick<ImportPreset, 'source' | 'mapping'>;

/** Imports a table when all that the wizard would ask is settled. Nothing is guessed. */
export function autoImportPart(table: CallTable, file: CallFileMeta, context: PartContext): PartOutcome {
  const inspection = inspect(table, file);
  if (inspection.issues.some(({ level }) => level === 'error')) {
    return refusal(inspection.issues.some(({ code }) => code === 'empty-file') ? 'empty' : 'refused');
  }

  const { earlier, presets } = context;
  const key = layoutKey(table.headers);
  const sameLayout = presets.find(({ headerKey }) => headerKey === key);
  const layout = earlier ?? layoutOf(inspection, sameLayout);
  if (!layout) return { ok: false, refused: false, reasons: ['not-recognised'] };

  // A preset for other headers but the same source lends only its time; its mapping may name
  // columns that this table doesn't have.
  const preset = sameLayout ?? presets.find(({ source }) => source === layout.source);
  const time = earlier?.time ?? timeBasisOf(inspection, layout, preset?.time);
  // Both questions are gathered before returning, so that the user can settle time and tenant in
  // one go.
  const reasons: FolderReason[] = typeof time === 'string' ? [time] : [];
  // An earlier import of these bytes counts as confirmation, even when the folder's own setting is
  // off.
  const tenantConfirmed = earlier !== undefined || context.folder.tenantConfirmed;
  if (inspection.fileTenants.length === 0 && !tenantConfirmed) reasons.push('tenant-unconfirmed');
  if (typeof time === 'string' || reasons.length > 0) return { ok: false, refused: false, reasons };

  const { ok, run, records } = importTable(table, file, {
    runId: context.runId,
    profileId: context.profileId,
    source: layout.source,
    mapping: layout.mapping,
    time,
    tenant: { profileTenantId: context.tenantId, confirmed: tenantConfirmed },
    ...originOf(context),
    now: context.now,
  });
  // Rows without one readable time would pass for a period without calls.
  if (!ok || (table.rows.length > 0 && records.length === 0)) return refusal('refused');
  return { ok, run: { ...run, auto: true }, records };
}

function refusal(reason: FolderReason): PartOutcome {
  return { ok: false, refused: true, reasons: [reason] };
}

function layoutOf(inspection: TableInspection, preset?: ImportPreset): Layout | undefined {
  const { suggested, mapping, rowNumberHeaders } = inspection;
  // A remembered layout also helps a table that the inspection can only call manual. Row numbers
  // are dropped from its mapping, since a count that starts again in the next file can't identify
  // a call.
  if (preset && preset.source !== 'demo') {
    return { source: preset.source, mapping: withoutRowNumbers(preset.mapping, rowNumberHeaders) };
  }
  return suggested === 'manual' ? undefined : { source: suggested, mapping };
}

/** Or the reason why the user must say how the times are read. */
function timeBasisOf(inspection: TableInspection, layout: Layout, confirmed?: TimeBasis): TimeBasis | FolderReason {
  // The column mapped as start time decides; the findings for the whole table serve only when that
  // column has no entry.
  const column = entryOf(inspection.timeColumns, layout.mapping.startTime);
  const { formats, zoned } = column ?? { formats: inspection.dateFormats, zoned: inspection.zoned };
  // A single possible format needs no confirmation. If dmy and mdy are both possible, a confirmed
  // mdy settles it, while a confirmed iso leaves it open.
  const settled = formats.length === 1 ? formats[0] : formats.find((format) => format === confirmed?.dateFormat);

  if (zoned || profileOf(layout.source).timeBasis === 'utc') {
    // An empty list of formats gives iso here instead of a question to the user.
    const dateFormat = formats.length === 0 ? 'iso' : settled;
    return dateFormat ? { zone: 'UTC', dateFormat, basis: 'source-documented' } : 'date-format-ambiguous';
  }
  if (!confirmed) return 'time-zone-unconfirmed';
  return settled ? { zone: confirmed.zone, dateFormat: settled, basis: 'user-confirmed' } : 'date-format-ambiguous';
}

type Period = Pick<ImportRun, 'requested' | 'requestedBasis'>;

/** What the user said of a file when importing it by hand still holds. */
function originOf(context: PartContext): Period & Pick<ImportRun, 'extractedAt' | 'extractedBasis'> {
  const { earlier, fileTime } = context;
  // Period and extraction time are taken from the earlier run together or not at all, so that they
  // keep describing the same export.
  if (!earlier?.requested) return { ...periodOf(context), extractedAt: fileTime, extractedBasis: 'file-time' };
  const { requested, requestedBasis, extractedAt, extractedBasis } = earlier;
  return { requested, requestedBasis, extractedAt, extractedBasis };
}

function periodOf({ params, folder, fileTime }: PartContext): Period {
  // Half a period is no period: with only one end given, the folder's convention is tried.
  if (params?.from && params.to) {
    return { requested: { fromUtc: params.from, toUtc: params.to }, requestedBasis: 'parameters.json' };
  }
  if (!folder.periodHours) return {};
  // With 24 hours and a file saved at 12:00, the period begins at 12:00 the day before.
  const fromUtc = utcText(instantOf(fileTime) - folder.periodHours * HOUR);
  return { requested: { fromUtc, toUtc: fileTime }, requestedBasis: 'folder-convention' };
}
