// A configuration file as its syntax gives it, before any table has a meaning.

import type { SbcColumn, SbcFieldState, SbcHeaderEntry, SbcIssue, SbcParam, SbcSection } from '../record';

export interface SbcRawParse {
  readonly header: readonly SbcHeaderEntry[];
  readonly sections: readonly SbcSection[];
  readonly params: readonly SbcParam[];
  readonly tables: readonly SbcRawTable[];
  readonly issues: readonly SbcIssue[];
  readonly commentLines: number;
  /** As many as the file has. */
  readonly maskedLines: readonly string[];
  readonly maskedCount: number;
}

export interface SbcRawTable {
  readonly name: string;
  /** Those of the last FORMAT statement. */
  readonly columns: readonly SbcColumn[];
  readonly rows: readonly SbcRawRow[];
  readonly startLine: number;
  readonly endLine: number;
  readonly hasEnd: boolean;
  readonly section?: string;
  readonly formatLine?: number;
  readonly indexField?: string;
}

export interface SbcRawRow {
  readonly index: string;
  readonly indexNum?: number;
  readonly position: number;
  readonly line: number;
  readonly endLine: number;
  /** The columns under which the row was read: those of the FORMAT then in force, or "#1", "#2" and so on. */
  readonly columns: readonly SbcColumn[];
  /** By column key in lower case. */
  readonly cells: ReadonlyMap<string, SbcCell>;
  readonly extra: readonly string[];
}

export interface SbcCell {
  readonly text: string;
  readonly quoted: boolean;
  readonly state: Exclude<SbcFieldState, 'not-in-file'>;
  readonly masked: boolean;
  readonly line: number;
}
