/*
 * Renders a report with tables long enough to get the `long` class, and checks that each has one
 * share per column and that its shares add up to 100.
 */
import { expect, test } from 'vitest';
import { captures } from '../../../tests/support/fragments';
import { account, phoneNumber, snapshot, user } from '../../../tests/support/records';
import { generateReportHtml } from '../assemble';
import { LONG_TABLES_CSS } from './longTables';

const ROWS = 201;
const html = generateReportHtml(
  snapshot({
    users: Array(ROWS).fill(user()),
    resourceAccounts: Array(ROWS).fill(account()),
    phoneNumbers: Array(ROWS).fill(phoneNumber()),
  }),
);

test.each(['tbl-users', 'tbl-ra', 'tbl-pn'])('the columns of a long %s share its whole width', (id) => {
  const [head] = captures(html, new RegExp(`<table class="data long" id="${id}"><thead>(.*?)</thead>`, 'g'));
  // Reads whole percentages only: a share of 26.5 would count as 26 and spoil the sum.
  const shares = captures(LONG_TABLES_CSS, new RegExp(`#${id} .* --w: (\\d+)`, 'g')).map(Number);
  expect(shares).toHaveLength(captures(head ?? '', /(<th>)/g).length);
  expect(shares.reduce((sum, share) => sum + share)).toBe(100);
});
