/*
 * Checks how health rules turn into passes, findings or unknowns when collectors failed, and how
 * stored results are put into another language. Most cases run all rules on a small snapshot and
 * pick out one check by its id. The expected severities follow one order: a failed need comes
 * first, then findings, then doubt, and only then a pass.
 */
import { describe, expect, test } from 'vitest';
import { account, attendant, flow, healthCheck, option, snapshot } from '../../../tests/support/records';
import { COLLECTORS, type HealthCheck } from '../record';
import { categoryLabel, localizeChecks, runHealthRules } from './checks';

const byId = (checks: readonly HealthCheck[], id: string) => checks.find((check) => check.id === id);

describe('a failed collector', () => {
  // No attendants are given, so doubts about menu targets do not arise. That is why broken-refs is
  // absent after resourceAccounts, though it can become unknown in a tenant with menus.
  test.each([
    ['associations', ['ra-unlinked']],
    ['resourceAccounts', ['ra-no-number', 'ra-no-license', 'ra-unlinked', 'aa-no-ra']],
    ['gateways', ['sbc-disabled', 'sbc-no-options']],
    ['dialPlans', []],
  ])('%s leaves only the rules that need it unassessed', (collector, ids) => {
    const checks = runHealthRules(snapshot({ errors: { [collector]: 'denied' } }));
    expect(checks.filter(({ severity }) => severity !== 'pass').map(({ id }) => id)).toEqual(ids);
  });

  test('gives no findings, and the first failed need as the reason', () => {
    const errors = Object.fromEntries(COLLECTORS.map((collector) => [collector, `no ${collector}`]));
    const checks = runHealthRules(snapshot({ errors, resourceAccounts: [account()] }), 'en');
    expect(checks.map(({ severity, count, items }) => [severity, count, items])).toEqual(
      Array(16).fill(['unknown', 0, []]),
    );
    // The accounts and associations failed too, but the reason names a single collector, with its
    // error in brackets.
    expect(byId(checks, 'aa-no-ra')?.reason).toBe(
      'Not assessed: auto attendants could not be collected (no autoAttendants)',
    );
  });
});

const gone = '0a1b2c3d-0000-4000-8000-00000000dead';
const leadingTo = (destinationType?: string) =>
  attendant({ defaultCallFlow: flow({ menuOptions: [option({ destination: gone, destinationType })] }) });

describe('a target that stayed an id', () => {
  // The type decides which lists could hold the id: users for User, accounts, attendants and
  // queues for ApplicationEndpoint, and all of these without a type. Gateways hold no targets, so
  // their failure excuses nothing.
  test.each([
    ['User', { users: 'denied' }, 'unknown'],
    ['User', { resourceAccounts: 'denied' }, 'fail'],
    ['ApplicationEndpoint', { users: 'denied' }, 'fail'],
    ['ApplicationEndpoint', { resourceAccounts: 'denied' }, 'unknown'],
    [undefined, { users: 'denied' }, 'unknown'],
    [undefined, { resourceAccounts: 'denied', users: 'denied' }, 'unknown'],
    [undefined, { gateways: 'denied' }, 'fail'],
  ])('of type %s is, after %j, no finding if only that list could name it: %s', (type, errors, severity) => {
    const check = byId(runHealthRules(snapshot({ errors, autoAttendants: [leadingTo(type)] })), 'broken-refs');
    expect(check).toMatchObject({ severity, count: severity === 'fail' ? 1 : 0 });
  });
});

test('a resource account of which no licence is known leaves that rule in doubt, but not what it does find', () => {
  const licensed = [account({ licensed: true }), account({ licenseStatus: 'Teams Phone Resource Account' })];
  // An account without licence details gives doubt, but one that is known to be unlicensed
  // outweighs it, because findings are returned before doubt is looked at.
  const severities = [[], [account()], [account(), account({ licenseStatus: 'Unlicensed' })]].map(
    (more) => byId(runHealthRules(snapshot({ resourceAccounts: [...licensed, ...more] })), 'ra-no-license')?.severity,
  );
  expect(severities).toEqual(['pass', 'unknown', 'fail']);
});

describe('localizeChecks', () => {
  const tenant = snapshot({
    errors: { users: 'denied' },
    resourceAccounts: [account()],
    autoAttendants: [leadingTo('ApplicationEndpoint'), leadingTo('User')],
  });
  const french = runHealthRules(tenant, 'fr');

  test('translates everything but the items', () => {
    // Items are stored as finished text, so the French one is expected in the English result.
    // There is just one: with users denied, the target of type User is left in doubt.
    const english = runHealthRules(tenant, 'en').map((check) =>
      check.id === 'broken-refs' ? { ...check, items: [`Main menu : touche ? → ${gone}`] } : check,
    );
    // The strict comparison also rejects a reason key that is present but undefined.
    expect(localizeChecks(french, 'en', tenant.errors)).toStrictEqual(english);
  });

  test('keeps the stored reason without the errors, and a check that it does not know', () => {
    // Every plain object inherits a property of this name, so a careless lookup by id would find
    // something.
    const foreign = healthCheck({ id: 'constructor' });
    const checks = localizeChecks([...french, foreign], 'en');
    expect(byId(checks, 'users-no-number')?.reason).toMatch(/^Non évalué/);
    expect(checks.at(-1)).toBe(foreign);
  });
});

test('a category without a label shows its key', () => {
  expect(['numbers', 'toString'].map((category) => categoryLabel(category))).toEqual(['Nummerplan', 'toString']);
});
