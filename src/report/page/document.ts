import { h } from '../../markup/escape';
import { fontFace, REPORT_CSS } from '../styles/stylesheet';

export interface DocumentParts {
  readonly htmlLang: string;
  readonly title: string;
  /** Follow the fonts and the report's style sheet. The theme belongs last, so that its colours win. */
  readonly styles: readonly string[];
  readonly bodyHtml: string;
}

/** A whole page that needs no other file. */
export function htmlDocument({ htmlLang, title, styles, bodyHtml }: DocumentParts): string {
  return `<!DOCTYPE html>
<html lang="${h(htmlLang)}">
<head>
<meta charset="UTF-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${h(title)}</title>
<style>
${[fontFace, REPORT_CSS, ...styles].join('\n')}
</style>
</head>
<body>
${bodyHtml}
</body>
</html>
`;
}
