/*
 * Builds the two health cards of the summary as HTML strings. The score card puts a ring and a
 * word beside a tally by severity, and the findings card lists failures and warnings, or a closing
 * message when there are none. Both start from the same checks and count them with `healthTally`.
 * Texts pass through `h` before they enter the markup.
 */
import { checksScore, checksScoreWord, coverageNote, scoreRing } from '../../../markup/blocks/score';
import { h } from '../../../markup/escape';
import { icon, severityIcon } from '../../../markup/icons';
import { countText, labelled, R, RL } from '../../../markup/language';
import { healthTally, worstFirst } from '../../../snapshot/health/score';
import type { HealthCheck } from '../../../snapshot/record';

const MOST_FINDINGS = 6;

export function scoreCard(checks: readonly HealthCheck[]): string {
  return [
    `<div class="card score-card">${scoreRing(checksScore(checks), 132, 11)}<div class="score-text">`,
    `<div class="eyebrow">${h(R().healthScore)}</div><div class="score-word">${h(checksScoreWord(checks))}</div>`,
    `<div class="tally">${tallyLines(checks)}</div><div class="fine">${h(coverageNote(checks))}</div></div></div>`,
  ].join('');
}

function tallyLines(checks: readonly HealthCheck[]): string {
  const counts = healthTally(checks);
  const words = R().severityLower;
  // Failures, warnings and passes show even at zero, but unassessed checks only when there are
  // some: counts of 0, 2, 5 and 0 give three entries, and one unknown adds a fourth.
  return (['fail', 'warn', 'pass', 'unknown'] as const)
    .filter((severity) => severity !== 'unknown' || counts.unknown > 0)
    .map(
      (severity) =>
        `<span data-sev="${severity}">${icon(severityIcon[severity])}<b>${counts[severity]}</b> ${h(words[severity](counts[severity]))}</span>`,
    )
    .join('');
}

export function findingsCard(checks: readonly HealthCheck[], hasDetails = true): string {
  // The cut must come last: slicing before the filter would let passed checks use up places, and
  // slicing before the sort could drop a worse finding for a milder one.
  const findings = worstFirst(checks)
    .filter(({ severity }) => severity === 'fail' || severity === 'warn')
    .slice(0, MOST_FINDINGS)
    .map(finding)
    .join('');
  // `finding` never returns an empty string, so an empty text means that no check failed or
  // warned.
  const body = findings ? `<ul class="findings">${findings}</ul>${findingsFootnote(hasDetails)}` : nothingFound(checks);
  return `<div class="card"><h3 class="card-title">${h(R().dashboard.findings)}</h3>${body}</div>`;
}

function finding({ severity, title, count }: HealthCheck): string {
  return [
    `<li data-sev="${severity}">${icon(severityIcon[severity])}`,
    `<span class="f-t">${h(title)}</span><span class="badge ${severity}">${countText(count)}</span></li>`,
  ].join('');
}

function findingsFootnote(hasDetails: boolean): string {
  const { dashboard: texts, severity } = R();
  const meanings = `${labelled(severity.fail, texts.failMeaning)} · ${labelled(severity.warn, texts.warnMeaning)}`;
  const reference = hasDetails ? `${h(texts.detailsA)} <b>${h(RL().sections.healthChecks)}</b>. ` : '';
  return `<p class="fine">${reference}${h(meanings)}.</p>`;
}

/** A check that was not assessed did not pass: when that goes for all of them, there is no good news to give. */
function nothingFound(checks: readonly HealthCheck[]): string {
  const { noFindings, allOk } = R().dashboard;
  const { pass, unknown } = healthTally(checks);
  const coverage = unknown > 0 ? `<div>${h(coverageNote(checks))}</div>` : '';
  // With 0 passed and 3 unknown only the coverage note shows. With 5 passed and 2 unknown the good
  // news counts the 5 and the note follows it.
  if (pass === 0 && unknown > 0) return `<div class="all-good" data-sev="unknown">${icon('info')}${coverage}</div>`;
  return `<div class="all-good">${icon('check')}<div><b>${h(noFindings)}</b>${h(allOk(pass))}${coverage}</div></div>`;
}
