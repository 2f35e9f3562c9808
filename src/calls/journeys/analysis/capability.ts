/*
 * Judges, for each kind of insight, whether the imported runs and the snapshot can support it. One
 * function per data-dependent row returns a state and a detail, and `capabilityOf` puts them under
 * their keys in a fixed order. The history row builds on the coverage computed beforehand, while
 * the two telephony rows share one reading of the configured connectivity. Within a verdict the
 * order of the tests matters, because the first that applies decides.
 */
import type { Snapshot } from '../../../snapshot/record';
import type { CallDataset, ImportRun } from '../../dataset/record';
import { instantOf, utcText } from '../../time/instants';
import { DR_SOURCES, PSTN_SOURCES, VOICE_APP_SOURCES } from '../correlation/families';
import { type ConfiguredConnectivity, configuredConnectivity } from './connectivity';
import type { SourceCoverage } from './coverage';
import { carriesIssue, hasRunOf, mapsField, newestTakenAt, onlyDemoRuns } from './runFacts';

export type CapabilityKey = 'config' | 'history' | 'agent' | 'legs' | 'drTech' | 'pstn' | 'collector' | 'consent';

export type CapabilityState =
  'available' | 'partial' | 'missing' | 'stale' | 'not-applicable' | 'not-checked' | 'not-configured' | 'not-required';

export type CapabilityDetail =
  | `config-${'ok' | 'partial' | 'none'}`
  | `history-${'ok' | 'stale' | 'demo' | 'none'}`
  | `agent-${'ok' | 'withheld' | 'no-column' | 'needs-vaac'}`
  | `legs-${'ok' | 'none'}`
  | `${'dr' | 'pstn'}-${'ok' | 'not-configured' | 'missing' | 'unknown'}`
  | 'collector-none'
  | 'consent-import-only';

/** Whether the imported data can support one kind of insight. */
export interface CapabilityRow {
  readonly key: CapabilityKey;
  readonly state: CapabilityState;
  readonly detail: CapabilityDetail;
  readonly args?: Readonly<Record<string, string | number>>;
}

/**
 * Verdicts carry no key, since `capabilityOf` alone decides which row a verdict fills.
 */
type Verdict = Omit<CapabilityRow, 'key'>;

export function capabilityOf(
  dataset: CallDataset,
  snapshot: Snapshot | undefined,
  coverage: SourceCoverage,
): CapabilityRow[] {
  const { runs } = dataset;
  const connectivity = configuredConnectivity(snapshot);
  return [
    { key: 'config', ...configVerdict(snapshot) },
    { key: 'history', ...historyVerdict(runs, coverage) },
    { key: 'agent', ...agentVerdict(dataset) },
    { key: 'legs', ...legsVerdict(runs) },
    { key: 'drTech', ...directRoutingVerdict(runs, connectivity) },
    { key: 'pstn', ...pstnVerdict(runs, connectivity) },
    { key: 'collector', state: 'not-configured', detail: 'collector-none' },
    { key: 'consent', state: 'not-required', detail: 'consent-import-only' },
  ];
}

function configVerdict(snapshot: Snapshot | undefined): Verdict {
  if (!snapshot) return { state: 'missing', detail: 'config-none' };
  const args = { at: snapshot.createdAt };
  return snapshot.partial
    ? { state: 'partial', detail: 'config-partial', args }
    : { state: 'available', detail: 'config-ok', args };
}

function historyVerdict(runs: readonly ImportRun[], { window, status }: SourceCoverage): Verdict {
  // Must come before the age test: without runs the newest time is 0, which would read as stale
  // instead of missing.
  if (runs.length === 0) return { state: 'missing', detail: 'history-none' };
  const newest = newestTakenAt(runs);
  const args = { at: utcText(newest), runs: runs.length };
  const demo = onlyDemoRuns(runs);
  // The newest export of all sources decides, so one fresh export keeps this row from being stale
  // even when another source is.
  if (newest < instantOf(window.fromUtc))
    return { state: 'stale', detail: demo ? 'history-demo' : 'history-stale', args };
  return {
    state: status === 'complete-for-period' ? 'available' : 'partial',
    detail: demo ? 'history-demo' : 'history-ok',
    args,
  };
}

/**
 * Looks at manual and voice app runs with a mapped agent column. A mapped column is not enough for
 * `available`: a record must name an agent too.
 */
function agentVerdict({ runs, records }: CallDataset): Verdict {
  const withColumn = runs.filter(
    ({ source, mapping }) => mapping.agentUsername && (source === 'manual' || VOICE_APP_SOURCES.includes(source)),
  );
  if (withColumn.length === 0) {
    // Tells a voice app export that lacks the column from having no voice app export at all.
    return { state: 'missing', detail: hasRunOf(runs, VOICE_APP_SOURCES) ? 'agent-no-column' : 'agent-needs-vaac' };
  }
  const runIds = new Set(withColumn.map((run) => run.id));
  // The run id is checked as well, so an agent name from a run outside `withColumn` does not
  // count.
  const namesAgents = records.some(({ runId, values }) => values.agentUsername && runIds.has(runId));
  // One run with withheld names makes the row partial, even if other runs name their agents.
  return namesAgents && !carriesIssue(withColumn, 'agent-data-withheld')
    ? { state: 'available', detail: 'agent-ok' }
    : { state: 'partial', detail: 'agent-withheld' };
}

function legsVerdict(runs: readonly ImportRun[]): Verdict {
  // Either is enough: a mapped leg column in a run of any source, or a trunk export.
  return mapsField(runs, 'leg') || hasRunOf(runs, DR_SOURCES)
    ? { state: 'available', detail: 'legs-ok' }
    : { state: 'missing', detail: 'legs-none' };
}

function directRoutingVerdict(
  runs: readonly ImportRun[],
  { known, dr, gateways, oc, cp }: ConfiguredConnectivity,
): Verdict {
  // Imported data settles the matter before the configuration is consulted, so the row is
  // available even without a snapshot.
  if (hasRunOf(runs, DR_SOURCES)) return { state: 'available', detail: 'dr-ok' };
  const args = { numbers: dr, gateways };
  // Has to precede the zero test, because without a snapshot the counts are 0 too and would pass
  // for not applicable.
  if (!known) return { state: 'not-checked', detail: 'dr-unknown', args };
  // A gateway without numbers still counts as configured: 0 numbers and 2 gateways give
  // `dr-missing`. The args name the other two ways to the network instead.
  if (dr + gateways === 0) return { state: 'not-applicable', detail: 'dr-not-configured', args: { oc, cp } };
  return { state: 'missing', detail: 'dr-missing', args };
}

function pstnVerdict(runs: readonly ImportRun[], { known, oc, cp }: ConfiguredConnectivity): Verdict {
  const args = { oc, cp };
  if (hasRunOf(runs, PSTN_SOURCES)) return { state: 'available', detail: 'pstn-ok', args };
  if (!known) return { state: 'not-checked', detail: 'pstn-unknown', args };
  // Both counts are 0 here, so there are no figures to pass on.
  if (oc + cp === 0) return { state: 'not-applicable', detail: 'pstn-not-configured' };
  return { state: 'missing', detail: 'pstn-missing', args };
}
