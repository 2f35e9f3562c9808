/*
 * Checks which sections and parameters a search leaves, by name and by value.
 */
import { expect, test } from 'vitest';
import { importedText } from '../../../../tests/support/sbc';
import { paramSections } from './sections';

/**
 * `[SIP]` occurs twice so that both blocks must merge, and `Early` stands before any section.
 */
const { params } = importedText('Early = 1\n[SIP]\nHost = Brussels\n[Web]\nWebPassword = x\n[SIP]\nPort = 5061\n');

test.each([
  ['', [': Early', 'SIP: Host,Port', 'Web: WebPassword']],
  [' bRUS ', ['SIP: Host']],
  ['password', ['Web: WebPassword']],
  ['•', []],
])('a search for "%s" leaves %j', (search, expected) => {
  const sections = paramSections(params, search);
  expect(sections.map((section) => `${section.name}: ${section.params.map(({ name }) => name)}`)).toEqual(expected);
});
