import type { BrowserContext, Page, Route } from 'playwright-core';
import { logger } from '../../core/log';

export interface Reply {
  readonly contentType: string;
  readonly body: Buffer | string;
}

/** An origin that exists only inside our browser. */
export interface Site {
  readonly origin: string;
  /** Its Content-Security-Policy. */
  readonly policy: string;
  read(path: string): Promise<Reply | undefined>;
}

/** Answers the requests of a browser or of one page from `sites`, without any network. Every other request is dropped. */
export async function serveSites(scope: BrowserContext | Page, sites: readonly Site[]): Promise<void> {
  await scope.route(
    () => true,
    (route) => answer(route, sites).catch((error) => logger.debug('Paginaverzoek niet beantwoord', error)),
  );
}

async function answer(route: Route, sites: readonly Site[]): Promise<void> {
  const url = new URL(route.request().url());
  const site = sites.find(({ origin }) => origin === url.origin);
  const reply = await site?.read(url.pathname);
  const strays = route.request().isNavigationRequest() && !reply?.contentType.startsWith('text/html');
  // Only this reason leaves the page where it is; any other puts an error page in its place.
  if (!site || !reply || strays) return route.abort('aborted');
  const headers = { 'Content-Security-Policy': site.policy, 'X-Content-Type-Options': 'nosniff' };
  return route.fulfill({ ...reply, headers });
}
