// Runs in the page before its own scripts, and hands it `api`.
import { gradually } from '../../../core/steps';
import { readingAnswer, type UnreadAnswer } from '../../../core/storage/unreadAnswer';
import { assertNever } from '../../../core/values';
import {
  type BridgeMembers,
  type BridgeMessage,
  type BridgeRequest,
  type ChannelSetup,
  type Push,
  pack,
} from '../protocol';
import { connect } from './connect';

declare const setup: ChannelSetup<BridgeMembers>;

/** Small enough to be read between two frames. */
const CHUNK_BYTES = 8 * 1024 * 1024;

/**
 * A call that waits for its answer, from the moment it is posted until `take` removes it.
 */
interface OpenRequest {
  readonly files: readonly File[];
  /** Receives the file of a filed answer. */
  input?: HTMLInputElement;
  file?: UnreadAnswer['file'];
  /**
   * Takes a promise, so a parked answer that fails to load still rejects the call, although its
   * request has left the map by then.
   */
  resolve(answer: Promise<UnreadAnswer>): void;
  reject(error: unknown): void;
}

interface Subscription {
  readonly stream: string;
  callback(payload: unknown): void;
}

const openRequests = new Map<number, OpenRequest>();
const subscriptions = new Set<Subscription>();
let lastId = 0;

function receive(message: BridgeMessage): unknown {
  switch (message.kind) {
    case 'answer':
      return settle(message.id, message.value);
    case 'parked':
      return settle(message.id, fetchValue(message.paths));
    case 'failure':
      return take(message.id)?.reject(new Error(message.message));
    case 'pushes':
      return message.pushes.forEach(publish);
    case 'showFile':
      // The position is the one that `pack` wrote into the arguments. The back end asks for the
      // path of the returned `File`.
      return openRequests.get(message.id)?.files[message.index];
    case 'takeFile':
      return inputFor(message.id);
    case 'readFile':
      // The back end waits for this promise before it sends the outline. A failed read rejects the
      // call here, and the outline that follows finds no request and is dropped.
      return readFile(message.id, message.at).catch((error) => take(message.id)?.reject(error));
    default:
      return assertNever(message);
  }
}

/**
 * Finding a request also removes it, so a second answer or failure under the same id does nothing.
 */
function take(id: number): OpenRequest | undefined {
  const request = openRequests.get(id);
  openRequests.delete(id);
  return request;
}

function settle(id: number, value: unknown): void {
  const request = take(id);
  request?.resolve(Promise.resolve(value).then((answer) => ({ answer, file: request.file })));
}

/**
 * The pieces are cut by bytes, so a character such as "é" can be split over two of them. They are
 * joined in the order of the paths before they are decoded.
 */
async function fetchValue(paths: readonly string[]): Promise<unknown> {
  const pieces = await Promise.all(paths.map(async (path) => (await fetch(path)).blob()));
  return JSON.parse(await new Blob(pieces).text());
}

/**
 * The back end puts the file into the returned input. The request keeps hold of it, because
 * `readFile` comes as a separate message.
 */
function inputFor(id: number): HTMLInputElement | undefined {
  const request = openRequests.get(id);
  if (request) request.input = Object.assign(document.createElement('input'), { type: 'file' });
  return request?.input;
}

async function readFile(id: number, at?: string): Promise<void> {
  const request = openRequests.get(id);
  const file = request?.input?.files?.[0];
  // A file that has vanished looks empty.
  if (!request || !file?.size) throw new Error('The file of the answer could not be read.');
  // A file of 20 MB gives three chunks: 0 to 8, 8 to 16 and 16 to 20, as `slice` stops at the end
  // of the file.
  const chunks = Array.from({ length: Math.ceil(file.size / CHUNK_BYTES) }, async (_, index) => {
    return new Uint8Array(await file.slice(index * CHUNK_BYTES, (index + 1) * CHUNK_BYTES).arrayBuffer());
  });
  // Has to be set before the answer settles, since `settle` passes it on together with the
  // outline.
  request.file = { at, chunks: await Promise.all(chunks) };
}

function publish({ stream, payload }: Push): void {
  // Goes through a copy, so a callback may subscribe or unsubscribe meanwhile. One that throws is
  // reported and doesn't keep the others from their turn.
  for (const { callback } of [...subscriptions].filter((subscription) => subscription.stream === stream)) {
    try {
      callback(payload);
    } catch (error) {
      reportError(error);
    }
  }
}

function ask(post: (request: BridgeRequest) => void, name: string, values: readonly unknown[]): Promise<UnreadAnswer> {
  return new Promise((resolve, reject) => {
    const id = ++lastId;
    const files: File[] = [];
    // Packing fills `files`, so their number is known only afterwards. A value that can't be
    // packed throws here, which rejects the call before anything is stored or posted.
    const args = values.map((value) => pack(value, files));
    openRequests.set(id, { files, resolve, reject });
    post({ id, name, args, fileCount: files.length });
  });
}

function subscriber(stream: string) {
  return (callback: Subscription['callback']) => {
    // A new object for each subscription: a callback that subscribes twice is called twice, and
    // ending one leaves the other.
    const subscription = { stream, callback };
    subscriptions.add(subscription);
    return () => void subscriptions.delete(subscription);
  };
}

/**
 * Nothing comes back in a nested frame or at another origin, and then the window gets no `api`.
 */
const post = connect<BridgeMessage, BridgeRequest>(setup, receive);
if (post) {
  const api = Object.fromEntries([
    ...setup.config.operations.map((name) => [
      name,
      (...values: unknown[]) => ask(post, name, values).then((unread) => gradually(readingAnswer(unread))),
    ]),
    ['unread', (name: string, ...values: unknown[]) => ask(post, name, values)],
    ...Object.entries(setup.config.subscriptions).map(([name, stream]) => [name, subscriber(stream)]),
  ]);
  Object.defineProperty(window, 'api', { value: Object.freeze(api), enumerable: true });
}
