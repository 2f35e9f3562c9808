/** The form in which headers are compared: equal keys are the same column. */
export function headerKey(header: string): string {
  return header
    .normalize('NFKC')
    .toLowerCase()
    .replace(/[\s_]+/g, ' ')
    .replace(/ ?([()/]) ?/g, '$1')
    .trim();
}
