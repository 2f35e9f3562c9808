// One imported SBC configuration, as it is stored and shown. Every secret in it is masked; lines count from 1.

export type SbcStatus = 'parsed' | 'parsed-with-warnings' | 'failed';
export type SbcEncoding = 'utf-8' | 'utf-16le' | 'latin1';
export type SbcLineEndings = 'crlf' | 'cr' | 'lf' | 'mixed' | 'none';

export interface SbcImport {
  readonly prototype: true;
  readonly status: SbcStatus;
  readonly file: SbcFileFacts & { readonly lineCount: number };
  readonly importedAt: string;
  readonly header: readonly SbcHeaderEntry[];
  readonly softwareVersion?: string;
  readonly board?: string;
  readonly sections: readonly SbcSection[];
  readonly params: readonly SbcParam[];
  /** The high-availability parameters among `params`. */
  readonly haParams: readonly SbcParam[];
  readonly tables: readonly SbcTableSummary[];
  /** By id, in file order. Every id holds a "#", so none is the name of a built-in property. */
  readonly objects: Readonly<Record<string, SbcObject>>;
  /** By the id of the proxy set; a set without addresses has no entry. */
  readonly proxyAddresses: Readonly<Record<string, readonly SbcProxyAddress[]>>;
  /** The ids of the IP-to-IP routing rules, in routing order. */
  readonly routing: readonly string[];
  readonly issues: readonly SbcIssue[];
  readonly counts: SbcCounts;
  readonly sourceLines: readonly string[];
}

export interface SbcFileFacts {
  readonly fileName: string;
  readonly size: number;
  readonly encoding: SbcEncoding;
  readonly lineEndings: SbcLineEndings;
}

export interface SbcCounts {
  readonly tables: number;
  readonly knownTables: number;
  readonly rows: number;
  readonly params: number;
  readonly masked: number;
  readonly unresolved: number;
  readonly warnings: number;
  readonly errors: number;
}

export interface SbcHeaderEntry {
  readonly key: string;
  readonly value: string;
  readonly line: number;
}

export interface SbcSection {
  readonly name: string;
  readonly line: number;
  readonly paramCount: number;
}

export interface SbcParam {
  readonly section?: string;
  readonly name: string;
  readonly value: string;
  readonly quoted: boolean;
  readonly line: number;
  /** The value was masked. */
  readonly sensitive: boolean;
}

export type SbcCategory =
  'network' | 'signaling' | 'proxy' | 'ipgroup' | 'routing' | 'media' | 'manipulation' | 'security' | 'other';

export interface SbcColumn {
  /** As the FORMAT line writes it. */
  readonly raw: string;
  /** Without the table's prefix, and unique within the table. */
  readonly key: string;
  readonly sensitive: boolean;
}

export interface SbcTableSummary {
  /** As the file writes it. */
  readonly name: string;
  /** The catalogue's name of the table. */
  readonly title?: string;
  readonly category: SbcCategory;
  readonly known: boolean;
  readonly rowCount: number;
  readonly columnCount: number;
  readonly startLine: number;
  readonly endLine: number;
  readonly hasEnd: boolean;
  readonly hasFormat: boolean;
  /** The catalogue's summary columns that the file has, as the catalogue writes them. */
  readonly summaryColumns: readonly string[];
  readonly columns: readonly SbcColumn[];
  readonly objectIds: readonly string[];
}

/** One row of a table. */
export interface SbcObject {
  readonly id: string;
  readonly table: string;
  readonly index: string;
  /** The row's place in its table, from 0. */
  readonly position: number;
  readonly name: string;
  readonly category: SbcCategory;
  readonly line: number;
  readonly endLine: number;
  readonly fields: readonly SbcField[];
  readonly refs: readonly SbcReference[];
  readonly usedBy: readonly SbcBackLink[];
  /** The values beyond the last column. */
  readonly extra: readonly string[];
}

/** "missing-in-row": the row ends before the column. "not-in-file": a summary column that the table lacks. */
export type SbcFieldState = 'value' | 'empty' | 'missing-in-row' | 'not-in-file';

export interface SbcField {
  readonly key: string;
  /** The column's name with the table's prefix. */
  readonly column: string;
  readonly text: string;
  readonly state: SbcFieldState;
  readonly masked: boolean;
  /** The label of the value or, for a column that is not in the file, of its documented default. */
  readonly enumLabel?: string;
  readonly enumSource?: string;
  readonly documentedDefault?: string;
}

export type SbcReferenceStatus = 'resolved' | 'case-insensitive' | 'unresolved' | 'none' | 'any';

export interface SbcReference {
  readonly field: string;
  readonly value: string;
  readonly targetTable: string;
  readonly by: 'index' | 'name';
  readonly status: SbcReferenceStatus;
  /** Set exactly for "resolved" and "case-insensitive". */
  readonly targetId?: string;
}

/** The object and the field that refer to an object. */
export interface SbcBackLink {
  readonly id: string;
  readonly field: string;
}

export interface SbcProxyAddress {
  readonly id: string;
  readonly address: string;
  readonly transport: string;
  readonly transportLabel?: string;
  readonly line: number;
  /** Present when the address names a row of the internal SRV table. */
  readonly srv?: SbcSrvRecord;
}

export interface SbcSrvRecord {
  readonly id: string;
  readonly transport?: string;
  readonly transportLabel?: string;
  readonly targets: readonly SbcSrvTarget[];
}

export interface SbcSrvTarget {
  readonly host: string;
  readonly port?: string;
  readonly priority?: string;
  readonly weight?: string;
}

export type SbcIssueLevel = 'error' | 'warning' | 'info';

export type SbcIssueCode =
  | 'binary-file'
  | 'empty-file'
  | 'no-ini-content'
  | 'no-format'
  | 'no-end-mark'
  | 'end-without-start'
  | 'end-mismatch'
  | 'duplicate-table'
  | 'unterminated-statement'
  | 'format-not-first'
  | 'format-duplicate-column'
  | 'unparsable-line'
  | 'row-table-mismatch'
  | 'row-bad-index'
  | 'duplicate-index'
  | 'unclosed-quote'
  | 'too-many-values'
  | 'too-few-values'
  | 'duplicate-param'
  | 'unknown-table'
  | 'unresolved-ref'
  | 'case-only-ref'
  | 'routing-order-differs'
  | 'secret-masked';

export type SbcIssueArgs = Readonly<Record<string, string | number>>;

export interface SbcIssue {
  readonly level: SbcIssueLevel;
  readonly code: SbcIssueCode;
  readonly line?: number;
  readonly table?: string;
  readonly args?: SbcIssueArgs;
}
