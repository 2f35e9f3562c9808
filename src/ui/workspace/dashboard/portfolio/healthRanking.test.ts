/*
 * Checks the order of healthRanking and the average beside it, first with one export whose health
 * is unknown, then after its snapshot has been read, and last with a demo added.
 */
import { expect, test } from 'vitest';
import { healthCheck, snapshot } from '../../../../../tests/support/records';
import { customer, exportOf } from '../../../../../tests/support/stores/customers';
import { cache } from '../../../shell/boot/useSnapshot';
import { latestByProfile } from '../../../shell/store/history';
import { averageScore, healthRanking } from './healthRanking';

test('the lowest score ranks first, and an unknown one last without counting in the average', () => {
  // Has no stored tally, so its score is unknown until a snapshot is in the cache.
  const legacy = exportOf('legacy', 1);
  const history = [
    exportOf('unassessed', 1, {}, { health: { pass: 0, warn: 0, fail: 0, unknown: 16 } }),
    exportOf('perfect', 1, {}, { health: { pass: 9, warn: 0, fail: 0 } }),
    exportOf('broken', 1, {}, { health: { pass: 0, warn: 0, fail: 2 } }),
    legacy,
  ];
  const profiles = [customer('never'), ...history.map(({ profileId }) => customer(profileId))];
  // Computes everything anew at each call, so the later changes to the cache, history and profiles
  // take effect.
  const outcome = () => {
    const ranking = healthRanking(profiles, latestByProfile(history));
    return [...ranking.map(({ profile, score }) => `${profile.name} ${score}`), averageScore(ranking)];
  };
  // The average is that of 0 and 100. The customer without an export is not listed.
  expect(outcome()).toEqual(['broken 0', 'perfect 100', 'unassessed null', 'legacy null', 50]);

  cache.set(legacy.jsonPath, snapshot({ healthChecks: [healthCheck(), healthCheck({ severity: 'warn' })] }));
  // Now 0, 75 and 100 count: 175 / 3 is 58.3, rounded to 58.
  expect(outcome()).toEqual(['broken 0', 'legacy 75', 'perfect 100', 'unassessed null', 58]);
  expect(averageScore([])).toBeNull();

  history.push(exportOf('demo', 1, {}, { folder: 'demo_demo', health: { pass: 0, warn: 0, fail: 9 } }));
  profiles.push(customer('demo'));
  // The demo takes its place in the ranking, after broken at the same score, but would lower the
  // average to 44 if it counted.
  expect(outcome()).toEqual(['broken 0', 'demo 0', 'legacy 75', 'perfect 100', 'unassessed null', 58]);
});
