import { R, reportLang } from '../../../markup/language';
import { attendantBranches } from '../../../models/circuit/branches';
import { branchBuilder } from '../../../models/circuit/build';
import type { CircuitNode } from '../../../models/circuit/model';
import type { AutoAttendant, Snapshot } from '../../../snapshot/record';

/** Whether some period shows that very record; an equal copy does not count. */
export function usesDefaultFlow(attendant: AutoAttendant): boolean {
  return attendantBranches(attendant).some(({ flow }) => flow === attendant.defaultCallFlow);
}

/** The default call flow as a period of its own. For many attendants, pass one `buildBranch` along. */
export function defaultLane(
  snapshot: Snapshot,
  attendant: AutoAttendant,
  buildBranch = branchBuilder(snapshot, reportLang()),
): CircuitNode | undefined {
  const flow = attendant.defaultCallFlow;
  if (!flow) return undefined;
  return { ...buildBranch(attendant, { periods: ['always'], flow }), label: R().aa.flowDefault, sub: undefined };
}
