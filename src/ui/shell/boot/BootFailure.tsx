/*
 * Fills the page with an alert when the app could not start, with a button that leaves the next
 * step to the caller. `App` uses it for two failures: after failed screen code `onRetry` reloads
 * the page, after failed data it runs the boot again.
 */
import { RotateCw, TriangleAlert } from 'lucide-react';
import { Button } from '../kit/controls/Button';
import { EmptyState } from '../kit/layout/EmptyState';
import { commonMessages } from '../language/texts/common';
import { useLang } from '../language/useLang';
import styles from './BootFailure.module.css';

export interface BootFailureProps {
  /**
   * Shown unchanged below the hint.
   */
  readonly message: string;
  onRetry(): void;
}

export function BootFailure({ message, onRetry }: BootFailureProps) {
  const common = commonMessages[useLang()];
  return (
    <main className={styles.screen}>
      <div role="alert">
        <EmptyState
          icon={TriangleAlert}
          title={common.bootFailed}
          body={
            <>
              <p>{common.bootFailedHint}</p>
              <pre className={styles.message}>{message}</pre>
            </>
          }
          action={
            <Button autoFocus onClick={onRetry}>
              <RotateCw size={15} />
              {common.retry}
            </Button>
          }
        />
      </div>
    </main>
  );
}
