import { createSocket } from 'node:dgram';
import { once } from 'node:events';
import type { Frame, Page } from 'playwright-core';

/** Whether a script of the page gets a datagram out through WebRTC, which no policy of the page forbids. */
export async function sendsDatagrams(page: Frame | Page): Promise<boolean> {
  const socket = createSocket('udp4').bind(0, '127.0.0.1');
  await once(socket, 'listening');
  const sent = once(socket, 'message').then(() => true);
  const gaveUp = page.evaluate(lookForRoutes, `stun:127.0.0.1:${socket.address().port}`).then(() => false);
  return Promise.race([sent, gaveUp]).finally(() => socket.close());
}

/** Runs in the page. */
async function lookForRoutes(server: string): Promise<void> {
  const connection = new RTCPeerConnection({ iceServers: [{ urls: server }] });
  connection.createDataChannel('');
  const done = new Promise<void>((resolve) => {
    connection.onicecandidate = ({ candidate }) => candidate || resolve();
  });
  await connection.setLocalDescription();
  await done;
}
