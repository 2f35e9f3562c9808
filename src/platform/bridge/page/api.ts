// Runs in the page before its own scripts, and hands it `api`.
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

interface OpenRequest {
  readonly files: readonly File[];
  resolve(answer: unknown): void;
  reject(error: Error): void;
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
      return take(message.id)?.resolve(message.value);
    case 'parked':
      return take(message.id)?.resolve(fetchAnswer(message.paths));
    case 'failure':
      return take(message.id)?.reject(new Error(message.message));
    case 'pushes':
      return message.pushes.forEach(publish);
    case 'showFile':
      return openRequests.get(message.id)?.files[message.index];
    default:
      return assertNever(message);
  }
}

function take(id: number): OpenRequest | undefined {
  const request = openRequests.get(id);
  openRequests.delete(id);
  return request;
}

/** A piece may end within a character, so one decoder reads them all. */
async function fetchAnswer(paths: readonly string[]): Promise<unknown> {
  const decoder = new TextDecoder();
  let json = '';
  for (const path of paths) json += decoder.decode(await (await fetch(path)).arrayBuffer(), { stream: true });
  return JSON.parse(json);
}

function publish({ stream, payload }: Push): void {
  for (const { callback } of [...subscriptions].filter((subscription) => subscription.stream === stream)) {
    try {
      callback(payload);
    } catch (error) {
      reportError(error);
    }
  }
}

function requester(name: string, post: (request: BridgeRequest) => void) {
  return (...values: unknown[]) =>
    new Promise((resolve, reject) => {
      const id = ++lastId;
      const files: File[] = [];
      const args = values.map((value) => pack(value, files));
      openRequests.set(id, { files, resolve, reject });
      post({ id, name, args, fileCount: files.length });
    });
}

function subscriber(stream: string) {
  return (callback: Subscription['callback']) => {
    const subscription = { stream, callback };
    subscriptions.add(subscription);
    return () => void subscriptions.delete(subscription);
  };
}

const post = connect<BridgeMessage, BridgeRequest>(setup, receive);
if (post) {
  const api = Object.fromEntries([
    ...setup.config.operations.map((name) => [name, requester(name, post)]),
    ...Object.entries(setup.config.subscriptions).map(([name, stream]) => [name, subscriber(stream)]),
  ]);
  Object.defineProperty(window, 'api', { value: Object.freeze(api), enumerable: true });
}
