import type { Draft } from '../../core/values';
import type { SbcColumn, SbcHeaderEntry, SbcIssue, SbcIssueArgs, SbcIssueCode, SbcParam, SbcSection } from '../record';
import { type SizeBudget, sizeBudget } from '../sizeBudget';
import type { Replacements } from './keptLines';
import type { SbcRawRow, SbcRawTable } from './raw';
import { foldTableName } from './syntax';

/** What the walk over a file's lines has gathered so far. */
export interface Reading {
  readonly lines: readonly string[];
  readonly header: Draft<SbcHeaderEntry>[];
  readonly sections: Draft<SbcSection>[];
  readonly params: SbcParam[];
  readonly tables: SbcRawTable[];
  readonly issues: SbcIssue[];
  readonly replacements: Replacements;
  /** By line: 1 where a title, a parameter, a FORMAT or a row begins, and where a secret was found to go on. */
  readonly understood: Uint8Array;
  /** The first line of each parameter, by its name in lower case. */
  readonly paramLines: Map<string, number>;
  /** Folded names. */
  readonly tableNames: Set<string>;
  /** The folded names of the tables that have a secret column. */
  readonly secretTables: Set<string>;
  /** Masking that waits for the end of the file, since a later FORMAT may show that a table holds secrets. */
  readonly afterwards: (() => void)[];
  readonly budget: SizeBudget;
  openTable?: OpenTable;
  /** From the first title or parameter on, comments are no longer header entries. */
  structureSeen: boolean;
  commentLines: number;
  maskedCount: number;
}

export interface OpenTable {
  readonly name: string;
  readonly foldedName: string;
  readonly startLine: number;
  readonly section?: string;
  readonly rows: SbcRawRow[];
  readonly indexes: Set<string>;
  columns: readonly SbcColumn[];
  /** The columns of the last row that was read without FORMAT. The next one mostly has as many. */
  positional?: readonly SbcColumn[];
  format?: { readonly formatLine: number; readonly indexField: string };
}

/** These hold passwords, also when the file does not name their columns. */
const SECRET_TABLES = ['WebUsers', 'SBCUserInfoTable'];

export function startReading(lines: readonly string[]): Reading {
  return {
    lines,
    header: [],
    sections: [],
    params: [],
    tables: [],
    issues: [],
    replacements: new Map(),
    understood: new Uint8Array(lines.length + 1),
    paramLines: new Map(),
    tableNames: new Set(),
    secretTables: new Set(SECRET_TABLES.map(foldTableName)),
    afterwards: [],
    budget: sizeBudget(),
    structureSeen: false,
    commentLines: 0,
    maskedCount: 0,
  };
}

export function sourceLine(reading: Reading, line: number): string {
  return reading.lines[line - 1] ?? '';
}

export function warn(reading: Reading, code: SbcIssueCode, line: number, table?: string, args?: SbcIssueArgs): void {
  reading.budget.spend(1, table);
  reading.issues.push({ level: 'warning', code, line, ...(table !== undefined && { table }), ...(args && { args }) });
}
