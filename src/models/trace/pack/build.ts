/*
 * Builds the trace pack of a snapshot by letting a row of helpers write to one shared draft. The
 * records give the nodes of people, attendants and queues; the lanes of the circuit give the
 * groups and the drawn call flows. Rules and operators follow once those nodes exist, and
 * finishPack turns the draft into the result.
 */
import type { Lang } from '../../../core/languages';
import type { Snapshot } from '../../../snapshot/record';
import { branchBuilder, circuitOf } from '../../circuit/build';
import { holidayFlows } from '../../circuit/holidayFlows';
import { targetResolver } from '../../circuit/targets';
import { addAttendantFlows, addOperators, addOtherHolidays } from './attendantFlows';
import { destRef } from './destinations';
import { emptyDraft, finishPack } from './draft';
import { anonymiseRefs } from './masking';
import { addPhoneNumbers } from './numbers';
import { addVoiceUser, agentNode } from './people';
import { addQueueRules } from './queueRules';
import type { TraceMasks, TracePack } from './record';
import { addAttendant, addQueue } from './voiceApps';

/** The order of the steps is the order of the nodes and edges, and each step finds the nodes of those before it. */
export function buildTracePack(snapshot: Snapshot, lang: Lang = 'nl', mask?: TraceMasks): TracePack {
  const draft = emptyDraft(lang, mask);
  const { lanes } = circuitOf(snapshot, 'all', lang);
  const groups = new Map(lanes.map(({ main, group }) => [main.ref, group]));
  const resolver = targetResolver(snapshot);

  for (const user of snapshot.users) addVoiceUser(draft, user);
  for (const agent of snapshot.callQueues.flatMap(({ agents }) => agents)) agentNode(draft, agent);
  for (const attendant of snapshot.autoAttendants) addAttendant(draft, attendant, groups);
  const queues = snapshot.callQueues.map((queue) => ({ queue, node: addQueue(draft, queue, groups) }));
  // An application that answers a number by itself has no node yet.
  for (const { main } of lanes) if (main.kind === 'user') destRef(draft, main);
  addPhoneNumbers(draft, snapshot, lanes);
  for (const lane of lanes) addAttendantFlows(draft, lane);
  // The circuit already draws the first holiday flow, so only attendants with a second one need
  // the extra pass.
  const varied = snapshot.autoAttendants.filter((attendant) => holidayFlows(attendant).length > 1);
  if (varied.length > 0) {
    const buildBranch = branchBuilder(snapshot, lang);
    for (const attendant of varied) addOtherHolidays(draft, attendant, buildBranch);
  }
  // Reads the menu edges of both passes above, so it cannot move before them.
  addOperators(draft, snapshot, resolver);
  for (const { node, queue } of queues) addQueueRules(draft, node, queue, resolver);

  const pack = finishPack(draft);
  // Refs are replaced last, because the steps above find nodes by their original refs.
  return mask ? anonymiseRefs(pack) : pack;
}
