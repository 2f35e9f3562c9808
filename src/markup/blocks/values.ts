import { displayStr } from '../../snapshot/parsing/readers';
import { h } from '../escape';
import { R } from '../language';
import { breakable } from '../lineBreaks';
import { email, isMasking, phone } from '../masking';

const NIL = '<span class="nil">—</span>';

/** The columns of addresses are wide, and a name and a domain read best whole. */
const ADDRESS_ROOM = 24;

export function dash(value: unknown): string {
  return breakable(displayStr(value)) || NIL;
}

/** One pair of a run that the caller wraps in a `div.kv`. */
export function kv(label: string, value: unknown): string {
  return kvHtml(label, dash(value));
}

export function kvHtml(label: string, html: string): string {
  return `<div class="l">${h(label)}</div><div class="v">${html || NIL}</div>`;
}

export function yesNo(value: unknown): string {
  if (value === undefined || value === null) return '—';
  return h(value ? R().yes : R().no);
}

export function upn(value?: string): string {
  return `<span class="upn">${breakable(email(value), ADDRESS_ROOM)}</span>`;
}

/** A masked report leaves the extension out: it mostly repeats the hidden digits. */
export function lineUri(value?: string): string {
  if (!value) return NIL;
  const [number, ...parameters] = value.split(';');
  const extension = parameters.find((parameter) => /^ext=/i.test(parameter))?.slice('ext='.length);
  const html = `<span class="num">${h(phone(number))}</span>`;
  return extension && !isMasking() ? `${html} <span class="ext">ext ${h(extension)}</span>` : html;
}
