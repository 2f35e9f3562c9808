import { strictEqual } from 'node:assert';
import { generateReportHtml } from '../../src/report/assemble';
import { previousOptions } from '../../src/report/identities';
import { demoFlow, demoOption } from '../../src/snapshot/demo/building';
import type { Snapshot } from '../../src/snapshot/record';
import { largeTenant } from './data/largeTenant';
import { median, medianMs, report, reportRatio } from './timing/measure';

/** Collecting garbage makes single rounds differ by a fifth. */
const ROUNDS = 15;

/** Every attendant gets a default flow that no period uses, which costs its card an extra lane. */
function demandingTenant(scale: number): Snapshot {
  const tenant = largeTenant(scale);
  const autoAttendants = tenant.autoAttendants.map((attendant) => ({
    ...attendant,
    businessHoursCallFlow: attendant.defaultCallFlow,
    defaultCallFlow: demoFlow('Default', {}, [demoOption('auto', 'DisconnectCall')]),
  }));
  return { ...tenant, autoAttendants };
}

function builder(scale: number, maskPii: boolean): () => number {
  const snapshot = demandingTenant(scale);
  const previous = largeTenant(0.9 * scale);
  const build = () => generateReportHtml(snapshot, { maskPii, appendix: true, ...previousOptions(previous) });
  strictEqual(build().split('class="cfp-lane t-default"').length - 1, scale * 300);
  // Measuring the bytes forces the engine to really join the pieces of the text.
  return () => Buffer.byteLength(build());
}

async function measure(name: string, maskPii: boolean): Promise<void> {
  const [build, buildDoubled] = [builder(1, maskPii), builder(2, maskPii)];
  const single: number[] = [];
  const doubled: number[] = [];
  const once = { runs: 1, warmUps: 0 };
  // In turns, so that a busy moment of the machine hits both alike.
  for (let round = 0; round < ROUNDS; round++) {
    single.push(await medianMs(build, once));
    doubled.push(await medianMs(buildDoubled, once));
  }
  report(`${name}: 20,000 users, 300 attendants`, median(single), 'ms', { atMost: 3000 });
  reportRatio(`${name}: twice the tenant`, median(doubled), median(single), { atMost: 2.3 });
  report(`${name}: size of the page`, build() / 1e6, 'MB');
}

await measure('report', false);
await measure('masked report', true);
