// Runs in the page before its own scripts, and does there what a native window's frame would do.
import { assertNever } from '../../../core/values';
import { connect } from '../../bridge/page/connect';
import type { ChannelSetup } from '../../bridge/protocol';
import type { Area, FrameOrder, FrameReport } from '../frameProtocol';
import { suppressBrowserHabits } from './browserHabits';

declare const setup: ChannelSetup<undefined>;
/** With two fields that Chromium has beyond the standard. */
declare const screen: Screen & { readonly availLeft: number; readonly availTop: number };

const ATTENTION_MARK = '● ';
const FOCUS_POLL_MS = 250;
const RESIZE_REST_MS = 250;

const backdrop = new CSSStyleSheet();
let title = '';
let wantsAttention = false;

function obey(order: FrameOrder): void {
  if (order.kind === 'title') showTitle(order.title);
  else if (order.kind === 'colors') showColors(order.titleBar, order.background);
  else if (order.kind === 'attention') markUntilFocused();
  else assertNever(order);
}

function showTitle(text: string): void {
  title = text;
  document.title = wantsAttention ? ATTENTION_MARK + title : title;
}

function showColors(titleBar: string, background: string): void {
  document.querySelector('meta[name=theme-color]')?.setAttribute('content', titleBar);
  // In a layer, so that the page's own styles win.
  backdrop.replaceSync(`@layer window { html { background: ${background} } }`);
}

/** Polls, because no event comes here when the focus returns to a frame inside the page. */
function markUntilFocused(): void {
  wantsAttention = !document.hasFocus();
  showTitle(title);
  if (wantsAttention) setTimeout(markUntilFocused, FOCUS_POLL_MS);
}

function freeScreen(): Area {
  return { left: screen.availLeft, top: screen.availTop, width: screen.availWidth, height: screen.availHeight };
}

function reportChanges(post: (report: FrameReport) => void): void {
  const dark = matchMedia('(prefers-color-scheme: dark)');
  const report = () => post({ dark: dark.matches, screen: freeScreen() });
  let resizing: number | undefined;
  addEventListener('DOMContentLoaded', report);
  dark.addEventListener('change', report);
  addEventListener('resize', () => {
    clearTimeout(resizing);
    resizing = window.setTimeout(report, RESIZE_REST_MS);
  });
}

const post = connect<FrameOrder, FrameReport>(setup, obey);
if (post) {
  document.adoptedStyleSheets.push(backdrop);
  suppressBrowserHabits();
  reportChanges(post);
}
