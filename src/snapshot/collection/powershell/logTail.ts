import { closeSync, fstatSync, openSync, readSync } from 'node:fs';

const POLL_MS = 200;

export interface LogTail {
  /** Reads once more, then hands over a last line that has no line break. */
  stop(): void;
}

/** Follows a growing UTF-8 file. Each chunk holds the lines completed since the last one, ended by line feeds. */
export function tailLogFile(path: string, onChunk: (chunk: string) => void): LogTail {
  // The decoder joins a character split between two reads, and drops the byte-order mark of Windows PowerShell.
  const decoder = new TextDecoder();
  let offset = 0;
  let partialLine = '';

  function read(): void {
    try {
      const bytes = bytesFrom(path, offset);
      offset += bytes.length;
      const lines = (partialLine + decoder.decode(bytes, { stream: true })).split(/\r?\n/);
      partialLine = lines.pop() ?? '';
      if (lines.length > 0) onChunk(`${lines.join('\n')}\n`);
    } catch {
      // The file is not there yet, or its writer has it locked: the next read catches up.
    }
  }

  read();
  const timer = setInterval(read, POLL_MS);
  return {
    stop() {
      clearInterval(timer);
      read();
      if (partialLine) onChunk(partialLine);
      partialLine = '';
    },
  };
}

/** Holds the file for this read only: Windows PowerShell cannot append to a file that is open elsewhere. */
function bytesFrom(path: string, offset: number): Uint8Array {
  const file = openSync(path, 'r');
  try {
    const bytes = Buffer.alloc(Math.max(0, fstatSync(file).size - offset));
    return bytes.subarray(0, readSync(file, bytes, 0, bytes.length, offset));
  } finally {
    closeSync(file);
  }
}
