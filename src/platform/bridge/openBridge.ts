import { batched } from '../../core/collections';
import { type OwnPage, openChannel, type PageDocument } from './channel';
import { FiledAnswer } from './filedAnswer';
import script from './page/api?script';
import type { ParkedAnswers } from './parkedAnswers';
import { type BridgeMembers, type BridgeMessage, type BridgeRequest, type Push, unpack } from './protocol';

const LONGEST_DIRECT_ANSWER = 100_000;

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
    const answer = await handle(name, await argumentsOf(request, sender));
    const value = answer instanceof FiledAnswer ? await handOver(id, answer, sender) : answer;
    const json = JSON.stringify(value) ?? '';
    if (json.length > LONGEST_DIRECT_ANSWER) return { kind: 'parked', id, paths: parked.park(json) };
    return { kind: 'answer', id, value };
  } catch (error) {
    return { kind: 'failure', id, message: `Error invoking remote method '${name}': ${describe(error)}` };
  }
}

/** Has the page read the file. Answers what is left to send. */
async function handOver(id: number, { outline, file }: FiledAnswer<unknown>, sender: PageDocument<BridgeMessage>) {
  await file.whileUnchanged(async () => {
    await sender.handFile({ kind: 'takeFile', id }, file.path);
    await sender.ask({ kind: 'readFile', id, at: file.at });
  });
  return outline;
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
