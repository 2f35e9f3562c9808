export function findTable(id: string): HTMLTableElement | undefined {
  const element = document.getElementById(id);
  return element instanceof HTMLTableElement ? element : undefined;
}

export function bodyRows(table: HTMLTableElement): HTMLTableRowElement[] {
  return [...table.tBodies].flatMap((body) => [...body.rows]);
}

/** Tells each group of a long table how many rows it shows, from which its height follows until it is drawn. */
export function countShownRows(table: HTMLTableElement): void {
  for (const body of [...table.tBodies]) {
    const shown = String([...body.rows].filter((row) => !row.hidden).length);
    const before = body.style.getPropertyValue('--rows');
    if (shown === before) continue;
    const current = before ? renewed(body) : body;
    current.style.setProperty('--rows', shown);
  }
}

/** Once drawn, a group keeps its height while it is out of sight, whatever a filter then hides. A new element has none. */
function renewed(body: HTMLTableSectionElement): HTMLTableSectionElement {
  const fresh = document.createElement('tbody');
  fresh.append(...body.rows);
  body.replaceWith(fresh);
  return fresh;
}

/**
 * The text of a row or cell in lower case, with a line break around each cell and second line.
 * Unlike `innerText` it needs no layout, and is the same while a filter hides the row.
 */
export function shownText(element: Element): string {
  return textOf(element).trim().toLowerCase();
}

function textOf(node: Node): string {
  if (!(node instanceof Element)) return node.textContent ?? '';
  let text = '';
  for (let child = node.firstChild; child; child = child.nextSibling) text += textOf(child);
  return node.matches('td, div, br, .sub') ? `\n${text}\n` : text;
}
