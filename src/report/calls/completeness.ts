/*
 * Renders what the analysed data covers: a pair of cards with the window and its capabilities,
 * then one card for each source. The helpers build on each other: an instant becomes local time
 * with its offset, two instants become a period, and a period fills a row or a fact. Times and
 * counts are escaped in the innermost helper, so what the others pass around is HTML already and
 * must not be escaped again.
 */
import type { CallDataset } from '../../calls/dataset/record';
import type { CallAnalysis } from '../../calls/journeys/analysis/analyze';
import type { CapabilityRow } from '../../calls/journeys/analysis/capability';
import type { CoverageSource } from '../../calls/journeys/analysis/coverage';
import { profileOf } from '../../calls/sources/profiles';
import { codedText } from '../../calls/texts/codedText';
import { whenWithOffset, zoneArgs } from '../../calls/texts/times';
import type { UtcInterval } from '../../calls/time/intervals';
import { kv, kvHtml } from '../../markup/blocks/values';
import { h } from '../../markup/escape';
import { labelled } from '../../markup/language';
import { type BadgeTone, badge, cardPair, subTitle } from '../sections/parts';
import { bulletList, infoLine, NONE, texts } from './parts';

/**
 * A confirmed zero gets the same tone as full coverage, since an empty result that is confirmed is
 * a complete answer. A status without an entry here becomes neutral in sourceCard.
 */
const STATUS_BADGE: Readonly<Partial<Record<CoverageSource['status'], BadgeTone>>> = {
  'complete-for-period': 'pass',
  'confirmed-zero': 'pass',
  partial: 'warn',
};

/** The window, beside what the data can and cannot show of it. */
export function completenessBlock(analysis: CallAnalysis): string {
  return cardPair(windowCard(analysis), capabilityCard(analysis));
}

export function sourcesBlock({ coverage, window }: CallAnalysis, { runs }: CallDataset): string {
  // The demo mark sits on the runs, so runs and coverage are matched by source. One demo run is
  // enough to mark the whole card, even when other runs of that source are not demo.
  const demoSources = new Set(runs.filter(({ demo }) => demo).map(({ source }) => source));
  const cards = coverage.sources.map((source) => sourceCard(source, demoSources.has(source.source), window.zone));
  return `${subTitle(texts().report.sources)}<div class="cj-meta">${cards.join('')}</div>`;
}

/**
 * The window appears twice: in its own zone with the offset, and as the UTC strings just as the
 * analysis holds them.
 */
function windowCard({ window, coverage }: CallAnalysis): string {
  const t = texts();
  const rows = [
    kvHtml(t.report.window, periodHtml(window, window.zone)),
    kv(t.report.zone, window.zone),
    kvHtml('UTC', `${value(window.fromUtc)} → ${value(window.toUtc)}`),
    kv(t.report.status, t.coverage.status[coverage.status]),
  ];
  return `<div class="card">${cardTitle(t.report.window)}<div class="kv">${rows.join('')}</div>${infoLine(t.coverage.periodNote)}</div>`;
}

function capabilityCard({ capability, coverage, window }: CallAnalysis): string {
  const t = texts();
  // Partial capabilities are listed too, with their state beside the name. The second list comes
  // from coverage.missing and not from the rows dropped here, so the two lists need not add up to
  // all capabilities.
  const available = capability.filter(({ state }) => state === 'available' || state === 'partial');
  return `<div class="card">
${cardTitle(t.report.available)}${bulletList(available.map((row) => capabilityLine(row, window.zone)))}
${cardTitle(t.report.missing)}${bulletList(coverage.missing.map((code) => h(t.missing[code])))}
</div>`;
}

/**
 * The detail is a code with arguments, which becomes text in the language of the report. Name,
 * state and detail are each escaped here because bulletList takes HTML.
 */
function capabilityLine({ key, state, detail, args }: CapabilityRow, zone: string): string {
  const t = texts().capability;
  return `<b>${h(t.keys[key])}</b> — ${labelled(h(t.states[state]), h(codedText(t.detail, detail, zoneArgs(args, zone))))}`;
}

function sourceCard(source: CoverageSource, isDemo: boolean, zone: string): string {
  const t = texts();
  const profile = profileOf(source.source);
  // A source can have been requested for several periods, which end up on one line with semicolons
  // between them. Without a period the joined text is empty and the dash takes its place.
  const requested = source.requested.map((interval) => periodHtml(interval, zone));
  const lines = [
    fact(t.report.importedAt, timeHtml(source.lastImport, zone)),
    source.extractedAt ? fact(t.report.extractedAt, timeHtml(source.extractedAt, zone)) : '',
    fact(t.coverage.requested, requested.join('; ') || NONE),
    fact(t.coverage.latency, value(t.coverage.latencyText[profile.latency.note])),
    fact(t.coverage.inWindow, value(source.recordsInWindow)),
  ];
  const status = badge(STATUS_BADGE[source.status] ?? 'neutral', t.coverage.status[source.status]);
  const demo = isDemo ? `<div>${h(t.profileStatus.demo)}</div>` : '';
  return `<div class="cj-src"><b>${h(t.source[source.source])}</b>${demo}${lines.join('')}${status}</div>`;
}

function cardTitle(title: string): string {
  return `<div class="card-title">${h(title)}</div>`;
}

/**
 * Escapes the label only. The second argument must be HTML already, such as value, timeHtml or
 * periodHtml return.
 */
function fact(label: string, html: string): string {
  return `<div>${labelled(h(label), html)}</div>`;
}

function periodHtml({ fromUtc, toUtc }: UtcInterval, zone: string): string {
  return `${timeHtml(fromUtc, zone)} → ${timeHtml(toUtc, zone)}`;
}

function timeHtml(utc: string, zone: string): string {
  return value(whenWithOffset(utc, zone));
}

function value(text: string | number): string {
  return `<span class="cj-value">${h(text)}</span>`;
}
