export type IssueLevel = 'error' | 'warning' | 'info';

/** A coded message of reading or importing a call file. An error refuses the table or file that it belongs to. */
export interface ImportIssue {
  readonly level: IssueLevel;
  /** Its text is looked up when it is shown, in the language of that moment. */
  readonly code: string;
  /** What fills the named placeholders of that text. */
  readonly args?: Readonly<Record<string, string | number>>;
}
