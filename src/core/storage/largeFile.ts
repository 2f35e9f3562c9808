import { type FileHandle, open } from 'node:fs/promises';

const LARGE_BYTES = 1024 * 1024;

/** Whether a file is worth handing to the page unparsed, and begins and ends as we write it. False for a missing one. */
export async function isLargeFileWith(head: string, path: string, end = ''): Promise<boolean> {
  const file = await open(path).catch(() => undefined);
  try {
    const { size } = (await file?.stat()) ?? { size: 0 };
    if (!file || size <= LARGE_BYTES) return false;
    return (await holdsAt(file, 0, head)) && (await holdsAt(file, size - end.length, end));
  } finally {
    await file?.close();
  }
}

async function holdsAt(file: FileHandle, position: number, text: string): Promise<boolean> {
  const wanted = Buffer.from(text);
  const { buffer } = await file.read(Buffer.alloc(wanted.length), 0, wanted.length, position);
  return buffer.equals(wanted);
}
