/**
 * Finds the parts of a ZIP archive held in memory, without unpacking them. The end record gives
 * the place and entry count of the central directory, whose headers are handed out one by one;
 * each header in turn leads to the packed bytes of its entry. Headers, names and data are all cut
 * out through one range check, and an archive that doesn't fit ends in a ZipError with one of
 * these reasons.
 */
export type ZipRefusal = 'not-zip' | 'corrupt' | 'zip64' | 'too-many-entries' | 'too-large';

/** The archive as a whole is refused. */
export class ZipError extends Error {
  override readonly name = 'ZipError';
  readonly reason: ZipRefusal;

  constructor(reason: ZipRefusal) {
    super(reason);
    this.reason = reason;
  }
}

/** What the central directory claims about an entry. None of it can be trusted. */
export interface DirectoryHeader {
  readonly name: string;
  readonly encrypted: boolean;
  readonly method: number;
  readonly crc: number;
  readonly compressedSize: number;
  readonly size: number;
  readonly localOffset: number;
}

const END_RECORD = { signature: 0x06054b50, length: 22 };
const DIRECTORY_HEADER = { signature: 0x02014b50, length: 46 };
const LOCAL_HEADER = { signature: 0x04034b50, length: 30 };
const MAX_COMMENT_LENGTH = 0xffff;

/** A field that holds its highest value has its real one in a ZIP64 record. */
const ZIP64_COUNT = 0xffff;
const ZIP64_NUMBER = 0xffffffff;

export function isZip(bytes: Uint8Array): boolean {
  // An archive without entries begins with its end record, hence 5 and 6 beside 3 and 4. Missing
  // bytes are undefined and give false.
  const [first, second, third, fourth] = bytes;
  return first === 0x50 && second === 0x4b && (third === 3 || third === 5) && (fourth === 4 || fourth === 6);
}

/** One header at a time, so that the first fault in directory order names the refusal. */
export function* directoryHeaders(archive: Buffer, maxEntries: number): Generator<DirectoryHeader> {
  const end = findEndRecord(archive);
  const count = archive.readUInt16LE(end + 10);
  let at = archive.readUInt32LE(end + 16);
  if (count === ZIP64_COUNT || at === ZIP64_NUMBER) throw new ZipError('zip64');
  if (count > maxEntries) throw new ZipError('too-many-entries');
  if (at + archive.readUInt32LE(end + 12) > archive.length) throw new ZipError('corrupt');

  for (let entry = 0; entry < count; entry++) {
    const fields = recordAt(archive, at, DIRECTORY_HEADER);
    const name = bytesAt(archive, at + fields.length, fields.readUInt16LE(28));
    const header = {
      name: name.toString('utf8'),
      encrypted: (fields.readUInt16LE(8) & 1) === 1,
      method: fields.readUInt16LE(10),
      crc: fields.readUInt32LE(16),
      compressedSize: fields.readUInt32LE(20),
      size: fields.readUInt32LE(24),
      localOffset: fields.readUInt32LE(42),
    };
    if ([header.size, header.compressedSize, header.localOffset].includes(ZIP64_NUMBER)) throw new ZipError('zip64');
    yield header;
    // Name, extra field and comment vary in length, so the next header is found by adding all
    // three to the fixed 46 bytes.
    at += fields.length + name.length + fields.readUInt16LE(30) + fields.readUInt16LE(32);
  }
}

/** The entry's data as the archive holds it. */
export function packedBytes(archive: Buffer, { localOffset, compressedSize }: DirectoryHeader): Buffer {
  const fields = recordAt(archive, localOffset, LOCAL_HEADER);
  // The local header has its own name and extra lengths, which may differ from the directory's.
  // With offset 0, a name of 8 bytes and no extra field, the data begins at 38.
  const start = localOffset + fields.length + fields.readUInt16LE(26) + fields.readUInt16LE(28);
  return bytesAt(archive, start, compressedSize);
}

function findEndRecord(archive: Buffer): number {
  const last = archive.length - END_RECORD.length;
  // Searched from the back, as a comment may follow the record. With fewer than 22 bytes the loop
  // doesn't run and the archive is corrupt.
  for (let at = last; at >= Math.max(0, last - MAX_COMMENT_LENGTH); at--) {
    if (archive.readUInt32LE(at) === END_RECORD.signature) return at;
  }
  throw new ZipError('corrupt');
}

function recordAt(archive: Buffer, at: number, kind: { signature: number; length: number }): Buffer {
  const fields = bytesAt(archive, at, kind.length);
  if (fields.readUInt32LE(0) !== kind.signature) throw new ZipError('corrupt');
  return fields;
}

function bytesAt(archive: Buffer, at: number, length: number): Buffer {
  // subarray clips a range that runs past the end without an error, so a cut archive would
  // otherwise give too few bytes unnoticed.
  if (at + length > archive.length) throw new ZipError('corrupt');
  return archive.subarray(at, at + length);
}
