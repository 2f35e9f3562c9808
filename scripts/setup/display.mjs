import { spawn } from 'node:child_process';

/**
 * On Linux, sends the windows of this process and its children to a display of their own, off the developer's screen.
 * @returns {Promise<() => void>} Ends the display.
 */
export async function startDisplay() {
  if (process.platform !== 'linux') return () => {};
  // With -displayfd the server takes a free number, and writes it once it accepts clients.
  const server = spawn('Xvfb', ['-displayfd', '1', '-screen', '0', '1920x1200x24', '-nolisten', 'tcp', '-noreset'], {
    stdio: ['ignore', 'pipe', 'ignore'],
  });
  const stop = () => void server.kill();
  process.once('exit', stop);
  const number = await new Promise((resolve, reject) => {
    const fail = () => reject(new Error('The virtual display did not start: run "Xvfb" by hand to see why.'));
    server.once('error', fail).once('exit', fail);
    server.stdout.once('data', (line) => resolve(String(line).trim()));
  });
  process.env.DISPLAY = `:${number}`;
  delete process.env.WAYLAND_DISPLAY;
  return stop;
}
