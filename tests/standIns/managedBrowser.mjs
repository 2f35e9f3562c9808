#!/usr/bin/env node
// Plays a browser under the policy that BROWSER_POLICY names, as far as the driver at its pipe can tell.
import { Socket } from 'node:net';

const END_OF_MESSAGE = '\0';
const policy = process.env.BROWSER_POLICY;

/** What the browser shows the driver of its window. */
const WINDOWS = {
  BrowserSignin: { type: 'browser_ui', url: 'chrome://profile-picker/?startup' },
  URLBlocklist: { type: 'page', url: 'chrome-error://chromewebdata/' },
};
const ANSWERS = {
  'Browser.getVersion': { protocolVersion: '1.3', product: 'Chrome/156.0.0.0', userAgent: 'Chrome/156.0.0.0' },
  'Target.setAutoAttach': {},
  'Target.getTargetInfo': { targetInfo: targetInfo({ type: 'browser', url: '' }) },
  // The page that it opens is never attached.
  'Target.createTarget': { targetId: 'page' },
};

if (policy === 'RemoteDebuggingAllowed') {
  const others = '[1:1:ERROR:dbus/bus.cc:405] Failed to connect to the bus\n'.repeat(40);
  process.stderr.write(`DevTools remote debugging is disallowed by the system admin.\n${others}`);
  // The window stays open, and nobody reads the pipe.
  setInterval(() => {}, 1000);
} else if (policy === 'HeadlessMode' && process.argv.includes('--headless')) {
  console.error('[1:1:ERROR:startup_browser_creator.cc:1023] Headless mode is disallowed by the system admin.');
} else {
  answerDriver();
}

function answerDriver() {
  const output = new Socket({ fd: 4 });
  const send = (message) => output.write(JSON.stringify(message) + END_OF_MESSAGE);
  let unfinished = '';
  const input = new Socket({ fd: 3 }).setEncoding('utf8');
  input.on('end', () => process.exit());
  input.on('data', (chunk) => {
    const messages = (unfinished + chunk).split(END_OF_MESSAGE);
    unfinished = messages.pop();
    for (const { id, method, sessionId } of messages.map((message) => JSON.parse(message))) {
      // A blocked page changes process while the driver attaches, and may never answer.
      if (sessionId) continue;
      if (method === 'Target.setAutoAttach' && WINDOWS[policy]) send(attached(WINDOWS[policy]));
      send({ id, result: ANSWERS[method] });
    }
  });
}

function attached(window) {
  const params = { sessionId: 'window', waitingForDebugger: true, targetInfo: targetInfo(window) };
  return { method: 'Target.attachedToTarget', params };
}

function targetInfo({ type, url }) {
  return { targetId: type, type, url, title: '', attached: true, canAccessOpener: false };
}
