/*
 * Runs the health rules over small made-up tenants and compares one check per row with the result
 * it should give. Each row of the table holds a rule id, the records that matter to it, and the
 * severity and offenders expected; the single test body fills these up to a whole snapshot, runs
 * the rules and picks the check by its id. Most rows mix offenders with near misses, so a
 * condition that gets lost in a rule shows up as an extra name in the list. An id may return in
 * several rows, since one row can describe one tenant only.
 */
import { expect, test } from 'vitest';
import {
  account,
  agent,
  attendant,
  flow,
  gateway,
  option,
  phoneNumber,
  policy,
  queue,
  route,
  snapshot,
  user,
} from '../../../tests/support/records';
import type { Draft } from '../../core/values';
import type { Severity, Snapshot, VoiceUser } from '../record';
import { runHealthRules } from './checks';

/**
 * Has the form of a GUID, but no record in the table gets it as its identity, so a menu option
 * that leads to it is a broken reference. The text 'no-guid' in the same row lacks that form and
 * is not reported. Two holidays that both send key 5 to this id add one item between them, not
 * two.
 */
const GONE = '0a1b2c3d-0000-4000-8000-00000000dead';
/**
 * Written in lower case here, while key 2 of the menu refers to it in upper case: the row fails if
 * ids are compared with regard to case.
 */
const QUEUE_ID = '0a1b2c3d-0000-4000-8000-00000000beef';
/**
 * The rule on after-hours flows looks at no more than whether there are hours, so one day with one
 * range is enough.
 */
const HOURS = [{ day: 'Monday', ranges: ['08:00–17:00'] }];

/**
 * A user whom the rules on voice users take into account. Rows use a bare user() for somebody they
 * must skip, such as the one with '+325' and no emergency location. The given fields are spread
 * last and so win over the defaults.
 */
const caller = (displayName: string, fields: Partial<Draft<VoiceUser>> = {}) =>
  user({ displayName, enterpriseVoiceEnabled: true, ...fields });

/**
 * A tenant in which a missing policy matters: a route has a gateway, one policy has a usage, and
 * Global has none. Two users offend: '+321' is a Direct Routing number, and '+325' is in no number
 * list, so nothing shows that it belongs to another type. The others drop out for having no
 * number, a policy of their own, or a number of a Calling Plan or Operator Connect. Three later
 * rows each replace one list, and that alone must turn the result into a pass.
 */
const withoutPolicy = {
  voiceRoutes: [route({ onlinePstnGatewayList: ["a carrier's"] })],
  voiceRoutingPolicies: [policy({ pstnUsages: ['BE'] }), policy({ identity: 'Global' })],
  phoneNumbers: [
    phoneNumber({ telephoneNumber: '+321', numberType: 'DirectRouting' }),
    phoneNumber({ telephoneNumber: '+323', numberType: 'CallingPlan' }),
    phoneNumber({ telephoneNumber: '+324', numberType: 'OperatorConnect' }),
  ],
  users: [
    caller('found', { lineUri: '+321' }),
    caller('no number'),
    caller('set', { lineUri: '+322', voiceRoutingPolicy: 'BE' }),
    caller('Calling Plan', { lineUri: '+323' }),
    caller('Operator Connect', { lineUri: '+324' }),
    caller('not listed', { lineUri: '+325' }),
  ],
};

/**
 * Items stand in the order in which the rule reports them. In the second loop row, 'own' reaches
 * itself through a resource account whose associatedId is 'AA-own', while 'queue' shares its name
 * with an account that leads to a call queue and is no loop. Of the two operators, the one with an
 * id loops; the one that has just the attendant's own name does not. In the dead-end row, 'no
 * room' is found although its timeout forwards, because a threshold of 0 leaves the overflow rule
 * to decide.
 */
const cases: [id: string, tenant: Partial<Draft<Snapshot>>, severity: Severity, items: string[]][] = [
  [
    'ra-no-number',
    { resourceAccounts: [account({ displayName: 'found' }), account({ phoneNumber: '+321' })] },
    'warn',
    ['found'],
  ],
  [
    'ra-no-license',
    {
      resourceAccounts: ['UNLICENSED user', 'None', 'False', 'Teams Phone Resource Account', undefined].map(
        (licenseStatus) => account({ displayName: `${licenseStatus}`, licenseStatus }),
      ),
    },
    'fail',
    ['UNLICENSED user', 'None', 'False'],
  ],
  [
    'ra-unlinked',
    {
      resourceAccounts: [
        account({ displayName: 'found' }),
        account({ associatedType: 'Unknown' }),
        account({ displayName: 'contact centre', applicationType: 'Resource Account' }),
      ],
    },
    'warn',
    ['found'],
  ],
  [
    'aa-no-ra',
    { autoAttendants: [attendant({ name: 'found' }), attendant({ resourceAccounts: [{ name: 'RA', upn: 'ra' }] })] },
    'warn',
    ['found'],
  ],
  [
    'cq-no-agents',
    { callQueues: [queue({ name: 'twin' }), queue({ agents: [agent()] }), queue({ name: 'twin' })] },
    'fail',
    ['twin', 'twin'],
  ],
  [
    'cq-dead-end',
    {
      callQueues: [
        queue({ name: 'found', timeoutAction: 'Disconnect', overflowAction: 'Forward', overflowDestination: 'Ann' }),
        queue({ timeoutAction: 'Forward' }),
        queue({ name: 'waits', noAgentAction: 'Queue' }),
        queue({ noAgentAction: 'Queue', timeoutAction: 'Voicemail' }),
        queue({ overflowThreshold: 0, overflowAction: 'Forward', overflowDestination: 'Ann' }),
        queue({ name: 'no room', overflowThreshold: 0, timeoutAction: 'Forward' }),
        queue({ name: 'no wait', timeoutSeconds: 0, noAgentAction: 'Forward' }),
        queue({ timeoutDestination: 'Ann' }),
        queue({ noAgentDestination: 'Ann' }),
      ],
    },
    'warn',
    ['found', 'waits', 'no room', 'no wait'],
  ],
  [
    'users-no-e911',
    {
      users: [
        caller('found', { lineUri: '+321' }),
        caller('id', { lineUri: '+322', locationId: 'loc' }),
        caller('name', { lineUri: '+323', emergencyLocation: 'Hall' }),
        caller('shared', { lineUri: '+324', sharedCallingPolicy: 'Ghent' }),
        caller('no number'),
        user({ lineUri: '+325' }),
      ],
    },
    'warn',
    ['found'],
  ],
  [
    'users-no-number',
    {
      users: [
        caller('found'),
        caller('line', { lineUri: '+321' }),
        caller('number', { telephoneNumber: '+322' }),
        caller('shared', { sharedCallingPolicy: 'Ghent' }),
        user(),
      ],
    },
    'warn',
    ['found'],
  ],
  ['users-no-policy', withoutPolicy, 'warn', ['found', 'not listed']],
  ['users-no-policy', { ...withoutPolicy, voiceRoutes: [route()] }, 'pass', []],
  ['users-no-policy', { ...withoutPolicy, voiceRoutingPolicies: [policy()] }, 'pass', []],
  [
    'users-no-policy',
    { ...withoutPolicy, voiceRoutingPolicies: [policy({ identity: 'Global', pstnUsages: ['BE'] })] },
    'pass',
    [],
  ],
  ['sbc-disabled', { gateways: [gateway({ fqdn: 'found', enabled: false }), gateway()] }, 'fail', ['found']],
  [
    'sbc-no-options',
    {
      gateways: [
        gateway({ fqdn: 'found', sendSipOptions: false }),
        gateway({ enabled: false, sendSipOptions: false }),
        gateway(),
      ],
    },
    'warn',
    ['found'],
  ],
  [
    'route-no-gateway',
    {
      voiceRoutes: [
        route({ identity: 'found', pstnUsages: ['BE'] }),
        route({ identity: 'LocalRoute' }),
        route({ pstnUsages: ['BE'], onlinePstnGatewayList: ["a carrier's"] }),
      ],
    },
    'fail',
    ['found'],
  ],
  [
    'unassigned-numbers',
    {
      phoneNumbers: [
        phoneNumber({ telephoneNumber: '+321' }),
        phoneNumber({ assignedTo: 'ann' }),
        phoneNumber({ assignedPstnTargetId: 'id' }),
      ],
    },
    'warn',
    ['+321'],
  ],
  [
    'broken-refs',
    {
      callQueues: [queue({ identity: QUEUE_ID })],
      autoAttendants: [
        attendant({
          holidayCallFlow: flow({ menuOptions: [option({ destination: `sip:${GONE}` })] }),
          holidays: [
            { name: 'Easter', callFlow: flow({ menuOptions: [option({ dtmfResponse: '5', destination: GONE })] }) },
            { name: 'Feast', callFlow: flow({ menuOptions: [option({ dtmfResponse: '5', destination: GONE })] }) },
          ],
          defaultCallFlow: flow({
            menuOptions: [
              option({ dtmfResponse: '1', destination: GONE }),
              option({ dtmfResponse: '2', destination: QUEUE_ID.toUpperCase() }),
              option({ dtmfResponse: '3', destination: GONE, destinationType: 'SharedVoicemail' }),
              option({ dtmfResponse: '4', destination: 'no-guid' }),
              option({ dtmfResponse: '0', action: 'TransferCallToOperator' }),
            ],
          }),
          operator: GONE,
          operatorId: GONE,
        }),
      ],
    },
    'fail',
    [1, 0, '?', 5].map((key) => `Main menu: key ${key} → ${key === '?' ? 'sip:' : ''}${GONE}`),
  ],
  [
    'aa-loop',
    {
      autoAttendants: [
        attendant({
          name: 'By name',
          afterHoursCallFlow: flow({
            menuOptions: [option({ destination: 'BY NAME' }), option({ destination: 'by name' })],
          }),
        }),
        attendant({ name: 'By id', businessHoursCallFlow: flow({ menuOptions: [option({ destinationId: 'AA-1' })] }) }),
        attendant({ identity: '', name: '', defaultCallFlow: flow({ menuOptions: [option()] }) }),
      ],
    },
    'warn',
    ['By name', 'By id'],
  ],
  [
    'aa-loop',
    {
      autoAttendants: [
        ...['own', 'queue'].map((end) =>
          attendant({
            identity: `aa-${end}`,
            name: end,
            defaultCallFlow: flow({ menuOptions: [option({ destination: end, destinationId: `RA-${end}` })] }),
          }),
        ),
        ...['aa-1', undefined].map((operatorId) =>
          attendant({
            name: `operator ${operatorId}`,
            operator: `operator ${operatorId}`,
            operatorId,
            defaultCallFlow: flow({ menuOptions: [option({ action: 'TransferCallToOperator' })] }),
          }),
        ),
      ],
      resourceAccounts: [
        account({ objectId: 'ra-own', displayName: 'own', associatedType: 'AutoAttendant', associatedId: 'AA-own' }),
        account({ objectId: 'ra-queue', displayName: 'queue', associatedType: 'CallQueue', associatedId: 'cq-1' }),
      ],
    },
    'warn',
    ['own', 'operator aa-1'],
  ],
  [
    'aa-no-after-hours',
    {
      autoAttendants: [
        attendant({ name: 'found', businessHours: HOURS }),
        attendant({ businessHours: HOURS, afterHoursCallFlow: flow() }),
        attendant(),
      ],
    },
    'warn',
    ['found'],
  ],
];

// The row index at the end of the title keeps rows with the same rule id apart in the test output.
test.each(cases)('%s finds its offenders and nobody else (%#)', (id, tenant, severity, items) => {
  // An id that no check carries gives undefined here, which fails the match below instead of
  // passing unnoticed.
  const check = runHealthRules(snapshot(tenant), 'en').find((candidate) => candidate.id === id);
  // Arrays inside toMatchObject must agree in length and order, so an extra offender fails too.
  // The count has to equal the number of items, duplicates included: two queues called 'twin' give
  // 2.
  expect(check).toMatchObject({ severity, items, count: items.length });
});
