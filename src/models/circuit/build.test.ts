/*
 * Tests the whole circuit, from a snapshot built in memory to lanes and blocks. The first group
 * covers which lanes exist, their order, group and warnings, mostly through the one-line summaries
 * of outline. The groups on attendants and menu options look inside one attendant, which
 * attendantBlock places in a small fixed tenant. The last two tests check that references point to
 * the right lanes, for a flow drawn on its own and for a large sample.
 */
import { describe, expect, it } from 'vitest';
import { account, agent, attendant, flow, option, queue, snapshot } from '../../../tests/support/records';
import type { Draft } from '../../core/values';
import { largeSampleSnapshot } from '../../snapshot/demo/samples';
import type { AutoAttendant, CallFlow, MenuOption } from '../../snapshot/record';
import { branchBuilder, buildCallFlow } from './build';
import { allNodes, type CircuitModel, type PeriodFilter } from './model';

/**
 * The position of a name becomes its key, so the first destination is under 0. Without names the
 * menu has no options at all.
 */
const menuTo = (...names: string[]) =>
  flow({ menuOptions: names.map((destination, key) => option({ dtmfResponse: `${key}`, destination })) });
/** The application type of an account that is neither an attendant's nor a queue's. */
const CENTRE = 'Resource Account';
/**
 * Identity and name are equal, so the refs in the expected outlines can be read as names.
 */
const menu = (name: string, ...destinations: string[]) =>
  attendant({ identity: name, name, defaultCallFlow: menuTo(...destinations) });
const line = (name: string, forwards = {}) => queue({ identity: name, name, ...forwards });
/**
 * The display name contains the number, which lets a test recognise the account in the text of a
 * block.
 */
const dial = (phoneNumber: string, associatedType: 'AutoAttendant' | 'CallQueue', associatedId: string) =>
  account({ phoneNumber, displayName: `RA ${phoneNumber}`, associatedType, associatedId });

/**
 * Writes a lane as its index, group, entry refs and main ref, with a dash for a block without a
 * ref. "6 noNumber - aa:Old" is a lane whose entry has no number.
 */
function outline({ lanes }: CircuitModel): string[] {
  return lanes.map(
    ({ index, group, entries, main }) => `${index} ${group} ${entries.map(({ ref }) => ref ?? '-')} ${main.ref ?? '-'}`,
  );
}

describe('lanes', () => {
  // Each record stands for one rule. The second account of +3 must lose to the first, +2 points to
  // an attendant that does not exist and +5 to nothing. Standby is reached only on holidays, Self
  // only by itself, and Spare passes calls only to itself.
  const tenant = snapshot({
    resourceAccounts: [
      dial('+1', 'CallQueue', 'Sales'),
      dial('+2', 'AutoAttendant', 'gone'),
      dial('+3', 'AutoAttendant', 'Zuid'),
      { ...dial('+3', 'CallQueue', 'Sales'), displayName: 'Second account' },
      dial('+4', 'AutoAttendant', 'École'),
      account({ phoneNumber: '+5', displayName: 'ra +3' }),
    ],
    autoAttendants: [
      { ...menu('Zuid'), holidayCallFlow: menuTo('Standby', 'Holiday desk') },
      menu('Standby'),
      menu('Self', 'Self'),
      menu('Old', 'Behind old'),
      menu('École'),
    ],
    callQueues: [
      line('Spare', { timeoutDestination: 'Spare' }),
      line('Sales', { agents: [agent()], overflowDestination: 'Overflow', noAgentDestination: 'Old' }),
      ...['Overflow', 'Holiday desk', 'Behind old', 'Archive'].map((name) => line(name)),
    ],
  });

  // Holiday desk and Standby hang on the holiday flow of Zuid, so they would change group or get a
  // lane if the plan looked only at the filtered period.
  it.each<PeriodFilter>(['all', 'open', 'closed', 'holiday'])('are the same under the filter %s', (filter) => {
    // Reachable attendants come first by name, then queues, then numbers without a target in the
    // order of the accounts. Overflow, Holiday desk and Behind old have no lane because a menu or
    // queue already shows them. Spare stays before Archive, as queues without a number keep the
    // order of the snapshot.
    expect(outline(buildCallFlow(tenant, filter))).toEqual([
      '1 reachable n:+4 aa:École',
      '2 reachable n:+3 aa:Zuid',
      '3 reachable n:+1 cq:Sales',
      '4 reachable n:+2 -',
      '5 reachable n:+5 -',
      '6 noNumber - aa:Old',
      '7 noNumber - aa:Self',
      '8 noNumber - aa:Standby',
      '9 unused - cq:Spare',
      '10 unused - cq:Archive',
    ]);
  });

  it('warn where a number leads nowhere or nothing leads in', () => {
    // The slice takes lanes 4 to 9. A transfer from itself is enough to spare Self the warning,
    // while Spare gets one because a queue's rule to itself does not count.
    expect(buildCallFlow(tenant, 'all', 'en').lanes.slice(3, 9)).toMatchObject([
      { entries: [{ kind: 'number', warn: true }], main: { kind: 'none', sub: 'RA +2', warn: true } },
      { entries: [{ kind: 'number', warn: true }], main: { kind: 'none', sub: 'ra +3', warn: true } },
      { entries: [expect.not.objectContaining({ warn: true })] },
      { entries: [{ kind: 'nonumber', sub: 'Only reachable by transfer' }] },
      {},
      { entries: [{ kind: 'nonumber', sub: 'Not linked to a number or menu', warn: true }] },
    ]);
  });

  // The account has no attendant or queue, but its application type says that something else
  // answers, so the lane ends in a normal block instead of a "none" block.
  it('end a number that another application answers there, without a warning', () => {
    const centre = account({ phoneNumber: '+1', displayName: 'Contact centre', applicationType: CENTRE });
    const [lane] = buildCallFlow(snapshot({ resourceAccounts: [centre] }), 'all', 'en').lanes;
    expect(lane).toMatchObject({ main: { kind: 'user', label: 'Contact centre', sub: 'Resource account' } });
    expect(lane?.entries.concat(lane.main).some(({ warn }) => warn)).toBe(false);
  });

  it('are reached from a queue without agents in which calls wait for the time-out', () => {
    // With the action Queue, calls stay in the queue although nobody is there, so the time-out
    // rule remains in force and Night counts as reached.
    const waits = { agents: [], noAgentAction: 'Queue', timeoutAction: 'Forward', timeoutDestination: 'Night' };
    const tenant = snapshot({
      resourceAccounts: [dial('+1', 'CallQueue', 'Sales')],
      autoAttendants: [menu('Night')],
      callQueues: [line('Sales', waits)],
    });
    expect(outline(buildCallFlow(tenant))).toEqual(['1 reachable n:+1 cq:Sales', '2 noNumber - aa:Night']);
  });

  // An operator is reached without being named in a menu, but only where the menu asks for a key.
  // Key 1 therefore gives noNumber, and an automatic option leaves the queue unused. In both cases
  // the queue keeps its own lane, since no menu draws it.
  it.each([
    ['noNumber', '1'],
    ['unused', 'auto'],
  ])('of an operator without a number or key are %s when the menu asks for %s', (group, dtmfResponse) => {
    const menuOptions = [option({ dtmfResponse, destination: 'Ann' })];
    const main = attendant({ operator: 'Desk', defaultCallFlow: flow({ menuOptions }) });
    const model = buildCallFlow(snapshot({ autoAttendants: [main], callQueues: [line('Desk')] }));
    expect(outline(model)).toContainEqual(expect.stringContaining(`${group} - cq:Desk`));
  });

  // Ids follow the order of creation and not of display, so a change in the order of the steps in
  // buildCallFlow shows up here.
  it('number their blocks in the order of making, from the leaves up', () => {
    const model = buildCallFlow(
      snapshot({
        resourceAccounts: [dial('+1', 'CallQueue', 'Sales'), dial('+2', 'AutoAttendant', 'Main')],
        autoAttendants: [menu('Main', 'Sub'), attendant({ identity: 'Old', name: 'Old' }), menu('Sub')],
        callQueues: [line('Sales'), line('Spare')],
      }),
    );
    // The numbers take c0 and c1 in account order. Main then takes c2 to c5 from its reference
    // upwards, and Sales c6. Old is made before Sub, by name, but displayed after it because it is
    // unused. The entries c14 and c15 follow the main blocks, and Spare comes last with its entry
    // c16 before its queue c17.
    expect(allNodes(model).map(({ kind, id }) => `${kind} ${id}`)).toEqual([
      ...['number c1', 'aa c5', 'period c4', 'menu c3', 'aaRef c2'],
      ...['number c0', 'cq c6'],
      ...['nonumber c15', 'aa c13', 'period c12', 'direct c11', 'none c10'],
      ...['nonumber c14', 'aa c9', 'period c8', 'none c7'],
      ...['nonumber c16', 'cq c17'],
    ]);
  });

  // The attendant and two queues are all called Main. The operator id leads to the queue desk,
  // whose time-out id leads to the queue on-call, so neither gets a lane. Matching by name could
  // have led back to the attendant and made it noNumber.
  it('go by the ids of rules and operators, also where an attendant is a namesake', () => {
    const onCall = { identity: 'on-call', name: 'Main' };
    const main = { ...menu('Main'), operator: 'Main', operatorId: 'desk' };
    const model = buildCallFlow(
      snapshot({
        autoAttendants: [
          { ...main, defaultCallFlow: flow({ menuOptions: [option({ action: 'TransferCallToOperator' })] }) },
          attendant({ identity: 'night', name: 'Night' }),
        ],
        callQueues: [
          queue({ identity: 'desk', name: 'Main', timeoutDestination: 'Main', timeoutDestinationId: 'on-call' }),
          queue({ ...onCall, overflowThreshold: 0, overflowDestination: 'Night', timeoutDestination: 'Idle' }),
          line('Idle'),
        ],
      }),
    );
    expect(outline(model)).toEqual(['1 noNumber - aa:night', '2 unused - aa:Main', '3 unused - cq:Idle']);
  });

  // Each pair leads back to itself, so drawing must stop at a block already on the path. The names
  // are also properties that plain objects inherit, which a lookup in such an object would find by
  // mistake.
  it('stay finite for rings, under any name', () => {
    const model = buildCallFlow(
      snapshot({
        resourceAccounts: [dial('+1', 'CallQueue', 'toString')],
        autoAttendants: [menu('__proto__', 'constructor'), menu('constructor', '__proto__')],
        callQueues: [
          line('toString', { timeoutDestination: 'valueOf' }),
          line('valueOf', { timeoutDestination: 'toString' }),
        ],
      }),
    );
    // The queue valueOf is drawn under toString and needs no lane. Both attendants get one,
    // because a menu shows another attendant as a reference.
    expect(outline(model)).toEqual([
      '1 reachable n:+1 cq:toString',
      '2 noNumber - aa:__proto__',
      '3 noNumber - aa:constructor',
    ]);
    // Only references carry a lane number: the menu in lane 2 points to lane 3, and the one in
    // lane 3 back to 2.
    expect(allNodes(model).flatMap(({ lane }) => lane ?? [])).toEqual([3, 2]);
  });

  // Without the list of accounts nobody can say that a number is missing, so the group is unknown
  // and not noNumber or unused. Sales still has no lane, since the menu of Zuid draws it.
  it('tell nothing of numbers and targets of which the list failed', () => {
    const gone = '0a1b2c3d-0000-4000-8000-00000000dead';
    const { lanes } = buildCallFlow(
      snapshot({
        errors: { resourceAccounts: 'denied' },
        autoAttendants: [menu('Zuid', 'Standby', gone, 'Sales'), menu('Standby')],
        callQueues: [line('Sales'), line('Spare')],
      }),
    );
    expect(outline({ lanes })).toEqual(['1 unknown - aa:Standby', '2 unknown - aa:Zuid', '3 unknown - cq:Spare']);
    // No language is passed, so the texts are in the default, Dutch.
    expect(lanes.flatMap(({ entries }) => entries).every(({ sub, warn }) => sub === 'Niet opgehaald' && !warn)).toBe(
      true,
    );
    // The id without a match may belong to an account in the failed list, so the block says that
    // it was not fetched and not that it no longer exists.
    expect(allNodes({ lanes }).find(({ kind }) => kind === 'unknown')).toMatchObject({ sub: 'Niet opgehaald' });
  });

  // One of the two lists failed, and a record in it could lead to the one that is left. The
  // accounts are known, so the group is noNumber and not unknown.
  it.each([
    ['autoAttendants', { callQueues: [line('Sales')] }, 'cq:Sales'],
    ['callQueues', { autoAttendants: [menu('Night')] }, 'aa:Night'],
  ])('do not call what nothing reaches unused without %s, which may lead there', (collector, fields, ref) => {
    const model = buildCallFlow(snapshot({ errors: { [collector]: 'denied' }, ...fields }));
    expect(outline(model)).toEqual([`1 noNumber - ${ref}`]);
  });

  it('are absent from an empty tenant', () => {
    expect(buildCallFlow(snapshot())).toEqual({ lanes: [] });
  });
});

/**
 * Draws the attendant under test beside an attendant Night, a queue with one agent and a queue
 * without agents, so that options have something to lead to. The result is the "aa" block itself,
 * not a reference to it, or undefined if there is none.
 */
function attendantBlock(fields: Partial<Draft<AutoAttendant>>, filter: PeriodFilter = 'all') {
  const tenant = snapshot({
    autoAttendants: [attendant(fields), attendant({ identity: 'aa-2', name: 'Night' })],
    callQueues: [queue({ agents: [agent()], timeoutSeconds: 60 }), line('Empty')],
  });
  return allNodes(buildCallFlow(tenant, filter, 'en')).find(({ kind, ref }) => kind === 'aa' && ref === 'aa:aa-1');
}

describe('an attendant', () => {
  // A time zone is matched without regard to case or outer spaces. One without a text of its own
  // loses only "standard time", and "constructor" must not find an inherited property.
  it.each([
    [{ languageId: 'nl-BE', timeZone: ' ROMANCE Standard Time' }, 'nl-BE · Brussels (CET)'],
    [{ timeZone: 'Tokyo standard time' }, 'Tokyo'],
    [{ timeZone: 'constructor' }, 'constructor'],
    [{}, undefined],
  ])('with %j has the second line %s', (fields, sub) => {
    expect(attendantBlock(fields)?.sub).toBe(sub);
  });

  const businessHours = [{ day: 'Monday', ranges: ['09:00–17:00'] }];
  // A filter that does not apply still leaves one period block, with a label that says why and
  // without periods or children. An attendant without business hours counts as open, so the filter
  // open shows its period "always".
  it.each([
    ['open', {}, { label: 'Always (24/7)', periods: ['always'] }],
    ['closed', {}, { label: 'Always open — not applicable', periods: [], children: [] }],
    ['holiday', {}, { label: 'No holidays set', periods: [], children: [] }],
    ['closed', { businessHours }, { label: 'Outside business hours', sub: 'All other times', periods: ['closed'] }],
  ] as const)('under the filter %s with %j shows one period', (filter, fields, period) => {
    expect(attendantBlock(fields, filter)?.children).toMatchObject([period]);
  });

  const automatic = option({ destination: 'Ann' });
  // Covers what stands below a period. An automatic option hides the directory search beside it,
  // while a menu with keys shows the search as an extra port and child. A greeting that leads
  // nowhere ends in a warning, but a directory search alone does not.
  it.each<[Draft<CallFlow> | undefined, object]>([
    [undefined, { kind: 'none', label: 'Not configured', ref: 'aa:aa-1', warn: true }],
    [
      flow({ greeting: 'Hi' }),
      { kind: 'direct', label: 'Greeting', sub: '“Hi”', children: [{ kind: 'none', warn: true }] },
    ],
    [
      flow({ menuOptions: [automatic], directorySearch: 'ByName' }),
      { kind: 'direct', label: 'Connect straight away', sub: 'No menu', children: [{ label: 'Ann' }] },
    ],
    [
      flow({ menuOptions: [option({ action: 'DisconnectCall' })] }),
      { kind: 'direct', label: 'Automatic', children: [{ kind: 'disconnect' }] },
    ],
    [menuTo('Ann'), { kind: 'menu', sub: '1 choice', ports: [{ key: '0' }] }],
    [
      flow({ directorySearch: 'ByExtension' }),
      { kind: 'direct', children: [expect.not.objectContaining({ warn: true })] },
    ],
    [
      { ...menuTo('Ann'), directorySearch: 'ByName' },
      {
        kind: 'menu',
        ports: [{ key: '0' }, { key: '…', hint: 'Dial by name' }],
        children: [{ label: 'Ann' }, { kind: 'directory', sub: 'The caller says or keys in a name' }],
      },
    ],
  ])('draws its flow (%#)', (defaultCallFlow, block) => {
    // The first child is the period. Matching against an array also fixes its length, so the flow
    // must give exactly one block.
    expect(attendantBlock({ defaultCallFlow })?.children[0]?.children).toMatchObject([block]);
  });

  // Key 1 is in the prompt and takes "Sales" from there, not the spoken "x". Key 2 is not, so it
  // takes its voice response. Key 3 has an object instead of text and stays without a hint.
  it('takes the hint of a key from the prompt, else from its first voice response', () => {
    const spoken = (dtmfResponse: string, word: unknown) => option({ dtmfResponse, voiceResponses: [word] });
    const menuOptions = [spoken('auto', 'x'), spoken('Tone1', 'x'), spoken('2', 'Support'), spoken('3', {})];
    const block = attendantBlock({ defaultCallFlow: flow({ menuPrompt: 'Press 1 for sales', menuOptions }) });
    expect(block?.children[0]?.children[0]?.ports).toEqual([
      { key: 'auto', hint: 'Automatic' },
      { key: '1', hint: 'Sales' },
      { key: '2', hint: 'Support' },
      { key: '3' },
    ]);
  });
});

describe('a menu option', () => {
  // Walks from the attendant to its period, then to the menu or direct block, and from there to
  // the first destination.
  function destination(fields: Partial<Draft<MenuOption>>, operator?: Partial<Draft<AutoAttendant>>) {
    const block = attendantBlock({ ...operator, defaultCallFlow: flow({ menuOptions: [option(fields)] }) });
    return block?.children[0]?.children[0]?.children[0];
  }
  // Any id will do, but the comparison is exact for the rest, so an unexpected warning, lane or
  // ref fails the test.
  const leaf = (block: object) => ({ id: expect.any(String), children: [], ...block });
  // The mixed case shows that refs are written in lower case.
  const guid = '0123ABCD-4567-89ab-cdef-0123456789ab';
  const unknown = {
    kind: 'unknown',
    label: 'Unknown destination',
    sub: 'Points to something that no longer exists',
    warn: true,
  };
  // The note comes from the 60 seconds that attendantBlock sets on this queue.
  const sales = {
    kind: 'cq',
    label: 'Sales',
    sub: '1 team member',
    note: 'No answer after 1 min → disconnect',
    ref: 'cq:cq-1',
  };
  // The option makes Night reached, which puts it in the group before the unused attendant under
  // test and so in row 1.
  const night = { kind: 'aaRef', label: 'Night', sub: 'Another menu · see row 1', ref: 'aa:aa-2', lane: 1 };
  const external = (label: string) => ({ kind: 'external', label, sub: 'External number', ref: `d:external:${label}` });

  // Actions that end or play something ignore the name Sales as a destination. An id wins over a
  // name, so CQ-1 gives the queue and not Night, and both match in any case. A blank or a text
  // with an unmatched GUID becomes an unknown destination, while a GUID marked as shared voicemail
  // gets a general label instead of the id.
  it.each([
    [
      { action: 'DisconnectCall', destination: 'Sales' },
      { kind: 'disconnect', label: 'Call ends' },
    ],
    [
      { action: 'Announcement', destination: 'Sales' },
      { kind: 'announcement', label: 'Announcement', sub: 'Sales' },
    ],
    [{ destination: 'Night', destinationId: 'CQ-1' }, sales],
    [
      { destination: 'empty' },
      { kind: 'cq', label: 'Empty', sub: 'Nobody in this queue', ref: 'cq:Empty', warn: true },
    ],
    [{ destination: 'night' }, night],
    [{ destination: ' ', destinationType: 'ExternalPstn' }, unknown],
    [{ destination: `id ${guid}` }, { ...unknown, ref: 'd:more:unknown destination' }],
    [{ destination: 'TEL:+3221' }, external('+3221')],
    [{ destination: '0800', destinationType: 'ExternalPstn' }, external('0800')],
    [
      { destination: guid, destinationType: 'SharedVoicemail' },
      { kind: 'voicemail', label: 'Shared voicemail', sub: 'Voicemail', ref: `d:voicemail:${guid.toLowerCase()}` },
    ],
    [
      { destination: 'Ann', destinationKind: 'Gebruiker' },
      { kind: 'user', label: 'Ann', sub: 'Person', ref: 'd:user:ann' },
    ],
    [
      { destination: 'missing-guid-0000', destinationKind: 'Locatie' },
      { kind: 'user', label: 'missing-guid-0000', sub: 'Location', ref: 'd:user:missing-guid-0000' },
    ],
  ])('%j ends in its block', (fields, block) => {
    expect(destination(fields)).toEqual(leaf(block));
  });

  // The display name is also that of the attendant Sales in this tenant, so following the name
  // instead of the account would give the wrong block.
  const toAccount = { destination: 'Sales', destinationId: 'RA-1', destinationKind: 'Resource account' };
  // Columns are the option, the associated type, failed lists, the expected block and, for a
  // contact centre, the application type. A queue from a failed list is shown as not collected,
  // without a warning, but an account known to lead nowhere gets one.
  it.each([
    // A contact centre answers by itself, at its own number too.
    [toAccount, 'None', {}, { kind: 'user', label: 'Sales', sub: 'Resource account', ref: 'd:user:ra-1' }, CENTRE],
    [{ destination: 'tel:+321' }, 'None', { associations: 'denied' }, external('+321'), CENTRE],
    [toAccount, 'None', {}, { kind: 'none', label: 'Not associated', sub: 'Sales', warn: true }],
    [{ destination: 'tel:+321' }, 'None', {}, { kind: 'none', label: 'Not associated', sub: '+321', warn: true }],
    [
      toAccount,
      'CallQueue',
      { callQueues: 'denied' },
      { kind: 'unknown', label: 'Sales', sub: 'Not collected', ref: 'd:more:not collected' },
    ],
  ] as const)(
    '%j to an account of type %s leads where that does, not to its namesake',
    (fields, associatedType, errors, block, type?: string) => {
      const applicationType = type ?? '';
      const tenant = snapshot({
        errors,
        autoAttendants: [attendant({ defaultCallFlow: flow({ menuOptions: [option(fields)] }) }), menu('Sales')],
        resourceAccounts: [
          account({ displayName: 'Sales', phoneNumber: '+321', applicationType, associatedType, associatedId: 'cq-1' }),
        ],
      });
      expect(allNodes(buildCallFlow(tenant, 'all', 'en'))).toContainEqual(leaf(block));
    },
  );

  // An operator is first looked up as a queue or attendant. A name without a match stays a plain
  // operator block, but a bare GUID is unknown unless its type says that it is shared voicemail.
  it.each([
    ['Sales', sales],
    ['Night', night],
    ['Main menu', { kind: 'operator', label: 'Operator', sub: 'Main menu', ref: 'd:operator:main menu' }],
    [undefined, { kind: 'operator', label: 'Operator', ref: 'd:operator:operator' }],
    [guid, { ...unknown, ref: 'd:more:unknown destination' }],
    [
      guid,
      { kind: 'voicemail', label: 'Shared voicemail', sub: 'Voicemail', ref: `d:voicemail:${guid.toLowerCase()}` },
      'SharedVoicemail',
    ],
  ])('to the operator %s ends in its block', (operator, block, operatorType = undefined) => {
    expect(destination({ action: 'TransferCallToOperator' }, { operator, operatorType })).toEqual(leaf(block));
  });
});

// Main has no business hours, so its businessHoursCallFlow answers at any time and the default
// flow with Attic is not played. That leaves Attic unused in lane 2, after Sub, and the separately
// drawn flow must point to that same lane.
it('draws a flow that no period uses, pointing to the lanes of the circuit', () => {
  const main = { ...menu('Main', 'Attic'), businessHoursCallFlow: menuTo('Sub') };
  const tenant = snapshot({ autoAttendants: [main, menu('Attic'), menu('Sub')] });
  expect(outline(buildCallFlow(tenant))[1]).toBe('2 unused - aa:Attic');
  expect(branchBuilder(tenant, 'en')(main, { periods: ['always'], flow: main.defaultCallFlow })).toMatchObject({
    kind: 'period',
    periods: ['always'],
    children: [{ kind: 'menu', children: [{ ref: 'aa:Attic', lane: 2 }] }],
  });
});

it('gives every block of a whole tenant one place, and every reference its lane', () => {
  const model = buildCallFlow(largeSampleSnapshot());
  const nodes = allNodes(model);
  const references = nodes.filter(({ kind }) => kind === 'aaRef');
  expect(new Set(nodes.map(({ id }) => id)).size).toBe(nodes.length);
  // Without a single reference the loop below would pass without checking anything.
  expect(references).not.toHaveLength(0);
  // Lane numbers start at 1 and the array at 0. A reference without a lane looks at position -1,
  // finds nothing and fails.
  for (const { lane = 0, ref } of references) expect(model.lanes[lane - 1]?.main.ref).toBe(ref);
});
