import { createHash } from 'node:crypto';
import { once } from 'node:events';
import { mkdirSync, realpathSync, rmSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { codeOf } from '../core/storage/heldFiles';

/**
 * Claims the folder until this process ends; false when another process has it. The claim is a named pipe or a local
 * socket, which the system takes back however the process ends: a crash leaves no lock behind.
 */
export async function claimFolder(folder: string): Promise<boolean> {
  mkdirSync(folder, { recursive: true });
  const name = `quorvane-${createHash('sha256').update(realpathSync.native(folder)).digest('hex').slice(0, 24)}`;
  if (process.platform === 'win32') return listenOn(`\\\\.\\pipe\\${name}`);
  if (process.platform === 'linux') return listenOn(`\0${name}`);
  return claimSocketFile(join(tmpdir(), name));
}

async function listenOn(address: string): Promise<boolean> {
  const server = createServer((socket) => socket.destroy()).unref();
  try {
    await once(server.listen(address), 'listening');
    return true;
  } catch (error) {
    if (codeOf(error) === 'EADDRINUSE') return false;
    throw error;
  }
}

/** A socket file outlives a crash, but then nobody answers on it. */
async function claimSocketFile(path: string): Promise<boolean> {
  try {
    await once(connect(path).unref(), 'connect');
    return false;
  } catch {
    rmSync(path, { force: true });
    return listenOn(path);
  }
}
