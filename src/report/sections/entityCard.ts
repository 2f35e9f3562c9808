import { newBadge } from '../../markup/blocks/sections';
import { h } from '../../markup/escape';
import { icon } from '../../markup/icons';
import { phone } from '../../markup/masking';
import { type CallTarget, targetRef } from '../../models/refs';
import type { AutoAttendant, CallQueue, ResourceAccountRef } from '../../snapshot/record';
import { traceAttrs, traceButton } from '../trace/hooks';

interface EntityHead {
  readonly kind: CallTarget['kind'];
  readonly isNew: boolean;
  /** The empty ones are left out. */
  readonly facts: readonly (string | undefined)[];
  /** Stands in the place of the numbers when there is no resource account. */
  readonly noAccountHtml: string;
}

const MONOGRAM = {
  aa: '<span class="entity-icon">AA</span>',
  cq: '<span class="entity-icon cq">CQ</span>',
};

/** The card of an attendant or queue, which the page can filter and trace. */
export function entityCard(entity: AutoAttendant | CallQueue, head: EntityHead, bodyHtml: string): string {
  const { kind, isNew, facts, noAccountHtml } = head;
  const ref = targetRef({ kind, id: entity.identity });
  const subtitle = facts.filter(Boolean).join(' · ');
  const tags = entity.resourceAccounts.map(accountChip).join('') || noAccountHtml;
  return [
    `<article class="entity ${kind}-card"${traceAttrs(ref)}><div class="entity-head">${MONOGRAM[kind]}`,
    `<div class="entity-title"><h3>${h(entity.name)}${newBadge(isNew)}</h3>`,
    subtitle && `<div class="entity-sub">${h(subtitle)}</div>`,
    `</div><div class="entity-tags">${tags}${traceButton(ref)}</div></div>${bodyHtml}</article>`,
  ].join('');
}

function accountChip({ name, phoneNumber }: ResourceAccountRef): string {
  return `<span class="chip phone">${icon('phone')}${h(phoneNumber ? phone(phoneNumber) : name)}</span>`;
}
