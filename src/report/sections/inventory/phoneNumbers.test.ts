/*
 * Tests the phone number section through its HTML: the table rows, the location attribute used on
 * them, the totals, and the bar with its legend. The second argument of `renderPhoneNumbers` is
 * the set of numbers to mark as new. The last test keeps an empty inventory apart from a failed
 * collection.
 */
import { expect, test } from 'vitest';
import { captures, figuresOf, rowsOf, wordsOf, writeInEnglish } from '../../../../tests/support/fragments';
import { phoneNumber, snapshot } from '../../../../tests/support/records';
import { renderPhoneNumbers } from './phoneNumbers';

writeInEnglish();

/**
 * Serves as both holder and display name of one number below, whose holder is then expected to
 * read as a dash instead of a bare id.
 */
const ID = '0a1b2c3d-1111-2222-3333-444455556666';

test('numbers are listed with their holder, and the bar draws only the shares that exist', () => {
  const phoneNumbers = [
    phoneNumber({
      assignedTo: 'ann@x',
      assignedDisplayName: 'Ann',
      numberType: 'DirectRouting',
      locationName: 'Lobby',
    }),
    phoneNumber({
      telephoneNumber: '+322',
      assignedTo: ID,
      assignedDisplayName: ID,
      assignmentCategory: 'Primary',
      placeName: 'Gent',
    }),
    phoneNumber({ telephoneNumber: '+323', activationState: 'Activated' }),
  ];
  const html = renderPhoneNumbers(snapshot({ phoneNumbers }), new Set(['+323']));
  expect(rowsOf(html)).toEqual([
    '+3221234567 | Direct Routing | Ann | Lobby | —',
    '+322 | Primary | — | Gent | —',
    '+323 | New | — | Free | No location | Activated',
  ]);
  // A number without a location has an empty attribute, although its cell reads "No location".
  expect(captures(html, /data-loc="(.*?)"/g)).toEqual(['Lobby', 'Gent', '']);
  expect(figuresOf(html)).toEqual(['3', '2', '0', '1!', '67%']);
  // Two of three numbers belong to users and one is free, which gives 66.67% and 33.33%. Resource
  // accounts hold none, so they get no segment in the bar but do keep their 0% in the legend.
  expect(captures(html, /<i class="s-\w+" style="width:(.*?)"/g)).toEqual(['66.67%', '33.33%']);
  expect(wordsOf(html)).toContain('Users | 2 | 67% | Resource accounts | 0 | 0% | Free | 1 | 33%');
});

// An empty list gives real zeros, and the share is 0% even though there is nothing to divide by. A
// failed collector gives a dash and its reason.
test('having no numbers differs from failing to collect them', () => {
  expect(figuresOf(renderPhoneNumbers(snapshot(), new Set()))).toEqual(['0', '0', '0', '0', '0%']);
  const failed = renderPhoneNumbers(snapshot({ errors: { phoneNumbers: 'Denied' } }), new Set());
  expect(wordsOf(failed)).toMatch(/\. \| — \| Phone numbers: data not available \| Denied$/);
});
