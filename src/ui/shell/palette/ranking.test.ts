/*
 * Checks which commands the palette shows, in what order, and how the recent ones are stored. The
 * tests build real commands in English and pass them through the ranking, as the palette does.
 */
import { expect, it } from 'vitest';
import { historyEntry } from '../../../../tests/support/stores/historyEntry';
import { useUiPage } from '../../../../tests/support/uiPage';
import type { HistoryEntry } from '../../../core/history/record';
import type { CustomerProfile } from '../../../core/profiles/record';
import { build } from '../language/dictionary';
import { paletteCommands } from './commands';
import { score, shownCommands } from './ranking';
import { pushRecent, readRecent } from './recent';

const { storage } = useUiPage();

const customer = (id: string, name: string, fields?: Partial<CustomerProfile>) =>
  ({ id, name, ...fields }) as CustomerProfile;
const report = (id: string, customerName: string, tenantDomain = '') =>
  historyEntry(id, 'exports', { customerName, tenantDomain });
const ANNA = customer('a', 'Anna Bakery', { tenantDomain: 'bread.example' });

/**
 * Reads the recent commands from storage at each call, so a test has to push them first. The group
 * goes into the result because one command may appear in two groups.
 */
function shown(query: string, history: HistoryEntry[] = [], profiles = [ANNA]): string[] {
  const t = build('en');
  const rows = shownCommands(paletteCommands(profiles, history, t), query, t.shell.palette.groups, readRecent());
  return rows.map(({ group, id }) => `${group} ${id}`);
}

// The deleted customer's command is dropped, and nav-set shows under both recent and nav. The
// letters stand for customers: report 1 is a second one for A and report 5 belongs to a fifth
// customer, so both are left out.
it('starts with recent commands that still exist, the main ones, and the newest report of four customers', () => {
  for (const id of ['open-logs', 'cust-deleted', 'nav-set']) pushRecent(id);
  const history = [...'AABCDE'].map((name, position) => report(`${position}`, name));
  expect(shown('  ', history)).toEqual([
    ...['recent nav-set', 'recent open-logs'],
    ...['nav nav-dash', 'nav nav-prof', 'nav nav-rep', 'nav nav-set'],
    ...['actions quick-export', 'actions new-profile', 'actions toggle-theme'],
    ...['latest open-0', 'latest open-2', 'latest open-3', 'latest open-4'],
  ]);
});

// One term found nowhere makes the whole score -1, even when another term matches. The group title
// is searched too, which is how "customers" counts.
it.each([
  [['start'], 30],
  [['exp', 'anna'], 36],
  [['kery'], 10],
  [['bread', 'customers'], 6],
  [['anna', 'butcher'], -1],
])('scores %j with %i', (terms, points) => {
  const command = paletteCommands([ANNA], [], build('en')).find(({ id }) => id === 'run-a');
  expect(command && score(command, 'Customers', terms)).toBe(points);
});

it.each([
  ['  EXP   Anna ', ['customers run-a']],
  ['bread', ['customers cust-a', 'customers run-a', 'reports open-r']],
  ['report', ['nav nav-rep', 'reports open-r']],
  ['edit', ['customers edit-a']],
])('finds %j, group by group', (query, rows) => {
  expect(shown(query, [report('r', 'Anna Bakery', 'bread.example')])).toEqual(rows);
});

// The command for the reports page also matches "report" in the test above but is missing here, so
// the cut to forty goes by score before the grouping. Reports that score alike keep their order.
// Number 60 is the sixty-first report and never becomes a command.
it('keeps the forty best matches, newest first, out of the sixty newest reports', () => {
  const history = Array.from({ length: 61 }, (_, position) => report(`${position}`, `Firm#${position}`));
  expect(shown('report', history)).toEqual(history.slice(0, 40).map(({ id }) => `reports open-${id}`));
  expect([shown('#59', history), shown('#60', history)]).toEqual([['reports open-59'], []]);
});

// After the first "f" the list is full and "a" has dropped out. The second "d" only moves to the
// front, so "b" stays.
it('remembers five commands, each once', () => {
  for (const id of 'abcdefd') pushRecent(id);
  expect(storage.get('qua.recentCommands')).toBe('["d","f","e","c","b"]');
});

// The three cases are broken JSON, valid JSON that is no list, and a list without any text in it.
it.each(['{', '{"a":1}', '[1,null]'])('takes %s for no recent commands', (stored) => {
  storage.set('qua.recentCommands', stored);
  expect(readRecent()).toEqual([]);
});
