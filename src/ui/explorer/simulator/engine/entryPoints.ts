import type { Lang } from '../../../../core/languages';
import { L } from '../../../../core/messages/logic';
import { phoneText } from '../../../../core/text';
import { cachedModel } from '../../../../models/modelCache';
import { collectorMissingForLink } from '../../../../snapshot/failedCollector';
import type { ResourceAccount, Snapshot } from '../../../../snapshot/record';
import type { EntryPoint } from './record';
import { resolveRa } from './resolveTarget';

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
  const { sim, graph } = L(lang);
  const id = phoneNumber || userPrincipalName;
  const target = resolveRa(snapshot, id);
  const uncollected = !target && Boolean(collectorMissingForLink(account, snapshot));
  const nowhere = uncollected ? graph.notCollected : sim.notLinked;
  const leadsTo = target ? `→ ${target.kind === 'aa' ? sim.autoAttendant : sim.callQueue}` : `· ${nowhere}`;
  return {
    id,
    label: phoneText(phoneNumber) || displayName,
    sub: `${displayName} ${leadsTo}`,
    target,
    uncollected,
  };
}
