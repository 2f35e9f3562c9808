import type { SbcCategory } from '../record';

/** Labels by the code as a file holds it. */
export type CodeLabels = Readonly<Record<string, string>>;

/** What is known of one table. Columns are named by their key, without the table's prefix. */
export interface TableSpec {
  readonly category: Exclude<SbcCategory, 'other'>;
  readonly nameColumn?: string;
  /** The columns that overviews show, in this order. */
  readonly summary: readonly string[];
  readonly enums?: Readonly<Record<string, CodeLabels>>;
  readonly refs?: readonly ReferenceSpec[];
  /** What the device's manual gives as the default of a column. */
  readonly defaults?: Readonly<Record<string, string>>;
  /** The manual that the labels follow, where it is not the general one. */
  readonly enumSource?: string;
}

export type TableSpecs = Readonly<Record<string, TableSpec>>;

/** A column that points at a row of another table. */
export interface ReferenceSpec {
  readonly field: string;
  readonly table: string;
  /** The column of the target row that holds the value, or "index" for the row's index. */
  readonly target: string;
  /** Values that point nowhere, as an empty one does. */
  readonly noneValues?: readonly string[];
  /** "Any" stands for any row. */
  readonly allowAny?: boolean;
  /** A value that names no row is no reference at all. */
  readonly optional?: boolean;
  /** Only the value's host part is looked up, and a host name has no letter case. */
  readonly hostOnly?: boolean;
}
