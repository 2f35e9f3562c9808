/*
 * Builds the HTML of the calls chapter as one section, and supplies the title and description that
 * the contents use for it. Language and masking are read from the state of the report at the
 * moment of the call, so both must be set before anything here runs. The blocks that show single
 * journeys get them after masking; the blocks on completeness, sources, counts and outcomes work
 * from the analysis itself.
 */
import { showsDemoData } from '../../calls/journeys/analysis/analyze';
import { maskJourney } from '../../calls/journeys/masking/maskJourney';
import { sectionHead } from '../../markup/blocks/sections';
import { h } from '../../markup/escape';
import { fmtDateTime, labelled } from '../../markup/language';
import { isMasking } from '../../markup/masking';
import { section } from '../sections/parts';
import css from './chapter.css?raw';
import { completenessBlock, sourcesBlock } from './completeness';
import { agentsBlock, countsBlock, outcomesBlock } from './counts';
import { examplesBlock } from './flows';
import type { CallsChapterInput } from './input';
import { appendixBlock, callbacksBlock, technicalBlock } from './listings';
import { infoLine, texts } from './parts';

export const CALLS_CSS: string = css;

/**
 * A function and not a constant, because the language can differ from one report to the next.
 */
export function callsTitle(): string {
  return texts().report.title;
}

export function callsTocDesc(): string {
  return texts().report.desc;
}

/** In the language and with the masking of the report under way. It states observations, never performance. */
export function renderCalls({ analysis, dataset, callbacks }: CallsChapterInput): string {
  const t = texts();
  const { zone, anchorUtc } = analysis.window;
  // Masked once, for the four blocks below that take journeys. The callback list does not pass
  // through here: callbacksBlock masks its numbers itself.
  const journeys = analysis.journeys.map((journey) => maskJourney(journey, isMasking()));
  return section('calls', [
    `<style>${CALLS_CSS}</style>`,
    sectionHead(callsTitle(), callsTocDesc(), '', t.report.eyebrow),
    showsDemoData(analysis) ? `<div class="cj-demo">${h(t.report.demo)}</div>` : '',
    completenessBlock(analysis),
    sourcesBlock(analysis, dataset),
    countsBlock(analysis),
    outcomesBlock(analysis.stats),
    agentsBlock(journeys),
    examplesBlock(journeys, zone),
    technicalBlock(journeys, zone),
    callbacksBlock(callbacks, zone),
    appendixBlock(journeys, zone),
    infoLine(`${labelled(t.anchor, fmtDateTime(anchorUtc))} — ${t.anchorHint}`),
  ]);
}
