/*
 * Asks the main process again whether the module is installed and puts the answer into the store
 * and a toast. A check can end in four ways: found, not checkable with an error text, not found,
 * or thrown. The last is stored as not installed, with the error's text.
 */
import { errorText } from '../../shell/language/errorText';
import { tr } from '../../shell/language/useT';
import { reportFailure } from '../../shell/store/reportFailure';
import { store } from '../../shell/store/useStore';

export async function recheckModule(): Promise<void> {
  const { setModule, pushToast } = store();
  // Clears the earlier result before the wait, so that it isn't shown as current while the check
  // runs.
  setModule(null);
  try {
    const { installed, version, error } = await window.api.checkModule();
    const { actions, common, shell } = tr();
    setModule(installed, version, error);
    if (installed) {
      pushToast({ tone: 'ok', title: actions.moduleFound, body: common.version(version || common.unknown) });
    } else if (error) {
      pushToast({ tone: 'warn', title: shell.moduleUnchecked, body: error });
    } else {
      pushToast({ tone: 'warn', title: actions.moduleNotFound, body: actions.installAndRetry });
    }
  } catch (error) {
    setModule(false, undefined, errorText(error));
    reportFailure(error, tr().shell.moduleUnchecked);
  }
}
