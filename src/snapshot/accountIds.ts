import { norm } from '../core/text';
import type { ResourceAccount } from './record';

/** All that a menu, an operator or a queue's rule may name a resource account by, folded. */
export function accountIds({ objectId, identity, userPrincipalName }: ResourceAccount): string[] {
  return [objectId, identity, userPrincipalName].map(norm).filter(Boolean);
}
