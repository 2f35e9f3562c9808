/*
 * Joins the style sheets, imported as raw text, into one string of CSS. Shared rules come first,
 * then those of the page frame, then those of the sections. At equal specificity the later rule
 * wins, so the order of the lists is part of the styling. The font faces are passed on separately
 * and are not in `REPORT_CSS`.
 */
import attendants from './attendants.css?raw';
import circuit from './circuit.css?raw';
import findings from './findings.css?raw';
import flowBlocks from './flowBlocks.css?raw';
import flowDiagram from './flowDiagram.css?raw';
import inventory from './inventory.css?raw';
import legend from './legend.css?raw';
import { LONG_TABLES_CSS } from './longTables';
import cover from './page/cover.css?raw';
import hero from './page/hero.css?raw';
import shell from './page/shell.css?raw';
import toc from './page/toc.css?raw';
import people from './people.css?raw';
import queues from './queues.css?raw';
import routing from './routing.css?raw';
import badges from './shared/badges.css?raw';
import base from './shared/base.css?raw';
import callouts from './shared/callouts.css?raw';
import cards from './shared/cards.css?raw';
import entities from './shared/entities.css?raw';
import headings from './shared/headings.css?raw';
import tables from './shared/tables.css?raw';
import tokens from './shared/tokens.css?raw';
import summary from './summary.css?raw';
import weekCalendar from './weekCalendar.css?raw';

export { fontFace } from './fonts';

/**
 * The column rules stand after `tables`, so that they win over its general rules at equal
 * specificity.
 */
const SHARED = [tokens, base, headings, cards, tables, LONG_TABLES_CSS, badges, callouts, entities];
const PAGE = [shell, hero, cover, toc];
const SECTIONS = [
  summary,
  flowBlocks,
  circuit,
  legend,
  weekCalendar,
  attendants,
  flowDiagram,
  queues,
  people,
  routing,
  inventory,
  findings,
];

/** For the report and the comparison page. Each file holds its subject's rules for screen and for print. */
export const REPORT_CSS: string = [...SHARED, ...PAGE, ...SECTIONS].join('\n');
