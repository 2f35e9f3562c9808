import { reportLang } from '../../markup/language';
import { email, isMasking, person, phone } from '../../markup/masking';
import { graphOf } from '../../models/trace/engine/graph';
import type { TraceGraph } from '../../models/trace/engine/record';
import { buildTracePack } from '../../models/trace/pack/build';
import type { Snapshot } from '../../snapshot/record';

// Process-wide, like the report language: a build runs from start to end without waiting.
let current: TraceGraph | undefined;

/** Call it once the build's language and masking are set. */
export function prepareTrace(snapshot: Snapshot): void {
  const masks = isMasking() ? { person, phone, email } : undefined;
  current = graphOf(buildTracePack(snapshot, reportLang(), masks));
}

export function clearTrace(): void {
  current = undefined;
}

/** The index of the report being built; none outside a build, and none for a tenant with nothing to trace. */
export function reportIndex(): TraceGraph | undefined {
  return current?.pack.nodes.length ? current : undefined;
}
