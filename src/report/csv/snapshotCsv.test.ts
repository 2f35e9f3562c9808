/*
 * Exports a small snapshot to the test's own folder and compares the names and the exact contents
 * of the files. A second test shows that a list with a collection error leaves no file behind.
 */
import { existsSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { expect, test } from 'vitest';
import { agent, attendant, gateway, queue, snapshot, user } from '../../../tests/support/records';
import { useUserData } from '../../../tests/support/stores/userData';
import { exportAllCsv } from './snapshotCsv';

const userData = useUserData();

test('a snapshot becomes six files, each with a byte-order mark and without a last line end', () => {
  // One account with a number and one without: the attendant's cell shows the number of the first
  // and falls back to the address of the second.
  const resourceAccounts = [
    { name: 'a', upn: 'main@acme.example', phoneNumber: '+3221234567' },
    { name: 'b', upn: 'night@acme.example' },
  ];
  const tenant = snapshot({
    autoAttendants: [
      attendant({ name: 'Main', identity: 'aa', languageId: 'nl-BE', timeZone: 'UTC', resourceAccounts }),
    ],
    callQueues: [queue({ name: '=Sales', identity: 'cq', routingMethod: 'Serial', agents: [agent(), agent()] })],
    users: [user({ displayName: 'Maes, Zoë', userPrincipalName: 'zoe@acme.example', enterpriseVoiceEnabled: false })],
    gateways: [gateway({ fqdn: 'sbc.acme.example', enabled: true, maxConcurrentSessions: 0 })],
  });

  // Node keeps the byte-order mark when it reads UTF-8, so the expected texts below have to start
  // with it.
  const files = exportAllCsv(tenant, userData.root).map((path) => [basename(path), readFileSync(path, 'utf8')]);

  // Empty lists still give a file with just the headers. `false` and `0` are written out, while an
  // absent value leaves its cell empty. The name with a comma gets quotes, the one with `=` an
  // apostrophe, and the two agents become `2`.
  expect(files).toEqual([
    ['resource-accounts.csv', '\uFEFFDisplayName,UPN,Phone,AssociatedType,AssociatedName,ApplicationType'],
    [
      'auto-attendants.csv',
      '\uFEFFName,Identity,Language,TimeZone,ResourceAccounts\nMain,aa,nl-BE,UTC,+3221234567; night@acme.example',
    ],
    ['call-queues.csv', "\uFEFFName,Identity,Routing,Agents,Timeout,Overflow\n'=Sales,cq,Serial,2,,"],
    [
      'users.csv',
      '\uFEFFDisplayName,UPN,LineURI,EV,VoiceRoutingPolicy,CallingPolicy,DialPlan,LocationId\n"Maes, Zoë",zoe@acme.example,,false,,,,',
    ],
    ['phone-numbers.csv', '\uFEFFNumber,Type,AssignedTo,LocationId,ActivationState'],
    ['gateways.csv', '\uFEFFFQDN,Enabled,SipPort,MaxSessions,MediaBypass,SendSipOptions\nsbc.acme.example,true,,0,,'],
  ]);
});

test('a list that was not collected gives no file', () => {
  // `callingPolicies` has no file of its own, so its error changes nothing in the list below.
  const tenant = snapshot({ errors: { users: 'Access denied', callingPolicies: 'Access denied' } });
  expect(exportAllCsv(tenant, userData.root).map((path) => basename(path))).toEqual([
    'resource-accounts.csv',
    'auto-attendants.csv',
    'call-queues.csv',
    'phone-numbers.csv',
    'gateways.csv',
  ]);
  // The answered paths alone would not show a file that was written but not reported.
  expect(existsSync(join(userData.root, 'users.csv'))).toBe(false);
});
