import { execFileSync } from 'node:child_process';

/** The text of each page, with every run of white space as one blank. */
export function pdfPages(file: string): string[] {
  const text = execFileSync('pdftotext', ['-layout', '-enc', 'UTF-8', file, '-'], { encoding: 'utf8' });
  return text
    .split('\f')
    .slice(0, -1)
    .map((page) => page.replace(/\s+/g, ' ').trim());
}

/** The name of the first page's paper, such as "A4" or "letter". */
export function pdfPaper(file: string): string | undefined {
  return /^Page size:.*\((.+)\)$/m.exec(execFileSync('pdfinfo', [file], { encoding: 'utf8' }))?.[1];
}
