import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import { batched } from '../../core/collections';
import { type OwnPage, openChannel, type PageDocument } from './channel';
import script from './page/api?script';
import type { ParkedAnswers } from './parkedAnswers';
import { type BridgeMembers, type BridgeMessage, type BridgeRequest, type Push, unpack } from './protocol';
import { isSliced } from './slicedAnswer';

const LONGEST_DIRECT_ANSWER = 100_000;
const QUICK_GZIP = { level: 1, chunkSize: 1024 * 1024 };

export interface BridgeOptions {
  readonly members: BridgeMembers;
  readonly parked: ParkedAnswers;
  handle(name: string, args: readonly unknown[]): unknown;
}

/** Gives the page its `api`. Answers the function that pushes to it; pushes and answers keep their order. */
export async function openBridge(
  page: OwnPage,
  options: BridgeOptions,
): Promise<(stream: string, payload: unknown) => void> {
  const send = await openChannel<BridgeRequest, BridgeMessage>(page, {
    name: 'quorvaneBridge',
    script,
    config: options.members,
    receive: async (request, sender) => sender.send(await serve(request, sender, options)),
  });
  // Thousands of messages in a row would keep the page from drawing.
  const push = batched((pushes: Push[]) => send({ kind: 'pushes', pushes }));
  return (stream, payload) => push({ stream, payload });
}

async function serve(
  request: BridgeRequest,
  sender: PageDocument<BridgeMessage>,
  { handle, parked }: BridgeOptions,
): Promise<BridgeMessage> {
  const { id, name } = request;
  try {
    const value = await handle(name, await argumentsOf(request, sender));
    if (isSliced(value)) {
      // The way into the browser is slow: packing a long list costs a fraction of the time that it saves.
      const slices = await Promise.all(value.slices.map((slice) => promisify(gzip)(slice, QUICK_GZIP)));
      const list = { at: value.listAt, slices: slices.map(parked.park) };
      return { kind: 'parked', id, paths: parked.park(JSON.stringify(value.outline)), list };
    }
    const json = JSON.stringify(value) ?? '';
    if (json.length > LONGEST_DIRECT_ANSWER) return { kind: 'parked', id, paths: parked.park(json) };
    return { kind: 'answer', id, value };
  } catch (error) {
    return { kind: 'failure', id, message: `Error invoking remote method '${name}': ${describe(error)}` };
  }
}

async function argumentsOf({ id, args, fileCount }: BridgeRequest, sender: PageDocument<BridgeMessage>) {
  const paths = await Promise.all(
    Array.from({ length: fileCount }, (_, index) => sender.askPath({ kind: 'showFile', id, index })),
  );
  return args.map((packed) => unpack(packed, paths));
}

/** Also a `SyntaxError` goes as "Error: ", the one form that the UI strips before it shows the message. */
function describe(error: unknown): string {
  return error instanceof Error ? `Error: ${error.message}` : String(error);
}
