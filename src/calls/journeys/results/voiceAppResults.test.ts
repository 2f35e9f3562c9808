/*
 * Checks that case and extra spaces do not matter, that underscores do, and that a blank result
 * differs from an unlisted one.
 */
import { expect, it } from 'vitest';
import { classifyAaResult } from './voiceAppResults';

it.each([
  [' Transferred   (Call QUEUE)', { cls: 'transferred', target: 'cq' }],
  ['TRANSFERRED_TO_CQ', { cls: 'transferred', target: 'cq' }],
  ['transferred to cq', { cls: 'other' }],
  ['constructor', { cls: 'other' }],
  [' ', undefined],
])('classifies the result "%s"', (text, row) => {
  expect(classifyAaResult(text)).toEqual(row);
});
