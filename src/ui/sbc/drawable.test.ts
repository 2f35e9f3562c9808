/*
 * Runs drawable on an import with a name of twice LONGEST_TEXT and on a plain fixture.
 */
import { expect, it } from 'vitest';
import { importedFixture, importedText, iniTable } from '../../../tests/support/sbc';
import { objectsOf } from '../../sbc/accessors';
import { LONGEST_TEXT } from './clip';
import { drawable } from './drawable';

it('clips an overlong text wherever the import repeats it, and leaves other imports alone', async () => {
  const result = await drawable(
    importedText(iniTable('IPGroup', ['Name'], [['x'.repeat(2 * LONGEST_TEXT)], ['Teams']])),
  );
  expect(JSON.stringify(result)).not.toContain('x'.repeat(LONGEST_TEXT));
  // A clipped name ends in an ellipsis that counts towards its length.
  expect(objectsOf(result, 'IPGroup').map(({ name }) => name.slice(-5))).toEqual(['xxxx…', 'Teams']);

  // The expected value is a second fixture, because drawable changes and returns the object it is
  // given.
  expect(await drawable(importedFixture())).toStrictEqual(importedFixture());
});
