/*
 * Assembles the chapter about one imported SBC configuration. `sbcSectionHtml` joins the blocks of
 * the neighbouring modules into the body; `renderSbc` wraps that in a report section with title,
 * file facts and styles. The overview page uses the same body and facts, so a change here shows in
 * both.
 */
import type { Lang } from '../../core/languages';
import { sectionHead } from '../../markup/blocks/sections';
import { labelled } from '../../markup/language';
import { numberRules } from '../../sbc/peers/numberRules';
import { sbcPeers } from '../../sbc/peers/peers';
import type { SbcImport } from '../../sbc/record';
import css from './chapter.css?raw';
import { findingsBlock, interfacesBlock, kpis, tablesBlock } from './inventory';
import type { SbcChapterOptions, SbcReportInput } from './options';
import { bold, esc, note } from './parts';
import { peersBlock } from './peers';
import { numbersBlock, routingBlock } from './rules';
import { teamsBlock } from './teams';
import { TOC_DESC, TXT } from './texts';

export const SBCX_CSS: string = css;

export function sbcTitle(lang: Lang): string {
  return TXT[lang].title;
}

export function sbcTocDesc(lang: Lang): string {
  return TOC_DESC[lang];
}

/** The chapter as a section of the customer's report. */
export function renderSbc({ result, alignment }: SbcReportInput, lang: Lang, isDemo?: boolean): string {
  // The styles travel inside the section, so the report needs nothing else for this chapter, and
  // removing the section removes them too.
  return `<section id="sbc" class="sec"><style>${SBCX_CSS}</style>
${sectionHead(sbcTitle(lang), sbcTocDesc(lang))}
<div class="sbcx">${sbcMetaHtml(result, lang)}</div>
${sbcSectionHtml(result, lang, { alignment, isDemo })}
</section>`;
}

export function sbcMetaHtml(result: SbcImport, lang: Lang): string {
  return `<p class="sx-d">${fileFacts(result, lang).join(' · ')}</p>`;
}

/** File name, software version and device, each as a `fact`. */
export function fileFacts({ file, softwareVersion, board }: SbcImport, lang: Lang): string[] {
  const t = TXT[lang];
  // `||` also catches an empty version or device, which then reads as not in the file.
  return [
    fact(t.file, file.fileName, lang),
    fact(t.firmware, softwareVersion || t.notInFile, lang),
    fact(t.board, board || t.notInFile, lang),
  ];
}

/**
 * Takes plain text for both and returns HTML, so callers must not escape the result again.
 */
export function fact(label: string, value: string, lang: Lang): string {
  return labelled(esc(label), bold(value), lang);
}

/** The body that the report and the overview page share. It needs `SBCX_CSS`, and no script. */
export function sbcSectionHtml(result: SbcImport, lang: Lang, { alignment, isDemo }: SbcChapterOptions = {}): string {
  const t = TXT[lang];
  // Derived once, so that the tile with the number of connections agrees with the table below it.
  const peers = sbcPeers(result);
  // The order here is the order on the page. A block that does not apply is `undefined` or an
  // empty string, and the filter below drops it without leaving a blank line.
  const blocks = [
    kpis(result, peers.length, t, lang),
    alignment && teamsBlock(alignment, result, lang, isDemo),
    peersBlock(peers, t),
    routingBlock(result, t),
    numbersBlock(numberRules(result), t),
    interfacesBlock(result, t),
    tablesBlock(result, t),
    findingsBlock(result, lang),
    note(t.disclaimer),
  ];
  return `<div class="sbcx">${blocks.filter(Boolean).join('\n')}</div>`;
}
