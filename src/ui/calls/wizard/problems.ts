import type { TableInspection } from '../../../calls/inspection/record';
import { tenantsFit } from '../../../calls/inspection/tenants';
import type { CallTexts } from '../../../calls/texts/callTexts';
import { colInfo, isRefused, type PartState, periodOf, timeOf } from './partState';

export type Problem = 'refused' | 'noStart' | 'dateOrder' | 'zone' | 'otherTenant' | 'unconfirmedTenant' | 'period';

/** What stands between a part and its import. */
export function problemsOf(part: TableInspection, state: PartState, zone: string, tenantId?: string): Problem[] {
  const problems: Problem[] = [];
  if (isRefused(part)) problems.push('refused');
  if (!state.mapping.startTime) problems.push('noStart');
  if (!timeOf(part, state)) {
    problems.push(colInfo(part, state).formats.length > 1 && !state.dateFormat ? 'dateOrder' : 'zone');
  }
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
