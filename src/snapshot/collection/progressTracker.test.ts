/*
 * Feeds script output to a progress tracker and checks what it reports. A line that
 * `readStepMarker` understands becomes a progress record with the whole step list; other lines go
 * to `onLine`, unless they are blank. The step names are also checked directly against `mapStep`,
 * since a name without a step makes its marker an ordinary line.
 */
import { expect, test } from 'vitest';
import { mainT } from '../../core/messages/main';
import { mapStep } from './markers';
import type { ExportProgress } from './progress';
import { trackProgress } from './progressTracker';

function follow(...output: string[]) {
  const records: ExportProgress[] = [];
  const lines: string[] = [];
  const tracker = trackProgress(mainT('en'), {
    onProgress: (record) => records.push(record),
    onLine: (line) => lines.push(line),
  });
  // All lines come as one chunk with Windows line breaks, and the last has no break after it.
  tracker.readOutput(output.join('\r\n'));
  return { tracker, records, lines };
}

// "voiceRoutingPolicies" has no step because the rule looks for "route", which "routing" does not
// contain.
test.each([
  ['connecting', ['connecting', 'tenant']],
  ['resourceAccounts', ['resourceAccounts', 'associations']],
  ['autoAttendants', ['autoAttendants', 'autoAttendantHolidays', 'autoAttendantStatus']],
  ['callQueues', ['callQueues']],
  ['phoneNumbers', ['phoneNumbers']],
  ['users', ['users']],
  ['emergencyLocations', ['civicAddresses', 'emergencyLocations']],
  ['directRouting', ['gateways', 'voiceRoutes', 'pstnUsages', 'dialPlans', 'callingPolicies']],
  [undefined, ['schedules', 'voiceRoutingPolicies', 'done']],
])('the step %s stands for %j and their files', (step, names) => {
  for (const name of names) expect([mapStep(name), mapStep(`${name}.json`)], name).toEqual([step, step]);
});

test('a step follows its latest marker, and an error stays', () => {
  // The name in a marker ends at the first "#", but an error text may contain more of them. "5
  // items" still reads as the number 5.
  const output = [
    '##ERR##tenant.json##No access ## at all',
    '##OK##resourceAccounts.json##7',
    '##STEP##associations',
    '##OK##associations.json##5 items',
  ];
  const { tracker, records } = follow(...output);
  tracker.mark('connecting', { status: 'done' });
  tracker.finish();

  // Of nine steps, one that is done or failed makes 11 percent and two make 22. The marker for
  // associations sets resource accounts running again, so the percentage drops back to 11. Marking
  // the failed step done still gives a record, without a line.
  expect(records.map(({ phase, percent, terminalLine }) => [phase, percent, terminalLine])).toEqual([
    ['connecting', 11, output[0]],
    ['collecting', 22, output[1]],
    ['collecting', 11, output[2]],
    ['collecting', 22, output[3]],
    ['connecting', 22, undefined],
    ['done', 100, undefined],
  ]);
  expect(records[1]?.currentStep).toBe('Collecting resource accounts…');
  expect(records[1]?.steps[1]).toMatchObject({ status: 'done', count: 7 });
  // The count stays 7, as associations is not the file its step is named for. Finishing leaves
  // untouched steps pending, even at 100 percent.
  expect(records.at(-1)?.steps.slice(0, 3)).toMatchObject([
    { id: 'connecting', status: 'error', error: 'No access ## at all' },
    { id: 'resourceAccounts', status: 'done', count: 7 },
    { id: 'autoAttendants', status: 'pending' },
  ]);
});

test('Direct Routing counts its gateways', () => {
  // Both files belong to the same step, but only "gateways" is counted, so the 31 is dropped.
  const { records } = follow('##OK##gateways.json##2', '##OK##callingPolicies.json##31');
  expect(records.at(-1)?.steps[7]).toMatchObject({ id: 'directRouting', status: 'done', count: 2 });
});

test('other lines are passed on as they are, blank ones not at all', () => {
  // Each line just misses being a marker: no count, two unknown kinds, a name without a step, an
  // empty error text, and a space before the hashes.
  const others = [
    '##OK##connected',
    '##PROG##Get-CsOnlineUser##100',
    '##FATAL##connect',
    '##ERR##schedules.json##Denied',
    '##ERR##users.json##',
    ' ##STEP##users',
  ];
  const { records, lines } = follow('', ...others, '  ', '');

  expect(lines).toEqual(others);
  expect(records).toEqual([]);
});
