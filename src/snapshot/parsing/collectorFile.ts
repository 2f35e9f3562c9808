import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { logger } from '../../core/log';
import { STORED_FILE_ERRORS } from '../../core/messages/collectorErrors';
import { mainT } from '../../core/messages/main';
import { asArray, isRecord } from '../../core/values';
import { displayStr } from './readers';

/** What one collector left behind: its items, or why there are none. */
export interface CmdletOutput {
  readonly items: readonly unknown[];
  readonly error?: string;
}

const { missing, empty, unreadable } = STORED_FILE_ERRORS;

function failure(error: string): CmdletOutput {
  return { items: [], error };
}

/** Fails only for a file that exists and cannot be opened. */
export function readCmdletFile(folder: string, fileName: string): CmdletOutput {
  const path = join(folder, fileName);
  if (!existsSync(path)) return failure(missing(fileName));
  // Trimming also takes off the byte-order mark of Windows PowerShell.
  const text = readFileSync(path).toString('utf8').trim();
  if (!text) return failure(empty(fileName));
  let content: unknown;
  try {
    content = JSON.parse(text);
  } catch (error) {
    logger.warn(`JSON parse fout in ${fileName}`, error);
    return failure(unreadable(fileName));
  }
  return unwrap(content);
}

function unwrap(content: unknown): CmdletOutput {
  if (!isRecord(content) || !('ok' in content)) return { items: asArray(content) };
  if (content.ok === false) return failure(displayStr(content.error) || mainT().cmdletFailed);
  return { items: asArray(content.data) };
}

/** The error of each file that has one, by collector name. A caller that needs the items too passes its own `read`. */
export function collectErrors(
  folder: string,
  fileNames: readonly string[],
  read = (fileName: string) => readCmdletFile(folder, fileName),
): Record<string, string> {
  const errors: Record<string, string> = {};
  for (const fileName of fileNames) {
    const { error } = read(fileName);
    if (error) errors[fileName.replace('.json', '')] = error;
  }
  return errors;
}
