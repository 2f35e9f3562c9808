import { errorText } from '../language/errorText';
import { tr } from '../language/useT';
import { store } from './useStore';

/** Tells the user in a toast that a request failed, and why. */
export function reportFailure(error: unknown, title = tr().common.actionFailed): void {
  store().pushToast({ tone: 'fail', title, body: errorText(error) });
}
