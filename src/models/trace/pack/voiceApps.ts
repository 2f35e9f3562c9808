/*
 * Adds a node for each attendant or queue it is given, with the terms it is found by and the facts
 * shown about it. Both kinds share addIdentities for their numbers, account names and id. A queue
 * also brings in its agents, as person nodes shared with the rest of the draft, and joins them by
 * edges. Names of attendants, queues and accounts are configuration and stay readable, while
 * operators and agents go through the masks. The groups map, keyed by ref, tells which lane group
 * a node belongs to.
 */
import { entryOf } from '../../../core/values';
import { callFlowsOf } from '../../../snapshot/callFlows';
import { goesByPresence } from '../../../snapshot/queuePresence';
import { ruleForAll } from '../../../snapshot/queueRules';
import type { AutoAttendant, CallQueue } from '../../../snapshot/record';
import { operatorText } from '../../../snapshot/targetText';
import { periodText } from '../../circuit/branches';
import type { LaneGroup, PeriodKey } from '../../circuit/model';
import { attendantRef, queueRef } from '../../refs';
import { holidayNames } from '../../schedule/holidays';
import { keepsHours, openDaysText, weekHours, weekMinutes } from '../../schedule/openingHours';
import { formatHours } from '../../schedule/timeOfDay';
import { timeZoneText } from '../../schedule/timeZone';
import { fmt } from '../texts';
import { addEdge, addFact, addNode, addNumber, addTerm, type NodeDraft, type PackDraft } from './draft';
import { who } from './masking';
import { agentNode } from './people';

// The nodes of auto attendants and call queues, which Teams calls voice applications.

type GroupsByRef = ReadonlyMap<string | undefined, LaneGroup>;

const HOLIDAYS_NAMED = 3;

/**
 * The node must exist before terms and facts can be added, as both are written into the draft that
 * addNode returns.
 */
export function addAttendant(draft: PackDraft, attendant: AutoAttendant, groups: GroupsByRef): void {
  const ref = attendantRef(attendant.identity);
  const group = groups.get(ref);
  // An attendant without resource accounts is warned about, unless its group is "unknown". One
  // that has no group at all is still warned about.
  const node = addNode(draft, {
    ref,
    kind: 'aa',
    label: attendant.name,
    sub: openingLine(draft, attendant),
    warn: attendant.resourceAccounts.length === 0 && group !== 'unknown',
    group,
  });
  addIdentities(draft, node, attendant);
  // Call flows often share a greeting; equal texts collapse into one term, and empty ones are
  // skipped.
  for (const { greeting, menuPrompt } of callFlowsOf(attendant)) {
    addTerm(node, 'greeting', greeting);
    addTerm(node, 'greeting', menuPrompt);
  }
  addAttendantFacts(draft, node, attendant);
}

/**
 * Always closed is tested first, so it wins whatever hours are set. mainPeriod follows the same
 * order, which keeps this line and the hours fact in agreement.
 */
function openingLine({ lang, logic }: PackDraft, attendant: AutoAttendant): string {
  if (attendant.alwaysClosed) return logic.graph.alwaysClosed;
  if (!keepsHours(attendant)) return logic.graph.alwaysOpen;
  const week = weekHours(attendant, lang);
  return `${openDaysText(week)} · ${formatHours(weekMinutes(week), lang)}`;
}

function mainPeriod(attendant: AutoAttendant): PeriodKey {
  if (attendant.alwaysClosed) return 'closed';
  return keepsHours(attendant) ? 'open' : 'always';
}

function addAttendantFacts({ lang, logic, texts, mask }: PackDraft, node: NodeDraft, attendant: AutoAttendant): void {
  const { facts } = texts;
  const { holidays } = attendant;
  // An operator may be a person, an address or a number, so who chooses the mask: "+32470123456"
  // can become "+32470123***".
  const operator = operatorText(attendant, logic, (name) => who(mask, name));
  // The count in front covers every holiday, whatever number of names follows. With no holidays
  // this line is dropped for the noHolidays text.
  const holidayLine = `${holidays.length} · ${holidayNames(holidays, HOLIDAYS_NAMED)}`;
  addFact(node, facts.hours, periodText(attendant, [mainPeriod(attendant)], lang).sub);
  addFact(node, facts.holidays, holidays.length > 0 ? holidayLine : logic.flow.noHolidays);
  addFact(node, facts.timeZone, timeZoneText(attendant.timeZone, lang));
  addFact(node, facts.language, attendant.languageId);
  addFact(node, facts.operator, operator);
}

/**
 * Returns the node, unlike addAttendant. Its warning means that the queue has no agents.
 */
export function addQueue(draft: PackDraft, queue: CallQueue, groups: GroupsByRef): NodeDraft {
  const { logic, texts } = draft;
  const { agents, routingMethod } = queue;
  const ref = queueRef(queue.identity);
  // A routing method that has no translation is shown as it was recorded.
  const routing = entryOf(logic.routing, routingMethod) ?? routingMethod;
  const node = addNode(draft, {
    ref,
    kind: 'cq',
    label: queue.name,
    sub: [routing, logic.flow.agents(agents.length)].filter(Boolean).join(' · '),
    warn: agents.length === 0,
    group: groups.get(ref),
  });
  addIdentities(draft, node, queue);
  addTerm(node, 'greeting', queue.greeting);

  // Only an explicit false counts as opted out, so an agent whose optIn is absent is counted as
  // signed in. With optIn true, false and absent, the line says 3 agents, 2 on.
  const signedIn = agents.filter(({ optIn }) => optIn !== false);
  addFact(node, texts.facts.routing, routing);
  addFact(node, texts.facts.agents, fmt(texts.facts.agentsLine, { n: agents.length, on: signedIn.length }));
  const presence = goesByPresence(queue);
  // Undefined means that presence cannot be told, so the fact is left out rather than shown as
  // "no".
  if (presence !== undefined) addFact(node, texts.facts.presence, presence ? texts.yes : texts.no);
  addAgents(draft, node, queue);
  return node;
}

function addAgents(draft: PackDraft, node: NodeDraft, queue: CallQueue): void {
  for (const agent of queue.agents) {
    const person = agentNode(draft, agent);
    // The label is already masked, so the queue can be searched by it without giving the name
    // away.
    addTerm(node, 'agent', person.label);
    // When one rule takes every call, none reaches the agents, so they get no edge. They still
    // have nodes and remain search terms of the queue.
    if (ruleForAll(queue)) continue;
    // An agent who has not opted out yields undefined here, not false, since the field may only be
    // true or absent.
    addEdge(draft, { from: node.ref, to: person.ref, role: 'agent', off: agent.optIn === false || undefined });
  }
}

/** What it goes by besides its name. */
function addIdentities(draft: PackDraft, node: NodeDraft, app: AutoAttendant | CallQueue): void {
  for (const account of app.resourceAccounts) {
    addNumber(draft, node, account.phoneNumber);
    addTerm(node, 'ra', account.name);
  }
  addTerm(node, 'id', app.identity);
}
