/** Power BI puts an apostrophe before a value that a spreadsheet would take for a formula. */
export function unescapePowerBi(cell: string): { readonly text: string; readonly changed: boolean } {
  const changed = cell[0] === "'" && /^.[=@+-]/.test(cell);
  return { text: changed ? cell.slice(1) : cell, changed };
}
