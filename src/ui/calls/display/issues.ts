/*
 * Gives an import issue its tone by level and its text by code; a code without a text is shown as
 * it stands.
 */
import type { ImportIssue, IssueLevel } from '../../../calls/issue';
import type { CallTexts } from '../../../calls/texts/callTexts';
import { codedText } from '../../../calls/texts/codedText';
import type { Tone } from '../../shell/kit/tone';

export const ISSUE_TONE: Readonly<Record<IssueLevel, Tone>> = { error: 'fail', warning: 'warn', info: 'neutral' };

export function issueText({ code, args }: ImportIssue, t: CallTexts): string {
  return codedText(t.issue, code, args) ?? code;
}
