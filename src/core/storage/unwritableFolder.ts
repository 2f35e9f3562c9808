import { messageOf } from '../text';
import { isRecord } from '../values';

/** The system refuses to write in a folder: it is read-only or full, or its drive is gone. */
class UnwritableFolderError extends Error {
  readonly folder: string;

  constructor(folder: string, cause: unknown) {
    super(messageOf(cause), { cause });
    this.folder = folder;
  }
}

/** The folder in which the system refused to write, if that is what went wrong. An error from a thread has lost its class. */
export function unwritableFolder(error: unknown): string | undefined {
  return isRecord(error) && typeof error.folder === 'string' ? error.folder : undefined;
}

/** The system's own errors do not always tell where the write was to go. */
export function namingFolder(folder: string, write: () => void): void {
  try {
    write();
  } catch (error) {
    throw isRecord(error) && 'syscall' in error ? new UnwritableFolderError(folder, error) : error;
  }
}
