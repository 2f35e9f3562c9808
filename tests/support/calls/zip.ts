import { crc32, deflateRawSync } from 'node:zlib';

/** The optional fields let the directory claim something else than the truth. */
export interface ZipItem {
  readonly name: string;
  readonly content?: string | Uint8Array;
  readonly method?: number;
  readonly flags?: number;
  readonly crc?: number;
  readonly size?: number;
  readonly compressedSize?: number;
  readonly localOffset?: number;
}

/** Local headers have an extra field that the directory lacks, as in archives of real tools. */
const LOCAL_EXTRA_LENGTH = 4;

/** An archive of deflated entries, unless an item names another method. */
export function zipOf(items: readonly ZipItem[], comment = ''): Buffer {
  const body: Buffer[] = [];
  const directory: Buffer[] = [];
  let offset = 0;
  for (const { content = '', method = 8, ...item } of items) {
    const name = Buffer.from(item.name);
    const data = Buffer.from(content);
    const packed = method === 8 ? deflateRawSync(data) : data;
    const local = Buffer.alloc(30);
    local.writeUInt32LE(0x04034b50);
    local.writeUInt16LE(name.length, 26);
    local.writeUInt16LE(LOCAL_EXTRA_LENGTH, 28);
    const header = Buffer.alloc(46);
    header.writeUInt32LE(0x02014b50);
    header.writeUInt16LE(item.flags ?? 0, 8);
    header.writeUInt16LE(method, 10);
    header.writeUInt32LE(item.crc ?? crc32(data), 16);
    header.writeUInt32LE(item.compressedSize ?? packed.length, 20);
    header.writeUInt32LE(item.size ?? data.length, 24);
    header.writeUInt16LE(name.length, 28);
    header.writeUInt32LE(item.localOffset ?? offset, 42);
    const entry = Buffer.concat([local, name, Buffer.alloc(LOCAL_EXTRA_LENGTH), packed]);
    body.push(entry);
    directory.push(header, name);
    offset += entry.length;
  }
  const end = Buffer.alloc(22);
  end.writeUInt32LE(0x06054b50);
  end.writeUInt16LE(items.length, 10);
  end.writeUInt32LE(Buffer.concat(directory).length, 12);
  end.writeUInt32LE(offset, 16);
  end.writeUInt16LE(comment.length, 20);
  return Buffer.concat([...body, ...directory, end, Buffer.from(comment)]);
}
