import type { SbcImport, SbcIssue } from '../record';

const NO_CONTENT: SbcIssue = { level: 'error', code: 'no-ini-content' };

/**
 * A file that gave no table and no parameter is in another form, such as a script, in which we know no secret when we
 * see one. Only the reason is kept: none of its lines, and no finding for each.
 */
export function withoutUnreadLines(result: SbcImport): SbcImport {
  const { status, issues, counts } = result;
  if (status !== 'failed') return result;
  // Below a title, lines that could not be read were all that told of the failure.
  const reason = counts.errors === 0 && counts.warnings > 0 ? [NO_CONTENT] : [];
  return {
    ...result,
    sections: [],
    issues: [...reason, ...issues.filter(({ level }) => level !== 'warning')],
    counts: { ...counts, errors: counts.errors + reason.length, warnings: 0 },
    sourceLines: [],
  };
}
