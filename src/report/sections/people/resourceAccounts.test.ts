/*
 * Renders the section from made-up accounts and compares its visible words, row by row and figure
 * by figure. The cases turn on one distinction: an account that is known to be linked to nothing,
 * against one whose link cannot be known or lies elsewhere. An exclamation mark in an expected
 * figure stands for one that asks for attention.
 */
import { expect, test } from 'vitest';
import { figuresOf, rowsOf, wordsOf, writeInEnglish } from '../../../../tests/support/fragments';
import { account, snapshot } from '../../../../tests/support/records';
import { renderResourceAccounts } from './resourceAccounts';

writeInEnglish();

/**
 * One account leads to a queue, one has an association of unknown type and one has none at all.
 */
const resourceAccounts = [
  account({
    phoneNumber: 'tel:+3221234567',
    associatedType: 'CallQueue',
    associatedName: 'Sales',
    licenseStatus: 'Licensed',
  }),
  account({
    displayName: '<b>x',
    userPrincipalName: '',
    identity: 'id-2',
    associatedType: 'Unknown',
    applicationType: 'Bot',
  }),
  account({ displayName: 'Spare', userPrincipalName: 'spare@x' }),
];
const centre = account({ displayName: 'Contact centre', phoneNumber: '+321', applicationType: 'Resource Account' });

test('accounts are listed and counted by what they are associated with', () => {
  // The second account has no user principal name, so its identity is what marks it as new.
  const html = renderResourceAccounts(snapshot({ resourceAccounts }), new Set(['id-2']));
  expect(rowsOf(html)).toEqual([
    'Front door | front.door@acme.example | +3221234567 | Sales | Call queue | Licensed',
    '&lt;b&gt;x | New | No number | — | Unknown | Bot',
    'Spare | spare@x | No number | Not associated | —',
  ]);
  // Three accounts, no attendant, one queue, one loose account (Spare) and two without a number.
  expect(figuresOf(html)).toEqual(['3', '0', '1', '1!', '2!']);
  expect(wordsOf(html)).toContain('Resource accounts without a phone number | 2 | &lt;b&gt;x | Spare');
});

test('an account that may belong to an attendant that was not collected is no loose one', () => {
  const html = renderResourceAccounts(snapshot({ resourceAccounts, errors: { autoAttendants: 'Denied' } }), new Set());
  expect(rowsOf(html).at(-1)).toBe('Spare | spare@x | No number | — | —');
  // With the attendants missing, their zero and the number of loose accounts both become dashes,
  // while the one queue that was found still counts.
  expect(figuresOf(html)).toEqual(['3', '—', '1', '—', '2!']);
});

test('an account that another application answers is no loose one', () => {
  const html = renderResourceAccounts(snapshot({ resourceAccounts: [centre] }), new Set());
  expect(rowsOf(html)).toEqual(['Contact centre | front.door@acme.example | +321 | — | Resource account']);
  expect(figuresOf(html)).toEqual(['1', '0', '0', '0', '0']);
});

test('a failed collector leaves the head and its error', () => {
  const html = renderResourceAccounts(
    snapshot({ resourceAccounts, errors: { resourceAccounts: 'Denied' } }),
    new Set(),
  );
  // The closing anchor proves that nothing follows the error, although the snapshot does hold
  // accounts.
  expect(wordsOf(html)).toMatch(/\. \| — \| Resource accounts: data not available \| Denied$/);
});
