import { expect, test } from 'vitest';
import { account, snapshot } from '../../../tests/support/records';
import { buildTracePack } from './pack/build';
import { deadEndNote } from './routeView';
import { traceText } from './texts';

test.each([
  [{}, 'Nothing further is configured here.'],
  [{ callQueues: 'Denied' }, 'What comes next was not collected.'],
])('of a number that leads nowhere, after the errors %j, it says "%s"', (errors, note) => {
  const { nodes } = buildTracePack(snapshot({ resourceAccounts: [account({ phoneNumber: '+321' })], errors }), 'en');
  expect(nodes.map((node) => deadEndNote(node, traceText('en')))).toEqual([note]);
});
