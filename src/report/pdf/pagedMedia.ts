import { APP_AUTHOR } from '../../core/constants';
import { cleanPreparedBy, type PageSize, type PdfPrintOptions } from '../../core/settings/reportOptions';
import { entryOf } from '../../core/values';
import { R } from '../../markup/language';

/** The cover takes its height from this. */
export const PAGE_HEIGHT: Readonly<Record<PageSize, string>> = { A4: '297mm', Letter: '279.4mm', Legal: '355.6mm' };

const FALLBACK_INK = '#2c4fd8';
const QUIET = 'color: #9a9ca2;';
const CORNERS = ['top-left', 'top-right', 'bottom-left', 'bottom-right'] as const;

/** Paper, margins and the running header and footer: what printing adds to the report's own style sheet. */
export function pagedMediaCss(options: PdfPrintOptions, ink: string): string {
  const size = entryOf(PAGE_HEIGHT, options.pageSize) ? options.pageSize : 'A4';
  const texts = R(options.reportLanguage ?? 'nl');
  const strong = `font-weight: 700; color: ${ink};`;
  const byline = [cleanPreparedBy(options.preparedBy ?? APP_AUTHOR), texts.confidential].filter(Boolean).join('  ·  ');
  const header = [
    marginBox('top-left', cssString(options.customerName), strong),
    marginBox('top-right', cssString(texts.pdf.header(options.date)), QUIET),
  ];
  const footer = [
    marginBox('bottom-left', cssString(byline), QUIET),
    marginBox('bottom-right', 'counter(page) " / " counter(pages)', strong),
  ];
  return [
    `@page { size: ${size}; margin: 17mm 14mm 16mm;`,
    ...(options.includeHeader ? header : []),
    ...(options.includeFooter ? footer : []),
    '}',
    `@page cover { margin: 0; ${CORNERS.map((corner) => `@${corner} { content: none; }`).join(' ')} }`,
    `:root { --page-h: ${PAGE_HEIGHT[size]}; }`,
    ...(options.quality === 'standard' ? ['.wrap, .toc { zoom: 0.94; }'] : []),
  ].join('\n');
}

/** A form feed ends a CSS string as a line break does. */
export function cssString(value: string): string {
  return `"${value.replace(/[\\"]/g, '\\$&').replace(/[\r\n\f]+/g, ' ')}"`;
}

/** A colour that was read from a page, without anything that could end a declaration. */
export function usableInk(value: string): string {
  return value.trim().replace(/[^#\w(),.% -]/g, '') || FALLBACK_INK;
}

function marginBox(corner: (typeof CORNERS)[number], content: string, look: string): string {
  const font = 'font-family: Onest, "Segoe UI", sans-serif; font-size: 7.5pt; white-space: pre-wrap;';
  const place = corner.startsWith('top')
    ? 'vertical-align: bottom; padding-bottom: 5mm;'
    : 'vertical-align: top; padding-top: 5mm;';
  return `  @${corner} { content: ${content}; ${font} ${look} ${place} }`;
}
