import type { ChannelSetup } from '../protocol';

/** The page's end of a channel: answers the function that posts to the back end, or nothing in a foreign frame. */
export function connect<In, Out>(
  { name, origin }: ChannelSetup<unknown>,
  receive: (message: In) => unknown,
): ((message: Out) => void) | undefined {
  const binding: (payload: string) => void = Reflect.get(window, name);
  Reflect.deleteProperty(window, name);
  if (window !== window.top || location.origin !== origin) return undefined;
  Object.defineProperty(window, Symbol.for(name), { value: (json: string) => receive(JSON.parse(json)) });
  return (message) => binding(JSON.stringify(message));
}
