import { bindOpeners, bindOverlay } from './events';
import { bindFilterBar } from './filters';
import { createOverlay } from './overlay';
import { findParts } from './parts';
import { readTracePage } from './tracePage';

// Never imported as a module: `shell.ts` writes it into the report as script text.
const page = readTracePage();
if (page) {
  const parts = findParts();
  if (parts) {
    const overlay = createOverlay(page, parts);
    bindOverlay(page, parts, overlay);
    bindOpeners(parts, overlay);
  }
  for (const bar of document.querySelectorAll<HTMLElement>('.tx-filter')) bindFilterBar(page, bar);
}
