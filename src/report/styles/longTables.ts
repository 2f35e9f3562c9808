import rules from './shared/longTables.css?raw';

/** In percent, by the longest words of three languages; the columns of any other table share the width equally. */
const COLUMN_SHARES = {
  '#tbl-users': [27, 15, 13, 14, 15, 16],
  '#tbl-ra': [22, 26, 18, 22, 12],
  '#tbl-pn': [20, 18, 27, 22, 13],
  '.cj-failures': [26.5, 20, 6.5, 13, 20, 14],
  // On paper a date, an international number and the longest usual name of a department just fit.
  '.cj-journeys': [8.9, 11.2, 11.2, 11, 13.7, 10.9, 11.2, 7.7, 10.1, 4.1],
};

const columnRules = Object.entries(COLUMN_SHARES).flatMap(([table, shares]) =>
  shares.map((share, index) => `${table} :is(th, td):nth-child(${index + 1}) { --w: ${share} }`),
);

export const LONG_TABLES_CSS: string = [rules, ...columnRules].join('\n');
