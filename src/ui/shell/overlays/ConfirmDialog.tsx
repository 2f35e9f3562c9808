/*
 * Shows the yes-or-no question held in the store's confirmRequest and sends the answer back
 * through settleConfirm. The dialog is open exactly while a request is present. The request
 * supplies the texts and tone, and its button labels fall back to the general ones.
 */
import { CircleQuestionMark, TriangleAlert } from 'lucide-react';
import { useEffect, useRef } from 'react';
import { Button } from '../kit/controls/Button';
import { Dialog } from '../kit/overlays/Dialog';
import { DialogHeader } from '../kit/overlays/DialogHeader';
import { useT } from '../language/useT';
import { store, useStore } from '../store/useStore';
import styles from './ConfirmDialog.module.css';

/**
 * Closing the dialog counts as a no, just like the cancel button, so a question is answered
 * whichever way the user leaves it.
 */
const decline = () => store().settleConfirm(false);

export function ConfirmDialog() {
  const { common } = useT();
  const request = useStore((state) => state.confirmRequest);
  const confirmButton = useRef<HTMLButtonElement>(null);
  // A question that replaces another finds the dialog open, so `autoFocus` does nothing for it.
  useEffect(() => {
    if (request) confirmButton.current?.focus();
  }, [request]);

  const danger = request?.tone === 'danger';
  // The component also renders while there is no question, so each read of the request has to cope
  // with null.
  const title = request?.title ?? '';
  return (
    <Dialog open={request !== null} onClose={decline} width={430} label={title}>
      <DialogHeader
        icon={danger ? TriangleAlert : CircleQuestionMark}
        tone={danger ? 'fail' : 'neutral'}
        title={title}
        description={request?.body}
      />
      <div className={styles.buttons}>
        <Button variant="ghost" onClick={decline}>
          {request?.cancelLabel ?? common.cancel}
        </Button>
        <Button
          ref={confirmButton}
          variant={danger ? 'danger-solid' : 'primary'}
          autoFocus
          onClick={() => store().settleConfirm(true)}
        >
          {request?.confirmLabel ?? common.confirm}
        </Button>
      </div>
    </Dialog>
  );
}
