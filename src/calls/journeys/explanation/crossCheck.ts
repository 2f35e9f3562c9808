/*
 * Sets the attendants and queues that a journey passed beside the exits that a snapshot
 * configures. The apps are walked in pairs: one without a configuration reference is reported once
 * by name, and a hop is looked up among the exits of the app it left. The last app's exits become
 * the hints. A snapshot newer than the call adds a warning but is still compared.
 */
import type { Snapshot } from '../../../snapshot/record';
import { instantOf } from '../../time/instants';
import { followsGap } from '../correlation/legTimes';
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

interface PassedApp {
  readonly app: VoiceAppRef;
  readonly afterGap: boolean;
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
  const [first, ...later] = passedApps(journey);
  if (!first) return { signals, hints: [] };

  let current = first.app;
  for (const { app: next, afterGap } of later) {
    // Without a reference there are no exits to judge by, so the hop out of `current` gets no
    // verdict. A `next` with a name but no reference is still judged by that name, and reported
    // when it has become `current`.
    if (!current.configRef) reportUnconfigured(current);
    else if (!next.configRef && !next.name) reportUnconfigured(next);
    else if (!afterGap && !isSameQueue(current, next)) signals.push(hopSignal(snapshot, current, next));
    current = next;
  }
  // The loop checks `current` only when another app follows, so the last one is checked here.
  if (!current.configRef) reportUnconfigured(current);
  const { hints } = targetsOf(snapshot, current);
  if (hints.length > 0)
    signals.push({ code: 'exit-configured', args: { name: appName(current), count: hints.length } });
  return { signals, hints };
}

/** The attendants and queues in order. After a missing leg, nobody knows what led to the next one. */
function passedApps({ legs }: CallJourney): PassedApp[] {
  const passed: PassedApp[] = [];
  let afterGap = false;
  for (const [at, { voiceApps }] of legs.entries()) {
    // Stays set through legs without apps until the next app takes it; a second app of the same
    // leg is then judged against the first.
    afterGap ||= followsGap(legs, at);
    for (const app of voiceApps.filter(({ kind }) => kind === 'aa' || kind === 'cq')) {
      passed.push({ app, afterGap });
      afterGap = false;
    }
  }
  return passed;
}

/** A queue calls its agents again without a destination that says so. */
function isSameQueue(from: VoiceAppRef, to: VoiceAppRef): boolean {
  // Two missing references would be equal too, but the caller has already turned away a `from`
  // without one.
  return from.configKind === 'cq' && from.configRef === to.configRef;
}

function hopSignal(snapshot: Snapshot, from: VoiceAppRef, to: VoiceAppRef): ConfigSignal {
  const { names } = targetsOf(snapshot, from);
  // `names` is in lower case, and one match of the three suffices.
  const isConfigured = [to.configRef, to.name, to.resourceAccount].some(
    (name) => name && names.has(name.toLowerCase()),
  );
  return { code: isConfigured ? 'consistent' : 'not-in-config', args: { from: appName(from), to: appName(to) } };
}
