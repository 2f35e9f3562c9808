import { RotateCw, TriangleAlert } from 'lucide-react';
import { Component, type ReactNode } from 'react';
import { messageOf } from '../../../core/text';
import { Button } from '../kit/controls/Button';
import { Card } from '../kit/layout/cards/Card';
import { IconChip } from '../kit/layout/IconChip';
import { tr } from '../language/useT';
import type { Subject } from '../store/state';
import styles from './ErrorBoundary.module.css';

interface ErrorBoundaryProps {
  readonly children: ReactNode;
  /** What the page is about. Once that changes, its crash is over. */
  readonly subject?: Subject;
  readonly onReset?: () => void;
}

interface ErrorBoundaryState {
  readonly error: Error | null;
  readonly subject?: Subject;
}

/** Keeps the crash of one page from taking down the window. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, ErrorBoundaryState> {
  override state: ErrorBoundaryState = { error: null };

  static getDerivedStateFromProps({ subject }: ErrorBoundaryProps, state: ErrorBoundaryState) {
    return subject === state.subject ? null : { error: null, subject };
  }

  static getDerivedStateFromError(thrown: unknown): Pick<ErrorBoundaryState, 'error'> {
    return { error: thrown instanceof Error ? thrown : new Error(messageOf(thrown)) };
  }

  override componentDidCatch(error: unknown): void {
    console.error('View crashed', error);
  }

  private readonly retry = () => {
    this.setState({ error: null });
    this.props.onReset?.();
  };

  override render(): ReactNode {
    const { error } = this.state;
    if (!error) return this.props.children;
    const { shell, common } = tr();
    return (
      <div className={styles.centre}>
        <Card className={styles.card} role="alert">
          <IconChip icon={TriangleAlert} tone="fail" size="lg" />
          <h1>{shell.crash.title}</h1>
          <p className="muted">{shell.crash.body}</p>
          <pre>{error.message}</pre>
          <Button onClick={this.retry}>
            <RotateCw />
            {common.retry}
          </Button>
        </Card>
      </div>
    );
  }
}
