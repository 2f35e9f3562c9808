import { fileInUse } from '../storage/heldFiles';
import { unwritableFolder } from '../storage/unwritableFolder';
import { mainT } from './main';

/**
 * Puts into words what the system only has a code for: Windows says "operation not permitted" of a PDF or CSV that is
 * still open. Any other failure stays as it is.
 */
export function explained(error: unknown): unknown {
  const folder = unwritableFolder(error);
  if (folder) return new Error(mainT().folderNotWritable(folder), { cause: error });
  const path = fileInUse(error);
  return path ? new Error(mainT().fileInUse(path), { cause: error }) : error;
}
