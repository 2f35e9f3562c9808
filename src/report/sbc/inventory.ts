/*
 * Renders the parts of the chapter that count and list what the file holds: the tiles at the top,
 * the network interfaces, all tables and the findings. Each function takes the import and returns
 * finished HTML, built from the pieces in `parts`.
 */
import type { Lang } from '../../core/languages';
import { countText } from '../../markup/language';
import { field, objectsOf } from '../../sbc/accessors';
import { FINDING_TEXT, issueText } from '../../sbc/findingTexts';
import type { SbcImport } from '../../sbc/record';
import { bold, cell, description, esc, faint, heading, mono, table } from './parts';
import { type ChapterTexts, TXT } from './texts';

/**
 * Same order as the cells in `interfacesBlock`; a column added to one must be added to the other.
 */
const INTERFACE_HEADS = ['Name', 'ApplicationTypes', 'IPAddress', 'Gateway', 'UnderlyingDevice'];

export function kpis({ counts }: SbcImport, peerCount: number, t: ChapterTexts, lang: Lang): string {
  const figures = [
    [t.connections, peerCount],
    [t.tables, `${counts.knownTables} / ${counts.tables}`],
    [t.rows, countText(counts.rows, lang)],
    [t.findings, counts.errors + counts.warnings],
    [t.masked, counts.masked],
  ] as const;
  // Errors and warnings are added up in one tile; notices are left out, as in `findingsBlock`.
  const tiles = figures.map(([label, value]) => `<div class="sx-kpi">${esc(label)}${bold(value)}</div>`);
  return `<div class="sx-kpis">${tiles.join('')}</div>`;
}

export function interfacesBlock(result: SbcImport, t: ChapterTexts): string {
  const rows = objectsOf(result, 'InterfaceTable').map((row) => [
    bold(row.name),
    cell(field(row, 'ApplicationTypes')),
    `${cell(field(row, 'IPAddress'))}/${esc(field(row, 'PrefixLength')?.text)}`,
    cell(field(row, 'Gateway')),
    cell(field(row, 'UnderlyingDevice')),
  ]);
  // The empty string makes `sbcSectionHtml` drop the block, heading included.
  return rows.length === 0 ? '' : heading(t.network, rows.length) + table('interfaces', INTERFACE_HEADS, rows);
}

export function tablesBlock({ tables }: SbcImport, t: ChapterTexts): string {
  const rows = tables.map(({ name, rowCount, known, startLine, endLine }) => [
    mono(name),
    esc(rowCount),
    faint(known ? t.known : t.unknown),
    faint(`${startLine}–${endLine}`),
  ]);
  // The column that tells whether a table is known has an empty head, which keeps heads and cells
  // aligned.
  return heading(t.allTables, rows.length) + table('tables', [t.tableCol, t.rows, '', t.line], rows);
}

export function findingsBlock({ issues }: SbcImport, lang: Lang): string {
  const t = TXT[lang];
  const texts = FINDING_TEXT[lang];
  // Filtered before counting, so the heading gives the number of rows listed. With notices alone
  // it shows 0, and the text for "none" replaces the table.
  const rows = issues
    .filter(({ level }) => level !== 'info')
    .map((issue) => [esc(texts.issues.levels[issue.level]), esc(issueText(texts, issue)), faint(issue.line)]);
  return (
    heading(t.issues, rows.length) + (rows.length > 0 ? table('findings', t.findingCols, rows) : description(t.none))
  );
}
