/*
 * Checks, one number at a time, which share of the number split it falls into.
 */
import { expect, test } from 'vitest';
import { account, phoneNumber, snapshot } from '../../tests/support/records';
import { splitNumbers } from './numberPlan';

/**
 * The second account has empty names, which must not match a number whose own fields are empty.
 */
const resourceAccounts = [account({ phoneNumber: '+3220000000' }), account({ displayName: '', userPrincipalName: '' })];

// Once a holder's id is known, its display name no longer counts: "namesake" stays a user's,
// though it is called like the account.
test.each([
  [{ assignedTo: 'FRONT.DOOR@acme.example' }, 'resourceAccounts'],
  [{ assignedTo: 'some-id', assignedDisplayName: 'front door' }, 'resourceAccounts'],
  [{ assignedPstnTargetId: 'some-id', telephoneNumber: '+3220000000' }, 'resourceAccounts'],
  [{ assignedPstnTargetId: 'some-id' }, 'users'],
  [{ assignedPstnTargetId: 'RA-1' }, 'resourceAccounts'],
  [{ assignedPstnTargetId: 'namesake', assignedTo: 'Front door', assignedDisplayName: 'Front door' }, 'users'],
  [{ assignedPstnTargetId: 'bridge', pstnAssignmentStatus: 'ConferenceAssigned' }, 'other'],
  [{ assignedTo: 'TeamsSharedCallingRoutingPolicy|Tag:Ghent', pstnAssignmentStatus: 'PolicyAssigned' }, 'other'],
  [{ telephoneNumber: '+3220000000' }, 'free'],
])('a number with %j counts as %s', (fields, share) => {
  const split = splitNumbers(snapshot({ resourceAccounts, phoneNumbers: [phoneNumber(fields)] }));
  // Comparing all four shares also catches a number that is counted twice.
  expect(split).toEqual({ users: 0, resourceAccounts: 0, other: 0, free: 0, [share]: 1 });
});
