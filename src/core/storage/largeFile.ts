import { open } from 'node:fs/promises';

const LARGE_BYTES = 1024 * 1024;

/** Whether a file is worth handing to the page unparsed, and begins as we write it. False for a missing one. */
export async function isLargeFileWith(head: string, path: string): Promise<boolean> {
  const wanted = Buffer.from(head);
  const file = await open(path).catch(() => undefined);
  try {
    if (!file || (await file.stat()).size <= LARGE_BYTES) return false;
    const { buffer } = await file.read(Buffer.alloc(wanted.length));
    return buffer.equals(wanted);
  } finally {
    await file?.close();
  }
}
