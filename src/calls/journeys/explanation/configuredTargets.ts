import { definedFields } from '../../../core/values';
import { callFlowsOf } from '../../../snapshot/callFlows';
import type { AutoAttendant, CallQueue, Snapshot } from '../../../snapshot/record';
import type { VoiceAppRef } from '../legs/record';
import { appName } from '../routes/appLabel';

export type HintVia = 'menu' | 'default' | 'operator' | 'timeout' | 'overflow' | 'no-agents';

/** A way out of a voice app that the configuration offers. */
export interface ConfigHint {
  readonly from: string;
  readonly to: string;
  readonly via: HintVia;
  readonly key?: string;
}

export interface ConfiguredTargets {
  /** The ids and texts of the destinations, in lower case. */
  readonly names: ReadonlySet<string>;
  readonly hints: readonly ConfigHint[];
}

interface Exit {
  readonly to?: string;
  readonly via: HintVia;
  readonly key?: string;
  readonly id?: string;
}

/** How the choice that is taken when no key is pressed gets written. */
const NO_KEY_PRESSED = /^(?:auto|100)?$|automatic/i;

export function findAa(snapshot: Snapshot, ref: string | undefined): AutoAttendant | undefined {
  return ref ? snapshot.autoAttendants?.find(({ identity }) => identity === ref) : undefined;
}

export function findCq(snapshot: Snapshot, ref: string | undefined): CallQueue | undefined {
  return ref ? snapshot.callQueues?.find(({ identity }) => identity === ref) : undefined;
}

export function targetsOf(snapshot: Snapshot, app: VoiceAppRef): ConfiguredTargets {
  const from = appName(app);
  const names = new Set<string>();
  const hints: ConfigHint[] = [];
  for (const { to, via, key, id } of exitsOf(snapshot, app)) {
    if (id) names.add(id.toLowerCase());
    if (!to) continue;
    names.add(to.toLowerCase());
    const isKnown = hints.some((hint) => hint.to === to && hint.via === via && hint.key === key);
    if (!isKnown) hints.push(definedFields({ from, to, via, key }));
  }
  return { names, hints };
}

function exitsOf(snapshot: Snapshot, { configKind, configRef }: VoiceAppRef): Exit[] {
  const attendant = configKind === 'aa' && findAa(snapshot, configRef);
  if (attendant) return attendantExits(attendant);
  const queue = configKind === 'cq' && findCq(snapshot, configRef);
  if (!queue) return [];
  return [
    { to: queue.timeoutDestination, via: 'timeout' },
    { to: queue.overflowDestination, via: 'overflow' },
    { to: queue.noAgentDestination, via: 'no-agents' },
  ];
}

function attendantExits(attendant: AutoAttendant): Exit[] {
  const choices = callFlowsOf(attendant)
    .flatMap(({ menuOptions }) => menuOptions)
    .map(
      ({ destination: to, destinationId: id, dtmfResponse: key }): Exit => ({
        to,
        id,
        key,
        via: NO_KEY_PRESSED.test(key ?? '') ? 'default' : 'menu',
      }),
    );
  return [...choices, { to: attendant.operator, via: 'operator' }];
}
