/*
 * Copies a text and shows the result on the button for a moment. The clipboard API is tried first,
 * then a selection in a temporary text area.
 */
import type { TraceTexts } from '../../../models/trace/texts';

const FEEDBACK_MS = 1600;

export async function copyWithFeedback(text: string, button: HTMLElement, t: TraceTexts): Promise<void> {
  const show = (done: boolean) => {
    button.classList.toggle('done', done);
    button.querySelector('span')?.replaceChildren(done ? t.copied : t.copy);
  };
  // After a failed copy the button keeps its text, so it never claims success.
  if (!(await copy(text))) return;
  show(true);
  setTimeout(() => show(false), FEEDBACK_MS);
}

async function copy(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    // The clipboard is missing on plain http and refused in a sandboxed frame.
    return copyBySelection(text);
  }
}

function copyBySelection(text: string): boolean {
  // Selecting the text area can take the focus, so the old place is kept and restored at the end.
  const focused = document.activeElement;
  const area = document.createElement('textarea');
  area.value = text;
  area.style.cssText = 'position:fixed;top:0;opacity:0';
  document.body.append(area);
  area.select();
  try {
    return document.execCommand('copy');
  } catch {
    return false;
  } finally {
    area.remove();
    if (focused instanceof HTMLElement) focused.focus();
  }
}
