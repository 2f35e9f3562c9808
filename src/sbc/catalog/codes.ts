/*
 * Code labels kept apart from the table specs so that several can share them, as both number
 * manipulation tables share MANIP_REQUEST.
 */
import type { CodeLabels } from './entry';

export const TOPOLOGY: CodeLabels = { 0: 'Down', 1: 'Up' };

export const MANIP_REQUEST: CodeLabels = {
  0: 'All',
  1: 'INVITE',
  2: 'REGISTER',
  3: 'SUBSCRIBE',
  4: 'INVITE and REGISTER',
  5: 'INVITE and SUBSCRIBE',
};

export const TRANSPORT: CodeLabels = { '-1': 'Not configured', 0: 'UDP', 1: 'TCP', 2: 'TLS', 3: 'SCTP' };
