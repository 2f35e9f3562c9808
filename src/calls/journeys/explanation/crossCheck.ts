import type { Snapshot } from '../../../snapshot/record';
import { instantOf } from '../../time/instants';
import type { CallJourney } from '../correlation/record';
import type { VoiceAppRef } from '../legs/record';
import { appName } from '../routes/appLabel';
import { type ConfigHint, targetsOf } from './configuredTargets';

export interface ConfigSignal {
  readonly code:
    | 'no-snapshot'
    | 'snapshot-after-call'
    | 'app-not-in-config'
    | 'consistent'
    | 'not-in-config'
    | 'exit-configured';
  readonly args: Readonly<Record<string, string | number>>;
}

/** Advice beside the observation: the configuration never decides what a call did. */
export interface ConfigCrossCheck {
  readonly signals: readonly ConfigSignal[];
  /** The configured exits of the journey's last attendant or queue. */
  readonly hints: readonly ConfigHint[];
}

export function compareWithConfig(journey: CallJourney, snapshot?: Snapshot): ConfigCrossCheck {
  if (!snapshot) return { signals: [{ code: 'no-snapshot', args: {} }], hints: [] };
  const signals: ConfigSignal[] = [];
  const reported = new Set<string>();

  function reportUnconfigured(app: VoiceAppRef): void {
    const name = appName(app);
    if (!reported.has(name)) signals.push({ code: 'app-not-in-config', args: { name } });
    reported.add(name);
  }

  if (instantOf(snapshot.createdAt) > instantOf(journey.startUtc)) {
    signals.push({ code: 'snapshot-after-call', args: { at: snapshot.createdAt } });
  }
  const [first, ...later] = journey.legs
    .flatMap((leg) => leg.voiceApps)
    .filter(({ kind }) => kind === 'aa' || kind === 'cq');
  if (!first) return { signals, hints: [] };

  let current = first;
  for (const next of later) {
    if (!current.configRef) reportUnconfigured(current);
    else if (!next.configRef && !next.name) reportUnconfigured(next);
    else signals.push(hopSignal(snapshot, current, next));
    current = next;
  }
  if (!current.configRef) reportUnconfigured(current);
  const { hints } = targetsOf(snapshot, current);
  if (hints.length > 0)
    signals.push({ code: 'exit-configured', args: { name: appName(current), count: hints.length } });
  return { signals, hints };
}

function hopSignal(snapshot: Snapshot, from: VoiceAppRef, to: VoiceAppRef): ConfigSignal {
  const { names } = targetsOf(snapshot, from);
  const isConfigured = [to.configRef, to.name, to.resourceAccount].some(
    (name) => name && names.has(name.toLowerCase()),
  );
  return { code: isConfigured ? 'consistent' : 'not-in-config', args: { from: appName(from), to: appName(to) } };
}
