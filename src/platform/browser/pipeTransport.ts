import type { Readable, Writable } from 'node:stream';
import type { ConnectOverCDPTransport } from 'playwright-core';

const END_OF_MESSAGE = '\0';

/** The DevTools protocol over the browser's own pair of pipes, which no other process can reach. */
export function pipeTransport(toBrowser: Writable, fromBrowser: Readable): ConnectOverCDPTransport {
  const transport: ConnectOverCDPTransport = {
    send: (message) => void toBrowser.write(JSON.stringify(withRealFocus(message)) + END_OF_MESSAGE),
    // The browser takes the end of its pipe as the order to quit.
    close: () => void toBrowser.destroy(),
  };

  let unfinished = '';
  fromBrowser.setEncoding('utf8').on('data', (chunk: string) => {
    const [first, ...others] = chunk.split(END_OF_MESSAGE);
    const messages = [unfinished + first, ...others];
    unfinished = messages.pop() ?? '';
    // A turn for each: the driver must have acted on an answer before it sees the event that follows.
    for (const message of messages) setImmediate(() => transport.onmessage?.(JSON.parse(message)));
  });
  fromBrowser.on('close', () => setImmediate(() => transport.onclose?.()));
  // A broken pipe means that the browser has gone, which 'close' reports.
  for (const pipe of [toBrowser, fromBrowser]) pipe.on('error', () => {});
  return transport;
}

/** The driver tells every page that it always has the focus, and has no option to stop that. */
function withRealFocus(message: object): object {
  const fakesFocus = 'method' in message && message.method === 'Emulation.setFocusEmulationEnabled';
  return fakesFocus ? { ...message, params: { enabled: false } } : message;
}
