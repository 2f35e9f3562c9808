import type { CDPSession } from 'playwright-core';
import { logger } from '../../core/log';
import type { ChannelSetup } from './protocol';

/** One document in the window; a reload brings a new one. Messages reach it in the order of sending. */
export interface PageDocument<Out> {
  /** Dropped when the document is gone. */
  send(message: Out): void;
  /** The path on disk of the `File` with which the page answers the message; empty for a file that has none. */
  askPath(message: Out): Promise<string>;
  /** Puts a file into the `<input>` with which the page answers the message. */
  handFile(message: Out, path: string): Promise<void>;
  /** Ends when the page has dealt with the message, or is gone. */
  ask(message: Out): Promise<unknown>;
}

export interface OwnPage {
  readonly session: CDPSession;
  readonly origin: string;
  /** The document that runs in this execution context, if it is our origin's in the main frame. */
  documentIn(contextId: number): string | undefined;
  currentDocument(): string | undefined;
}

/** Keeps track of the one execution context that may talk to the back end. */
export async function watchOwnPage(session: CDPSession, origin: string): Promise<OwnPage> {
  const { frameTree } = await session.send('Page.getFrameTree');
  let own: { readonly id: number; readonly uniqueId: string } | undefined;
  session.on('Runtime.executionContextCreated', ({ context }) => {
    if (context.auxData?.frameId !== frameTree.frame.id || !context.auxData.isDefault) return;
    own = context.origin === origin ? context : undefined;
  });
  // Plain ids start over in a new page process.
  session.on('Runtime.executionContextsCleared', () => {
    own = undefined;
  });
  await Promise.all([session.send('Page.enable'), session.send('Runtime.enable')]);
  return {
    session,
    origin,
    documentIn: (contextId) => (contextId === own?.id ? own.uniqueId : undefined),
    currentDocument: () => own?.uniqueId,
  };
}

export interface ChannelOptions<In, Out> {
  readonly name: string;
  /** Runs in each new document before its own scripts, with a `ChannelSetup` under the name `setup`. */
  readonly script: string;
  readonly config: unknown;
  receive(message: In, sender: PageDocument<Out>): Promise<void>;
}

/** Connects the back end with a script in the page. Answers the function that sends to the present document. */
export async function openChannel<In, Out>(
  page: OwnPage,
  { name, script, config, receive }: ChannelOptions<In, Out>,
): Promise<(message: Out) => void> {
  const { session, origin } = page;
  session.on('Runtime.bindingCalled', async ({ name: binding, payload, executionContextId }) => {
    const sender = page.documentIn(executionContextId);
    if (binding !== name || !sender) return;
    try {
      await receive(JSON.parse(payload), pageDocument(session, name, sender));
    } catch (error) {
      logger.debug('Bericht van de pagina niet verwerkt', error);
    }
  });

  const setup: ChannelSetup<unknown> = { name, origin, config };
  await Promise.all([
    session.send('Runtime.addBinding', { name }),
    session.send('Page.addScriptToEvaluateOnNewDocument', {
      source: `((setup) => {${script}\n})(${JSON.stringify(setup)})`,
    }),
  ]);
  return (message) => {
    const current = page.currentDocument();
    if (current) pageDocument<Out>(session, name, current).send(message);
  };
}

function pageDocument<Out>(session: CDPSession, channel: string, uniqueContextId: string): PageDocument<Out> {
  const deliver = (message: Out, awaitPromise = false) =>
    session.send('Runtime.callFunctionOn', {
      uniqueContextId,
      awaitPromise,
      functionDeclaration: '(channel, json) => window[Symbol.for(channel)](json)',
      arguments: [{ value: channel }, { value: JSON.stringify(message) }],
    });
  return {
    send: (message) => void deliver(message).catch(() => {}),
    async askPath(message) {
      const { objectId } = (await deliver(message)).result;
      if (!objectId) return '';
      const { path } = await session.send('DOM.getFileInfo', { objectId });
      await session.send('Runtime.releaseObject', { objectId });
      return path;
    },
    async handFile(message, path) {
      const { objectId } = (await deliver(message)).result;
      if (!objectId) return;
      await session.send('DOM.setFileInputFiles', { objectId, files: [path] });
      await session.send('Runtime.releaseObject', { objectId });
    },
    ask: (message) => deliver(message, true),
  };
}
