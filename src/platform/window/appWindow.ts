/** What the back end can do with an open window. Once the window is gone, every call does nothing. */
export interface AppWindow {
  readonly closed: Promise<void>;
  push(stream: string, payload: unknown): void;
  /** A browser window has no bar on its taskbar button; the mark stands before the title instead. */
  showProgress(progress: TaskbarProgress | undefined): void;
  /** Marks the title until the window gets the keyboard focus; nothing when it has the focus. */
  drawAttention(): void;
}

export type TaskbarProgress =
  | { readonly mode: 'indeterminate' }
  | { readonly mode: 'normal'; readonly fraction: number }
  | { readonly mode: 'error' };
