import { crc32, inflateRawSync } from 'node:zlib';
import { type DirectoryHeader, directoryHeaders, isZip, packedBytes, ZipError } from './zipLayout';

export type ZipSkip =
  | 'directory'
  | 'unsafe-name'
  | 'unsupported-type'
  | 'encrypted'
  | 'unsupported-compression'
  | 'too-large'
  | 'ratio'
  | 'inflate'
  | 'crc';

type Content =
  | { readonly data: Uint8Array; readonly skipped?: undefined }
  | { readonly skipped: ZipSkip; readonly data?: undefined };

export type ZipEntry = Pick<DirectoryHeader, 'name' | 'size' | 'compressedSize'> & Content;

type NameFilter = (name: string) => boolean;

const MEBIBYTE = 1024 * 1024;
const MAX_NAME_LENGTH = 260;
const STORED = 0;
const DEFLATED = 8;

export const ZIP_LIMITS = {
  maxEntries: 200,
  maxEntryBytes: 100 * MEBIBYTE,
  maxTotalBytes: 200 * MEBIBYTE,
  /** Size over compressed size, for entries above a mebibyte. */
  maxRatio: 200,
};

type ZipLimits = Readonly<typeof ZIP_LIMITS>;

export function unsafeEntryName(name: string): boolean {
  return (
    name === '' ||
    name.length > MAX_NAME_LENGTH ||
    [...name].some((character) => character < ' ') ||
    /^(?:[/\\]|[a-z]:)/i.test(name) ||
    name.split(/[/\\]/).includes('..')
  );
}

/** Every entry in directory order, read or skipped. Throws a `ZipError` for an archive that cannot be read safely. */
export function readZip(
  bytes: Uint8Array,
  wanted: NameFilter = (name) => /\.(?:csv|json|txt)$/i.test(name),
  limits: ZipLimits = ZIP_LIMITS,
): ZipEntry[] {
  if (!isZip(bytes)) throw new ZipError('not-zip');
  const archive = Buffer.from(bytes.buffer, bytes.byteOffset, bytes.length);
  const entries: ZipEntry[] = [];
  let totalBytes = 0;
  for (const header of directoryHeaders(archive, limits.maxEntries)) {
    const { name, size, compressedSize } = header;
    const skipped = reasonToSkip(header, wanted, limits);
    if (!skipped) totalBytes += size;
    if (totalBytes > limits.maxTotalBytes) throw new ZipError('too-large');
    entries.push({ name, size, compressedSize, ...(skipped ? { skipped } : unpack(archive, header)) });
  }
  return entries;
}

function reasonToSkip(header: DirectoryHeader, wanted: NameFilter, limits: ZipLimits): ZipSkip | undefined {
  const { name, method, size, compressedSize } = header;
  if (/[/\\]$/.test(name)) return 'directory';
  if (unsafeEntryName(name)) return 'unsafe-name';
  if (!wanted(name)) return 'unsupported-type';
  if (header.encrypted) return 'encrypted';
  if (method !== STORED && method !== DEFLATED) return 'unsupported-compression';
  if (size > limits.maxEntryBytes) return 'too-large';
  if (compressedSize > 0 && size > MEBIBYTE && size / compressedSize > limits.maxRatio) return 'ratio';
  return undefined;
}

function unpack(archive: Buffer, header: DirectoryHeader): Content {
  const packed = packedBytes(archive, header);
  const data = header.method === STORED ? packed : inflate(packed, header.size);
  if (!data) return { skipped: 'inflate' };
  if (data.length !== header.size || crc32(data) !== header.crc) return { skipped: 'crc' };
  return { data: data === packed ? Buffer.from(packed) : data };
}

/** Stops at the declared size, so an entry that lies about it cannot fill the memory. */
function inflate(packed: Buffer, size: number): Buffer | undefined {
  try {
    return inflateRawSync(packed, { maxOutputLength: Math.max(1, size) });
  } catch {
    return undefined;
  }
}
