import type { CallFileMeta, CallTable } from '../dataset/table';
import type { ImportIssue } from '../issue';
import type { ColumnMapping } from '../sources/fields';
import type { FileSourceId, ProfileMatch, ProfileStatus } from '../sources/profile';
import type { DateOrder } from '../time/sourceTime';

/** The earliest and the latest time of a column, as the file writes them. */
export interface RawRange {
  readonly min: string;
  readonly max: string;
}

export interface TimeColumn {
  /** The date orders that its texts allow. */
  readonly formats: readonly DateOrder[];
  /** Whether all its texts carry their zone. */
  readonly zoned: boolean;
  readonly range?: RawRange;
}

/** What can be told about a table before it is imported. */
export interface TableInspection {
  readonly startRange?: RawRange;
  /** By header: look up with `entryOf`. */
  readonly timeColumns: Readonly<Record<string, TimeColumn>>;
  readonly file: CallFileMeta;
  readonly format: CallTable['format'];
  readonly encoding?: CallTable['encoding'];
  readonly delimiter?: CallTable['delimiter'];
  readonly headers: readonly string[];
  readonly rowCount: number;
  readonly sample: CallTable['rows'];
  readonly matches: readonly ProfileMatch[];
  readonly suggested: FileSourceId;
  readonly suggestedStatus: ProfileStatus;
  readonly mapping: ColumnMapping;
  /** Of the columns that promise ids but only number the rows. */
  readonly rowNumberHeaders: readonly string[];
  /** The headers that mark totals rather than calls. */
  readonly aggregate: readonly string[];
  readonly dateFormats: readonly DateOrder[];
  readonly zoned: boolean;
  /** The times neither carry a zone nor are documented as UTC. */
  readonly needsZone: boolean;
  readonly fileTenants: readonly string[];
  readonly issues: readonly ImportIssue[];
}
