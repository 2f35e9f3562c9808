/*
 * Turns the resource accounts of a snapshot into the entries that a simulated call can start from.
 * An account that resolves to an attendant or queue gets that as its target. Any other gets a
 * ready-made closing step, so that a call to it can end at once with a fitting text.
 */
import type { Lang } from '../../../../core/languages';
import { L, type LogicTexts } from '../../../../core/messages/logic';
import { phoneText } from '../../../../core/text';
import { assertNever } from '../../../../core/values';
import { type AccountEnd, accountEnd } from '../../../../models/circuit/targets';
import { cachedModel } from '../../../../models/modelCache';
import { codeText } from '../../../../snapshot/codeText';
import type { ResourceAccount, Snapshot } from '../../../../snapshot/record';
import type { EntryPoint, SimStep } from './record';
import { resolveRa } from './resolveTarget';

/** One for every resource account: those that lead somewhere first, then by label. */
export function entryPoints(snapshot: Snapshot, lang: Lang = 'nl'): readonly EntryPoint[] {
  // The default language is filled in before the cached function is called, so leaving it out and
  // passing `nl` share one list.
  return sortedEntries(snapshot, lang);
}

/**
 * The sort works on the new array from `map`, so the snapshot keeps its order. An entry with a
 * target counts as 0 and one without as 1, which puts the former first.
 */
const sortedEntries = cachedModel((snapshot, lang: Lang) =>
  snapshot.resourceAccounts
    .map((account) => entryPoint(snapshot, account, lang))
    .sort((a, b) => Number(!a.target) - Number(!b.target) || a.label.localeCompare(b.label)),
);

function entryPoint(snapshot: Snapshot, account: ResourceAccount, lang: Lang): EntryPoint {
  const { phoneNumber, userPrincipalName, displayName } = account;
  const texts = L(lang);
  // An empty number also falls back to the user principal name. Accounts that share a number share
  // this id.
  const id = phoneNumber || userPrincipalName;
  const label = phoneText(phoneNumber) || displayName;
  const target = resolveRa(snapshot, id);
  if (target) {
    const { autoAttendant, callQueue } = texts.sim;
    // A target is an attendant or a queue, so whatever is not `aa` is named as a queue.
    return { id, label, sub: `${displayName} → ${target.kind === 'aa' ? autoAttendant : callQueue}`, target };
  }
  // Reached without a target: `where` goes into the list and `step` is kept for the call itself.
  const { where, step } = endAt(account, accountEnd(account, snapshot), texts);
  return { id, label, sub: `${displayName} · ${where}`, end: step };
}

function endAt({ displayName }: ResourceAccount, end: AccountEnd, texts: LogicTexts): { where: string; step: SimStep } {
  const { sim, graph } = texts;
  switch (end) {
    case 'application': {
      // One text serves both as the place in the list and as the detail of the step.
      const where = codeText('Resource account', texts);
      return { where, step: { kind: 'end', title: sim.toTarget(displayName), detail: sim.userOrExternal(where) } };
    }
    case 'uncollected':
      // A warning and not an end: the data was not collected, so it is unknown where the call
      // goes.
      return { where: graph.notCollected, step: { kind: 'warning', title: graph.notCollected } };
    case 'unlinked':
      return { where: sim.notLinked, step: { kind: 'end', title: sim.deadEnd, detail: sim.deadEndDetail } };
    default:
      // Makes the compiler refuse a new kind of end that has no case here.
      return assertNever(end);
  }
}
