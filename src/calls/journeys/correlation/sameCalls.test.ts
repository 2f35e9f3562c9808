/*
 * Imports the same calls as the admin center and as Graph export them, and checks that both files
 * together give what Graph's file gives alone.
 */
import { expect, it } from 'vitest';
import { datasetOf, importFile } from '../../../../tests/support/calls/calls';
import { planExports, trunkExports } from '../../../../tests/support/calls/usageExports';
import { buildJourneys } from './buildJourneys';

/** When Graph is through with the calls, and the admin center is not. */
const now = '2024-05-02T12:00:00.000Z';

it.each([
  ['Direct Routing', trunkExports(8), ['graph-direct-routing', 'tac-direct-routing']],
  ['Calling Plan', planExports(8), ['graph-pstn', 'tac-pstn']],
])('takes the %s calls of the admin center and of Graph for the same calls', (_, { center, graph }, sources) => {
  const seenIn = (...files: (typeof center)[]) =>
    buildJourneys(datasetOf(...files.map((file) => importFile(file, { now }))));
  const facts = (journeys: ReturnType<typeof seenIn>) =>
    journeys.map(({ legs, flags, outcome }) => [legs.length, outcome.cls, ...flags]);
  const alone = facts(seenIn(graph));
  expect(alone).toHaveLength(8);
  // Each import order is tried, because the leg that is kept must depend on which source is
  // through with the call.
  for (const both of [seenIn(center, graph), seenIn(graph, center)]) {
    expect(facts(both)).toEqual(alone);
    // Sorted first, so the check is on which sources are named, not their order.
    expect(both.map((journey) => journey.sources.toSorted())).toEqual(alone.map(() => sources));
  }
});
