// Runs in the page before its own scripts, and hands it `api`.
import { parseGzippedJson } from '../../../core/gzippedJson';
import { asArray, assertNever } from '../../../core/values';
import {
  type BridgeMembers,
  type BridgeMessage,
  type BridgeRequest,
  type ChannelSetup,
  type ParkedList,
  type Push,
  pack,
  type UnreadAnswer,
} from '../protocol';
import { connect } from './connect';

declare const setup: ChannelSetup<BridgeMembers>;

/** Makes what the caller gets from an answer and its long list, if it has one. */
type Reader = (answer: unknown, list?: ParkedList) => Promise<unknown>;

interface OpenRequest {
  readonly files: readonly File[];
  readonly reader: Reader;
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
      return settle(message.id, (read) => read(message.value));
    case 'parked':
      return settle(message.id, async (read) => read(await fetchValue(message.paths), message.list));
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

function settle(id: number, answer: (read: Reader) => Promise<unknown>): void {
  const request = take(id);
  request?.resolve(answer(request.reader));
}

async function withList(answer: unknown, list?: ParkedList): Promise<unknown> {
  if (!list) return answer;
  const items = list.at.reduce((value, key) => Reflect.get(Object(value), key), answer) as unknown[];
  for (const slice of list.slices) items.push(...asArray(await parseGzippedJson(await fetchPieces(slice))));
  return answer;
}

async function withUnreadList(answer: unknown, list?: ParkedList): Promise<UnreadAnswer> {
  return { answer, slices: await Promise.all(list?.slices.map(fetchPieces) ?? []) };
}

async function fetchValue(paths: readonly string[]): Promise<unknown> {
  return JSON.parse(await (await fetchPieces(paths)).text());
}

async function fetchPieces(paths: readonly string[]): Promise<Blob> {
  return new Blob(await Promise.all(paths.map(async (path) => (await fetch(path)).blob())));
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

function requester(name: string, reader: Reader, post: (request: BridgeRequest) => void) {
  return (...values: unknown[]) =>
    new Promise((resolve, reject) => {
      const id = ++lastId;
      const files: File[] = [];
      const args = values.map((value) => pack(value, files));
      openRequests.set(id, { files, reader, resolve, reject });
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
    ...setup.config.operations.map((name) => [name, requester(name, withList, post)]),
    ['unread', (name: string, ...values: unknown[]) => requester(name, withUnreadList, post)(...values)],
    ...Object.entries(setup.config.subscriptions).map(([name, stream]) => [name, subscriber(stream)]),
  ]);
  Object.defineProperty(window, 'api', { value: Object.freeze(api), enumerable: true });
}
