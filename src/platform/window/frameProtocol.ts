export interface Size {
  readonly width: number;
  readonly height: number;
}

export interface Area extends Size {
  readonly left: number;
  readonly top: number;
}

/** What the page tells about its window, on loading and at every change. */
export interface FrameReport {
  readonly dark: boolean;
  /** What the taskbar leaves free of the window's screen. */
  readonly screen: Area;
}

export type FrameOrder =
  | { readonly kind: 'title'; readonly title: string }
  | { readonly kind: 'colors'; readonly titleBar: string; readonly background: string }
  | { readonly kind: 'attention' };
