import { ok } from 'node:assert';
import { writeFileSync } from 'node:fs';
import { callHandlers } from '../../../src/app/handlers/calls';
import { BUSY_ZONE } from './callExports';

/** Writes and inspects an export; answers the import that the wizard would then ask for. */
export async function prepareImport(path: string, csv: string) {
  writeFileSync(path, csv);
  const inspected = await callHandlers.callsInspect(path);
  const part = inspected.ok ? inspected.inspection.parts[0] : undefined;
  ok(part);
  const time = { zone: part.needsZone ? BUSY_ZONE : 'UTC', dateFormat: 'iso' };
  const request = { index: 0, source: part.suggested, mapping: part.mapping, time, tenantConfirmed: true };
  return (profileId: string) => callHandlers.callsImport(path, profileId, part.file.sha256, [request]);
}
