import type { TableSpecs } from './entry';
import { MANIPULATION_TABLES } from './tables/manipulation';
import { MEDIA_TABLES } from './tables/media';
import { NETWORK_TABLES } from './tables/network';
import { ROUTING_TABLES } from './tables/routing';
import { SECURITY_TABLES } from './tables/security';
import { SIGNALING_TABLES } from './tables/signaling';

/** The tables that matter for Direct Routing. Any other table is imported without interpretation. */
export const CATALOG: TableSpecs = {
  ...NETWORK_TABLES,
  ...SIGNALING_TABLES,
  ...ROUTING_TABLES,
  ...MEDIA_TABLES,
  ...MANIPULATION_TABLES,
  ...SECURITY_TABLES,
};
