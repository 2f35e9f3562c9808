/*
 * Joins the crash handling of `CrashCatcher` to a translated card. The catcher holds the error and
 * decides when it is over; this side only draws the message and passes the retry on.
 */
import { RotateCw, TriangleAlert } from 'lucide-react';
import { Button } from '../kit/controls/Button';
import { Card } from '../kit/layout/cards/Card';
import { IconChip } from '../kit/layout/IconChip';
import { useT } from '../language/useT';
import { CrashCatcher, type CrashCatcherProps } from './CrashCatcher';
import styles from './ErrorBoundary.module.css';

/** Keeps the crash of one page from taking down the window. */
export function ErrorBoundary(props: Omit<CrashCatcherProps, 'card'>) {
  return <CrashCatcher {...props} card={(message, retry) => <CrashCard message={message} onRetry={retry} />} />;
}

/**
 * A component of its own because it calls `useT`: `card` runs inside the render of a class, where
 * hooks are not allowed.
 */
function CrashCard({ message, onRetry }: { readonly message: string; readonly onRetry: () => void }) {
  const { shell, common } = useT();
  return (
    <div className={styles.centre}>
      <Card className={styles.card} role="alert">
        <IconChip icon={TriangleAlert} tone="fail" size="lg" />
        <h1>{shell.crash.title}</h1>
        <p className="muted">{shell.crash.body}</p>
        <pre>{message}</pre>
        <Button onClick={onRetry}>
          <RotateCw />
          {common.retry}
        </Button>
      </Card>
    </div>
  );
}
