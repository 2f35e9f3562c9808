/*
 * Builds a call flow from a small snapshot and checks how many objects in it count as needing
 * attention.
 */
import { expect, it } from 'vitest';
import { account, attendant, flow, option, queue, snapshot } from '../../../../tests/support/records';
import { buildCallFlow } from '../../../models/circuit/build';
import { attentionCount } from './attention';

it('counts an object once however many blocks show it, and every block that shows none', () => {
  // The pair of 'Sales' adds one to the count and so does the pair of ids, while the two empty
  // destinations add one each.
  const destinations = ['Sales', 'Sales', '0a1b2c3d-0001', '0a1b2c3d-0002', '', ''];
  const defaultCallFlow = flow({ menuOptions: destinations.map((destination) => option({ destination })) });
  const tenant = snapshot({
    autoAttendants: [attendant({ defaultCallFlow, resourceAccounts: [{ name: 'Front', upn: 'front@acme.example' }] })],
    callQueues: [queue({ name: 'Sales', agents: [] })],
    resourceAccounts: [account({ phoneNumber: '+321', associatedType: 'AutoAttendant', associatedId: 'aa-1' })],
  });
  // The empty queue, the two lost ids together, and each option without a destination.
  expect(attentionCount(buildCallFlow(tenant))).toBe(4);
});
