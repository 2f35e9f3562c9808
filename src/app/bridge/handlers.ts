import { AsyncLocalStorage } from 'node:async_hooks';
import { explained } from '../../core/messages/explain';
import { takeUntoldStores } from '../../core/storage/unreadStores';
import type { FiledAnswer } from '../../platform/bridge/filedAnswer';
import type { AppWindow } from '../../platform/window/appWindow';
import type { OperationName, Operations } from './contract';
import { sendTo } from './push';

type WithPaths<Args> = { [Index in keyof Args]: Args[Index] extends File ? string : Args[Index] };

type Answer<Name extends OperationName> = ReturnType<Operations[Name]>;

type Handler<Name extends OperationName, Result> = (
  ...args: WithPaths<Parameters<Operations[Name]>>
) => Result | Promise<Result>;

/** A group of handlers, such as `Handlers<'getSettings' | 'updateSettings'>`. */
export type Handlers<Names extends OperationName> = { readonly [Name in Names]: Handler<Name, Answer<Name>> };

/** The same, for handlers that may leave the bulk of an answer in a file. */
export type FilingHandlers<Names extends OperationName> = {
  readonly [Name in Names]: Handler<Name, Answer<Name> | FiledAnswer<Answer<Name>>>;
};

const registered = new Map<string, (...args: never) => unknown>();
const caller = new AsyncLocalStorage<AppWindow>();

/** Answers the group, from which `registerAllHandlers` is held to the contract. */
export function registerHandlers<Group extends Partial<FilingHandlers<OperationName>>>(group: Group): Group {
  for (const [name, handler] of Object.entries(group)) registered.set(name, handler);
  return group;
}

/** Inside a handler: the window whose page made the request. */
export function callingWindow(): AppWindow | undefined {
  return caller.getStore();
}

export async function handleRequest(window: AppWindow, name: string, args: readonly unknown[]): Promise<unknown> {
  const handler = registered.get(name);
  if (!handler) throw new Error(`No handler registered for '${name}'`);
  try {
    return await caller.run(window, () => Reflect.apply(handler, undefined, args));
  } catch (error) {
    throw explained(error);
  } finally {
    for (const path of takeUntoldStores()) sendTo(window, 'unreadStore', path);
  }
}
