/*
 * Builds the direct routing chapter of the report: a drawing of the routing chain, cards for the
 * gateways and dial plans, and tables for routes, policies and usages. renderDirectRouting
 * prepares the rows and cards first and then sets them out in reading order. Each collected part
 * passes through whenCollected together with its own error, so a failed collector puts a notice in
 * place of its part and leaves the others standing.
 */
import { dataTable } from '../../../markup/blocks/tables';
import { dash, yesNo } from '../../../markup/blocks/values';
import { h } from '../../../markup/escape';
import { icon } from '../../../markup/icons';
import { countText, R, reportLang } from '../../../markup/language';
import { breakable, code } from '../../../markup/lineBreaks';
import { byPriority, routingGraph, sbcsAreCarriers } from '../../../models/routing/chain';
import { withoutTag } from '../../../snapshot/parsing/directRouting';
import type {
  NormalizationRule,
  PstnGateway,
  PstnUsage,
  Snapshot,
  TenantDialPlan,
  VoiceRoute,
  VoiceRoutingPolicy,
} from '../../../snapshot/record';
import { SECTION_IDS } from '../../anchors';
import { badge, cardGrid, countOf, emptyNote, headOf, section, subTitle, whenCollected } from '../parts';
import { graphHtml } from './graph';

export function renderDirectRouting(snapshot: Snapshot): string {
  const t = R().dr;
  const { gateways, errors } = snapshot;
  // The number of users per policy depends on the user collector, not on the policy collector. Its
  // failure therefore blanks that one column and leaves the table in place.
  const policyRows = snapshot.voiceRoutingPolicies.map((policy) => policyRow(policy, !errors.users));
  const policies = dataTable('tbl-vrp', t.policyHeaders, policyRows);
  const usages = dataTable('tbl-usages', t.usageHeaders, snapshot.pstnUsages.map(usageRow));
  // Sorting happens before the rows become HTML, because a finished row no longer holds a
  // comparable priority. Priorities 2, none and 0 come out as 0, 2, none.
  const routes = dataTable('tbl-routes', t.routeHeaders, byPriority(snapshot.voiceRoutes).map(routeRow));
  const sbcs = cardGrid('sbcs', gateways.map(sbcCard), t.noSbcs);
  const dialPlans = cardGrid('dialplans', snapshot.dialPlans.map(dialPlanCard), t.noDialPlans);
  // When the gateways belong to a carrier, an SBC count or an empty SBC list would mislead. The
  // same flag drops both the count in the head and the whole SBC part, and the two must stay in
  // step.
  const atCarrier = sbcsAreCarriers(snapshot);
  return section(SECTION_IDS.directRouting, [
    headOf('directRouting', atCarrier ? undefined : t.sbcCount(countOf(gateways, errors.gateways))),
    routingChain(snapshot),
    atCarrier ? '' : subTitle(t.sbcs) + whenCollected(t.gateways, errors.gateways, sbcs),
    subTitle(t.routes),
    whenCollected(t.routes, errors.voiceRoutes, routes),
    [
      `<div class="two-tables"><div>${subTitle(t.policies)}`,
      whenCollected(t.policies, errors.voiceRoutingPolicies, policies),
      `</div><div>${subTitle(t.usages)}`,
      whenCollected(t.usages, errors.pstnUsages, usages),
      '</div></div>',
    ].join(''),
    subTitle(t.dialPlans),
    whenCollected(t.dialPlans, errors.dialPlans, dialPlans),
  ]);
}

function routingChain(snapshot: Snapshot): string {
  const t = R().dr;
  // An empty graph gives an empty string, which the && below passes on, so neither the subtitle
  // nor an empty card appears.
  const drawing = graphHtml(routingGraph(snapshot, reportLang()));
  return (
    drawing &&
    `${subTitle(t.chain)}<p class="sub-desc">${h(t.chainDesc)}</p><div class="card graph-card">${drawing}</div>`
  );
}

/** A setting that is not known counts as in order. */
function stateOf({ enabled, sendSipOptions }: PstnGateway) {
  const t = R().dr;
  // The order matters: a gateway that is disabled and also sends no SIP OPTIONS must report fail,
  // not warn. Comparing with false keeps an undefined setting out of both branches.
  if (enabled === false) return { tone: 'fail', line: t.disabled, word: t.off } as const;
  if (sendSipOptions === false) return { tone: 'warn', line: t.noOptions, word: t.warn } as const;
  return { tone: 'pass', line: '', word: t.enabled } as const;
}

function sbcCard(gateway: PstnGateway): string {
  const t = R().dr;
  const { tone, line, word } = stateOf(gateway);
  // The second item of each pair is finished HTML from dash or yesNo and goes in unescaped; the
  // label is plain text and is escaped below. Put no raw gateway value in the second place.
  const settings = [
    [t.sipPort, dash(gateway.sipSignalingPort)],
    [t.maxSessions, dash(gateway.maxConcurrentSessions)],
    [t.mediaBypass, yesNo(gateway.mediaBypass)],
    [t.forwardPai, yesNo(gateway.forwardPai)],
    [t.sipOptions, yesNo(gateway.sendSipOptions)],
  ].map(([label, html]) => `<div><span>${h(label)}</span><b>${html}</b></div>`);
  // The line is an empty string for a gateway in order, so its span is left out and just the badge
  // remains.
  return `<div class="sbc" data-sev="${tone}">
<div class="sbc-head"><span class="sbc-i">${icon('server')}</span><div class="sbc-t"><b>${breakable(gateway.fqdn)}</b>${line && `<span>${h(line)}</span>`}</div>${badge(tone, word)}</div>
<div class="sbc-grid">${settings.join('')}</div></div>`;
}

function routeRow({ identity, priority, numberPattern, pstnUsages, onlinePstnGatewayList }: VoiceRoute): string[] {
  // The cells must follow the order of routeHeaders. Priority is compared with undefined because 0
  // is a real priority and would fail a truthiness test; an empty number pattern, in contrast,
  // does get the dash.
  return [
    breakable(identity),
    priority === undefined ? dash(priority) : `<span class="prio">${h(priority)}</span>`,
    numberPattern ? code(numberPattern) : dash(numberPattern),
    breakable(pstnUsages.join(', ')),
    breakable(onlinePstnGatewayList.join(', ')),
  ];
}

function policyRow({ identity, pstnUsages, assignedUserCount }: VoiceRoutingPolicy, usersKnown: boolean): string[] {
  // The count shows as a dash when the users could not be collected, since a number drawn from
  // missing users would look like a fact.
  return [
    breakable(withoutTag(identity)),
    breakable(pstnUsages.join(', ')),
    `<b>${usersKnown ? countText(assignedUserCount) : '—'}</b>`,
  ];
}

function usageRow({ identity, linkedRoutes }: PstnUsage): string[] {
  return [breakable(identity), dash(linkedRoutes)];
}

function dialPlanCard({ identity, simpleName, normalizationRules: rules }: TenantDialPlan): string {
  const t = R().dr;
  // The simple name wins when it is filled in. An empty one falls back to the identity without its
  // prefix, so "Tag:Ghent" is titled Ghent.
  const title = `<h3>${breakable(simpleName || withoutTag(identity))}</h3><div class="entity-sub">${h(t.normRules(rules.length))}</div>`;
  return `<div class="entity compact">
<div class="entity-head"><div class="entity-icon dp">${icon('hash')}</div><div class="entity-title">${title}</div></div>
${rules.length > 0 ? `<table class="rules-tbl">${rules.map(ruleRow).join('')}</table>` : emptyNote(t.noRules)}</div>`;
}

function ruleRow({ name, pattern, translation }: NormalizationRule): string {
  // Name, pattern and translation come from the tenant, so each passes through breakable or code,
  // which also keep a long pattern from forcing the table wide.
  return `<tr><td>${breakable(name)}</td><td>${code(pattern)}</td><td class="rule-arrow">${icon('arrow')}</td><td>${code(translation)}</td></tr>`;
}
