/*
 * Renders the comparison of Teams gateways with the SBC: a tally by status, then one box for each
 * gateway, then a disclaimer. A box holds the matched peer, the table of checks and the voice
 * routes with their policies. The flags from assessed() travel down with each gateway, because an
 * empty list means "none" only if that part could be collected. Where it could not, a dash or an
 * error text takes its place. The wording comes from two tables, both keyed by the language passed
 * along.
 */
import { type Lang, localeOf } from '../../core/languages';
import { countText, labelled, R } from '../../markup/language';
import { breakable } from '../../markup/lineBreaks';
import { type AssessedParts, assessed } from '../../sbc/alignment/align';
import { ABSENT } from '../../sbc/alignment/checkValues';
import {
  ALIGNMENT_STATUSES,
  type AlignmentCheck,
  type AlignmentStatus,
  type CheckValue,
  type GatewayAlignment,
  type SbcAlignment,
} from '../../sbc/alignment/record';
import { ALIGN_TEXT } from '../../sbc/alignment/texts';
import type { SbcImport } from '../../sbc/record';
import { withoutTag } from '../../snapshot/parsing/directRouting';
import { bold, description, esc, faint, heading, lines, mono, note, table } from './parts';
import { TXT } from './texts';

/**
 * The order must match the cells built in voiceRoutes. These heads are the same in every language.
 */
const ROUTE_HEADS = ['Identity', 'Priority', 'NumberPattern', 'PstnUsages'];

export function teamsBlock(alignment: SbcAlignment, result: SbcImport, lang: Lang, isDemo = false): string {
  const t = TXT[lang];
  const words = ALIGN_TEXT[lang];
  const known = assessed(alignment);
  const date = new Date(alignment.snapshotDate).toLocaleDateString(localeOf(lang));
  const tally = ALIGNMENT_STATUSES.map((status) => `${pill(status, lang)} ${bold(alignment.tally[status])}`);
  // The boxes are built first but used only if known.gateways holds. Otherwise the error text
  // replaces them, and an empty list with known gateways shows t.none.
  const boxes = alignment.gateways.map((gateway) => {
    const parts = [headLine(gateway, result, lang), checksTable(gateway, lang), voiceRoutes(gateway, known, lang)];
    return `<div class="sx-gw">${parts.join('')}</div>`;
  });
  return [
    heading(t.teams),
    description(isDemo ? R(lang).appendix.demoSource : `${t.teamsDesc} ${t.exportOf} ${date}.`),
    `<div class="sx-tally">${tally.join(' &nbsp; ')}</div>`,
    known.gateways ? boxes.join('\n') || description(t.none) : description(words.gatewayErr),
    note(words.disclaimer),
  ].join('');
}

/**
 * The status is both the CSS class and the key of the translated text, so a new status needs a
 * text entry, and a style if it is to stand out.
 */
function pill(status: AlignmentStatus, lang: Lang): string {
  return `<span class="sx-pill ${status}">${esc(ALIGN_TEXT[lang].status[status])}</span>`;
}

function headLine({ gateway, peerId, matchedBy }: GatewayAlignment, result: SbcImport, lang: Lang): string {
  // No peer id, or an id without an object, leaves the peer undefined and its name shows as
  // ABSENT. The text on how the match was made falls back separately, to 'noPeer'.
  const peer = peerId === undefined ? undefined : result.objects[peerId];
  const how = ALIGN_TEXT[lang].matchedBy[matchedBy ?? 'noPeer'];
  return `<div class="sx-gw-h"><b>${mono(gateway.fqdn)}</b> ${faint('↔')} ${bold(peer?.name ?? ABSENT)} ${faint(how)}</div>`;
}

function checksTable({ checks }: GatewayAlignment, lang: Lang): string {
  const heads = [TXT[lang].check, TXT[lang].status, ALIGN_TEXT[lang].teams, ALIGN_TEXT[lang].sbc];
  const rows = checks.map((check) => [
    subject(check, lang),
    pill(check.status, lang),
    side(check.teams),
    side(check.sbc),
  ]);
  return table('checks', heads, rows);
}

function subject(check: AlignmentCheck, lang: Lang): string {
  const { checks, missing } = ALIGN_TEXT[lang];
  const { title, why } = checks[check.id];
  // Only the 'proxies' check prints its note, wrapped in the `missing` wording; a note on another
  // check would not appear.
  return lines(bold(title), faint(why), check.id === 'proxies' && check.note && faint(missing(check.note)));
}

function side(values: readonly CheckValue[]): string {
  return lines(...values.map(({ field, value }) => lines(faint(field), mono(value)))) || faint(ABSENT);
}

/** What could not be collected shows as a dash, where leaving it out would say that there is none. */
function voiceRoutes(gateway: GatewayAlignment, known: AssessedParts, lang: Lang): string {
  const t = TXT[lang];
  const title = `<h3>${esc(t.voiceRoutes)}</h3>`;
  // This return also skips the policies, which are listed only below a table of routes.
  if (gateway.routes.length === 0) return known.routes ? '' : title + description(ABSENT);
  const rows = gateway.routes.map(({ identity, priority, numberPattern, pstnUsages }) => [
    breakable(identity),
    esc(priority ?? ABSENT),
    numberPattern ? mono(numberPattern) : ABSENT,
    breakable(pstnUsages.join(', ')),
  ]);
  return title + table('routes', ROUTE_HEADS, rows) + policyLine(gateway, known, lang);
}

function policyLine({ policies }: GatewayAlignment, known: AssessedParts, lang: Lang): string {
  const t = TXT[lang];
  // An empty list is dropped only if policies were collected. If they were not, the line stays and
  // shows ABSENT.
  if (policies.length === 0 && known.policies) return '';
  // Without known users the figure becomes ABSENT, while t.users still receives the stored count
  // for its wording.
  const listed = policies.map(
    ({ identity, assignedUserCount }) =>
      `${withoutTag(identity)} (${known.users ? countText(assignedUserCount, lang) : ABSENT} ${t.users(assignedUserCount)})`,
  );
  return description(labelled(t.policies, listed.join(' · ') || ABSENT, lang));
}
