export function findTable(id: string): HTMLTableElement | undefined {
  const element = document.getElementById(id);
  return element instanceof HTMLTableElement ? element : undefined;
}

export function bodyRows(table: HTMLTableElement): HTMLTableRowElement[] {
  return [...(table.tBodies[0]?.rows ?? [])];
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
