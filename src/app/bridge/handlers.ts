import { AsyncLocalStorage } from 'node:async_hooks';
import type { AppWindow } from '../../platform/window/appWindow';
import type { OperationName, Operations } from './contract';

type WithPaths<Args> = { [Index in keyof Args]: Args[Index] extends File ? string : Args[Index] };

type Handler<Name extends OperationName> = (
  ...args: WithPaths<Parameters<Operations[Name]>>
) => ReturnType<Operations[Name]> | Promise<ReturnType<Operations[Name]>>;

/** A group of handlers, such as `Handlers<'getSettings' | 'updateSettings'>`. */
export type Handlers<Names extends OperationName> = { readonly [Name in Names]: Handler<Name> };

const registered = new Map<string, (...args: never) => unknown>();
const caller = new AsyncLocalStorage<AppWindow>();

export function registerHandlers(group: Partial<Handlers<OperationName>>): void {
  for (const [name, handler] of Object.entries(group)) registered.set(name, handler);
}

/** Inside a handler: the window whose page made the request. */
export function callingWindow(): AppWindow | undefined {
  return caller.getStore();
}

export function handleRequest(window: AppWindow, name: string, args: readonly unknown[]): unknown {
  const handler = registered.get(name);
  if (!handler) throw new Error(`No handler registered for '${name}'`);
  return caller.run(window, () => Reflect.apply(handler, undefined, args));
}
