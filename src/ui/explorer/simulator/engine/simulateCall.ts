/*
 * Finds the dialled entry point, then follows the call from one attendant or queue to the next
 * until a visit yields no further target or waits for a key. The visits append to the same two
 * arrays of steps and assumptions, so the order of visits is the order of the story. A cap and a
 * set of visited nodes stop endless forwarding.
 */
import { L } from '../../../../core/messages/logic';
import { norm } from '../../../../core/text';
import { type CallTarget, targetRef } from '../../../../models/refs';
import type { Snapshot } from '../../../../snapshot/record';
import { entryPoints } from './entryPoints';
import type { SimInput, SimResult, SimStep } from './record';
import { WAITING, walkAttendant } from './walkAttendant';
import { walkQueue } from './walkQueue';

const MOST_VISITS = 12;

/** What happens to one call. It never fails: every dead end of the configuration becomes a step. */
export function simulateCall(snapshot: Snapshot, input: SimInput): SimResult {
  const { sim } = L(input.lang);
  const dialled = norm(input.entry);
  const entry = entryPoints(snapshot, input.lang).find(({ id, label }) => [id, label].map(norm).includes(dialled));
  if (!entry) {
    const unknown: SimStep = {
      kind: 'warning',
      title: sim.unknownNumber,
      detail: sim.unknownNumberDetail(input.entry),
    };
    return { steps: [unknown], assumptions: [] };
  }
  const steps: SimStep[] = [{ kind: 'entry', title: sim.callTo(entry.label), detail: entry.sub }];
  const assumptions: string[] = [];
  if (entry.target) walkFrom(entry.target, snapshot, input, steps, assumptions);
  else if (entry.end) steps.push(entry.end);
  return { steps, assumptions };
}

function walkFrom(start: CallTarget, snapshot: Snapshot, input: SimInput, steps: SimStep[], assumptions: string[]) {
  const { at, lang = 'nl' } = input;
  const texts = L(lang);
  // Visits shift keys off this one copy, so a later menu gets what earlier ones left and the
  // caller's array stays intact.
  const keys = [...input.keys];

  function visit({ kind, id }: CallTarget) {
    if (kind === 'cq') {
      const queue = snapshot.callQueues.find(({ identity }) => identity === id);
      return queue && walkQueue(snapshot, queue, input, steps, assumptions, texts);
    }
    const attendant = snapshot.autoAttendants.find(({ identity }) => identity === id);
    return attendant && walkAttendant(snapshot, attendant, at, keys, steps, assumptions, lang, texts);
  }

  const visited = new Set<string>();
  for (let next: ReturnType<typeof visit> = start; next && next !== WAITING; next = visit(next)) {
    const nodeId = targetRef(next);
    // Tested before the loop: when the 12th node leads back to the first, the call ends with too
    // many steps and not with a loop.
    if (visited.size === MOST_VISITS) {
      steps.push({ kind: 'warning', title: texts.sim.tooMany, detail: texts.sim.tooManyDetail });
      return;
    }
    if (visited.has(nodeId)) {
      steps.push({ kind: 'warning', title: texts.sim.loop, detail: texts.sim.loopDetail, nodeId });
      return;
    }
    visited.add(nodeId);
  }
}
