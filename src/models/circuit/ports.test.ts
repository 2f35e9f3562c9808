/*
 * Checks how `portsOf` masks the label of a menu key, depending on whom or what the key leads to.
 * Each row goes through `labelsOf`, which builds a tenant with one attendant, one resource account
 * and one user, and reads the label by two routes. The first table has keys that call a person,
 * the second covers other destination types and phone numbers.
 */
import { afterEach, expect, it } from 'vitest';
import { account, attendant, flow, option, snapshot, user } from '../../../tests/support/records';
import { setMasking } from '../../markup/masking';
import { portsOf } from './ports';
import { targetResolver } from './targets';

const ID = '0a1b2c3d-1111-2222-3333-444455556666';

// `portsOf` takes no masking argument, so what `labelsOf` switches on outlasts the call and has to
// be reset.
afterEach(() => setMasking(false));

/** The masked labels of a key that calls somebody, and of one that calls the same as its operator. */
function labelsOf(label: string, destination: string, type = 'User') {
  const labelled = { voiceResponses: [label] };
  // The id repeats the destination text, so a row can hit the user below, whose `objectId` is also
  // his display name.
  const destinationId = destination;
  const menuOptions = [
    option({ ...labelled, dtmfResponse: '1', destination, destinationId, destinationType: type }),
    option({ ...labelled, dtmfResponse: '0', action: 'TransferCallToOperator', destination: 'Operator' }),
  ];
  const menu = flow({ menuOptions });
  // The operator is the same destination, so key 0 must give the same label as key 1.
  const main = attendant({ operator: destination, operatorId: destinationId, operatorType: type });
  const tenant = snapshot({ autoAttendants: [main], resourceAccounts: [account({ displayName: 'Help desk' })] });
  // The first name is whole only in the mailbox, so a label with that name is recognised only if
  // the mailbox counts too.
  const tom = { objectId: 'Claes T.', displayName: 'Claes T.', userPrincipalName: 'tom.claes@acme.example' };
  const users = [user({ ...tom, lineUri: '+3290000110;ext=110' })];
  setMasking(true, ['Maes Sofie']);
  return portsOf(menu, main, { resolver: targetResolver(tenant), lang: 'en', users }).map(({ hint }) => hint);
}

it.each([
  ['Sofie Maes', 'Maes Sofie', 'S. M.'],
  ['Sofie', 'Maes Sofie', 'S.'],
  ['Tom Claes', 'Tom Claes (Sales)', 'T. C.'],
  ['Sales', 'Tom Claes (Sales)', 'Sales'],
  ['Tom', 'Claes T.', 'T.'],
  ['Wim Goossens', 'GOOSSENS, Wim', 'W. G.'],
  ['René', 'Rene Dubois', 'R.'],
  ['Lukasz', 'Łukasz Wiśniewski', 'L.'],
  ['Mevrouw D’Hondt', "Lotte D'Hondt", 'M. D.'],
  ['Meneer Vandenbroeck', 'Jan Van den Broeck', 'M. V.'],
  ['Bo', 'Bo Li', 'B.'],
  ['De receptie', 'Ann De Smet', 'De receptie'],
  ['Mevrouw Le', 'Le Thi Hoa', 'M. L.'],
  ['Meneer Yilmaz', 'Yılmaz Can', 'M. Y.'],
  ['Complaints', 'Maes Sofie', 'Complaints'],
  ['Hilde', ID, 'H.'],
  ['Sofie Maes', 's.maes@acme.example', 'S. M.'],
])('the label "%s" of a key that calls %s reads "%s" when masked', (label, person, masked) => {
  expect(labelsOf(label, person)).toEqual([masked, masked]);
});

// A number that belongs to the user is treated as a call to him, though its type is external. For
// an id, the type alone tells that no person is meant.
it.each([
  ['Help desk', 'Help desk', 'ApplicationEndpoint', 'Help desk'],
  ['Sales', ID, 'ApplicationEndpoint', 'Sales'],
  ['Klantendienst', ID, 'SharedVoicemail', 'Klantendienst'],
  ['Wachtdienst', '+32470123456', 'ExternalPstn', 'Wachtdienst'],
  ['Sofie Maes', '+32470123456', 'ExternalPstn', 'S. M.'],
  ['Tom', 'tel:+3290000110', 'ExternalPstn', 'T.'],
])('the label "%s" of a key that leads to %s, of the type %s, reads "%s"', (label, destination, type, masked) => {
  expect(labelsOf(label, destination, type)).toEqual([masked, masked]);
});
