/*
 * Builds the closing block of the report, with the product, the snapshot's date and a
 * confidentiality line.
 */
import { h } from '../../markup/escape';
import { icon } from '../../markup/icons';
import { fmtDateTime, R } from '../../markup/language';
import type { Snapshot } from '../../snapshot/record';
import { PRODUCT_AND_VERSION } from './identification';

export function renderFooter(snapshot: Snapshot, preparedBy = ''): string {
  const t = R().footer;
  // Joined as plain text and escaped once below, so the translations must return text, not HTML.
  // Without a name, just the confidentiality part remains.
  const signature = (preparedBy ? t.preparedBy(preparedBy) : '') + t.confidentialFor(snapshot.customerName);
  return `<footer class="footer"><span class="footer-mark">${icon('info')}</span><div>
<strong>${h(t.title)}</strong>
<p>${h(t.generated(PRODUCT_AND_VERSION, fmtDateTime(snapshot.createdAt)))}</p>
<p class="footer-sig">${h(signature)}</p>
</div></footer>`;
}
