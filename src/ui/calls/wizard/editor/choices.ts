/*
 * Works out what the editor offers for a table: the fields to map, the patch that a newly chosen
 * source brings, the sample rows and the fixed offsets for the zone. The functions change nothing
 * they are given and return new values. They meet in the mapping, which leads from a call field to
 * the header of its column.
 */
import type { TableInspection } from '../../../../calls/inspection/record';
import { maskValues } from '../../../../calls/journeys/masking/maskValues';
import { type CallField, type ColumnMapping, fieldEntries, MAPPABLE_FIELDS } from '../../../../calls/sources/fields';
import { suggestMapping, withoutRowNumbers } from '../../../../calls/sources/mapping';
import type { FileSourceId } from '../../../../calls/sources/profile';
import { PROFILES } from '../../../../calls/sources/profiles';
import { offsetText } from '../../../../calls/time/localText';
import type { PartState } from '../partState';

/** What a manual mapping shows before the user asks for more. */
export const CORE_MANUAL: readonly CallField[] = [
  'startTime',
  'endTime',
  'leg',
  'callId',
  'conferenceId',
  'aaName',
  'aaResourceAccount',
  'aaResult',
  'cqName',
  'cqResourceAccount',
  'cqResult',
  'agentUsername',
  'talkTimeSec',
  'callerNumber',
  'calleeNumber',
  'callType',
  'success',
  'finalSipCode',
  'sbcFqdn',
  'tenantId',
];

/** Every half hour from -12:00 to +14:00, but for UTC itself. */
export const FIXED_OFFSETS: readonly string[] = Array.from({ length: 53 }, (_, step) => step * 30 - 720)
  .filter((minutes) => minutes !== 0)
  .map(offsetText);

const SHOWN_COLUMNS = 8;
const SHOWN_ROWS = 5;

/** A manual mapping starts from whatever is mapped already. */
export function sourcePatch(part: TableInspection, source: FileSourceId): Partial<PartState> {
  if (source === 'manual') return { source };
  // Choosing a known source replaces the whole mapping, manual choices included, with one
  // suggested from the headers. Columns that merely number the rows are taken out again.
  return { source, mapping: withoutRowNumbers(suggestMapping(part.headers, PROFILES[source]), part.rowNumberHeaders) };
}

/**
 * For a known source the fields come from its profile, and `all` has no effect. In a manual
 * mapping a field that is already mapped stays visible even outside the core list, so no mapping
 * in use is hidden.
 */
export function shownFields({ source, mapping }: PartState, all: boolean): CallField[] {
  if (source !== 'manual') return fieldEntries(PROFILES[source].columns).map(([field]) => field);
  return MAPPABLE_FIELDS.filter((field) => all || CORE_MANUAL.includes(field) || mapping[field]);
}

/** The first rows of the file, as the mapping reads them. */
export function sampleOf({ headers, sample }: TableInspection, mapping: ColumnMapping, mask: boolean) {
  const columns = fieldEntries(mapping).slice(0, SHOWN_COLUMNS);
  // A header that is not in the file gives the index -1, and a short row has no cell there; both
  // end as empty text. If a header occurs twice, the first column is read.
  const valuesOf = (row: readonly string[]) =>
    Object.fromEntries(columns.map(([field, header]) => [field, row[headers.indexOf(header)] ?? '']));
  return {
    fields: columns.map(([field]) => field),
    rows: sample.slice(0, SHOWN_ROWS).map((row) => maskValues(valuesOf(row), mask)),
  };
}
