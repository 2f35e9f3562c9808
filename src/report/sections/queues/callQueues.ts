/*
 * Builds the call queue section: a filter bar followed by one card per queue, or a note when there
 * are none. A failed collector shows its error instead, so that it is not mistaken for an empty
 * tenant. Each card joins agents, option chips, audio settings and the rules from the neighbouring
 * module, and is then framed by the shared entity card. The helpers return an empty string when
 * they have nothing to show, and callers rely on that to leave out headings and wrappers.
 */
import { unavailable } from '../../../markup/blocks/sections';
import { kv } from '../../../markup/blocks/values';
import { dutchRouting } from '../../../markup/codeLabels';
import { h } from '../../../markup/escape';
import { agentInitials } from '../../../markup/initials';
import { labelled, R, RL, reportLang } from '../../../markup/language';
import { email, person } from '../../../markup/masking';
import { traceText } from '../../../models/trace/texts';
import { codeText } from '../../../snapshot/codeText';
import { accountsKnown } from '../../../snapshot/failedCollector';
import { goesByPresence } from '../../../snapshot/queuePresence';
import type { CallQueue, QueueAgent, Snapshot } from '../../../snapshot/record';
import { SECTION_IDS } from '../../anchors';
import { filterBar } from '../../trace/hooks';
import { entityCard } from '../entityCard';
import { badge, countOf, emptyNote, headOf, section } from '../parts';
import { rules } from './rules';

export function renderCallQueues(snapshot: Snapshot, newIdentities: ReadonlySet<string>): string {
  const error = snapshot.errors.callQueues;
  return section(SECTION_IDS.callQueues, [
    headOf('callQueues', countOf(snapshot.callQueues, error)),
    error === undefined ? cards(snapshot, newIdentities) : unavailable(RL().sections.callQueues, error),
  ]);
}

function cards(snapshot: Snapshot, newIdentities: ReadonlySet<string>): string {
  const { callQueues: queues } = snapshot;
  if (queues.length === 0) return emptyNote(R().cq.empty);
  // The same for all queues, so worked out once. That a queue has no number of its own can only be
  // said when the accounts are known; otherwise the badge says unknown.
  const noAccountHtml = badge('neutral', accountsKnown(snapshot) ? R().cq.noOwnNumber : RL().flow.groups.unknown);
  return [
    filterBar('.cq-card', traceText(reportLang()).filterCq, queues.length),
    ...queues.map((queue) => queueCard(queue, newIdentities.has(queue.identity), noAccountHtml)),
  ].join('\n');
}

function queueCard(queue: CallQueue, isNew: boolean, noAccountHtml: string): string {
  const texts = R().cq;
  const facts = [dutchRouting(queue.routingMethod), queue.languageId];
  const ruleRows = rules(queue);
  // The first two strings belong together: the grid opened in the first is closed in the second,
  // so neither can be dropped or moved alone. Without rules, the third is empty and its heading
  // goes too.
  const body = [
    `<div class="entity-grid"><div>${agentList(queue.agents)}${optionChips(queue)}</div>`,
    `<div>${greetingAndMusic(queue)}</div></div>`,
    ruleRows && `<h4>${h(texts.rules)}</h4>${ruleRows}`,
  ];
  return entityCard(queue, { kind: 'cq', isNew, facts, noAccountHtml }, body.join(''));
}

function agentList(agents: readonly QueueAgent[]): string {
  const texts = R().cq;
  const avatars = agents.map(avatar).join('') || badge('fail', texts.noAgents);
  return `<h4>${h(texts.agents)} <span class="h4-count">${agents.length}</span></h4><div class="agents">${avatars}</div>`;
}

function avatar({ displayName, userPrincipalName, optIn }: QueueAgent): string {
  const texts = R().cq;
  // The name falls back on the address. Only a real name or address passes through masking, while
  // the text for an unknown user stays whole.
  const known = displayName || userPrincipalName;
  const name = known ? person(known) : texts.unknownUser;
  // Only an explicit false counts as signed out; an agent whose state is undefined is shown as
  // usual.
  const optedOut = optIn === false;
  return [
    `<span class="agent${optedOut ? ' out' : ''}" title="${h(email(userPrincipalName))}">`,
    `<i>${h(agentInitials(known || name))}</i>${h(name)}`,
    optedOut ? `<small>${h(texts.signedOut)}</small>` : '',
    '</span>',
  ].join('');
}

function optionChips(queue: CallQueue): string {
  const { presence, conference, optOut } = R().cq;
  // Each entry is either its label or something falsy, and the falsy ones must be filtered out
  // before the map, or they would become chips.
  const chips = [goesByPresence(queue) && presence, queue.conferenceMode && conference, queue.allowOptOut && optOut]
    .filter(Boolean)
    .map((option) => `<span class="chip">${h(option)}</span>`)
    .join('');
  return chips && `<div class="chips flags">${chips}</div>`;
}

function greetingAndMusic(queue: CallQueue): string {
  const texts = R().cq;
  const { musicOnHoldType, musicOnHold } = queue;
  // Default music has wording of its own and ignores any content, unlike the greeting, which goes
  // through audioText whatever its type.
  return [
    `<h4>${h(texts.greetingMusic)}</h4><div class="kv">`,
    kv(texts.greeting, audioText(queue.greetingType, queue.greeting)),
    kv(texts.music, musicOnHoldType === 'Default' ? texts.defaultMusic : audioText(musicOnHoldType, musicOnHold)),
    kv(texts.routing, dutchRouting(queue.routingMethod)),
    '</div>',
  ].join('');
}

function audioText(type?: string, content = ''): string {
  const kind = codeText(type, RL());
  // With both parts, the result is like "AudioFile: hello.wav"; with one of them empty, the other
  // stands alone without a colon.
  return kind && content ? labelled(kind, content) : kind || content;
}
