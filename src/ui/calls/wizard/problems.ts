/*
 * Decides what keeps a part from being imported and puts it into words. `problemsOf` turns a part
 * and its state into codes, `problemLines` turns codes into texts, and `waitsFor` goes through the
 * included parts until one has a text to show. The order in which `problemsOf` adds its codes
 * therefore decides which reason the user reads first.
 */
import type { TableInspection } from '../../../calls/inspection/record';
import { tenantsFit } from '../../../calls/inspection/tenants';
import type { CallTexts } from '../../../calls/texts/callTexts';
import { issueText } from '../display/issues';
import { type ImportDraft, includedParts } from './draft';
import { colInfo, isRefused, type PartState, partName, periodOf, timeOf } from './partState';

/**
 * 'dateOrder' and 'zone' never occur together in one result of `problemsOf`, nor do the two tenant
 * problems.
 */
export type Problem = 'refused' | 'noStart' | 'dateOrder' | 'zone' | 'otherTenant' | 'unconfirmedTenant' | 'period';

/** What stands between a part and its import. */
export function problemsOf(part: TableInspection, state: PartState, zone: string, tenantId?: string): Problem[] {
  const problems: Problem[] = [];
  if (isRefused(part)) problems.push('refused');
  if (!state.mapping.startTime) problems.push('noStart');
  if (!timeOf(part, state)) {
    // With two possible formats and neither order nor zone chosen, the order is named first; the
    // zone follows once an order is picked.
    problems.push(colInfo(part, state).formats.length > 1 && !state.dateFormat ? 'dateOrder' : 'zone');
  }
  // Tenants named in the file outrank the user's confirmation, which is not consulted then.
  if (part.fileTenants.length === 0) {
    if (!state.tenantConfirmed) problems.push('unconfirmedTenant');
  } else if (!tenantsFit(part.fileTenants, state.source, tenantId)) problems.push('otherTenant');
  if (!periodOf(state, zone)) problems.push('period');
  return problems;
}

/** A refusal has no line: the part's issues tell it. */
export function problemLines(problems: readonly Problem[], { issue, wizard, field }: CallTexts): string[] {
  const texts = {
    noStart: issue['missing-required']({ fields: field.startTime }),
    dateOrder: issue['ambiguous-date-format'](),
    zone: wizard.timeAsk,
    otherTenant: issue['tenant-mismatch'](),
    unconfirmedTenant: issue['tenant-unknown'](),
    period: wizard.periodHint,
  };
  return problems.flatMap((problem) => (problem === 'refused' ? [] : texts[problem]));
}

/** What the import waits for: the first reason on the page. Nothing when it can start. */
export function waitsFor(draft: ImportDraft, zone: string, tenantId: string | undefined, t: CallTexts) {
  const { inspection, parts } = draft;
  const included = includedParts(draft);
  if (included.length === 0) {
    const issues = [...inspection.issues, ...parts.flatMap(({ part }) => part.issues)];
    // The file's own issues come before those of its parts. `every` also holds for a file without
    // parts, so an error of the file itself is told in that case too.
    const refusal = parts.every(({ part }) => isRefused(part)) && issues.find(({ level }) => level === 'error');
    return refusal ? issueText(refusal, t) : t.wizard.chooseFile;
  }
  for (const { part, state } of included) {
    // A part without problems gives an empty list, so `reason` is undefined and the search moves
    // on to the next part.
    const [reason] = problemLines(problemsOf(part, state, zone, tenantId), t);
    if (reason) return parts.length > 1 ? `${partName(part.file)} — ${reason}` : reason;
  }
  return undefined;
}
