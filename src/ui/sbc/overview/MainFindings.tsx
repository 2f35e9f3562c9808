/*
 * Shows the main findings of an import, with a link to the tab that has them all, and below them
 * the first entries of the file's header. `topFindings` chooses the findings, and clicks go back
 * through the callbacks.
 */
import { useMemo } from 'react';
import { Card } from '../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../shell/kit/layout/cards/CardHeader';
import { useT } from '../../shell/language/useT';
import { IssueList } from '../objects/IssueList';
import type { TabContext } from '../page/tabViews';
import { topFindings } from './contents';
import styles from './MainFindings.module.css';
import { TabLink } from './TabLink';

/**
 * A header of 20 entries shows its first 12.
 */
const HEADER_ENTRIES = 12;

/**
 * The header doesn't depend on the findings, so an import without findings shows both the note and
 * the header.
 */
export function MainFindings({
  result,
  onOpen,
  onLine,
  onTab,
}: Pick<TabContext, 'result' | 'onOpen' | 'onLine' | 'onTab'>) {
  const { overview: t } = useT().sbc;
  const findings = useMemo(() => topFindings(result), [result]);
  return (
    <Card>
      <CardHeader title={t.topIssues} actions={<TabLink label={t.allIssues} onClick={() => onTab('issues')} />} />
      {findings.length > 0 ? (
        <IssueList issues={findings} result={result} onOpen={onOpen} onLine={onLine} />
      ) : (
        <p className="muted">{t.noIssues}</p>
      )}
      {result.header.length > 0 && (
        <dl className={styles.header}>
          {result.header.slice(0, HEADER_ENTRIES).map(({ key, value, line }) => (
            <FragmentRow key={line} k={key} v={value} />
          ))}
        </dl>
      )}
    </Card>
  );
}

/**
 * Returns the term and its value without a wrapper, so it belongs directly inside a `dl`. An empty
 * value is drawn as a dash.
 */
export function FragmentRow({ k, v }: { readonly k: string; readonly v: string }) {
  return (
    <>
      <dt className="faint truncate">{k}</dt>
      <dd className="mono truncate">{v || '—'}</dd>
    </>
  );
}
