/*
 * Renders the detailed lists of the calls chapter: failed legs with their SIP details, callback
 * candidates, and an appendix with one row for each journey. The row functions return cells that
 * are HTML already, in the order of the heads that their block passes to the table. Journeys are
 * expected to be masked on arrival, whereas the callback list is masked here.
 */
import type { CallbackList } from '../../calls/journeys/analysis/callbacks';
import type { CallJourney } from '../../calls/journeys/correlation/record';
import type { CallLeg, VoiceAppRef } from '../../calls/journeys/legs/record';
import { maskPhone } from '../../calls/journeys/masking/textRules';
import { whenWithOffset } from '../../calls/texts/times';
import { formatInZone } from '../../calls/time/localText';
import { h } from '../../markup/escape';
import { breakable } from '../../markup/lineBreaks';
import { isMasking } from '../../markup/masking';
import { emptyNote, subTitle } from '../sections/parts';
import { bulletList, ev, fine, NONE, sourceNames, table, texts } from './parts';

const MAX_LISTED_JOURNEYS = 400;

/** Ten columns share the width of the paper. */
const NAME_ROOM = 11;

export function technicalBlock(journeys: readonly CallJourney[], zone: string): string {
  const { report, columns, field } = texts();
  // The journey must carry the flag and the leg itself must have failed. The comparison with false
  // matters: a leg without technical data, or whose success is unknown, is not listed as a
  // failure. One journey can give several rows.
  const failed = journeys
    .filter(({ flags }) => flags.includes('technical-failure'))
    .flatMap(({ legs }) => legs.filter(({ technical }) => technical?.success === false));
  if (failed.length === 0) {
    // No failures can mean two things: there was technical data and nothing in it failed, or there
    // was no technical data to judge by. Each has its own note.
    const hasTrunkCalls = journeys.some(({ legs }) => legs.some(({ technical }) => technical));
    return subTitle(report.technical) + emptyNote(hasTrunkCalls ? report.technicalNone : report.technicalNoCalls);
  }
  const heads = [columns.time, 'SBC', 'SIP', field.finalSubcode, field.finalSipPhrase, columns.dialed];
  const rows = failed.map((leg) => failureRow(leg, zone));
  return subTitle(report.technical) + table('failures', heads, rows);
}

export function callbacksBlock({ candidates, excluded }: CallbackList, zone: string): string {
  const t = texts();
  // These numbers come straight from the callback list, so masking has to be applied here, before
  // the line is escaped as a whole.
  const items = candidates.map(({ startUtc, number, outcome }) =>
    h(`${whenWithOffset(startUtc, zone)} — ${isMasking() ? maskPhone(number) : number} (${t.outcome[outcome]})`),
  );
  const body = items.length > 0 ? bulletList(items) : emptyNote(t.callbacks.none);
  return subTitle(t.callbacks.title) + fine(t.callbacks.note) + body + fine(t.callbacks.excluded(excluded));
}

export function appendixBlock(journeys: readonly CallJourney[], zone: string): string {
  const { report, columns } = texts();
  // Takes the first journeys in the order given. Out of 1000 the table shows 400, and the note
  // above it states both numbers; with 400 or fewer there is no note.
  const rows = journeys.slice(0, MAX_LISTED_JOURNEYS).map((journey) => journeyRow(journey, zone));
  const { time, caller, dialed, aa, cq, agent, outcome, source, evidence, legs } = columns;
  const heads = [time, caller, dialed, aa, cq, agent, outcome, source, evidence, legs];
  return [
    subTitle(report.appendix),
    rows.length < journeys.length ? fine(report.truncated({ shown: rows.length, total: journeys.length })) : '',
    rows.length > 0 ? table('journeys', heads, rows) : '',
  ].join('');
}

/**
 * The six cells follow the heads in technicalBlock, so a change to one needs the same change in
 * the other. The time of the invite goes before the start of the leg, and a cell without a value
 * shows the dash. The empty default for technical lets a leg without it be taken apart.
 */
function failureRow({ inviteUtc, startUtc, technical = {}, to }: CallLeg, zone: string): string[] {
  const { sbcFqdn, finalSipCode, finalSubcode, phrase } = technical;
  const cells = [whenWithOffset(inviteUtc ?? startUtc, zone), sbcFqdn, finalSipCode, finalSubcode, phrase, to?.value];
  return cells.map((cell) => breakable(cell ?? NONE));
}

/**
 * Names fall back step by step: a caller shows the display name, else the value, else the general
 * word for a caller. An attendant without name or account shows its guid, and a human answer
 * without a known person shows the word for an agent.
 */
function journeyRow(journey: CallJourney, zone: string): string[] {
  const t = texts();
  const { caller, dialed, voiceApps, answers } = journey;
  const cells = [
    formatInZone(journey.startUtc, zone),
    caller?.display ?? caller?.value ?? t.nodeLabel.caller,
    dialed?.display ?? dialed?.value ?? NONE,
    listed(voiceApps.filter(isAttendant).map((app) => app.name ?? app.resourceAccount ?? app.guid)),
    listed(voiceApps.filter(({ kind }) => kind === 'cq').map((app) => app.name ?? app.resourceAccount)),
    listed(answers.filter(({ kind }) => kind === 'human').map(({ who }) => who?.value ?? t.nodeLabel.agent)),
    t.outcome[journey.outcome.cls],
    sourceNames(journey),
  ];
  // The last two cells are added apart: the evidence badge is HTML already, and the leg count
  // needs no line breaks. With the eight texts they make up the ten heads of appendixBlock, in
  // that order.
  return [...cells.map((cell) => breakable(cell, NAME_ROOM)), ev(journey.grouping.evidence), h(journey.legs.length)];
}

/** An app that nobody knows counts as one when the source wrote it in an attendant's column. */
function isAttendant({ kind, field }: VoiceAppRef): boolean {
  return kind === 'aa' || (kind === 'unknownApp' && field.startsWith('aa'));
}

/**
 * Undefined and empty names are removed before joining, so they leave no stray comma. If none
 * remains, the dash is shown.
 */
function listed(names: readonly (string | undefined)[]): string {
  return names.filter(Boolean).join(', ') || NONE;
}
