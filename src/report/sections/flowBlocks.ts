import { h } from '../../markup/escape';
import { breakable } from '../../markup/lineBreaks';
import { maskedNote } from './queues/destinations';

// What the call circuit and an attendant's own diagram draw alike.

export function keyBadge(key: string): string {
  return key === 'auto' ? '<span class="key auto">↻</span>' : `<span class="key">${h(key)}</span>`;
}

/** The lines of a block. Label and second line come masked; a queue's note is masked here. */
export function blockLines(label: string, sub?: string, note?: string): string {
  return [
    `<b>${breakable(label)}</b>`,
    sub && `<small>${breakable(sub)}</small>`,
    note && `<small class="note">${breakable(maskedNote(note))}</small>`,
  ].join('');
}
