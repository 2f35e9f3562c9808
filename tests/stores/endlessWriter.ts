// Rewrites every store for ever. Each is padded, so that much of the time goes into writing.
import { writeSync } from 'node:fs';
import { addHistoryEntry } from '../../src/core/history/store';
import { upsertProfile } from '../../src/core/profiles/store';
import { updateSettings } from '../../src/core/settings/store';
import { historyEntry } from '../support/stores/historyEntry';

const padding = 'x'.repeat(Number(process.argv[2]));

for (let round = 0; ; round++) {
  updateSettings({ dataRetentionCount: 1, defaultPdf: { preparedBy: padding } });
  upsertProfile({ id: 'acme', notes: padding });
  addHistoryEntry(historyEntry(String(round), '', { customerName: padding }));
  if (round === 0) writeSync(1, 'writing');
}
