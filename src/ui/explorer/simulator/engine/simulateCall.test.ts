/*
 * Runs whole simulated calls against small made-up tenants and compares the steps they leave
 * behind. Helpers build a tenant in which one number leads to the attendant or queue under test,
 * place the call, and flatten each step to a line of kind, title and detail. Expectations
 * therefore pin both the wording and the order of the steps, and many slice off the leading ones
 * that the case is not about. The cases go from finding an entry point, through attendants and
 * queues, to telling apart records that share a name.
 */
import { describe, expect, it } from 'vitest';
import { account, agent, attendant, flow, option, queue, snapshot, user } from '../../../../../tests/support/records';
import type { Draft } from '../../../../core/values';
import type { AutoAttendant, CallQueue, MenuOption, Snapshot } from '../../../../snapshot/record';
import { entryPoints } from './entryPoints';
import type { SimInput, SimStep } from './record';
import { simulateCall } from './simulateCall';

type Fields<Item> = Partial<Draft<Item>>;

const NUMBER = '+3221234567';
const ID = '0a1b2c3d-1111-2222-3333-444455556666';
/**
 * March 6 is before summer time, so 09:00 UTC is 10:00 in Brussels. The schedules below are laid
 * around that local hour.
 */
const FRIDAY_AT_TEN = new Date('2026-03-06T09:00Z');
/**
 * Sends a call past a queue's agents to its time-out rule, where it would otherwise stop at the
 * two possible outcomes.
 */
const NOBODY = { assume: { agentsAvailable: false } };

/**
 * The account holds the number that calls dial by default, so the associated id decides where the
 * simulation starts.
 */
const dialIn = (associatedType: 'AutoAttendant' | 'CallQueue', associatedId: string) =>
  account({ phoneNumber: NUMBER, associatedType, associatedId });

/**
 * Options without a dtmfResponse are automatic. A single one is taken without a key, which many
 * cases use to get straight to a destination.
 */
const menu = (...options: Fields<MenuOption>[]) => flow({ menuOptions: options.map((fields) => option(fields)) });

/** A tenant whose number leads to this attendant. */
function behindAttendant(fields: Fields<AutoAttendant>, others: Fields<Snapshot> = {}): Snapshot {
  // The other fields are spread first, because the two lists below merge with theirs; in the
  // reverse order the attendant under test and its account would be lost.
  return snapshot({
    ...others,
    autoAttendants: [attendant({ timeZone: 'Romance Standard Time', ...fields }), ...(others.autoAttendants ?? [])],
    resourceAccounts: [dialIn('AutoAttendant', 'aa-1'), ...(others.resourceAccounts ?? [])],
  });
}

/**
 * The queue has one agent unless the fields replace the list. Further queues get no number of
 * their own, so a call reaches them only by being forwarded.
 */
function behindQueue(fields: Fields<CallQueue>, ...others: Draft<CallQueue>[]): Snapshot {
  const callQueues = [queue({ agents: [agent()], ...fields }), ...others];
  return snapshot({ callQueues, resourceAccounts: [dialIn('CallQueue', 'cq-1')] });
}

/**
 * The input is spread last, so a case can replace the number, the moment, the keys or the
 * assumption.
 */
const call = (tenant: Snapshot, input: Partial<SimInput> = {}) =>
  simulateCall(tenant, { entry: NUMBER, at: FRIDAY_AT_TEN, keys: [], lang: 'en', ...input });

/**
 * A step without detail gives no trailing separator, since missing parts are dropped before
 * joining.
 */
const line = ({ kind, title, detail }: SimStep) => [kind, title, detail].filter(Boolean).join(' | ');
const story = (tenant: Snapshot, input?: Partial<SimInput>) => call(tenant, input).steps.map(line);

describe('entries', () => {
  // Four accounts: two that lead nowhere come first, then one without a number that names its
  // queue in lower case, then one that has both a number and an id to follow.
  const tenant = snapshot({
    callQueues: [queue()],
    resourceAccounts: [
      account({ displayName: 'Spare', phoneNumber: '+3211' }),
      account({ displayName: 'Contact centre', phoneNumber: '+3212', applicationType: 'Resource Account' }),
      account({
        displayName: 'Zeta',
        userPrincipalName: 'z@acme',
        associatedType: 'CallQueue',
        associatedName: 'sales',
      }),
      dialIn('CallQueue', 'cq-1'),
    ],
  });

  // The account without a number is known by its UPN and labelled with its display name. The two
  // associated accounts move ahead of the others, although the fixture puts them last.
  it('lists those that lead somewhere first, also without a number', () => {
    expect(entryPoints(tenant, 'en').map(({ id, label, sub }) => [id, label, sub])).toEqual([
      [NUMBER, NUMBER, 'Front door → Call queue'],
      ['z@acme', 'Zeta', 'Zeta → Call queue'],
      ['+3211', '+3211', 'Spare · not associated'],
      ['+3212', '+3212', 'Contact centre · Resource account'],
    ]);
  });

  // Input is matched against id and label regardless of case and outer spaces, so " ZETA " finds
  // Zeta. A number that belongs to no account gives a single warning and no entry step.
  it.each([
    [' ZETA ', ['Call to Zeta', 'Call queue “Sales”', 'No agents available', 'Call ended']],
    ['+3211', ['Call to +3211', 'Dead end']],
    ['+3212', ['Call to +3212', 'To Contact centre']],
    ['+3299', ['Unknown number']],
  ])('dials %j', (entry, titles) => {
    expect(call(tenant, { entry }).steps.map(({ title }) => title)).toEqual(titles);
  });
});

describe('an attendant', () => {
  // The first range starts exactly at the simulated 10:00, so the start of a range has to count as
  // open. The second runs past midnight.
  const businessHours = [{ day: 'Friday', ranges: ['10:00–12:00', '22:00–06:00'] }];
  const holidays = [{ name: 'Feast', startDate: '2026-03-06' }];
  // Here 10:00 falls in the gap between the two ranges, so the day has hours and the attendant is
  // closed all the same.
  const closed = [{ day: 'Friday', ranges: ['08:00–09:30', '13:00–17:00'] }];
  const businessHoursCallFlow = flow({ greeting: 'Open' });
  const afterHoursCallFlow = flow({ greeting: 'Closed' });
  const holidayCallFlow = flow({ greeting: 'Feast' });

  // Each row gives the fields, the reason, the flow name and the greeting that proves which flow
  // was really taken. In the first row name and greeting differ: always open means the
  // business-hours flow, but none is set, so the default one speaks. A range without an end, as in
  // the fourth row, leaves the day closed. The holiday rows show a holiday's own flow beating the
  // general one, and then the after-hours and default flows as fallbacks; the business-hours flow
  // is not among them.
  it.each<[Fields<AutoAttendant>, string, string, string]>([
    [{ afterHoursCallFlow }, 'Always open', 'business-hours flow', 'Default'],
    [{ businessHours, businessHoursCallFlow }, 'Friday 10:00 – 12:00', 'business-hours flow', 'Open'],
    [{ businessHours: closed, afterHoursCallFlow }, 'open 08:00 – 09:30, 13:00 – 17:00', 'after-hours flow', 'Closed'],
    [
      { businessHours: [{ day: 'Friday', ranges: ['10:00'] }], businessHoursCallFlow },
      'Outside business hours | Friday: closed',
      'default flow (no after-hours flow set)',
      'Default',
    ],
    [{ businessHours, holidays, holidayCallFlow, afterHoursCallFlow }, 'Holiday: Feast', 'holiday flow', 'Feast'],
    [
      { holidays: [{ ...holidays[0], name: 'Own', callFlow: flow({ greeting: 'Own' }) }], holidayCallFlow },
      'Holiday: Own',
      'holiday flow',
      'Own',
    ],
    [{ alwaysClosed: true, afterHoursCallFlow }, 'Friday: closed', 'after-hours flow', 'Closed'],
    [{ holidays, afterHoursCallFlow }, 'Holiday: Feast', 'after-hours flow (no holiday flow set)', 'Closed'],
    [{ holidays, businessHoursCallFlow }, 'Holiday: Feast', 'default flow', 'Default'],
  ])('chooses its flow by the clock of its own zone: %#', (fields, why, flowName, greeting) => {
    // The slice drops the entry step. What remains is the fixed order of a visit: time, reason,
    // flow, end. The comma after the weekday is optional in the pattern, so either way of
    // formatting the date passes.
    expect(story(behindAttendant({ defaultCallFlow: flow({ greeting: 'Default' }), ...fields })).slice(1)).toEqual([
      expect.stringMatching(
        /^time \| Auto attendant “Main menu” \| Evaluated at Friday,? 6 Mar 10:00 \(Europe\/Brussels\)/,
      ),
      expect.stringContaining(why),
      `flow | Flow: ${flowName} | Greeting: “${greeting}”`,
      'end | No menu options | The flow ends after the greeting.',
    ]);
  });

  // 01:00 UTC on March 7 is Saturday 02:00 in Brussels, which still belongs to Friday's range of
  // 22:00–06:00. With neither a business-hours nor a default flow, the call ends right after the
  // reason.
  it('names the day on which a range of the night began, and ends without a flow', () => {
    expect(story(behindAttendant({ businessHours }), { at: new Date('2026-03-07T01:00Z') }).slice(2)).toEqual([
      'hours | Within business hours | Friday 22:00 – 06:00 (next day)',
      expect.stringMatching(/^end \| No call flow/),
    ]);
  });

  // An empty menu still offers the directory search when there is one, and ends the call
  // otherwise. Next to a keyed option the search only adds a sentence to the waiting menu. A lone
  // automatic option is taken before the search can matter, as the last row shows.
  it.each<[string, Draft<MenuOption>[], string]>([
    ['ByName', [], 'menu | Dial by name | The caller says or keys in a name.'],
    ['2', [], 'menu | Dial by extension | The caller says or keys in an extension.'],
    ['None', [], 'end | No menu options | The flow ends after the greeting.'],
    [
      'ByName',
      [option({ dtmfResponse: '1' })],
      'menu | Menu | Pick a key to continue. The caller says or keys in a name.',
    ],
    ['ByName', [option({ action: 'DisconnectCall' })], 'end | Call ended | The attendant hangs up.'],
  ])('with the directory search %s and %j ends in "%s"', (directorySearch, menuOptions, end) => {
    expect(story(behindAttendant({ defaultCallFlow: flow({ directorySearch, menuOptions }) })).at(-1)).toBe(end);
  });

  // The time zone only leads to an assumption; the call itself is still simulated.
  it('owns up to a zone that it does not know', () => {
    expect(call(behindAttendant({ timeZone: 'Mars Standard Time' })).assumptions).toEqual([
      expect.stringMatching(/^Time zone "Mars Standard Time" of Main menu could not be resolved/),
    ]);
  });

  // Each row gives the one option, its description in the menu step and the start of the closing
  // step. A tel prefix is stripped in any case, a bare id is not shown as if it were a name, and a
  // localized destination kind comes out in the language of the call.
  it.each<[Fields<MenuOption>, string, string]>([
    [{ action: 'DisconnectCall' }, 'Disconnect', 'end | Call ended | The attendant hangs up.'],
    [{ action: 'TransferCallToOperator' }, 'To operator', 'end | To operator | No operator set'],
    [{ action: 'Announcement', destination: 'Hi' }, 'Announcement “Hi”', 'end | Announcement | “Hi” is played'],
    [{ destination: 'TEL:+32470' }, 'To +32470', 'end | External number +32470 |'],
    [{ destination: '0470', destinationType: 'ExternalPstn' }, 'To 0470', 'end | External number 0470 |'],
    [{ destination: 'Desk', destinationType: 'SharedVoicemail' }, 'To Desk', 'end | Voicemail: Desk |'],
    [{ destination: ID, destinationType: 'SharedVoicemail' }, 'To shared voicemail', 'end | Shared voicemail |'],
    [{ destination: '0a1b2c3d-0000' }, 'To unknown destination', 'warning | Unknown destination |'],
    [
      { destination: 'Ann', destinationKind: 'Gebruiker' },
      'To Ann (User)',
      'end | To Ann | User or external target (User).',
    ],
    [{}, 'To unknown', 'end | To unknown | User or external target (type unknown).'],
  ])('takes the only, automatic option %j without a key', (fields, description, end) => {
    // Hanging up and playing an announcement connect the caller to nobody, so they carry the
    // shorter title; a transfer to the operator counts as a transfer.
    const title = /Disconnect|Announcement/.test(fields.action ?? '') ? 'Automatic' : 'Automatic transfer';
    // Four steps come before the automatic option: entry, time, hours and flow.
    expect(story(behindAttendant({ defaultCallFlow: menu(fields) })).slice(4)).toEqual([
      `menu | ${title} | ${description}`,
      expect.stringContaining(end),
    ]);
  });

  it('says of a target whose list failed that it was not collected, and not that it is gone', () => {
    // The id matches no record in the tenant, so the outcome depends on whether a list that could
    // have held it failed to load.
    const transfer = { destination: ID, destinationId: ID };
    const tenant = behindAttendant({ defaultCallFlow: menu(transfer) }, { errors: { users: 'denied' } });
    expect(story(tenant).at(-1)).toBe('warning | To unknown destination | Not collected');
    // No list failed for this tenant, so the same id through the operator is reported as unknown
    // rather than as not collected.
    const toOperator = { operator: ID, operatorId: ID, defaultCallFlow: menu({ action: 'TransferCallToOperator' }) };
    expect(story(behindAttendant(toOperator)).at(-1)).toMatch(/^warning \| Unknown destination/);
    const forwarding = behindQueue({ timeoutAction: 'Forward', timeoutDestination: ID, timeoutDestinationId: ID });
    // The failed list is added afterwards because the helper for queues takes queue fields only.
    // It shows that a forwarding queue makes the same distinction as a menu.
    const partial = { ...forwarding, errors: { autoAttendants: 'denied' } };
    expect(story(partial, NOBODY).at(-1)).toBe('end | Forwarded to unknown | Not collected');
  });

  describe('with keys', () => {
    // Two options, one on the star key and one automatic. As there are two, the automatic one is
    // not taken by itself: the caller has to pass the key auto.
    const second = attendant({
      identity: 'aa-2',
      name: 'Desk',
      defaultCallFlow: menu({ dtmfResponse: 'ToneStar', destination: 'Ann' }, { destination: 'Bob' }),
    });
    // The operator is found by name regardless of case. Key 1 occurs twice, and the first one
    // leads back to this same menu; key 2 reaches the second attendant through the number of its
    // account.
    const tenant = behindAttendant(
      {
        operator: 'desk',
        defaultCallFlow: menu(
          { dtmfResponse: '0', action: 'TransferCallToOperator' },
          { dtmfResponse: '1', destination: 'Main menu' },
          { dtmfResponse: '1', destination: 'Desk' },
          { dtmfResponse: '2', destination: '+3222' },
        ),
      },
      {
        autoAttendants: [second],
        resourceAccounts: [{ ...dialIn('AutoAttendant', 'aa-2'), phoneNumber: '+3222' }],
      },
    );

    // Without keys the first menu waits. An unknown 9 ends the call, so the 0 after it is never
    // used. Key 0 goes through the operator to the second menu, which takes the next key; the 5
    // after the star is left over without harm.
    it.each([
      [[], 'Menu', 'aa:aa-1'],
      [['9', '0'], 'Key 9 is not configured', 'aa:aa-1'],
      [['1'], 'Loop detected', 'aa:aa-1'],
      [['2'], 'Menu', 'aa:aa-2'],
      [['0', '*', '5'], 'To Ann', 'aa:aa-2'],
      [['0', 'auto'], 'To Bob', 'aa:aa-2'],
    ])('%j ends in "%s"', (keys, title, nodeId) => {
      // The keys are frozen, so the simulation has to take them from a copy: shifting the array
      // itself would throw.
      expect(call(tenant, { keys: Object.freeze(keys) }).steps.at(-1)).toMatchObject({ title, nodeId });
    });

    // Key 0 answers the first menu, so only the second one is still waiting and carries options.
    it('offers the options of the menu that waits, and of no earlier one', () => {
      expect(call(tenant, { keys: ['0'] }).steps.flatMap(({ options }) => options ?? [])).toEqual([
        { key: '*', label: 'To Ann' },
        { key: 'auto', label: 'To Bob' },
      ]);
    });
  });
});

describe('a queue', () => {
  // One agent is signed in and one is not, which shows up as 2 configured and 1 signed in.
  const agents = [agent(), agent({ optIn: false })];
  const timeout = { timeoutSeconds: 30, timeoutAction: 'Forward', timeoutDestination: 'Backup' };
  const tenant = behindQueue(
    { agents, routingMethod: 'RoundRobin', ...timeout, overflowThreshold: 9, overflowAction: 'Voicemail' },
    queue({ identity: 'cq-2', name: 'Backup', noAgentAction: 'Disconnect' }),
  );

  // With no assumption the walk stops at this queue, tells both outcomes in one step and adds the
  // overflow as a rule. Assuming an available agent replaces these with a single end.
  it('tells both outcomes and its overflow, unless told whether an agent answers', () => {
    expect(story(tenant).slice(1)).toEqual([
      'queue | Call queue “Sales” | 2 agents configured, 1 signed in · Round robin',
      'assumption | Two possible outcomes | An agent answers → conversation with the agent chosen by Round robin. Nobody answers → after 30 s: forward to Backup.',
      'rule | Overflow from 9 waiting callers | to voicemail',
    ]);
    expect(call(tenant).assumptions).toEqual([expect.stringContaining('an agent of “Sales”')]);
    // Without a configured time-out the seconds show as a question mark and the action reads as
    // disconnect.
    expect(story(behindQueue({ routingMethod: 'Attendant' })).at(-1)).toMatch(/answers first.*after \? s: disconnect/);
    expect(story(tenant, { assume: { agentsAvailable: true } }).slice(2)).toEqual([
      'end | Answered by an agent | Assumption: an agent is available (1 signed in).',
    ]);
  });

  // The first queue has agents, so the call waits out its 30 seconds and moves on to Backup. That
  // queue has none, so its own no-agent rule applies at once, whatever the assumption says.
  it('follows its time-out when nobody answers, and its no-agent rule when it has no agents', () => {
    expect(story(tenant, NOBODY).slice(2)).toEqual([
      'rule | Nobody answers within 30 s | forward to Backup',
      'queue | Call queue “Backup” | 0 agents configured · routing unknown',
      'rule | No agents available | disconnect',
      'end | Call ended | The queue hangs up.',
    ]);
  });

  // Signed-out agents still count as agents, so the no-agent rule, which would disconnect, does
  // not fire. The outcome is the same as for a staffed queue, and an extra assumption records the
  // doubt.
  it.each([
    [undefined, /^assumption \| Two possible outcomes/],
    [true, /^end \| Answered by an agent \| Assumption: an agent is available\.$/],
    [false, /^end \| Forwarded to Backup/],
  ])('takes agents who were all signed out for people who may be back (%s)', (agentsAvailable, end) => {
    const assume = agentsAvailable === undefined ? undefined : { agentsAvailable };
    const tenant = behindQueue({ agents: [agent({ optIn: false })], noAgentAction: 'Disconnect', ...timeout });
    expect(story(tenant, { assume }).at(-1)).toMatch(end);
    expect(call(tenant, { assume }).assumptions[0]).toMatch(/^All agents of “Sales” were signed out/);
  });

  // This no-agent action does not end the visit: the time-out rule follows it, so two rule steps
  // appear for one queue.
  it('keeps a call waiting for the time-out when that is its no-agent rule', () => {
    expect(story(behindQueue({ agents: [], noAgentAction: 'Queue', ...timeout })).slice(2)).toEqual([
      'rule | No agents available | keep waiting in the queue',
      'rule | Nobody answers within 30 s | forward to Backup',
      'end | Forwarded to Backup | User or unknown target.',
    ]);
  });

  // A threshold of 0 comes before the agents, so even an available one does not answer at the
  // first queue. Both queues are called Sales; the id cq-2 picks the second, where an agent does
  // answer.
  it('sends every call to the overflow when it has room for none, by the id of the destination', () => {
    const overflow = { overflowThreshold: 0, overflowAction: 'Forward', overflowDestination: 'Sales' };
    const namesake = queue({ identity: 'cq-2', agents: [agent()] });
    const full = behindQueue({ ...overflow, overflowDestinationId: 'cq-2' }, namesake);
    expect(story(full, { assume: { agentsAvailable: true } }).slice(2)).toEqual([
      'rule | Every call goes straight to overflow | forward to Sales',
      'queue | Call queue “Sales” | 1 agent configured · routing unknown',
      expect.stringMatching(/^end \| Answered by an agent/),
    ]);
  });

  // Zero seconds is a real setting and not a missing one: the forward happens although an agent is
  // assumed to be available.
  it('takes the time-out at once when no call may wait', () => {
    const noWait = behindQueue({ ...timeout, timeoutSeconds: 0 });
    expect(story(noWait, { assume: { agentsAvailable: true } }).slice(2)).toEqual([
      'rule | Every call takes the timeout action straight away | forward to Backup',
      'end | Forwarded to Backup | User or unknown target.',
    ]);
  });

  // Each row gives a time-out action, its destination, the wording of the rule and the closing
  // step. A voicemail destination that is only an id is left out of the text, while a name is
  // shown.
  it.each([
    ['SharedVoicemail', ID, 'to shared voicemail', 'Voicemail | The caller can leave a message.'],
    [
      'SharedVoicemail',
      'Sales',
      'to shared voicemail of Sales',
      'Voicemail | The caller can leave a message for Sales.',
    ],
    ['Forward', 'Tel:+32470', 'forward to +32470', 'Forwarded to +32470 | External number through the PSTN.'],
    ['', 'Ann', 'forward to Ann', 'Forwarded to Ann | User or unknown target.'],
    ['Forward', '', 'forward to unknown destination', 'Forwarded to unknown | User or unknown target.'],
  ])('ends a call by the rule %s to %j', (timeoutAction, timeoutDestination, rule, end) => {
    // No seconds are configured, hence the question mark in the rule.
    expect(story(behindQueue({ timeoutAction, timeoutDestination }), NOBODY).slice(2)).toEqual([
      `rule | Nobody answers within ? s | ${rule}`,
      `end | ${end}`,
    ]);
  });

  // The limit is 12 visits. Twelve queues may still forward outside, but a thirteenth is not
  // entered. After 11 visits a return to the first queue is seen as a loop; after 12 the limit is
  // tested first and wins.
  it.each([
    [12, '+32470', 'Forwarded to +32470'],
    [13, '+32470', 'Too many steps'],
    [11, 'cq-1', 'Loop detected'],
    [12, 'cq-1', 'Too many steps'],
  ])('a chain of %i queues that goes on to %s ends in "%s"', (length, end, title) => {
    // The queues have no agents, so each forwards at once to the next by identity, and the last
    // one goes to the end given by the row.
    const callQueues = Array.from({ length }, (_, index) =>
      queue({
        identity: `cq-${index + 1}`,
        noAgentAction: 'Forward',
        noAgentDestination: index + 1 < length ? `cq-${index + 2}` : end,
      }),
    );
    const { steps } = call(snapshot({ callQueues, resourceAccounts: [dialIn('CallQueue', 'cq-1')] }));
    // A chain of 13 gives 12 queue steps, because the limit stops the call before the next visit
    // begins.
    expect(steps.filter(({ kind }) => kind === 'queue')).toHaveLength(Math.min(length, 12));
    expect(steps.at(-1)?.title).toBe(title);
  });
});

describe('an attendant, a queue and their accounts, all called Sales', () => {
  // The attendant's only option names Sales, which fits every record here. The queue's account is
  // listed before the attendant's, so taking the first account of that name would give the wrong
  // answer.
  const named = (destinationId: string | undefined) =>
    snapshot({
      autoAttendants: [attendant({ name: 'Sales', defaultCallFlow: menu({ destination: 'Sales', destinationId }) })],
      callQueues: [queue({ name: 'Sales' })],
      resourceAccounts: [
        {
          ...dialIn('CallQueue', 'cq-1'),
          displayName: 'Sales',
          phoneNumber: '+3222',
          objectId: 'ra-2',
          identity: 'i-2',
        },
        { ...dialIn('AutoAttendant', 'aa-1'), displayName: 'Sales' },
      ],
    });

  // An id may belong to the queue itself or to its account, in either of the account's id fields,
  // and case does not matter. Without an id the name leads to the attendant itself, so the last
  // step is the loop warning on aa-1.
  it.each([
    ['CQ-1', 'cq:cq-1'],
    ['ra-2', 'cq:cq-1'],
    ['i-2', 'cq:cq-1'],
    [undefined, 'aa:aa-1'],
  ])('an option with the id %s leads to %s', (destinationId, nodeId) => {
    expect(call(named(destinationId)).steps.at(-1)?.nodeId).toBe(nodeId);
  });

  // The id settles the destination: once it matches the unassociated account, the walk does not
  // fall back on the attendant or queue of the same name.
  it('an account of that name without association answers no call', () => {
    const tenant = named('ra-3');
    const dead = account({ objectId: 'ra-3', displayName: 'Sales', phoneNumber: '+3233' });
    const withDead = { ...tenant, resourceAccounts: [...tenant.resourceAccounts, dead] };
    expect(story(withDead).at(-1)).toMatch(/^end \| Dead end/);
    expect(story(withDead, { entry: '+3233' }).at(-1)).toMatch(/^end \| Dead end/);
  });

  // The id differs from the user's only in case. The person is found by it, so the shared name
  // does not send the call back to the menu.
  it('a person of that name is reached by id, and no menu', () => {
    const tenant = { ...named('ann'), users: [user({ displayName: 'Sales', objectId: 'ANN' })] };
    expect(story(tenant).at(-1)).toMatch(/^end \| To Sales/);
  });

  it('each number follows its own association', () => {
    // Step 0 is the entry, so step 1 is the first one that a visited node adds.
    const firstVisit = (entry: string) => call(named(undefined), { entry }).steps[1]?.nodeId;
    expect([NUMBER, '+3222'].map(firstVisit)).toEqual(['aa:aa-1', 'cq:cq-1']);
  });
});
