import { fileInUse } from '../storage/heldFiles';
import { mainT } from './main';

/** Windows says "operation not permitted" of a PDF or CSV that is still open. Any other failure stays as it is. */
export function explained(error: unknown): unknown {
  const path = fileInUse(error);
  return path ? new Error(mainT().fileInUse(path), { cause: error }) : error;
}
