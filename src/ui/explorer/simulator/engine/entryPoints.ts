import type { Lang } from '../../../../core/languages';
import { L } from '../../../../core/messages/logic';
import { dialledTarget } from '../../../../models/circuit/targets';
import type { ResourceAccount, Snapshot } from '../../../../snapshot/record';
import { cachedModel } from '../../modelCache';
import { targetsOf } from '../../models';
import type { EntryPoint } from './record';

/** One for every resource account: those that lead somewhere first, then by label. */
export function entryPoints(snapshot: Snapshot, lang: Lang = 'nl'): readonly EntryPoint[] {
  return sortedEntries(snapshot, lang);
}

const sortedEntries = cachedModel((snapshot, lang: Lang) =>
  snapshot.resourceAccounts
    .map((account) => entryPoint(snapshot, account, lang))
    .sort((a, b) => Number(!a.target) - Number(!b.target) || a.label.localeCompare(b.label)),
);

function entryPoint(snapshot: Snapshot, account: ResourceAccount, lang: Lang): EntryPoint {
  const { phoneNumber, userPrincipalName, displayName } = account;
  const { sim } = L(lang);
  const target = dialledTarget(account, targetsOf(snapshot));
  const leadsTo = target ? `→ ${target.kind === 'aa' ? sim.autoAttendant : sim.callQueue}` : `· ${sim.notLinked}`;
  return {
    id: phoneNumber || userPrincipalName,
    label: phoneNumber || displayName,
    sub: `${displayName} ${leadsTo}`,
    target,
  };
}
