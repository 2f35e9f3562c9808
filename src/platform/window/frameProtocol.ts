export interface Size {
  readonly width: number;
  readonly height: number;
}

/** What the page tells about its window, on loading and at every change. */
export interface FrameReport {
  readonly dark: boolean;
  readonly screen: Size;
}

export type FrameOrder =
  | { readonly kind: 'title'; readonly title: string }
  | { readonly kind: 'colors'; readonly titleBar: string; readonly background: string }
  | { readonly kind: 'attention' };
