/*
 * Chooses and orders the rows of the command palette. A query without words gives recent commands,
 * navigation, a few actions and some reports; otherwise the commands are scored term by term, cut
 * to a limit and put into group order. Commands shown under another group are copies, so the
 * caller's list stays as it was.
 */
import { indexBy } from '../../../core/collections';
import { sum } from '../../../core/numbers';
import { norm } from '../../../core/text';
import type { PaletteCommand, PaletteGroup } from './commands';

export const GROUP_ORDER: readonly PaletteGroup[] = ['recent', 'nav', 'actions', 'customers', 'latest', 'reports'];

const STARTING_ACTIONS = ['quick-export', 'new-profile', 'toggle-theme'];
const LATEST_LIMIT = 4;
const RESULT_LIMIT = 40;

type Headings = Readonly<Record<PaletteGroup, string>>;

/** The rows of the palette; those of one group stand together. */
export function shownCommands(
  commands: readonly PaletteCommand[],
  query: string,
  headings: Headings,
  recentIds: readonly string[],
): PaletteCommand[] {
  const words = norm(query);
  return words ? matches(commands, words.split(/\s+/), headings) : startingList(commands, recentIds);
}

function startingList(commands: readonly PaletteCommand[], recentIds: readonly string[]): PaletteCommand[] {
  // Follows the order of recentIds and skips an id without a command. A nav command keeps its own
  // row too, so an id can occur twice.
  const recent = recentIds.flatMap((recentId) => commands.find(({ id }) => id === recentId) ?? []);
  const reports = commands.filter(({ group }) => group === 'reports');
  const latest = [...indexBy(reports, ({ label }) => label).values()].slice(0, LATEST_LIMIT);
  return [
    ...recent.map((command) => ({ ...command, group: 'recent' as const })),
    ...commands.filter(({ id, group }) => group === 'nav' || STARTING_ACTIONS.includes(id)),
    ...latest.map((command) => ({ ...command, group: 'latest' as const })),
  ];
}

function matches(commands: readonly PaletteCommand[], terms: readonly string[], headings: Headings): PaletteCommand[] {
  // The cut comes before the sort by group, or late groups would lose good matches to weak ones of
  // early groups. That last sort is stable, so points still decide within a group.
  return commands
    .map((command) => ({ command, points: score(command, headings[command.group], terms) }))
    .filter(({ points }) => points >= 0)
    .sort((left, right) => right.points - left.points)
    .slice(0, RESULT_LIMIT)
    .map(({ command }) => command)
    .sort((left, right) => GROUP_ORDER.indexOf(left.group) - GROUP_ORDER.indexOf(right.group));
}

/** How well a command matches terms in lower case; −1 when one of them is found nowhere. */
export function score(command: PaletteCommand, heading: string, terms: readonly string[]): number {
  const label = command.label.toLowerCase();
  const searched = [label, heading, command.hint, command.keywords].join(' ').toLowerCase();
  if (!terms.every((term) => searched.includes(term))) return -1;
  return sum(terms.map((term) => pointsOf(term, label)));
}

/**
 * For the label "new customer", "new" gives 30, "cust" 18 and "tome" 10, so "new cust" scores 48.
 * The 3 is for a term that score found only in the heading, hint or keywords.
 */
function pointsOf(term: string, label: string): number {
  if (label.startsWith(term)) return 30;
  if (label.includes(` ${term}`)) return 18;
  return label.includes(term) ? 10 : 3;
}
