import { EventEmitter } from 'node:events';
import type { WebSocketRoute } from 'playwright-core';
import type { HotChannel, HotChannelClient } from 'vite';

/** Carries Vite's updates over the driver: the browser of the window reaches no network, not even this machine's. */
export function createUpdates() {
  const requests = new EventEmitter();
  let page: HotChannelClient | undefined;

  const transport: HotChannel = {
    send: (payload) => page?.send(payload),
    on: requests.on.bind(requests),
    off: requests.off.bind(requests),
  };

  /** A reload of the page brings a new socket. */
  function connect(socket: WebSocketRoute): void {
    const client: HotChannelClient = { send: (payload) => socket.send(JSON.stringify(payload)) };
    socket.onMessage((text) => {
      const { type, event, data } = JSON.parse(String(text));
      if (type === 'custom') requests.emit(event, data, client);
    });
    client.send({ type: 'connected' });
    page = client;
  }

  return { transport, connect };
}
