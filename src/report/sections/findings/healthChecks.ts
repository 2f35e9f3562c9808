/*
 * Renders the health checks of a snapshot: a score ring with a pill per severity, followed by one
 * card per check, the most urgent first. `renderHealthChecks` passes the same list to `scoreBlock`
 * for the totals and, once sorted, to `checkCard`. A card collects its body from small helpers
 * that return an empty string when they have nothing to say, so the pieces can simply be
 * concatenated. Severity decides which of those pieces appear.
 */
import { checksScore, checksScoreWord, coverageNote, scoreRing } from '../../../markup/blocks/score';
import { unavailable } from '../../../markup/blocks/sections';
import { h } from '../../../markup/escape';
import { icon, severityIcon } from '../../../markup/icons';
import { countText, R, RL, reportLang } from '../../../markup/language';
import { maskDestination, person } from '../../../markup/masking';
import { categoryLabel } from '../../../snapshot/health/checks';
import { healthTally, worstFirst } from '../../../snapshot/health/score';
import type { HealthCheck, Severity, Snapshot } from '../../../snapshot/record';
import { SECTION_IDS } from '../../anchors';
import { badge, headOf, section } from '../parts';

/**
 * Both limits are tested with "more than", so exactly 60 items are listed in full and exactly 6
 * stay in one column.
 */
const MOST_ITEMS = 60;
const MOST_IN_ONE_COLUMN = 6;

export function renderHealthChecks({ healthChecks: checks }: Snapshot): string {
  // Without checks there is nothing to score, so the section says that the data is unavailable and
  // its heading carries no count.
  if (checks.length === 0) {
    return section(SECTION_IDS.healthChecks, [headOf('healthChecks'), unavailable(RL().sections.healthChecks)]);
  }
  return section(SECTION_IDS.healthChecks, [
    headOf('healthChecks', checks.length),
    scoreBlock(checks),
    `<p class="sub-desc">${h(R().checks.formula)}</p>`,
    `<div class="health-list">${worstFirst(checks).map(checkCard).join('\n')}</div>`,
  ]);
}

/**
 * Only `word` is escaped. `count` goes into the markup as given, so a caller that passes a string
 * must make sure it is fit for HTML.
 */
export function healthPill(severity: Severity, count: number | string, word: string): string {
  return `<span class="health-pill" data-sev="${severity}">${icon(severityIcon[severity])}<b>${count}</b> ${h(word)}</span>`;
}

function scoreBlock(checks: readonly HealthCheck[]): string {
  const t = R();
  const { fail, warn, pass, unknown } = healthTally(checks);
  // The first three pills are shown even at zero; the one for unassessed checks appears only when
  // there are some.
  const pills = [
    healthPill('fail', fail, t.severityLower.fail(fail)),
    healthPill('warn', warn, t.severityLower.warn(warn)),
    healthPill('pass', pass, t.severity.pass),
    unknown > 0 ? healthPill('unknown', unknown, t.severityLower.unknown(unknown)) : '',
  ];
  return `<div class="health-top">${scoreRing(checksScore(checks), 96, 9)}
<div><div class="eyebrow">${h(t.healthScore)}</div><div class="score-word">${h(checksScoreWord(checks))}</div><p class="fine">${h(coverageNote(checks))}</p></div>
<div class="health-summary">${pills.join('')}</div></div>`;
}

function checkCard(check: HealthCheck): string {
  const { severity, category, count } = check;
  const word = R().severity[severity];
  const title = `<b>${h(check.title)}</b>${category ? ` <small>${h(categoryLabel(category, reportLang()))}</small>` : ''}`;
  // `unknown` is drawn with the neutral badge. The count joins the word only above zero: 5
  // warnings read "Warning · 5", a passed check without a count reads just "OK".
  const verdict = badge(
    severity === 'unknown' ? 'neutral' : severity,
    count > 0 ? `${word} · ${countText(count)}` : word,
  );
  // A check that could not be assessed shows its reason alone, or the severity word if it has
  // none. For a passed check the description and recommendation come back empty, but affected
  // items are listed whatever the severity.
  const body =
    severity === 'unknown'
      ? metaLine(check.reason || word)
      : description(check) + affectedItems(check) + recommendation(check);
  return `<div class="health-item" data-sev="${h(severity)}"><span class="hi-i">${icon(severityIcon[severity])}</span>
<div class="hi-body"><div class="hi-head"><div>${title}</div>${verdict}</div>${body}</div></div>`;
}

/** It tells what is wrong, which a passed check is not. */
function description(check: HealthCheck): string {
  return check.severity === 'pass' ? '' : metaLine(check.description);
}

function metaLine(text: string): string {
  return `<div class="meta">${h(text)}</div>`;
}

function affectedItems({ id, items }: HealthCheck): string {
  if (items.length === 0) return '';
  const t = R().checks;
  // The rules about users list people, whatever their names look like.
  const mask = id.startsWith('users-') ? person : maskDestination;
  // Masking comes before escaping, so that the mask sees the plain name and not its HTML entities.
  const entries = items.slice(0, MOST_ITEMS).map((item) => `<li>${h(mask(item))}</li>`);
  // The remainder is counted from the full list: 61 items give 60 entries and a line for 1 more.
  if (items.length > MOST_ITEMS)
    entries.push(`<li class="more">${h(t.more(countText(items.length - MOST_ITEMS)))}</li>`);
  const layout = items.length > MOST_IN_ONE_COLUMN ? ' class="cols"' : '';
  return `<div class="hi-label">${h(t.affected)}</div><ul${layout}>${entries.join('')}</ul>`;
}

/**
 * Left out for a passed check, and also when the text is empty, so that no label stands without
 * advice behind it.
 */
function recommendation(check: HealthCheck): string {
  if (check.severity === 'pass' || !check.recommendation) return '';
  return `<div class="hi-reco">${icon('info')}<div><b>${h(R().checks.recommended)}</b> ${h(check.recommendation)}</div></div>`;
}
