import rules from './shared/longTables.css?raw';

/** In percent, for the tables that can hold thousands of rows; the columns of any other share the width equally. */
const COLUMN_SHARES = {
  'tbl-users': [30, 15, 14, 14, 11, 16],
  'tbl-ra': [23, 27, 15, 23, 12],
  'tbl-pn': [20, 18, 27, 22, 13],
};

const columnRules = Object.entries(COLUMN_SHARES).flatMap(([id, shares]) =>
  shares.map((share, index) => `#${id}.long :is(th, td):nth-child(${index + 1}) { --w: ${share} }`),
);

export const LONG_TABLES_CSS: string = [rules, ...columnRules].join('\n');
