import { Component, type ReactNode } from 'react';
import { messageOf } from '../../../core/text';
import type { Subject } from '../store/state';

export interface CrashCatcherProps {
  readonly children: ReactNode;
  /** What the page is about. Once that changes, its crash is over. */
  readonly subject?: Subject;
  readonly onReset?: () => void;
  /** Draws what stands in place of a crashed page. */
  card(message: string, retry: () => void): ReactNode;
}

interface CrashCatcherState {
  readonly error: Error | null;
  readonly subject?: Subject;
}

/**
 * Only a class can catch a crash, and `npm run dev` starts everything in a class anew when its file or an import of that
 * changes. So this one imports nothing that changes often.
 */
export class CrashCatcher extends Component<CrashCatcherProps, CrashCatcherState> {
  override state: CrashCatcherState = { error: null };

  static getDerivedStateFromProps({ subject }: CrashCatcherProps, state: CrashCatcherState) {
    return subject === state.subject ? null : { error: null, subject };
  }

  static getDerivedStateFromError(thrown: unknown): Pick<CrashCatcherState, 'error'> {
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
    return error ? this.props.card(error.message, this.retry) : this.props.children;
  }
}
