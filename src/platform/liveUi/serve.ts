import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import react from '@vitejs/plugin-react';
import type { Page } from 'playwright-core';
import { createServer as createVite, DevEnvironment } from 'vite';
import { UI_ORIGIN, UI_POLICY } from '../window/uiSite';
import { createUpdates } from './updates';

/** React's refresh comes as a script inside the page. */
const POLICY = UI_POLICY.replace("script-src 'self'", "$& 'unsafe-inline'");

/** Only in the build of `npm run dev`: has the page load its files from the sources, and follow what is saved there. */
export async function serveLiveUi(page: Page): Promise<void> {
  const { transport, connect } = createUpdates();
  const vite = await createVite({
    mode: 'ui',
    appType: 'mpa',
    logLevel: 'warn',
    plugins: [react()],
    dev: { sourcemap: { css: true } },
    server: { middlewareMode: true, ws: false },
    environments: {
      client: {
        dev: {
          createEnvironment: (name, config) => new DevEnvironment(name, config, { hot: true, transport }),
        },
      },
    },
  });
  const server = createServer(vite.middlewares).listen(0, '127.0.0.1');
  await once(server, 'listening');
  const { port } = server.address() as AddressInfo;

  await page.addInitScript(leaveDeveloperTools);
  await page.routeWebSocket(() => true, connect);
  await page.route(`${UI_ORIGIN}/**`, async (route) => {
    const { pathname, search } = new URL(route.request().url());
    const response = await route.fetch({ url: `http://127.0.0.1:${port}${pathname}${search}` });
    // The program itself has the icon and the large answers.
    if (response.status() === 404) return route.fallback();
    return route.fulfill({ response, headers: { ...response.headers(), 'content-security-policy': POLICY } });
  });
}

/** Runs in the page, where the window's own script would otherwise keep F12 from the browser. */
function leaveDeveloperTools(): void {
  addEventListener('keydown', (event) => event.key === 'F12' && event.stopImmediatePropagation(), { capture: true });
}
