import { expect, test } from 'vitest';
import { sampleSnapshot } from '../../snapshot/demo/samples';
import { configIndex, lookup } from '../journeys/configIndex';
import { demoDataset } from './demoDataset';
import { DEMO_DEFAULTS } from './names';

const ANCHOR = Date.parse('2024-05-02T12:00:00Z');

test('three exports pass the real import without a loss or a warning', () => {
  const dataset = demoDataset('p1', ANCHOR);

  expect(dataset.runs.map(({ counts, issues }) => [counts.imported, ...issues.map(({ code }) => code)])).toEqual([
    [15, 'demo-data'],
    [7, 'demo-data'],
    [1, 'pstn-number-roles-ambiguous', 'demo-data'],
  ]);
  expect(dataset.records[0]?.times.start).toBe('2024-05-01T14:10:00.000Z');
  expect(demoDataset('p1', ANCHOR)).toEqual(dataset);
});

test('its names are those of the sample tenant', () => {
  const snapshot = sampleSnapshot({ id: 'p1', name: 'Demo', createdAt: '', updatedAt: '' });
  const { aa, aaRa, cq, cqRa, agents, domain } = DEMO_DEFAULTS;

  const kinds = [aa, aaRa, cq, cqRa].map((name) => lookup(configIndex(snapshot), name)?.kind);
  expect(kinds).toEqual(['aa', 'aa', 'cq', 'cq']);
  expect(snapshot.users.map(({ userPrincipalName }) => userPrincipalName)).toEqual(
    expect.arrayContaining(agents.map((agent) => `${agent}@${domain}`)),
  );
});
