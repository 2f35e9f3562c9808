import { definedFields } from '../../../core/values';
import { targetResolver } from '../../../models/circuit/targets';
import { callFlowsOf } from '../../../snapshot/callFlows';
import { QUEUE_RULES, ruleOutcome } from '../../../snapshot/queueRules';
import type { AutoAttendant, CallQueue, Snapshot } from '../../../snapshot/record';
import { readableTarget } from '../../../snapshot/targetText';
import type { VoiceAppRef } from '../legs/record';
import { appName } from '../routes/appLabel';

export type HintVia = 'menu' | 'default' | 'operator' | 'timeout' | 'overflow' | 'no-agents';

/** A way out of a voice app that the configuration offers. */
export interface ConfigHint {
  readonly from: string;
  /** A name, a number or one of `NAMELESS_EXITS`. */
  readonly to: string;
  readonly via: HintVia;
  readonly key?: string;
}

export interface ConfiguredTargets {
  /** The ids and texts of the destinations, in lower case. */
  readonly names: ReadonlySet<string>;
  readonly hints: readonly ConfigHint[];
}

/** The codes of the node texts that stand for a destination without a name. */
export const NAMELESS_EXITS = ['party', 'shared-voicemail'] as const;

interface Exit {
  readonly to?: string;
  readonly via: HintVia;
  readonly key?: string;
  readonly id?: string;
  readonly nameless?: (typeof NAMELESS_EXITS)[number];
}

const VIA_OF_RULE = { timeout: 'timeout', overflow: 'overflow', noAgent: 'no-agents' } as const;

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
  for (const { to, via, key, id, nameless = 'party' } of exitsOf(snapshot, app)) {
    // A destination is mostly the resource account of an attendant or queue, while a call names these themselves.
    const reached = targetResolver(snapshot).lookup(to, id)?.id;
    for (const known of [id, reached]) if (known) names.add(known.toLowerCase());
    if (!to) continue;
    names.add(to.toLowerCase());
    const shown = readableTarget(to) || nameless;
    const isKnown = hints.some((hint) => hint.to === shown && hint.via === via && hint.key === key);
    if (!isKnown) hints.push(definedFields({ from, to: shown, via, key }));
  }
  return { names, hints };
}

function exitsOf(snapshot: Snapshot, { configKind, configRef }: VoiceAppRef): Exit[] {
  const attendant = configKind === 'aa' && findAa(snapshot, configRef);
  if (attendant) return attendantExits(attendant);
  const queue = configKind === 'cq' && findCq(snapshot, configRef);
  if (!queue) return [];
  return QUEUE_RULES.map((rule) => ({
    to: queue[`${rule}Destination`],
    id: queue[`${rule}DestinationId`],
    via: VIA_OF_RULE[rule],
    nameless: ruleOutcome(queue, rule) === 'SharedVoicemail' ? 'shared-voicemail' : undefined,
  }));
}

function attendantExits(attendant: AutoAttendant): Exit[] {
  const choices = callFlowsOf(attendant)
    .flatMap(({ menuOptions }) => menuOptions)
    .map(
      ({ destination: to, destinationId: id, destinationType, dtmfResponse: key }): Exit => ({
        to,
        id,
        key,
        nameless: namelessVoicemail(destinationType),
        via: NO_KEY_PRESSED.test(key ?? '') ? 'default' : 'menu',
      }),
    );
  const { operator: to, operatorId: id, operatorType } = attendant;
  return [...choices, { to, id, via: 'operator', nameless: namelessVoicemail(operatorType) }];
}

function namelessVoicemail(destinationType?: string): Exit['nameless'] {
  return destinationType === 'SharedVoicemail' ? 'shared-voicemail' : undefined;
}
