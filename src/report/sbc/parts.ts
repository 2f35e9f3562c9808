// The small pieces that every block of the chapter is made of. They take text, unless a name says HTML.
import { escapeHtml } from '../../markup/escape';
import { breakable } from '../../markup/lineBreaks';
import { ABSENT } from '../../sbc/alignment/checkValues';
import { MASK } from '../../sbc/reading/secrets';
import type { SbcField } from '../../sbc/record';

export const esc = escapeHtml;

/** A property's name reads best whole, below the cmdlet's noun. */
const PROPERTY_ROOM = 21;

export function mono(text: string): string {
  return `<span class="sx-m">${breakable(text)}</span>`;
}

export function faint(text: string | number | undefined): string {
  return `<span class="sx-f">${breakable(text, PROPERTY_ROOM)}</span>`;
}

export function bold(text: string | number): string {
  return `<b>${breakable(text)}</b>`;
}

/** With the blank that sets it off from its value; nothing without a label. */
export function enumLabel(label: string | undefined): string {
  return label ? ` <span class="sx-l">${esc(label)}</span>` : '';
}

/** One under the other, without those that do not apply. */
export function lines(...htmlParts: readonly (string | false | undefined)[]): string {
  return htmlParts.filter(Boolean).join('<br>');
}

export function cell(field: SbcField | undefined): string {
  if (field?.masked) return faint(MASK);
  if (field?.state === 'not-in-file') return faint('n/a');
  return field?.state === 'value' ? mono(field.text) + enumLabel(field.enumLabel) : faint(ABSENT);
}

export function heading(title: string, count?: number): string {
  return `<h2>${esc(title)}${count === undefined ? '' : ` <small>${count}</small>`}</h2>`;
}

export function description(text: string): string {
  return `<p class="sx-d">${esc(text)}</p>`;
}

export function note(text: string): string {
  return `<div class="sx-note">${esc(text)}</div>`;
}

/** `kind` lets the style sheet share out the width. */
export function table(kind: string, heads: readonly string[], htmlRows: readonly (readonly string[])[]): string {
  const head = heads.map((text) => `<th>${esc(text)}</th>`).join('');
  const body = htmlRows.map((cells) => `<tr>${cells.map((html) => `<td>${html}</td>`).join('')}</tr>`).join('\n');
  const inner = `${head && `<thead><tr>${head}</tr></thead>`}<tbody>${body}</tbody>`;
  return `<div class="sx-wide"><table class="sx-${kind}">${inner}</table></div>`;
}
