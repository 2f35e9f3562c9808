import { readdirSync, readFileSync, readlinkSync } from 'node:fs';
import type { Home } from './home';

const LISTENING = '0A';

/** Linux only: the ids of the program's processes, also orphaned ones, known by the folder that they were given. */
export function processesOf(home: Home): string[] {
  const mentionsHome = (id: string) =>
    ['cmdline', 'environ'].some((file) =>
      orElse(() => readFileSync(`/proc/${id}/${file}`, 'utf8'), '').includes(home.root),
    );
  return readdirSync('/proc').filter((id) => /^\d+$/.test(id) && mentionsHome(id));
}

/** Linux only: the TCP addresses on which those processes listen. */
export function listeningAddressesOf(home: Home): string[] {
  const openFiles = new Set(processesOf(home).flatMap(openFilesOf));
  return ['tcp', 'tcp6']
    .flatMap((table) => orElse(() => readFileSync(`/proc/net/${table}`, 'utf8'), '').split('\n'))
    .map((line) => line.trim().split(/\s+/))
    .filter((columns) => columns[3] === LISTENING && openFiles.has(`socket:[${columns[9]}]`))
    .map((columns) => String(columns[1]));
}

function openFilesOf(id: string): string[] {
  const descriptors = orElse(() => readdirSync(`/proc/${id}/fd`), []);
  return descriptors.map((descriptor) => orElse(() => readlinkSync(`/proc/${id}/fd/${descriptor}`), ''));
}

/** Processes come and go while they are read. */
function orElse<Value>(read: () => Value, fallback: Value): Value {
  try {
    return read();
  } catch {
    return fallback;
  }
}
