/*
 * Builds the banner at the top of the report on screen: logo, customer, tenant, date, product
 * version and the ring with the health score. Reservations about the data follow as warning
 * badges.
 */
import { checksScore, scoreRing } from '../../markup/blocks/score';
import { h } from '../../markup/escape';
import { fmtDateTime, R } from '../../markup/language';
import type { Snapshot } from '../../snapshot/record';
import { renderLogoHtml } from '../theme/logo';
import { DOT, PRODUCT_AND_VERSION, reservations } from './identification';

/** On screen, what the cover is in print. */
export function renderHeader(snapshot: Snapshot, logoDataUrl?: string, isDemo?: boolean): string {
  const t = R();
  // Shows the domain and the id together when both are known, where the cover shows just one. With
  // neither, a general text takes their place.
  const tenant = [snapshot.tenantDomain, snapshot.tenantId].filter(Boolean).join(' · ') || t.signedInTenant;
  const meta = [tenant, fmtDateTime(snapshot.createdAt), PRODUCT_AND_VERSION].map((item) => `<span>${h(item)}</span>`);
  // These come after the joined items without a dot between them, unlike on the cover.
  const badges = reservations(snapshot, isDemo).map((text) => `<span class="badge warn">${h(text)}</span>`);
  return `<header class="hero screen-only">
<div class="hero-main">${renderLogoHtml(logoDataUrl)}<div class="hero-text">
<div class="hero-kicker">${h(t.kicker)}</div>
<h1>${h(snapshot.customerName)}</h1>
<div class="hero-meta">${meta.join(DOT)}${badges.join('')}</div>
</div></div>
<div class="hero-score">${scoreRing(checksScore(snapshot.healthChecks), 84, 8, true)}<span>${h(t.health)}</span></div>
</header>`;
}
