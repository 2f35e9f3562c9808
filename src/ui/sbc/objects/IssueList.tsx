/*
 * Lists findings with an icon and a colour by level, each with up to two ways out: to its object
 * and to its line in the source. `IssueList` looks up the object for each finding and passes just
 * its id to `Finding`, which draws a button only where there is both a handler and a target.
 */
import { CircleAlert, FileCode, Info, type LucideIcon, TriangleAlert } from 'lucide-react';
import { useMemo } from 'react';
import { issueText } from '../../../sbc/findingTexts';
import type { SbcImport, SbcIssue, SbcIssueLevel } from '../../../sbc/record';
import { Button } from '../../shell/kit/controls/Button';
import { VirtualList } from '../../shell/kit/lists/VirtualList';
import { useT } from '../../shell/language/useT';
import { subjectFinder } from './findings';
import styles from './IssueList.module.css';

/**
 * The `Record` type makes the compiler ask for an icon when a level is added.
 */
export const LEVEL_ICON: Readonly<Record<SbcIssueLevel, LucideIcon>> = {
  error: CircleAlert,
  warning: TriangleAlert,
  info: Info,
};

export const LEVEL_COLOR = { error: 'fail', warning: 'warn', info: 'accent' } as const;

export interface IssueListProps {
  readonly issues: readonly SbcIssue[];
  readonly onLine?: (line: number) => void;
  /** Needs `result`, in which the object of a finding is looked up. */
  readonly onOpen?: (id: string) => void;
  readonly result?: SbcImport;
}

export function IssueList({ issues, onLine, onOpen, result }: IssueListProps) {
  const { sbc } = useT();
  // Built once for each import and not for each row. Without `result` it is undefined, no id is
  // found, and the button to the object stays away even if `onOpen` is given.
  const subjectOf = useMemo(() => result && subjectFinder(result), [result]);
  // Must stay below the hooks, which React needs in the same order at each render.
  if (issues.length === 0) return <p className="muted">{sbc.issues.none}</p>;
  return (
    <VirtualList items={issues} rowHeight={46} className={styles.list}>
      {(issue) => <Finding issue={issue} objectId={subjectOf?.(issue)?.id} onLine={onLine} onOpen={onOpen} />}
    </VirtualList>
  );
}

interface FindingProps extends Pick<IssueListProps, 'onLine' | 'onOpen'> {
  readonly issue: SbcIssue;
  readonly objectId: string | undefined;
}

/**
 * Id and line are compared with `undefined`, so a falsy one would still get its button.
 */
function Finding({ issue, objectId, onLine, onOpen }: FindingProps) {
  const { sbc } = useT();
  const { level, line } = issue;
  const Icon = LEVEL_ICON[level];
  return (
    <div className={styles.finding} data-tone={LEVEL_COLOR[level]}>
      <Icon size={15} className={styles.icon} />
      <p className={styles.text}>
        <b>{sbc.issues.levels[level]}</b> {issueText(sbc, issue)}
      </p>
      {onOpen && objectId !== undefined && (
        <Button variant="ghost" size="sm" onClick={() => onOpen(objectId)}>
          {sbc.actions.open}
        </Button>
      )}
      {onLine && line !== undefined && (
        <Button variant="ghost" size="sm" className="nums" onClick={() => onLine(line)}>
          <FileCode />
          {sbc.issues.atLine(line)}
        </Button>
      )}
    </div>
  );
}
