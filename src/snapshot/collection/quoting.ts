/** The inside of a single-quoted PowerShell literal. PowerShell also ends such a literal at a typographic quote. */
export function escapePs(text: string): string {
  return text.replace(/['\u2018-\u201b]/g, '$&$&');
}
