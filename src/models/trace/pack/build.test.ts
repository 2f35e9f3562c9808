/*
 * Checks the trace pack from the outside: a case builds a small snapshot with the record helpers,
 * runs it through packOf in English and compares the nodes and edges that come out. Expected
 * values lean on the defaults of those helpers, such as the identities cq-1 and aa-1. Many also
 * lean on the order of nodes and edges, which follows the order of the steps in buildTracePack, so
 * moving a step there breaks cases here. The cases for an empty and for a large snapshot call the
 * builder directly, in its default language.
 */
import { describe, expect, it } from 'vitest';
import {
  account,
  agent,
  attendant,
  flow,
  option,
  phoneNumber,
  queue,
  snapshot,
  user,
} from '../../../../tests/support/records';
import type { Draft } from '../../../core/values';
import { largeSampleSnapshot } from '../../../snapshot/demo/samples';
import type { CallQueue, MenuOption, Snapshot } from '../../../snapshot/record';
import { buildTracePack } from './build';

/**
 * Stands in fields that normally hold a name or address, to check that a bare id is not shown to
 * the reader as if it were one.
 */
const ID = '0a1b2c3d-1111-2222-3333-444455556666';

function packOf(fields: Partial<Draft<Snapshot>>) {
  const { nodes, edges } = buildTracePack(snapshot(fields), 'en');
  return {
    nodes,
    edges,
    refs: nodes.map(({ ref }) => ref),
    // Accepts undefined, so that the end of a possibly absent edge can be passed straight in; the
    // result is then undefined too.
    node: (of?: string) => nodes.find(({ ref }) => ref === of),
  };
}

describe('people', () => {
  it('describes a voice user, with one number, however often it is listed', () => {
    // The capital in the UPN matters: the ref is expected in lower case, while the sub, the term
    // and the fact keep the spelling of the record.
    const ann = user({
      userPrincipalName: 'Ann@acme.example',
      lineUri: '+3221234567;ext=567',
      telephoneNumber: '+3221234567;ext=567',
      extension: '567',
      emergencyLocation: 'Ghent',
      voiceRoutingPolicy: 'World',
    });
    // Together with the user's own line these give the same number three times, twice with its
    // extension. The node must still list +3221234567 once and hold 567 apart.
    const phoneNumbers = ['+3221234567', '+3221234567;ext=567'].map((telephoneNumber) =>
      phoneNumber({ telephoneNumber, assignedTo: ann.userPrincipalName }),
    );
    // A strict comparison also fails on a key that is present but undefined, so fields without a
    // value must be left out of the node altogether.
    expect(packOf({ users: [ann], phoneNumbers }).nodes).toStrictEqual([
      {
        ref: 'u:ann@acme.example',
        kind: 'user',
        label: 'Ann',
        sub: 'Ann@acme.example',
        terms: [
          ['upn', 'Ann@acme.example'],
          ['ext', '567'],
          ['location', 'Ghent'],
        ],
        numbers: ['+3221234567'],
        line: '+3221234567 ext 567',
        facts: [
          ['UPN', 'Ann@acme.example'],
          ['Number', '+3221234567'],
          ['Extension', '567'],
          ['Location', 'Ghent'],
          ['Voice routing policy', 'World'],
        ],
      },
    ]);
  });

  it('does not show an id as a UPN', () => {
    const { nodes } = packOf({ users: [user({ userPrincipalName: ID })] });
    // Without a usable UPN the node has no sub, terms or facts; the id survives only in the ref.
    expect(nodes).toStrictEqual([{ ref: `u:${ID}`, kind: 'user', label: 'Ann' }]);
  });

  it('keeps namesakes apart, and takes the first only where nothing but the name is known', () => {
    // Without a destinationId the option knows its target by name alone, which is the one
    // situation in which the first namesake may be taken.
    const toAnn = (key: string, destinationId?: string) =>
      option({ dtmfResponse: key, destination: 'Ann', destinationType: 'User', destinationId });
    const pack = packOf({
      users: [user({ objectId: 'id-1' }), user({ objectId: 'ID-2', userPrincipalName: 'ann2@x' })],
      phoneNumbers: [phoneNumber({ assignedPstnTargetId: 'id-2', assignedTo: 'ann2@x', assignedDisplayName: 'Ann' })],
      autoAttendants: [
        attendant({
          operator: 'Ann',
          operatorId: 'id-2',
          defaultCallFlow: flow({
            menuOptions: [toAnn('1', 'id-2'), toAnn('2'), toAnn('3', 'id-3'), option({ action: 'TransferToOperator' })],
          }),
        }),
      ],
      callQueues: [
        queue({
          agents: [agent({ displayName: 'Ann', userPrincipalName: 'ann2@x' })],
          ...{ timeoutAction: 'Forward', timeoutDestination: 'Ann', timeoutDestinationId: 'id-2' },
        }),
      ],
    });
    // The ids 'ID-2' and 'id-2' differ only in case and must meet in one node, so the number lands
    // on the second namesake and not on the first.
    expect(pack.nodes.slice(0, 2).map(({ ref, numbers }) => [ref, numbers])).toEqual([
      ['u:id-1', undefined],
      ['u:id-2', ['+3221234567']],
    ]);
    // Key 1 carries id-2 and finds the second namesake; key 2 has only the name and gets the
    // first; key 3 carries an id that no user has, so it gets a node of its own instead of falling
    // back on the name. The operator is already reached by the fourth option, so no separate
    // operator edge follows.
    expect(pack.edges.map(({ to, role }) => `${role} ${to}`)).toEqual([
      'agent u:id-2',
      'menu u:id-2',
      'menu u:id-1',
      'menu d:user:id-3',
      'menu u:id-2',
      'timeout u:id-2',
    ]);
  });
});

describe('call queues', () => {
  it('describes a queue and leads to each agent, voice user or not', () => {
    // The first two records are the same person, once by a UPN in other case and once by object
    // id. The third is no voice user and gets a node from the agent record alone.
    const agents = [
      agent({ userPrincipalName: 'ANN@acme.example' }),
      agent({ userPrincipalName: '', objectId: ID, optIn: false }),
      agent({ userPrincipalName: 'bob@x' }),
    ];
    const pack = packOf({
      users: [user({ objectId: ID })],
      callQueues: [queue({ agents, routingMethod: 'LongestIdle', presenceBasedRouting: false, greeting: 'Hold on' })],
    });

    // The shared person appears once among the terms, yet the facts count records: 3 agents, of
    // which 2 signed in. Presence-based routing is expected as 'Yes' although the record says
    // false, because the routing method is LongestIdle.
    expect(pack.node('cq:cq-1')).toStrictEqual({
      ref: 'cq:cq-1',
      kind: 'cq',
      label: 'Sales',
      sub: 'Longest idle · 3 team members',
      warn: false,
      group: 'unused',
      terms: [
        ['id', 'cq-1'],
        ['greeting', 'Hold on'],
        ['agent', 'Ann'],
        ['agent', 'bob@x'],
      ],
      facts: [
        ['Routing', 'Longest idle'],
        ['Agents', '3 · 2 signed in'],
        ['Presence-based routing', 'Yes'],
      ],
    });
    // Both records of the same person keep their own edge; the one with optIn false is marked off.
    expect(pack.edges).toStrictEqual([
      { from: 'cq:cq-1', to: `u:${ID}`, role: 'agent' },
      { from: 'cq:cq-1', to: `u:${ID}`, role: 'agent', off: true },
      { from: 'cq:cq-1', to: 'u:bob@x', role: 'agent' },
    ]);
  });

  // The action decides before the destination does: '0' and '1' end the call even with an
  // attendant's name filled in, and SharedVoicemail takes that same name for a mailbox. Without an
  // action the name finds the attendant, whatever its case. Under Forward, the six digits of
  // 123456 count as a phone number, while the five of 12345 are treated as a name.
  it.each([
    ['0', 'Main menu', 'x:disconnect:call ends', 'Call ends'],
    ['1', ' ', 'x:disconnect:call ends', 'Call ends'],
    ['2', '', 'd:voicemail:voicemail', 'Voicemail'],
    ['SharedVoicemail', 'Main menu', 'd:voicemail:main menu', 'Main menu'],
    ['Voicemail', 'ann@acme.example', 'd:voicemail:ann@acme.example', 'Voicemail: Ann'],
    [undefined, 'main MENU', 'aa:aa-1', 'Main menu'],
    ['Forward', 'TEL:+32 2 123', 'x:ext:322123', '+32 2 123'],
    ['Forward', '123456', 'x:ext:123456', '123456'],
    ['Forward', '12345', 'd:user:12345', '12345'],
    ['Forward', ID, 'x:unknown:unknown destination', 'Unknown destination'],
    ['Forward', 'ann', 'u:ann@acme.example', 'Ann'],
  ])('leads the action %j with destination %j to %s', (timeoutAction, timeoutDestination, to, label) => {
    const pack = packOf({
      users: [user()],
      autoAttendants: [attendant()],
      callQueues: [queue({ timeoutSeconds: 120, timeoutAction, timeoutDestination })],
    });
    // Rule edges are added last, so the final edge is the time-out; its 120 seconds are written as
    // 2 min.
    expect(pack.edges.at(-1)).toEqual({ from: 'cq:cq-1', to, role: 'timeout', text: 'No answer after 2 min' });
    expect(pack.node('cq:cq-1')?.facts?.at(-1)).toEqual(['Timeout', `No answer after 2 min → ${label}`]);
  });

  // A limit alone is no rule: 30 seconds or a threshold of 5 without an action or destination
  // gives no edge. The reverse does count: actions without limits give all three edges, with 0 s
  // and a question mark in the texts.
  it.each<[Partial<Draft<CallQueue>>, string[]]>([
    [{ timeoutSeconds: 30, overflowThreshold: 5, noAgentDestination: 'Ann' }, ['noAgent: No agents available']],
    [{ overflowThreshold: 0, overflowDestination: 'Ann' }, ['overflow: Every call']],
    [
      { timeoutAction: '0', overflowAction: '0', noAgentAction: '0' },
      ['timeout: No answer after 0 s', 'overflow: From ? waiting callers', 'noAgent: No agents available'],
    ],
  ])('has only the rules that are set: %j', (fields, rules) => {
    // The agent is needed here, because a queue without agents follows its noAgent rule and none
    // of the others.
    const { edges } = packOf({ callQueues: [queue({ agents: [agent()], ...fields })] });
    const ruled = edges.filter(({ role }) => role !== 'agent');
    expect(ruled.map(({ role, text }) => `${role}: ${text}`)).toEqual(rules);
  });

  it('leads a call that is kept waiting to where the time-out does', () => {
    const timeout = { timeoutSeconds: 120, timeoutAction: 'Forward', timeoutDestination: 'ann' };
    // The action 'Queue' keeps the caller in line, so the call leaves only when the time-out
    // strikes. The edge therefore takes the destination of the time-out and joins both conditions
    // in its text.
    const pack = packOf({ users: [user()], callQueues: [queue({ ...timeout, noAgentAction: 'Queue' })] });
    const text = 'No agents available · No answer after 2 min';
    expect(pack.edges.at(-1)).toEqual({ from: 'cq:cq-1', to: 'u:ann@acme.example', role: 'noAgent', text });
  });

  // A limit of zero leaves no time to reach an agent. With both at zero the overflow wins; with
  // room for 9 callers but 0 seconds it is the time-out; with both at 9 and no agents it is
  // noAgent. The list of roles is compared whole, so the other rules and the agent edge must be
  // absent.
  it.each([
    [{ overflowThreshold: 0, timeoutSeconds: 0 }, 'overflow'],
    [{ overflowThreshold: 9, timeoutSeconds: 0 }, 'timeout'],
    [{ overflowThreshold: 9, timeoutSeconds: 9, agents: [] }, 'noAgent'],
  ])('leads each call out of a queue in which it reaches no agent: %j', (limits, role) => {
    const actions = { timeoutAction: 'Voicemail', overflowAction: 'Disconnect', noAgentAction: 'Disconnect' };
    const pack = packOf({ callQueues: [queue({ agents: [agent()], ...actions, ...limits })] });
    expect(pack.edges.map((edge) => edge.role)).toEqual([role]);
  });

  it('tells a target that no longer exists from one whose list failed', () => {
    const rule = { timeoutAction: 'Forward', timeoutDestination: ID, timeoutDestinationId: ID };
    // The same dangling id is read twice. When the list of attendants was denied, the target may
    // still exist, so the node says 'Not collected' and does not warn.
    const ends = [{}, { autoAttendants: 'denied' }].map((errors) =>
      packOf({ errors, callQueues: [queue(rule)] }).nodes.at(-1),
    );
    expect(ends).toMatchObject([
      { sub: 'Points to something that no longer exists', warn: true },
      { label: 'Unknown destination', sub: 'Not collected', warn: false },
    ]);
  });

  it('keeps shared voicemails apart, though only their ids are known', () => {
    const action = 'SharedVoicemail';
    // Differs from the first id in one character, which gives two mailboxes with the same label.
    // Nodes keyed by that label would merge into one.
    const other = ID.replace('0a', '0b');
    const rules = { timeoutAction: action, timeoutDestination: ID, noAgentAction: action, noAgentDestination: other };
    const mailboxes = packOf({ callQueues: [queue({ agents: [agent()], ...rules })] }).nodes.filter(
      ({ kind }) => kind === 'voicemail',
    );
    expect(mailboxes.map(({ label }) => label)).toEqual(['Shared voicemail', 'Shared voicemail']);
  });
});

describe('numbers', () => {
  // The first account has no associated app and the second belongs to the queue, so between them
  // they cover a number that leads nowhere and one that leads somewhere.
  const resourceAccounts = [
    account({ phoneNumber: '+329', displayName: 'Spare' }),
    account({ phoneNumber: '+321', associatedType: 'CallQueue', associatedId: 'cq-1' }),
  ];

  it('leads a dial-in number to its queue, and warns of one that leads nowhere', () => {
    const pack = packOf({ resourceAccounts, callQueues: [queue()] });

    expect(pack.refs).toEqual(['cq:cq-1', 'n:+321', 'n:+329']);
    expect(pack.edges).toEqual([{ from: 'n:+321', to: 'cq:cq-1', role: 'entry' }]);
    expect(pack.nodes).toMatchObject([
      {
        group: 'reachable',
        warn: true,
        numbers: ['+321'],
        terms: [
          ['id', 'cq-1'],
          ['ra', 'Front door'],
        ],
      },
      {
        sub: 'Front door',
        warn: false,
        terms: [
          ['ra', 'Front door'],
          ['upn', 'front.door@acme.example'],
        ],
      },
      { sub: 'Spare · Not linked to an attendant or queue', warn: true, numbers: ['+329'] },
    ]);
  });

  it('leads a number to the application that answers it by itself', () => {
    // This account has no associated queue or attendant either, but its application type makes it
    // an end point of its own. It therefore gets an entry edge and no warning, unlike the spare
    // number in the case above.
    const centre = account({ phoneNumber: '+321', displayName: 'Contact centre', applicationType: 'Resource Account' });
    const pack = packOf({ resourceAccounts: [centre] });
    expect(pack.nodes).toMatchObject([
      { ref: 'd:user:ra-1', label: 'Contact centre', sub: 'Resource account', numbers: ['+321'] },
      { ref: 'n:+321', sub: 'Contact centre', warn: false },
    ]);
    expect(pack.edges).toEqual([{ from: 'n:+321', to: 'd:user:ra-1', role: 'entry' }]);
  });

  it('adds the inventory to dial-in numbers and known people, and makes nodes of the rest', () => {
    // Only the spare number +329 is a dial-in number here. 'tel:+329' and '+32 9' are two
    // spellings of it and add to its node; +322 goes to the known user by display name. The others
    // become phone nodes, except the empty number, which gives none.
    const pack = packOf({
      resourceAccounts: resourceAccounts.slice(0, 1),
      users: [user()],
      phoneNumbers: [
        phoneNumber({ telephoneNumber: 'tel:+329', locationName: 'Hall', placeName: 'Ghent' }),
        phoneNumber({ telephoneNumber: '+32 9', placeName: 'Ghent' }),
        phoneNumber({ telephoneNumber: '+322', assignedTo: ID, assignedDisplayName: 'Ann' }),
        phoneNumber({ telephoneNumber: '+323', assignedTo: ID, assignedDisplayName: 'Lift', numberType: 'Direct' }),
        phoneNumber({ telephoneNumber: '+324' }),
        phoneNumber({ telephoneNumber: '+325', assignedTo: ID, assignedDisplayName: ID }),
        phoneNumber({ telephoneNumber: '' }),
      ],
    });

    // Objects may hold more than is listed, but the array must match in length, so an extra node
    // would fail the case. For +325 the assigned name is itself an id, which is replaced by a
    // dash.
    expect(pack.nodes).toMatchObject([
      { ref: 'u:ann@acme.example', numbers: ['+322'] },
      {
        ref: 'n:+329',
        facts: [
          ['Resource account', 'Spare'],
          ['UPN', 'front.door@acme.example'],
          ['Location', 'Hall'],
        ],
      },
      {
        ref: 'p:323',
        sub: 'Lift',
        terms: [['assigned', 'Lift']],
        facts: [
          ['Assigned to', 'Lift'],
          ['Type', 'Direct'],
        ],
      },
      { ref: 'p:324', kind: 'phone', label: '+324', sub: 'Not assigned', facts: [['Assigned to', 'Not assigned']] },
      { ref: 'p:325', sub: '—', facts: [['Assigned to', '—']] },
    ]);
    // The first two terms come from the resource account and are skipped. Both locations are kept
    // as terms, although the facts show just Hall.
    expect(pack.node('n:+329')?.terms?.slice(2)).toEqual([
      ['location', 'Hall'],
      ['location', 'Ghent'],
    ]);
  });
});

describe('auto attendants', () => {
  // Each period ends in another way: two options form a menu, a single option passes the call on
  // directly, and a flow with nothing but a greeting leads to no action. This gives edges of the
  // roles 'menu', 'direct' and 'flow'.
  const reception = attendant({
    languageId: 'nl-BE',
    timeZone: 'Romance Standard Time',
    operator: 'Bob',
    resourceAccounts: [{ name: 'Front door', upn: '', phoneNumber: '+321' }],
    businessHours: [{ day: 'Monday', ranges: ['08:30–17:00'] }],
    holidays: ['A', 'B', 'C', 'D'].map((name) => ({ name })),
    businessHoursCallFlow: flow({
      greeting: 'Welcome',
      menuPrompt: 'Press 1 for directions.',
      menuOptions: [
        option({ dtmfResponse: '1', action: 'Announcement', destination: 'Take bus 5' }),
        option({ action: 'DisconnectCall' }),
      ],
    }),
    afterHoursCallFlow: flow({ menuOptions: [option({ destination: '+329' })] }),
    holidayCallFlow: flow({ greeting: 'Closed' }),
  });

  it('describes an attendant', () => {
    // From 08:30 to 17:00 is 8h30 on the one open day. The term 'Directions' is taken from the
    // spoken prompt for key 1, and the fourth holiday is cut to an ellipsis. The empty UPN of the
    // resource account leaves no term.
    expect(packOf({ autoAttendants: [reception] }).nodes[0]).toEqual({
      ref: 'aa:aa-1',
      kind: 'aa',
      label: 'Main menu',
      sub: 'Mon · 8h30',
      warn: false,
      group: 'unused',
      numbers: ['+321'],
      terms: [
        ['ra', 'Front door'],
        ['id', 'aa-1'],
        ['greeting', 'Welcome'],
        ['greeting', 'Press 1 for directions.'],
        ['greeting', 'Closed'],
        ['menu', 'Directions'],
      ],
      facts: [
        ['Business hours', 'Mon · 8h30 per week'],
        ['Holidays', '4 · A, B, C…'],
        ['Time zone', 'Brussels (CET)'],
        ['Language', 'nl-BE'],
        ['Operator', 'Bob'],
      ],
    });
  });

  it('has an edge for every option of every period, and for an operator without a key', () => {
    const from = 'aa:aa-1';
    const open = { from, role: 'menu', periods: ['open'], when: 'During business hours', greet: '“Welcome”' };
    // Strict equality matters here: stepsOf sets the text of the hang-up option to undefined, and
    // that key must be gone from the finished edge. The operator edge exists for the open period
    // alone, since the other two have no menu edges.
    expect(packOf({ autoAttendants: [reception] }).edges).toStrictEqual([
      { ...open, to: 'x:announcement:announcement', key: '1', hint: 'Directions', text: 'Take bus 5' },
      { ...open, to: 'x:disconnect:call ends', key: 'auto' },
      { from, to: 'x:ext:329', role: 'direct', key: 'auto', periods: ['closed'], when: 'Outside business hours' },
      {
        from,
        to: 'x:none:no action configured',
        role: 'flow',
        periods: ['holiday'],
        when: 'On holidays',
        greet: '“Closed”',
      },
      { ...open, to: 'x:operator:bob', role: 'operator', text: 'After three invalid choices' },
    ]);
  });

  it('has the ways of every holiday, those that lead the same way as one', () => {
    const own = (name: string, destination: string) => ({
      name,
      callFlow: flow({ greeting: name, menuOptions: [option({ destination })] }),
    });
    const holidays = [
      own('Christmas', '+321'),
      own('Easter', '+322'),
      own('Labour Day', '+323'),
      own('Bridge', '+322'),
    ];
    const { edges } = packOf({ autoAttendants: [attendant({ holidays })] });
    // The first edge belongs to the attendant's ordinary flow and is skipped. Christmas comes from
    // the circuit, the rest from the extra pass. Bridge joins Easter because both lead to +322,
    // and the pair stays ahead of Labour Day, the place of its first member.
    expect(edges.slice(1).map(({ to, when, greet }) => [to, when, greet])).toEqual([
      ['x:ext:321', 'Christmas', '“Christmas”'],
      ['x:ext:322', 'Easter, Bridge', undefined],
      ['x:ext:323', 'Labour Day', '“Labour Day”'],
    ]);
  });

  it('leads to the directory in which callers look a colleague up', () => {
    const defaultCallFlow = flow({ directorySearch: 'ByName' });
    const { nodes, edges } = packOf({ autoAttendants: [attendant({ defaultCallFlow })] });
    expect(nodes.at(-1)).toEqual({
      ref: 'x:directory:dial by name',
      kind: 'directory',
      label: 'Dial by name',
      sub: 'The caller says or keys in a name',
    });
    // Directory search without menu options offers no choice of keys, so the edge is 'direct' and
    // not 'menu'.
    expect(edges).toMatchObject([{ to: 'x:directory:dial by name', role: 'direct' }]);
  });

  it('leads an attendant without a flow to a warning', () => {
    const { nodes, edges } = packOf({ autoAttendants: [attendant()] });
    expect(nodes).toMatchObject([
      {
        sub: 'Always open',
        warn: true,
        facts: [
          ['Business hours', 'No business hours set'],
          ['Holidays', 'No holidays set'],
        ],
      },
      { kind: 'none', label: 'Not configured', warn: true },
    ]);
    // A missing flow still yields an edge, so the attendant visibly ends at the warning instead of
    // having no way on.
    expect(edges).toMatchObject([{ to: 'x:none:not configured', role: 'flow', periods: ['always'] }]);
  });

  const toOperator = { action: 'TransferCallToOperator' };
  // The person 'Cas' is known only as an agent of the queue, which is enough to be found by name
  // or UPN. An unknown name gets a user node as a destination but an operator node as an operator,
  // and an operator written as a phone number becomes an external number.
  it.each<[Partial<Draft<MenuOption>>, string | undefined, object]>([
    [{ destination: 'Sales' }, undefined, { ref: 'cq:cq-1' }],
    [{ destination: 'Cas' }, undefined, { ref: 'u:cas@x' }],
    [{ destination: 'Dirk' }, undefined, { ref: 'd:user:dirk', kind: 'user', label: 'Dirk', sub: 'Person' }],
    [
      { destination: 'Desk', destinationType: 'SharedVoicemail' },
      undefined,
      { ref: 'd:voicemail:desk', label: 'Desk' },
    ],
    [{ destination: 'tel:+329' }, undefined, { ref: 'x:ext:329', sub: 'External number', numbers: ['+329'] }],
    [{ destination: ID }, undefined, { ref: 'x:unknown:unknown destination', warn: true }],
    [toOperator, 'cas@x', { ref: 'u:cas@x' }],
    [toOperator, 'Dirk', { ref: 'x:operator:dirk', label: 'Operator', sub: 'Dirk' }],
    [toOperator, 'tel:+329', { ref: 'x:ext:329', label: '+329' }],
    [toOperator, undefined, { ref: 'x:operator:operator' }],
  ])('leads the option %j, with operator %j, to %j', (fields, operator, destination) => {
    const pack = packOf({
      autoAttendants: [attendant({ operator, defaultCallFlow: flow({ menuOptions: [option(fields)] }) })],
      callQueues: [queue({ agents: [agent({ displayName: 'Cas', userPrincipalName: 'cas@x' })] })],
    });
    // The queue's agent edge comes earlier, and a single option is no menu, so no operator edge
    // follows: the last edge is that of the option.
    expect(pack.node(pack.edges.at(-1)?.to)).toMatchObject(destination);
  });
});

describe('the whole pack', () => {
  it('is empty for an empty tenant', () => {
    expect(buildTracePack(snapshot())).toEqual({ v: 1, nodes: [], edges: [] });
  });

  it('holds a ring of objects that are named like members of Object', () => {
    const leadingTo = (destination: string) => flow({ menuOptions: [option({ destination })] });
    // These names also exist on every plain object, so a table looked up without an own-key check
    // would return an inherited member instead of nothing. Time zone and routing method must come
    // through as written, and the three objects must still find one another.
    const pack = packOf({
      autoAttendants: [
        attendant({ identity: '__proto__', name: 'A', timeZone: 'constructor', defaultCallFlow: leadingTo('B') }),
        attendant({ identity: 'b', name: 'B', defaultCallFlow: leadingTo('constructor') }),
      ],
      callQueues: [
        queue({
          name: 'constructor',
          routingMethod: 'toString',
          noAgentAction: 'constructor',
          noAgentDestination: '__proto__',
        }),
      ],
    });
    expect(pack.edges.map(({ from, to }) => `${from} > ${to}`)).toEqual([
      'aa:__proto__ > aa:b',
      'aa:b > cq:cq-1',
      'cq:cq-1 > aa:__proto__',
    ]);
    expect(pack.node('aa:__proto__')?.facts).toContainEqual(['Time zone', 'constructor']);
    expect(pack.node('cq:cq-1')?.sub).toBe('toString · Nobody in this queue');
    expect(pack.nodes.map(({ group }) => group)).toEqual(['noNumber', 'noNumber', undefined]);
  });

  it('of a large tenant has no loose edge, and is the same after its trip through JSON', () => {
    const pack = buildTracePack(largeSampleSnapshot());
    const refs = new Set(pack.nodes.map(({ ref }) => ref));

    // Guards the next check, which an empty list of edges would pass without proving anything.
    expect(pack.edges.length).toBeGreaterThan(100);
    expect(pack.edges.filter(({ from, to }) => !refs.has(from) || !refs.has(to))).toEqual([]);
    // JSON drops keys that are undefined and cannot carry a Map or Set, so strict equality fails
    // if any such value is left in the pack.
    expect(JSON.parse(JSON.stringify(pack))).toStrictEqual(pack);
  });
});
