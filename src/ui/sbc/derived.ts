// What the views derive from an import is worked out once, and forgotten together with it.
import { atOnce, type Steps } from '../../core/steps';
import { gatherNumberRules } from '../../sbc/peers/numberRules';
import { gatherPeers } from '../../sbc/peers/peers';
import type { SbcImport } from '../../sbc/record';
import { gatherFlows } from './routing/flows';

const peers = remembered(gatherPeers);
const numberRules = remembered(gatherNumberRules);
const flows = remembered(gatherFlows);

export const peersOf = (result: SbcImport) => atOnce(peers(result));
export const numberRulesOf = (result: SbcImport) => atOnce(numberRules(result));
export const flowsOf = (result: SbcImport) => atOnce(flows(result));

/** Spares the first drawing of a large import all of this work. */
export function* derivingAhead(result: SbcImport): Steps<void> {
  for (const derive of [peers, numberRules, flows]) yield* derive(result);
}

function remembered<Item>(gather: (result: SbcImport) => Steps<Item[]>) {
  const known = new WeakMap<SbcImport, readonly Item[]>();
  return function* (result: SbcImport): Steps<readonly Item[]> {
    const items = known.get(result) ?? (yield* gather(result));
    known.set(result, items);
    return items;
  };
}
