/*
 * Turns import issues into lines for MarkedLines, taking icon and tone from the issue's level and
 * the wording from issueText.
 */
import { Info, ShieldAlert, TriangleAlert } from 'lucide-react';
import type { ImportIssue } from '../../../calls/issue';
import { ISSUE_TONE, issueText } from '../display/issues';
import { useCallText } from '../display/useCallText';
import { MarkedLines } from './MarkedLines';

/**
 * Needs an entry for each level an issue can have, since the lookup has no fallback.
 */
const ICONS = { error: ShieldAlert, warning: TriangleAlert, info: Info } as const;

export function IssueList({ issues }: { readonly issues: readonly ImportIssue[] }) {
  const t = useCallText();
  const lines = issues.map((issue) => ({
    icon: ICONS[issue.level],
    tone: ISSUE_TONE[issue.level],
    text: issueText(issue, t),
  }));
  return <MarkedLines lines={lines} />;
}
