/*
 * Builds the section on resource accounts: figures, a search field, a note naming the accounts
 * without a number, and a table. A failed collector of the accounts replaces all of these with its
 * error. Before anything is drawn, the accounts without a link are divided into those that are
 * surely loose and those whose link may be absent because another collector failed. That division
 * steers both the figures and the association cell of each row.
 */
import { missingNote, newBadge, stat, unavailable } from '../../../markup/blocks/sections';
import { dataTable } from '../../../markup/blocks/tables';
import { dash, upn } from '../../../markup/blocks/values';
import { h } from '../../../markup/escape';
import { R, RL } from '../../../markup/language';
import { breakable } from '../../../markup/lineBreaks';
import { phone } from '../../../markup/masking';
import { isAssociated, isUnlinked } from '../../../snapshot/accountLinks';
import { codeText } from '../../../snapshot/codeText';
import { collectorMissingForLink } from '../../../snapshot/failedCollector';
import type { ResourceAccount, Snapshot } from '../../../snapshot/record';
import { SECTION_IDS } from '../../anchors';
import { attentionStat, badge, countOf, headOf, section, stats, toolbar } from '../parts';

export function renderResourceAccounts(snapshot: Snapshot, newIds: ReadonlySet<string>): string {
  const { resourceAccounts: accounts, errors } = snapshot;
  const body = errors.resourceAccounts
    ? [unavailable(RL().sections.resourceAccounts, errors.resourceAccounts)]
    : accountBlocks(snapshot, newIds);
  const count = countOf(accounts, errors.resourceAccounts);
  return section(SECTION_IDS.resourceAccounts, [headOf('resourceAccounts', count), ...body]);
}

function accountBlocks(snapshot: Snapshot, newIds: ReadonlySet<string>): string[] {
  const t = R().ra;
  const { resourceAccounts: accounts } = snapshot;
  const unlinked = accounts.filter(isUnlinked);
  // Holds the account objects themselves, so the lookup for each row works by reference and needs
  // the same objects as in the list.
  const unknown = new Set(unlinked.filter((account) => collectorMissingForLink(account, snapshot)));
  // A count above 0 stands as it is, but 0 turns into a dash as soon as one link is unknown, since
  // that account might be of this very type.
  const leadingTo = (type: ResourceAccount['associatedType']) =>
    accounts.filter((account) => account.associatedType === type).length || (unknown.size > 0 ? '—' : 0);
  const withoutNumber = accounts.filter((account) => !account.phoneNumber).map((account) => account.displayName);
  const rows = accounts.map((account) => accountRow(account, newIds, !unknown.has(account)));
  // One unknown link is enough to withhold the number of loose accounts: undefined shows as a dash
  // and without the warning tone.
  return [
    stats([
      stat(accounts.length, t.total),
      stat(leadingTo('AutoAttendant'), t.aa),
      stat(leadingTo('CallQueue'), t.cq),
      attentionStat(unknown.size > 0 ? undefined : unlinked.length, t.notLinked),
      attentionStat(withoutNumber.length, t.noNumber),
    ]),
    toolbar('q-ra', t.search),
    missingNote(withoutNumber, t.missing),
    dataTable('tbl-ra', t.headers, rows),
  ];
}

function accountRow(account: ResourceAccount, newIds: ReadonlySet<string>, linkKnown: boolean): string[] {
  const { displayName, userPrincipalName, phoneNumber } = account;
  // An empty principal name falls back on the identity, which is why this uses || and not ??; the
  // ids of new accounts must be formed in the same way.
  return [
    breakable(displayName) + newBadge(newIds.has(userPrincipalName || account.identity)),
    upn(userPrincipalName),
    phoneNumber ? `<span class="num">${h(phone(phoneNumber))}</span>` : badge('warn', R().ra.noNumberBadge),
    linkKnown ? associationCell(account) : dash(undefined),
    dash(account.licenseStatus || codeText(account.applicationType, RL())),
  ];
}

/**
 * Being unlinked is tested first, so that answer wins over the dash. The dash is left for an
 * account that is neither loose nor associated, such as one that another application answers.
 */
function associationCell(account: ResourceAccount): string {
  if (isUnlinked(account)) return `<span class="nil">${h(R().ra.notLinked)}</span>`;
  if (!isAssociated(account)) return dash(undefined);
  const kind = codeText(account.associatedType, RL());
  return `<span class="link-cell"><b>${breakable(account.associatedName || '—')}</b> ${badge('neutral', kind)}</span>`;
}
