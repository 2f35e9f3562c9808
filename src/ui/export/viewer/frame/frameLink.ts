import { REPORT_ORIGIN } from '../../../../core/constants';
import { assertNever } from '../../../../core/values';
import type { KeyPress, Matches, ViewEvent, ViewOrder } from '../../../../platform/reportView/protocol';

/** A report that has loaded. */
export interface ReportView {
  send(order: ViewOrder): void;
}

export interface FrameListener {
  onReady(view: ReportView): void;
  onFailed(): void;
  onFound(text: string, matches: Matches): void;
}

/** Listens to a frame that has yet to load, until the answered function is called. */
export function linkFrame(frame: HTMLIFrameElement, listener: FrameListener): () => void {
  let port: MessagePort | undefined;

  function hear(event: ViewEvent) {
    if (event.kind === 'ready') listener.onReady({ send: (order) => port?.postMessage(order) });
    else if (event.kind === 'found') listener.onFound(event.text, event.matches);
    else if (event.kind === 'key') replay(frame, event.press);
    else assertNever(event);
  }

  // Our own script speaks first. Whatever the window posts after that comes from the report, and is not heard.
  function greet({ source, origin, ports }: MessageEvent) {
    if (source !== frame.contentWindow || origin !== REPORT_ORIGIN) return;
    window.removeEventListener('message', greet);
    port = ports[0];
    if (port) port.onmessage = ({ data }) => hear(data);
    else listener.onFailed();
  }

  window.addEventListener('message', greet);
  return () => {
    window.removeEventListener('message', greet);
    port?.close();
  };
}

/** Lets the viewer's and the shell's shortcuts work from inside the report. */
function replay(frame: HTMLIFrameElement, press: KeyPress): void {
  frame.dispatchEvent(new KeyboardEvent('keydown', { ...press, bubbles: true }));
}
