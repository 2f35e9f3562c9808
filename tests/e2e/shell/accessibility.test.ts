/*
 * Checks the frame and its dialogs for accessibility faults, once in each theme. One app goes from
 * screen to screen, and states that would take long to reach, such as a running export or a
 * failure message, are put straight into the store.
 */
import { expect, test } from 'vitest';
import { accessibilityFaults } from '../harness/accessibility';
import { storeOf } from '../harness/ui';
import { startWithCustomers } from '../harness/withCustomers';

test.each(['light', 'dark'] as const)(
  'nothing in the %s frame and its dialogs is a serious hindrance',
  async (theme) => {
    const { page, anna } = await startWithCustomers({ theme });
    const { keyboard } = page;
    const store = await storeOf(page);
    // A soft expectation lets the test go on, so one run reports the faults of each screen under
    // its name.
    const check = async (screen: string) => expect.soft(await accessibilityFaults(page), screen).toEqual([]);

    await store.evaluate(({ getState, setState }, id) => {
      setState({ exportRunning: true, exportProfileId: id });
      getState().pushToast({ tone: 'fail', title: 'Failed', body: 'Why', actionLabel: 'Details', onAction() {} });
    }, anna.id);
    await check('start page');
    await store.evaluate(({ getState }, id) => getState().openCustomer(id), anna.id);
    await check('customer navigation');
    await keyboard.press('Control+b');
    await check('collapsed sidebar');

    for (const key of ['Control+k', 'Control+e']) {
      await keyboard.press(key);
      await check(key);
      await keyboard.type('zzz');
      await check(`${key} without results`);
      await keyboard.press('Escape');
    }
    await keyboard.press('?');
    await check('shortcuts');
    await keyboard.press('Escape');
    // The void keeps evaluate from waiting for whatever askConfirm returns; the dialog stays
    // unanswered while it is checked.
    await store.evaluate(
      ({ getState }) => void getState().askConfirm({ title: 'Delete?', body: 'For good.', tone: 'danger' }),
    );
    await check('confirmation');
  },
);
