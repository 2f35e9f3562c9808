/*
 * Assembles the summary chapter from cards that other modules draw, in a fixed order: health and
 * key figures, number usage, breakdown and findings, a note on failed collectors and the call
 * circuit. The counts are worked out once and shared by three of the cards, so their figures
 * agree. The last two parts are empty strings when they have nothing to show.
 */
import { sectionHead, warning } from '../../../markup/blocks/sections';
import { h } from '../../../markup/escape';
import { R, reportLang } from '../../../markup/language';
import { collectorFailures } from '../../../snapshot/collectorNames';
import { collectedCounts } from '../../../snapshot/counts';
import type { Snapshot } from '../../../snapshot/record';
import { circuitBlock } from './circuit';
import { breakdownCard, keyFigures, numberUsageCard } from './figures';
import { findingsCard, scoreCard } from './health';

/**
 * The chapter that opens every report, also one without the section of checks. The snapshot's checks must be in the
 * report language.
 */
export function renderDashboard(snapshot: Snapshot, hasChecks = true): string {
  const { title, desc, eyebrow } = R().dashboard;
  const { healthChecks, errors } = snapshot;
  const counts = collectedCounts(snapshot);
  return [
    `<section id="dashboard" class="sec sec-first">${sectionHead(title, desc, '', eyebrow)}`,
    `<div class="sum-top">${scoreCard(healthChecks)}${keyFigures(counts)}</div>`,
    numberUsageCard(counts),
    `<div class="sum-grid">${breakdownCard(counts)}${findingsCard(healthChecks, hasChecks)}</div>`,
    incompleteNote(errors),
    circuitBlock(snapshot),
    '</section>',
  ].join('\n');
}

function incompleteNote(errors: Snapshot['errors']): string {
  // The language is passed along so that the failures carry names a reader knows, such as
  // "Enterprise Voice users" for a failed users file, and not the raw keys.
  const failures = collectorFailures(errors, reportLang());
  if (failures.length === 0) return '';
  const { notAllCollected, possiblyIncomplete } = R().dashboard;
  const names = failures.map(({ name }) => `<span>${h(name)}</span>`).join('');
  const detail = `<div class="callout-detail">${h(possiblyIncomplete)}</div>`;
  return warning(notAllCollected, `${detail}<div class="callout-items">${names}</div>`);
}
