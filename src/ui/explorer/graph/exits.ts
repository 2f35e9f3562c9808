/*
 * Works out where a call can go from a number, a menu option or a queue. Each function first looks
 * for an attendant or queue, which becomes a bare reference, since such a node has its own place
 * in the graph. Other ends are built as circuit blocks and turned into destination nodes, which
 * travel along with the exit.
 */
import type { Lang } from '../../../core/languages';
import { L } from '../../../core/messages/logic';
import { asArray, entryOf } from '../../../core/values';
import { accountBlock, type Block, endBlock, transferBlock } from '../../../models/circuit/blocks';
import type { DialIn } from '../../../models/circuit/lanePlan';
import { optionTarget, ruleTarget, type TargetResolver } from '../../../models/circuit/targets';
import { targetRef } from '../../../models/refs';
import type { GraphNode } from '../../../models/routing/columnGraph';
import { type QueueRule, ruleForAll, ruleOutcome, rulesInForce } from '../../../snapshot/queueRules';
import type { AutoAttendant, CallQueue, MenuOption } from '../../../snapshot/record';

/** One way out of a node of the call graph. */
export interface Exit {
  readonly to: string;
  /** The node at its end, unless that is an attendant or queue. */
  readonly destination?: GraphNode;
}

/**
 * How many agents are named under a queue; the rest are counted.
 */
const NAMED_AGENTS = 3;

/** To the attendant, the queue or the application that answers it. */
export function numberExits({ account, target, end }: DialIn, resolver: TargetResolver, lang: Lang): Exit[] {
  if (target) return [{ to: targetRef(target) }];
  // Without a target, an end other than an application gives no exit.
  return end === 'application' ? asArray(blockExit(accountBlock(account, resolver, lang), lang)) : [];
}

/**
 * Undefined when the option has no target and its end block has no ref.
 */
export function optionExit(
  option: MenuOption,
  attendant: AutoAttendant,
  resolver: TargetResolver,
  lang: Lang,
): Exit | undefined {
  const target = optionTarget(option, attendant, resolver);
  return target ? { to: targetRef(target) } : blockExit(endBlock(attendant, option, { resolver, lang }), lang);
}

function blockExit({ kind, label, ref: id, sub: shown }: Block, lang: Lang): Exit | undefined {
  const { graph: texts, flow } = L(lang);
  // The ref becomes the id of the node, so a block without one cannot be drawn or linked to.
  if (!id) return undefined;
  // The block's own label gives way to a general text, but its id stays, so different unknown
  // destinations remain separate nodes.
  if (kind === 'unknown') return exitTo({ id, kind: 'more', label: texts.unknownDestination });
  // The circuit's word for a user is replaced by the graph's own; another sub is kept as it is.
  const user = shown === flow.user ? texts.user : shown;
  const subs = { external: texts.externalNumber, voicemail: texts.sharedVoicemail, user, operator: shown };
  const sub = entryOf(subs, kind);
  // A sub that equals the label is left out, so that the node does not say the same thing twice.
  return exitTo({ id, kind, label, sub: sub === label ? undefined : sub });
}

/** To its agents, unless no call reaches them, then to the queues and outside numbers that it falls back on. */
export function queueExits(queue: CallQueue, resolver: TargetResolver, lang: Lang): Exit[] {
  // Gives an exit for a rule that forwards to another queue or to an outside number. A forward to
  // an attendant, a user or voicemail yields an empty list.
  function fallback(rule: QueueRule): Exit[] {
    if (ruleOutcome(queue, rule) !== 'Forward') return [];
    const target = ruleTarget(queue, rule, resolver);
    if (target) return target.kind === 'cq' ? [{ to: targetRef(target) }] : [];
    const { kind, label, ref: id } = transferBlock({ destination: queue[`${rule}Destination`] }, resolver, lang);
    return id && kind === 'external' ? [exitTo({ id, kind, label, sub: L(lang).graph.externalNumber })] : [];
  }

  // A queue without agents keeps its agents node even when a rule takes all calls, so that the
  // warning on it is seen.
  const agents = queue.agents.length > 0 && ruleForAll(queue) ? [] : [exitTo(agentsNode(queue, lang))];
  return [...agents, ...rulesInForce(queue).flatMap(fallback)];
}

function agentsNode({ identity, agents }: CallQueue, lang: Lang): GraphNode {
  // Five agents give three first names followed by " +2". The count is taken from all agents, so a
  // blank name that is filtered out does not change it.
  const names = agents
    .slice(0, NAMED_AGENTS)
    .map(({ displayName, userPrincipalName }) => (displayName || userPrincipalName).trim().split(/\s/)[0])
    .filter(Boolean);
  const others = agents.length > NAMED_AGENTS ? ` +${agents.length - NAMED_AGENTS}` : '';
  return {
    id: `agents:${identity}`,
    kind: 'agents',
    label: L(lang).graph.agents(agents.length),
    sub: names.join(', ') + others,
    warn: agents.length === 0,
  };
}

function exitTo(destination: GraphNode): Exit {
  return { to: destination.id, destination };
}
