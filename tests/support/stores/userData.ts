import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, vi } from 'vitest';
import { getLogFilePath, setLogLevel } from '../../../src/core/log';

export interface TestUserData {
  /** Holds the two folders below; free for whatever else a test needs on disk. */
  readonly root: string;
  /** The user-data folder. Like the documents folder, it does not exist when a test begins. */
  readonly folder: string;
  readonly documents: string;
  /** Puts a file into the user-data folder: a text as it is, any other value as JSON. */
  write(name: string, content: unknown): void;
  readJson(name: string): unknown;
  /** Today's log; empty when nothing was logged. */
  log(): string;
}

/**
 * Gives each test of the file or suite empty folders of its own, an English system and a quiet console.
 * It works through the environment, so child processes follow.
 */
export function useUserData(): TestUserData {
  let root = '';
  const userData: TestUserData = {
    get root() {
      return root;
    },
    get folder() {
      return join(root, 'user-data');
    },
    get documents() {
      return join(root, 'documents');
    },
    write(name, content) {
      mkdirSync(userData.folder, { recursive: true });
      writeFileSync(join(userData.folder, name), typeof content === 'string' ? content : JSON.stringify(content));
    },
    readJson: (name) => JSON.parse(readFileSync(join(userData.folder, name), 'utf8')),
    log: () => (existsSync(getLogFilePath()) ? readFileSync(getLogFilePath(), 'utf8') : ''),
  };

  beforeEach(() => {
    root = mkdtempSync(join(tmpdir(), 'qua-test-'));
    vi.stubEnv('QUA_USER_DATA_DIR', userData.folder);
    vi.stubEnv('XDG_DOCUMENTS_DIR', userData.documents);
    vi.stubEnv('LANGUAGE', 'en_GB');
    vi.spyOn(console, 'log').mockImplementation(() => {});
    setLogLevel('info');
  });

  afterEach(() => {
    vi.unstubAllEnvs();
    vi.restoreAllMocks();
    rmSync(root, { recursive: true, force: true, maxRetries: 5 });
  });

  return userData;
}
