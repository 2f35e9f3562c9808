import { isRecord } from '../../core/values';

/** What a script that was put into the page is started with. */
export interface ChannelSetup<Config> {
  readonly name: string;
  readonly origin: string;
  readonly config: Config;
}

/** The members of the page's `api`. */
export interface BridgeMembers {
  readonly operations: readonly string[];
  /** The stream to which each subscribing member listens. */
  readonly subscriptions: Readonly<Record<string, string>>;
}

export interface BridgeRequest {
  readonly id: number;
  readonly name: string;
  readonly args: readonly Packed[];
  /** The files stay in the page, where the back end asks for their paths. */
  readonly fileCount: number;
}

export interface Push {
  readonly stream: string;
  readonly payload: unknown;
}

export type BridgeMessage =
  | { readonly kind: 'answer'; readonly id: number; readonly value?: unknown }
  | { readonly kind: 'parked'; readonly id: number; readonly paths: readonly string[] }
  | { readonly kind: 'failure'; readonly id: number; readonly message: string }
  | { readonly kind: 'pushes'; readonly pushes: readonly Push[] }
  | { readonly kind: 'showFile'; readonly id: number; readonly index: number }
  | { readonly kind: 'takeFile'; readonly id: number }
  | { readonly kind: 'readFile'; readonly id: number; readonly at?: string };

/** JSON that keeps what JSON drops. Every list is a tag with its content, so no data can be mistaken for a tag. */
export type Packed =
  | string
  | number
  | boolean
  | null
  | { readonly [key: string]: Packed }
  | readonly ['list', readonly Packed[]]
  | readonly ['file', number]
  | readonly ['number', string]
  | readonly ['undefined'];

/** Adds the files that it meets to `files`. */
export function pack(value: unknown, files: File[]): Packed {
  if (value === null || typeof value === 'string' || typeof value === 'boolean') return value;
  if (value === undefined) return ['undefined'];
  if (typeof value === 'number') return Number.isFinite(value) ? value : ['number', String(value)];
  if (value instanceof File) return ['file', files.push(value) - 1];
  if (Array.isArray(value)) return ['list', Array.from(value, (item) => pack(item, files))];
  if (isRecord(value)) return mapFields(value, (field) => pack(field, files));
  throw new TypeError(`A ${typeof value} cannot cross the bridge.`);
}

export function unpack(packed: unknown, paths: readonly string[]): unknown {
  if (isRecord(packed)) return mapFields(packed, (field) => unpack(field, paths));
  if (!Array.isArray(packed)) return packed;
  const [tag, content] = packed;
  if (tag === 'list') return content.map((item: unknown) => unpack(item, paths));
  if (tag === 'file') return paths[content];
  return tag === 'number' ? Number(content) : undefined;
}

function mapFields<Value>(record: Record<string, unknown>, convert: (field: unknown) => Value): Record<string, Value> {
  return Object.fromEntries(Object.entries(record).map(([key, field]) => [key, convert(field)]));
}
