/*
 * Renders the figures of the calls chapter: tiles with totals, a definition list of the outcomes
 * and a table of agents. Totals and outcomes come ready from the statistics of the analysis. Only
 * the agents are counted here, from the journeys that are passed in.
 */
import { type CallAnalysis, countsTwice } from '../../calls/journeys/analysis/analyze';
import type { JourneyStats } from '../../calls/journeys/analysis/stats';
import type { CallJourney } from '../../calls/journeys/correlation/record';
import { OUTCOME_CLASSES, type OutcomeClass } from '../../calls/journeys/vocabulary';
import { distinct, groupBy } from '../../core/collections';
import { stat, warning } from '../../markup/blocks/sections';
import { h } from '../../markup/escape';
import { countText } from '../../markup/language';
import { attentionStat, emptyNote, stats, subTitle } from '../sections/parts';
import { fine, table, texts } from './parts';

export function countsBlock(analysis: CallAnalysis): string {
  const { stats: counts, coverage } = analysis;
  const t = texts();
  // An outcome without an entry counts as 0. One tile adds up overflow, timeout and no agents, so
  // 3, 2 and 1 show as 6; outcomesBlock lists them apart.
  const ended = (outcome: OutcomeClass) => counts.byOutcome[outcome] ?? 0;
  const tiles = stats([
    stat(counts.journeys, t.stats.journeys),
    stat(counts.legs, t.stats.legs),
    stat(counts.answeredByKnownAgent, t.stats.answered),
    stat(ended('abandoned'), t.stats.abandoned),
    stat(ended('overflow') + ended('timeout') + ended('no-agents'), t.stats.overflowTimeout),
    attentionStat(counts.technicalFailures, t.stats.technical),
  ]);
  const notes = fine(t.statsNote) + (countsTwice(analysis) ? fine(t.countedTwice) : '');
  const callout = counts.journeys === 0 ? emptyWindow(coverage.status === 'confirmed-zero') : '';
  return `<div class="cj-counts">${tiles}${notes}${callout}</div>`;
}

export function outcomesBlock({ byOutcome }: JourneyStats): string {
  const t = texts();
  // The order is that of OUTCOME_CLASSES, not of frequency. A missing count and a count of 0 both
  // drop out, and if nothing is left the block disappears, heading included.
  const rows = OUTCOME_CLASSES.filter((outcome) => byOutcome[outcome]).map(
    (outcome) =>
      `<dt>${h(t.outcome[outcome])} · ${countText(byOutcome[outcome])}</dt><dd>${h(t.outcomeDef[outcome])}</dd>`,
  );
  if (rows.length === 0) return '';
  return `${subTitle(`${t.report.outcomes} — ${t.report.definitions}`)}<dl class="cj-defs">${rows.join('')}</dl>`;
}

export function agentsBlock(journeys: readonly CallJourney[]): string {
  const { report, columns } = texts();
  // A journey yields each agent once, so the size of a group is a number of journeys: two legs
  // answered in one journey add 1, in two journeys 2. The grouping uses the names as passed in,
  // which renderCalls has masked, so agents whose masked names are equal would share a row.
  const rows = [...groupBy(journeys.flatMap(agentsOf), (agent) => agent)]
    .sort(([, left], [, right]) => right.length - left.length)
    .map(([agent, answered]) => [h(agent), countText(answered.length)]);
  const body =
    rows.length > 0 ? table('agents', [columns.agent, report.answeredCount], rows) : emptyNote(report.agentsNone);
  return subTitle(report.agents) + fine(report.agentsNote) + body;
}

/** Each once, however many of the journey's legs they answered. */
function agentsOf({ answers }: CallJourney): string[] {
  return distinct(answers.flatMap(({ kind, who }) => (kind === 'human' && who ? [who.value] : [])));
}

/**
 * Keeps two kinds of empty window apart: a confirmed zero needs no explanation, any other gets a
 * note below the warning.
 */
function emptyWindow(isConfirmed: boolean): string {
  const t = texts();
  if (isConfirmed) return warning(t.confirmedZero, '');
  return warning(t.emptyWindow, `<div class="callout-detail">${h(t.emptyWindowNote)}</div>`);
}
