/*
 * Checks that callbacks are judged by all calls in the data set, while the analysis keeps to the
 * window that ends at the snapshot.
 */
import { expect, it } from 'vitest';
import { callDataset } from '../../../tests/support/calls/callRecords';
import { NOON, rowOf } from '../../../tests/support/calls/journeys';
import { snapshot } from '../../../tests/support/records';
import { utcText } from '../../calls/time/instants';
import { callsChapterInput } from './reportOption';

it('lists nobody to call back who was in touch after the export', () => {
  const missed = (callerNumber: string) =>
    rowOf('graph-direct-routing', { callerNumber, finalSipCode: '480', success: 'No' }, -60);
  const calledBack = rowOf('graph-direct-routing', { calleeNumber: '+3225550001', success: 'Yes' }, 20 * 3600);
  const dataset = callDataset([missed('+3225550001'), missed('+3225550002'), calledBack]);
  const { analysis, callbacks } = callsChapterInput(dataset, snapshot({ createdAt: utcText(NOON) }), 'UTC');
  // The call of 20 hours after the snapshot is outside the window, so two journeys remain, yet it
  // still takes the first number off the list.
  expect(analysis.journeys).toHaveLength(2);
  expect(callbacks.candidates).toMatchObject([{ number: '+3225550002' }]);
});
