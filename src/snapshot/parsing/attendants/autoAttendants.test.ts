/*
 * Feeds raw attendant records, in the many shapes that their fields can take, to the parser and
 * compares the readable result. The groups cover call flows and their roles, business hours, and
 * holidays. Most tests go through the whole parser, because roles, hours and holidays depend on
 * how an attendant's associations, its own schedules and the tenant's lists refer to each other;
 * call flows and clock times are also tested directly. Ids often differ in case between the two
 * ends of a reference, which must not matter.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import { parseAutoAttendants } from './autoAttendants';
import { parseClock } from './businessHours';
import { parseCallFlow } from './callFlows';

/**
 * Parses one attendant and returns its result. Holidays and schedules are the tenant's separate
 * lists, empty unless a test needs them.
 */
function parse(attendant: object, holidays: object[] = [], schedules: object[] = []) {
  return parseAutoAttendants([attendant], holidays, schedules)[0];
}

test('reads the settings and the audio files at any depth', () => {
  const attendant = parse({
    Id: 'aa',
    VoiceResponseEnabled: true,
    Operator: { Id: 'operator' },
    DialScope: { GroupIds: [1, 2, 3], ExcludeTargets: 'one' },
    CallFlows: [{ FileName: 'b.wav', Menu: { Prompts: [{ FileName: '' }, { FileName: 'a.wav' }] } }],
    Greeting: { FileName: 'b.wav', DownloadFileName: 'c.wav' },
  });
  // The name falls back to the id. A list in the dial scope counts its members and a single value
  // counts as 1. Audio files come in the order found and once each: 'b.wav' occurs twice, the
  // empty name is skipped, and the download name is not taken.
  expect(attendant).toMatchObject({
    name: 'aa',
    enableVoiceResponse: true,
    operator: 'operator',
    dialScope: 'Include: 3, Exclude: 1',
    audioFiles: ['b.wav', 'a.wav'],
  });
});

describe('call flows', () => {
  test('an association gives a flow its role, else its name does', () => {
    // Types may be numbers: 0 means after hours and 1 a holiday. The first after-hours association
    // leads to a flow that does not exist, so that role falls to 'Gesloten' by its name. The
    // holiday role goes to F4 in spite of 'Holiday menu', and having no name, F4 is called
    // 'Holiday'.
    const attendant = parse({
      DefaultCallFlow: {},
      CallFlows: [{ Name: 'Open' }, { Name: 'Gesloten' }, { Name: 'Holiday menu' }, { Id: 'F4' }],
      CallHandlingAssociations: [
        { Type: 0, CallFlowId: 'gone' },
        { Type: 'AfterHours', CallFlowId: 'f4' },
        { Type: 1, CallFlowId: 'f4' },
      ],
    });
    expect(attendant).toMatchObject({
      defaultCallFlow: undefined,
      businessHoursCallFlow: { name: 'Open' },
      afterHoursCallFlow: { name: 'Gesloten' },
      holidayCallFlow: { name: 'Holiday' },
    });
  });

  test('a flow with an association has no other role, whatever its name says', () => {
    // All three names would mislead: 'Opendeurdag' and 'Buiten openingsuren' contain 'open', and
    // the third speaks of a holiday. The association of f3 is switched off, yet it still keeps
    // that flow from getting a role by its name.
    const attendant = parse({
      DefaultCallFlow: { Name: 'Menu' },
      CallFlows: [
        { Id: 'f1', Name: 'Buiten openingsuren' },
        { Id: 'f2', Name: 'Opendeurdag' },
        { Id: 'f3', Name: 'Closed on a holiday' },
      ],
      CallHandlingAssociations: [
        { Type: 'AfterHours', CallFlowId: 'f3', Enabled: false },
        { Type: 'AfterHours', CallFlowId: 'f1', Enabled: true },
        { Type: 'Holiday', CallFlowId: 'f2' },
      ],
    });
    expect(attendant).toMatchObject({
      businessHoursCallFlow: undefined,
      afterHoursCallFlow: { name: 'Buiten openingsuren' },
      holidayCallFlow: { name: 'Opendeurdag' },
    });
  });

  const audio = { ActiveType: 'AudioFile', AudioFilePrompt: { FileName: 'hello.wav' } };
  const prompts = [{ TextToSpeechPrompt: 'Press 1' }];
  // The active type decides between text and file, so an old text that stays behind in the record
  // is not read, and 'None' gives no greeting at all. An empty list of greetings falls back to the
  // single one. The name of a menu is never its prompt. Options may be one object instead of a
  // list, and a tone of 0 must survive as '0' rather than count as missing.
  test.each([
    [{ Greetings: [{ ...audio, TextToSpeechPrompt: 'Old' }] }, { greeting: 'hello.wav', greetingType: 'AudioFile' }],
    [{ Greetings: [{ ...audio, TextToSpeechPrompt: 'Hello', ActiveType: 'TextToSpeech' }] }, { greeting: 'Hello' }],
    [{ Greetings: [{ ActiveType: 'None', TextToSpeechPrompt: 'Old' }] }, { greeting: undefined }],
    [{ Greetings: [], Greeting: { TextToSpeechPrompt: 'Hello' } }, { greetingType: 'TextToSpeech' }],
    [{ Menu: { Prompt: 'Choose', Prompts: prompts } }, { menuPrompt: 'Choose' }],
    [{ Menu: { Name: 'Main', Prompts: prompts } }, { menuPrompt: 'Press 1' }],
    [{ Menu: { Name: 'Main', Prompts: [audio] } }, { menuPrompt: 'hello.wav' }],
    [{ Menu: { Name: 'Main', Prompts: [] } }, { menuPrompt: undefined }],
    [
      { Menu: { MenuOptions: { Action: 3, Tone: 0, Prompt: { ActiveType: 'TextToSpeech', ...prompts[0] } } } },
      { menuOptions: [{ dtmfResponse: '0', action: '3', destination: 'Press 1', destinationType: '3' }] },
    ],
  ])('%j', (flow, expected) => {
    expect(parseCallFlow(flow, 'Flow')).toMatchObject(expected);
  });
});

describe('business hours', () => {
  const hours = [{ Start: '8:30', End: '17:00' }];
  const monday = { MondayHours: hours };
  // Days are read with or without 'Hours' in their key. The unreadable entry has to vanish without
  // taking the rest of the day along.
  const weekend = { SaturdayHours: hours, Sunday: ['09:00', 'unreadable'] };

  test('the first of the schedules with most days wins', () => {
    // Monday alone is one day; the weekend and the third schedule have two each, so the earlier of
    // these wins. The result follows a week that starts on Sunday, not the order of the keys.
    const attendant = parse({ Schedules: [monday, weekend, { ...monday, Friday: hours }] });
    expect(attendant?.businessHours).toEqual([
      { day: 'Sunday', ranges: ['09:00'] },
      { day: 'Saturday', ranges: ['08:30–17:00'] },
    ]);
  });

  test('a complement schedule wins over a wider one, also through an association', () => {
    // The first complement schedule has no days and is passed over. The one that wins has a single
    // day against two for the weekend, and is found in the tenant's list through the association.
    const attendant = { Schedules: [{ Complement: true }, weekend], CallHandlingAssociations: [{ ScheduleId: 'S1' }] };
    const schedule = { Id: 's1', WeeklyRecurrentSchedule: { ...monday, ComplementEnabled: true } };
    expect(parse(attendant, [], [schedule])?.businessHours).toEqual([{ day: 'Monday', ranges: ['08:30–17:00'] }]);
  });

  const lunch = [{ Start: '12:00:00', End: '13:00:00' }];
  // Midnight at the end of the day is written as one day and zero hours. It must read as 24:00,
  // since 00:00 would put the end before the start.
  const night = [{ Start: { Days: 0, Hours: 18 }, End: { Days: 1, Hours: 0 } }];
  const allDay = { Start: '00:00:00', End: '24:00' };
  const everyDay = (ranges: unknown) =>
    Object.fromEntries(
      ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'].map((day) => [
        `${day}Hours`,
        ranges,
      ]),
    );
  // With the complement on, the listed hours are the open ones and are taken over as they are.
  // With it off they are closed, and what remains of the day is open: Monday without 12:00–13:00
  // and 18:00–24:00 leaves 00:00–12:00 and 13:00–18:00, while days closed from 00:00 to 24:00
  // disappear. If nothing remains in the whole week, the attendant is always closed.
  test.each([
    ['open hours', { ComplementEnabled: true, MondayHours: night }, true, ['18:00–24:00'], false],
    [
      'closed hours',
      { ComplementEnabled: false, ...everyDay(allDay), MondayHours: [...night, ...lunch] },
      true,
      ['00:00–12:00', '13:00–18:00'],
      false,
    ],
    ['no open hours', { ComplementEnabled: true }, true, undefined, true],
    ['a whole week of closed hours', { ComplementEnabled: false, ...everyDay(allDay) }, true, undefined, true],
    ['open hours without effect', { ComplementEnabled: true, MondayHours: night }, false, undefined, false],
  ])('an after-hours schedule of %s', (_, week, Enabled, ranges, alwaysClosed) => {
    // The second schedule has hours on Monday too, but no association names it. Its 08:30–17:00
    // must not turn up in any row, not even when the association of the first is switched off.
    const attendant = parse({
      Schedules: [
        { Id: 's2', WeeklyRecurrentSchedule: week },
        { Id: 's1', ...monday },
      ],
      CallHandlingAssociations: [{ Type: 'AfterHours', ScheduleId: 'S2', Enabled }],
    });
    expect(attendant).toMatchObject({ businessHours: ranges ? [{ day: 'Monday', ranges }] : [], alwaysClosed });
  });

  // Large numbers are ticks of 100 nanoseconds: 306,000,000,000 of them make 30,600 seconds, or
  // 8.5 hours. Small numbers are hours. In a text with an offset in front, the time after the date
  // counts and not the '+01:00'. A null start is passed over in favour of the ticks, and what
  // cannot be read gives an empty text.
  test.each([
    [306_000_000_000, '08:30'],
    [8.5, '08:30'],
    [24, '24:00'],
    ['+01:00 2024-05-01T8:30:00', '08:30'],
    [{ Hours: 8, Minutes: 30 }, '08:30'],
    [{ Days: 1, Hours: 0, Minutes: 0 }, '24:00'],
    [{ Start: null, Ticks: 306_000_000_000 }, '08:30'],
    ['noon', ''],
  ])('the clock of %j is "%s"', (value, expected) => {
    expect(parseClock(value)).toBe(expected);
  });
});

describe('holidays', () => {
  // The time zone set by the last test of this group must not leak into others.
  afterEach(() => vi.unstubAllEnvs());

  test("come by identity, else by name, else from the attendant's schedules, and never by an empty key", () => {
    const Schedules = [{ Name: 'Week' }, { Name: 'Own holiday', StartDateTime: '2025-01-01' }];
    // The first two attendants share a name. The holiday with parent 'Desk' goes just to the
    // second, because the first already has one by its identity. The third has neither id nor name
    // and the orphan names no parent; two missing keys must not count as a match, so this
    // attendant falls back to its own schedule.
    const attendants = parseAutoAttendants(
      [{ Identity: 'a', Name: 'Desk' }, { Identity: 'b', Name: 'Desk' }, { Schedules }],
      [{ AutoAttendantId: 'a', Name: 'By id' }, { Parent: 'Desk' }, { Name: 'Orphan' }],
    );
    expect(attendants.map(({ holidays }) => holidays)).toEqual([
      [{ name: 'By id' }],
      [{ name: 'Holiday' }],
      [{ name: 'Own holiday', startDate: '2025-01-01' }],
    ]);
  });

  test("uncollected ones are the dates of the attendant's schedules that its associations name", () => {
    const schedule = (Id: string, ...days: string[]) => ({
      Id,
      Name: `${Id} holiday`,
      FixedSchedule: { DateTimeRanges: days.map((day) => ({ Start: day, End: `${day} 24:00` })) },
    });
    // 'Before' has 'holiday' in its name, but its association is of another type, so it gives no
    // entry. Winter has two ranges and gives two entries.
    const attendant = {
      Schedules: [schedule('Before'), schedule('Winter', '24/12', '31/12'), schedule('National', '21/7')],
      CallHandlingAssociations: [
        { Type: 'AfterHours', ScheduleId: 'before' },
        { Type: 'Holiday', ScheduleId: 'winter' },
        { Type: 'Holiday', ScheduleId: 'national' },
      ],
    };
    expect(parse(attendant)?.holidays).toMatchObject([
      { name: 'Winter holiday', startDate: '24/12', endDate: '24/12 24:00' },
      { name: 'Winter holiday', startDate: '31/12' },
      { name: 'National holiday', startDate: '21/7' },
    ]);
  });

  test('each range is an entry with its end, unless the holiday has a start date of its own', () => {
    const DateTimeRanges = [
      { Start: '24/12', End: '26/12' },
      { StartDateTime: '31/12', EndDateTime: '2/1' },
    ];
    const holidays = [
      { Parent: 'a', Name: 'Winter', DateTimeRanges },
      { Parent: 'a', Name: 'May', StartDate: '1/5', EndDate: '2/5', DateTimeRanges },
    ];
    // Winter has no date of its own and becomes one entry for each range, whichever way the start
    // and end are spelled. May has its own dates, so the same ranges are ignored there.
    expect(parse({ Identity: 'a' }, holidays)?.holidays).toEqual([
      { name: 'Winter', startDate: '24/12', endDate: '26/12' },
      { name: 'Winter', startDate: '31/12', endDate: '2/1' },
      { name: 'May', startDate: '1/5', endDate: '2/5' },
    ]);
  });

  test('each plays the flow of its own association, unless that is switched off', () => {
    const days = { christmas: '2026-12-25T00:00:00', national: '2026-07-21T00:00:00', bridge: '2026-07-20T00:00:00' };
    const schedule = (Id: string, Name: string, Start: string) => ({
      Id,
      Name,
      FixedSchedule: { DateTimeRanges: [{ Start }] },
    });
    // Both schedules are called 'Feast', so the name cannot tell which flow belongs to a holiday;
    // the date does. 'Feast' on 21 July gets 'Mobile', and 'Xmas' gets 'Merry' although no
    // schedule has that name.
    const attendant = parse(
      {
        Identity: 'a',
        CallFlows: ['Merry', 'Mobile', 'Off'].map((Name) => ({ Id: Name, Name })),
        Schedules: [schedule('1', 'Feast', days.christmas), schedule('2', 'Feast', days.national)],
        CallHandlingAssociations: [
          { Type: 'Holiday', ScheduleId: '1', CallFlowId: 'Merry', Enabled: true },
          { Type: 'Holiday', ScheduleId: '2', CallFlowId: 'Mobile', Enabled: true },
          { Type: 'Holiday', ScheduleId: '3', CallFlowId: 'Off', Enabled: false },
        ],
      },
      Object.entries({ Feast: days.national, Xmas: days.christmas, Bridge: days.bridge }).map(([Name, Start]) => ({
        AutoAttendantId: 'a',
        Name,
        DateTimeRanges: { Start },
      })),
      [schedule('3', 'Bridge', days.bridge)],
    );
    // 'Bridge' is missing from the result altogether: its date matches a schedule from the
    // tenant's list, whose association is switched off.
    expect(attendant?.holidays.map(({ name, callFlow }) => [name, callFlow?.name])).toEqual([
      ['Feast', 'Mobile'],
      ['Xmas', 'Merry'],
    ]);
    // The flow of the first holiday in the list, not that of the first association, which would be
    // 'Merry'.
    expect(attendant?.holidayCallFlow?.name).toBe('Mobile');
  });

  // The number is in milliseconds since 1970 in UTC, so the clock time depends on the zone: one
  // hour ahead in winter and two in summer. The last value lies beyond what a Date can hold, and
  // the text is kept as written instead of throwing or becoming an invalid date.
  test.each([
    ['in winter', `/Date(${Date.parse('2024-12-25T00:00:00+01:00')})/`, '2024-12-25T00:00:00'],
    ['in summer', `/Date(${Date.parse('2025-07-21T09:30:00+02:00')})/`, '2025-07-21T09:30:00'],
    ['out of range', '/Date(99999999999999999)/', '/Date(99999999999999999)/'],
  ])('a date of Windows PowerShell keeps its clock time: %s', (_, written, date) => {
    // Has to come before the parsing, which turns the moment into local time. The moments in the
    // table carry their own offset and do not depend on it.
    vi.stubEnv('TZ', 'Europe/Brussels');
    const holiday = { Parent: 'a', DateTimeRanges: { Start: written, End: written } };
    expect(parse({ Identity: 'a' }, [holiday])?.holidays).toEqual([
      { name: 'Holiday', startDate: date, endDate: date },
    ]);
  });
});
