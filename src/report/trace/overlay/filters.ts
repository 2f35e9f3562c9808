/*
 * Narrows the items of one report section while the reader types or presses flag buttons. Both
 * kinds of input end in one `apply` pass, which toggles the items first and the group heads after
 * them, because a head's visibility is read from the classes the pass has just set. The query
 * stays in the input, while the pressed flags live in a set that belongs to the bar.
 */
import { fmt } from '../../../models/trace/texts';
import type { TracePage } from './tracePage';

/** Lets a filter bar hide the cards or circuit rows of its section that do not match. */
export function bindFilterBar(page: TracePage, bar: HTMLElement): void {
  const scope = bar.closest('section') ?? bar.parentElement;
  const input = bar.querySelector('input');
  if (!scope || !input || !bar.dataset.items) return;
  // Items and heads are collected once at binding, so rows added to the section later are not
  // filtered.
  const items = [...scope.querySelectorAll<HTMLElement>(bar.dataset.items)];
  const groupHeads = [...scope.querySelectorAll('.rc-group')];
  const emptyNote = bar.nextElementSibling?.matches('.tx-fempty') ? bar.nextElementSibling : undefined;
  // A flag is named after the data attribute that an item must carry.
  const flags = new Set<string>();

  const apply = () => {
    const query = input.value.trim();
    const matchesQuery = matcherFor(page, query);
    // A flag needs a non-empty attribute value, since an empty string counts as false here.
    const shown = new Set(items.filter((item) => matchesQuery(item) && [...flags].every((flag) => item.dataset[flag])));
    for (const item of items) item.classList.toggle('tx-hide', !shown.has(item));
    for (const head of groupHeads) head.classList.toggle('tx-hide', !hasShownRow(head));

    const filtering = query !== '' || flags.size > 0;
    const counter = filtering ? fmt(page.t.shown, { n: shown.size, total: items.length }) : '';
    bar.querySelector('.tx-fcount')?.replaceChildren(counter);
    emptyNote?.toggleAttribute('hidden', !filtering || shown.size > 0);
  };

  input.addEventListener('input', apply);
  input.addEventListener('keydown', (event) => {
    // Escape is consumed while there is text to clear; on an empty input it travels on to outer
    // handlers.
    if (event.key !== 'Escape' || !input.value) return;
    event.stopPropagation();
    input.value = '';
    apply();
  });
  for (const button of bar.querySelectorAll<HTMLElement>('[data-flag]')) {
    const flag = button.dataset.flag ?? '';
    button.addEventListener('click', () => {
      // `delete` returns false when the flag was not set, which turns the click into a toggle.
      if (!flags.delete(flag)) flags.add(flag);
      button.setAttribute('aria-pressed', String(flags.has(flag)));
      apply();
    });
  }
}

function matcherFor({ engine }: TracePage, query: string): (item: HTMLElement) => boolean {
  const number = engine.queryDigits(query);
  // A query that yields digits is compared with `data-d` alone; otherwise the words may occur in
  // `data-q` in any order.
  if (number) return ({ dataset: { d = '' } }) => d.includes(number);
  const words = engine.fold(query).split(/\s+/);
  return ({ dataset: { q = '' } }) => words.every((word) => q.includes(word));
}

function hasShownRow(groupHead: Element): boolean {
  for (let row = groupHead.nextElementSibling; row && !row.matches('.rc-group'); row = row.nextElementSibling) {
    if (row.matches('[data-q]:not(.tx-hide)')) return true;
  }
  return false;
}
