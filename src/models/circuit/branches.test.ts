/*
 * Checks how the periods of an attendant fall together into branches, and how a branch is put into
 * words. The first table compares each branch as its periods followed by the name of its flow,
 * which tests order, grouping and the record kept at once. The later tests hand periodText their
 * own choice of periods, as it does not compare them with the branches of the attendant.
 */
import { expect, it } from 'vitest';
import { attendant, flow, option } from '../../../tests/support/records';
import { attendantBranches, periodText } from './branches';

/**
 * Three days of eight and a half hours give the 25h30 per week expected below.
 */
const businessHours = ['Monday', 'Tuesday', 'Wednesday'].map((day) => ({ day, ranges: ['08:30–17:00'] }));
const holidays = [{ name: 'Easter' }, { name: 'Christmas' }];
/**
 * The greeting defaults to the name, so two of these flows differ for a caller unless they are
 * given the same greeting.
 */
const saying = (name: string, greeting = name) => flow({ name, greeting });
/**
 * Apart from their names these flows differ only in a destination id, which is enough to keep two
 * branches apart.
 */
const leadingTo = (name: string) => flow({ name, menuOptions: [option({ destinationId: name })] });

it.each([
  [{}, ['always: none']],
  [{ holidayCallFlow: flow({ name: 'empty' }) }, ['always: none', 'holiday: empty']],
  [{ businessHours, holidays, defaultCallFlow: saying('default') }, ['open closed holiday: default']],
  [
    { businessHours, holidays, defaultCallFlow: saying('default'), businessHoursCallFlow: saying('day') },
    ['open: day', 'closed holiday: default'],
  ],
  [
    { holidays, defaultCallFlow: saying('default'), afterHoursCallFlow: saying('night') },
    ['always: default', 'holiday: night'],
  ],
  [
    { businessHours, businessHoursCallFlow: saying('day', 'Hello'), afterHoursCallFlow: saying('night', 'Hello') },
    ['open closed: day'],
  ],
  [
    { businessHours, businessHoursCallFlow: leadingTo('day'), afterHoursCallFlow: leadingTo('night') },
    ['open: day', 'closed: night'],
  ],
  [
    {
      businessHours,
      businessHoursCallFlow: flow({ name: 'day', directorySearch: 'ByName' }),
      afterHoursCallFlow: flow(),
    },
    ['open: day', 'closed: Default'],
  ],
  [{ alwaysClosed: true, defaultCallFlow: saying('day'), afterHoursCallFlow: saying('night') }, ['closed: night']],
])('gives each period its flow, and equal flows one branch (%#)', (fields, expected) => {
  const branches = attendantBranches(attendant(fields));
  // Flows are compared without their names, so the name shows which record a merged branch kept:
  // that of its first period.
  expect(branches.map((branch) => `${branch.periods.join(' ')}: ${branch.flow?.name ?? 'none'}`)).toEqual(expected);
});

it('names all periods of a branch and describes the first', () => {
  expect(periodText(attendant({ businessHours }), ['open', 'closed'], 'en')).toEqual({
    label: 'During business hours + Outside business hours',
    sub: 'Mon–Wed · 25h30 per week',
  });
});

it('tells whose flow a branch shows when others have their own', () => {
  const own = (name: string, greeting: string) => ({ name, callFlow: saying(name, greeting) });
  // Christmas and Easter share a greeting and form one group, although Labour Day stands between
  // them.
  const varied = attendant({
    holidays: [own('Christmas', 'Closed'), own('Labour Day', 'Call the mobile'), own('Easter', 'Closed')],
  });
  expect(periodText(varied, ['holiday'], 'en')).toEqual({
    label: 'Christmas, Easter',
    sub: 'Different on Labour Day',
  });
  expect(periodText(varied, ['closed', 'holiday'], 'en')).toEqual({
    label: 'Outside business hours + Christmas, Easter',
    sub: 'All other times · Different on Labour Day',
  });
});

// In the last row the count includes the second Easter, but the names do not, so no ellipsis
// follows.
it.each([
  [[], 'No holidays set'],
  [holidays, '2 holidays · Easter, Christmas'],
  [[...holidays, { name: 'New Year' }], '3 holidays · Easter, Christmas…'],
  [[...holidays, { name: 'Easter' }], '3 holidays · Easter, Christmas'],
])('describes the holidays %j', (list, sub) => {
  expect(periodText(attendant({ holidays: list }), ['holiday'], 'en').sub).toBe(sub);
});
