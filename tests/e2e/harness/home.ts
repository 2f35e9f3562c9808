import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

/** The folders of one user of the program. They outlast a restart. */
export interface Home {
  /** Holds the folders below; free for whatever else a test needs on disk. */
  readonly root: string;
  readonly userData: string;
  readonly documents: string;
  /** The program's temporary folder. */
  readonly temp: string;
  /** Puts a file into the user-data folder: a text as it is, any other value as JSON. */
  write(name: string, content: unknown): void;
  readJson(name: string): unknown;
  remove(): void;
}

export function createHome(): Home {
  // A blank, an accent and an apostrophe, as in the folders of many a user.
  const root = mkdtempSync(join(tmpdir(), "qua-Zoë d'Hondt-"));
  const folders = { userData: join(root, 'user-data'), documents: join(root, 'documents'), temp: join(root, 'temp') };
  for (const folder of Object.values(folders)) mkdirSync(folder);
  return {
    root,
    ...folders,
    write: (name, content) =>
      writeFileSync(join(folders.userData, name), typeof content === 'string' ? content : JSON.stringify(content)),
    readJson: (name) => JSON.parse(readFileSync(join(folders.userData, name), 'utf8')),
    remove: () => rmSync(root, { recursive: true, force: true, maxRetries: 10 }),
  };
}
