import { join } from 'node:path';
import type { HistoryEntry } from '../../../src/core/history/record';

/** An entry of customer "acme" for an export of an empty tenant in `folder`. Writes nothing. */
export function historyEntry(id: string, folder: string, fields: Partial<HistoryEntry> = {}): HistoryEntry {
  return {
    id,
    profileId: 'acme',
    createdAt: '2025-03-01T10:00:00.000Z',
    customerName: 'Acme',
    tenantDomain: 'acme.example',
    partial: false,
    htmlPath: join(folder, 'report.html'),
    jsonPath: join(folder, 'export.json'),
    folder,
    counts: {
      resourceAccounts: 0,
      autoAttendants: 0,
      callQueues: 0,
      users: 0,
      gateways: 0,
      phoneNumbers: 0,
      assignedNumbers: 0,
      unassignedNumbers: 0,
      emergencyLocations: 0,
      civicAddresses: 0,
    },
    ...fields,
  };
}
