/*
 * Renders the report's section on auto attendants, with a filter bar and one card for each
 * attendant. The circuit model is computed once for the snapshot, and each attendant finds its
 * lane there by reference. That lane feeds the call diagram, and its group decides how an
 * attendant without a dial-in number is described. A card then joins opening hours, holidays, the
 * diagram and the settings. If the collector failed, the error is shown instead of the cards.
 */
import { indexBy } from '../../../core/collections';
import { unavailable } from '../../../markup/blocks/sections';
import { kv, kvHtml } from '../../../markup/blocks/values';
import { h } from '../../../markup/escape';
import { icon } from '../../../markup/icons';
import { labelled, R, RL, reportLang } from '../../../markup/language';
import { maskOperator, phone } from '../../../markup/masking';
import { branchBuilder, circuitOf } from '../../../models/circuit/build';
import type { LaneGroup } from '../../../models/circuit/model';
import { attendantRef } from '../../../models/refs';
import { traceText } from '../../../models/trace/texts';
import { codeText } from '../../../snapshot/codeText';
import type { AutoAttendant, ResourceAccountRef, Snapshot } from '../../../snapshot/record';
import { operatorText } from '../../../snapshot/targetText';
import { SECTION_IDS } from '../../anchors';
import { filterBar } from '../../trace/hooks';
import { entityCard } from '../entityCard';
import { countOf, emptyNote, headOf, section } from '../parts';
import { defaultLane, usesDefaultFlow } from './defaultLane';
import { flowDiagram, noDialInBadge } from './flowDiagram';
import { holidayTiles } from './holidayTiles';
import { weekChart, zoneName } from './weekChart';

export function renderAutoAttendants(snapshot: Snapshot, newIdentities: ReadonlySet<string>): string {
  // Tested against undefined below, so even an empty error message counts as a failure and the
  // section does not claim that there are no attendants.
  const error = snapshot.errors.autoAttendants;
  return section(SECTION_IDS.autoAttendants, [
    headOf('autoAttendants', countOf(snapshot.autoAttendants, error)),
    error === undefined ? cards(snapshot, newIdentities) : unavailable(RL().sections.autoAttendants, error),
  ]);
}

function cards(snapshot: Snapshot, newIdentities: ReadonlySet<string>): string {
  const { autoAttendants, createdAt } = snapshot;
  if (autoAttendants.length === 0) return emptyNote(R().aa.empty);
  // Built outside the loop because it covers the whole snapshot. The key is the ref of a lane's
  // main node, which must agree with what attendantRef makes of an identity.
  const lanes = indexBy(circuitOf(snapshot, 'all', reportLang()).lanes, ({ main }) => main.ref);
  // One builder serves all attendants; left to its default, defaultLane would create a new one on
  // each call.
  const buildBranch = branchBuilder(snapshot, reportLang());
  const list = autoAttendants.map((attendant) => {
    // A default flow that some period already shows gets no lane of its own, otherwise the same
    // menu would be drawn twice.
    const extra = usesDefaultFlow(attendant) ? undefined : defaultLane(snapshot, attendant, buildBranch);
    // May be undefined. The diagram is then empty, and the group passed to the card is undefined
    // too, which reads as having no dial-in number.
    const lane = lanes.get(attendantRef(attendant.identity));
    const diagram = flowDiagram(attendant, lane, extra);
    return attendantCard(attendant, newIdentities.has(attendant.identity), createdAt, diagram, lane?.group);
  });
  return [filterBar('.aa-card', traceText(reportLang()).filterAa, list.length), ...list].join('\n');
}

function attendantCard(
  attendant: AutoAttendant,
  isNew: boolean,
  createdAt: string,
  diagramHtml: string,
  group?: LaneGroup,
): string {
  const texts = R().aa;
  const { holidays } = attendant;
  // The badge is ready-made HTML that goes in after the escaped title; with no holidays it is left
  // out rather than showing 0.
  const holidayCount = holidays.length > 0 ? ` <span class="h4-count">${holidays.length}</span>` : '';
  const body = [
    `<h4>${icon('clock')}${h(texts.hours)}</h4>${weekChart(attendant)}`,
    `<h4>${icon('calendar')}${h(texts.holidays)}${holidayCount}</h4>${holidayTiles(attendant, createdAt)}`,
    `<div class="aa-flow"><h4>${icon('route')}${h(texts.whatHappens)}</h4>${diagramHtml}</div>`,
    `<h4>${icon('info')}${h(texts.settings)}</h4>${settings(attendant, group)}`,
  ];
  const facts = [attendant.languageId, zoneName(attendant)];
  return entityCard(attendant, { kind: 'aa', isNew, facts, noAccountHtml: noDialInBadge(group) }, body.join(''));
}

function settings(attendant: AutoAttendant, group?: LaneGroup): string {
  const { aa: texts, on, off } = R();
  // An empty list joins to an empty string, which is falsy, so the dial-in row then falls back to
  // notLinked.
  const accounts = attendant.resourceAccounts.map(accountLine).join('<br>');
  // In the group 'unknown' the row does not claim that no account is linked, so the fallback stays
  // empty.
  const notLinked = group === 'unknown' ? '' : `<span class="missing">${h(texts.notLinked)}</span>`;
  // An undefined setting would read as off here. The row therefore tests for undefined itself and
  // shows "Off" only for a setting that is stored.
  const speech = attendant.enableVoiceResponse ? on : off;
  return [
    '<div class="kv">',
    kvHtml(texts.dialIn, accounts || notLinked),
    kv(texts.language, attendant.languageId),
    kv(texts.timeZone, zoneName(attendant)),
    kv(texts.voice, codeText(attendant.voiceId, RL())),
    kv(texts.operator, operatorText(attendant, RL(), maskOperator)),
    kv(texts.speechRecognition, attendant.enableVoiceResponse === undefined ? undefined : speech),
    kv(texts.dialScope, dialScopeText(attendant)),
    '</div>',
  ].join('');
}

/** Stored as "Include: 2, Exclude: 1". */
function dialScopeText({ dialScope }: AutoAttendant): string | undefined {
  // Each "word: number" pair is replaced on its own and the text between pairs stays. "Include: 2,
  // Exclude: 1" gives two matches, with ("Include", "2") and ("Exclude", "1"). Text without such a
  // pair comes back unchanged.
  return dialScope?.replace(/(\w+): (\d+)/g, (_, side, groups) => labelled(codeText(side, RL()), groups));
}

/**
 * Returns HTML with its parts already escaped, as the lines are joined with <br> and go to kvHtml.
 */
function accountLine({ name, phoneNumber }: ResourceAccountRef): string {
  return phoneNumber ? `${h(name)} · <span class="num">${h(phone(phoneNumber))}</span>` : h(name);
}
