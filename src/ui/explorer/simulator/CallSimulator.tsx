/*
 * Lets the user play a call and shows its steps and its route through the call graph. One scenario
 * (entry, moment, keys and queue outcome) is the shared state: the cards report changes to it, the
 * call is played again, and the route follows from the resulting steps. Drawing the graph is
 * deferred, so that a key press is answered by the steps first.
 */
import { FlaskConical } from 'lucide-react';
import { memo, useCallback, useDeferredValue, useMemo, useState } from 'react';
import type { Snapshot } from '../../../snapshot/record';
import { Card } from '../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../shell/kit/layout/cards/CardHeader';
import { Notice } from '../../shell/kit/layout/Notice';
import { useT } from '../../shell/language/useT';
import { callGraphOf } from '../graph/callGraph';
import { GraphView, MAX_PER_COLUMN } from '../graph/GraphView';
import { KIND } from '../graph/kinds';
import styles from './CallSimulator.module.css';
import { entryPoints } from './engine/entryPoints';
import { RouteCard } from './RouteCard';
import { type Route, routeOf, withRouteInView } from './route';
import { ScenarioCard } from './ScenarioCard';
import { firstScenario, play, type Scenario } from './scenario';

interface CallSimulatorProps {
  readonly snapshot: Snapshot;
  /** The id of the entry to start with; read only once. */
  readonly initialEntry?: string;
}

export function CallSimulator({ snapshot, initialEntry }: CallSimulatorProps) {
  const { viz, lang } = useT();
  const entries = entryPoints(snapshot, lang);
  // The function runs on the first render alone, so a later `initialEntry` has no effect.
  const [scenario, setScenario] = useState(() => firstScenario(entries, initialEntry));
  const result = useMemo(() => play(snapshot, scenario, lang), [snapshot, scenario, lang]);
  // Undefined when the scenario names an entry that is not in the list.
  const entry = entries.find(({ id }) => id === scenario.entry);
  // At the start and after each key the steps come first; the graph, which is far more to draw, follows.
  const opened = useDeferredValue(true, false);
  // The inner memo keeps the same route object as long as entry and result are the same. A new
  // object on every render would defeat both the deferral and the memo of the circuit card.
  const route = useDeferredValue(useMemo(() => routeOf(entry, result?.steps ?? []), [entry, result]));
  // Merges into the latest state, so that two quick changes do not undo each other. Its fixed
  // identity keeps memoized children from drawing again.
  const change = useCallback((changes: Partial<Scenario>) => setScenario((known) => ({ ...known, ...changes })), []);

  // Comes after the hooks, which must run in the same order on every render.
  if (entries.length === 0) {
    return (
      <Card>
        <CardHeader icon={FlaskConical} title={viz.sim.title} subtitle={viz.sim.noEntries} />
      </Card>
    );
  }
  return (
    <>
      <Notice tone="accent" icon={FlaskConical}>
        <b>{viz.sim.bannerBold}</b> {viz.sim.banner}
      </Notice>
      <div className={styles.columns}>
        <ScenarioCard entries={entries} scenario={scenario} onChange={change} />
        <RouteCard result={result} keys={scenario.keys} onPress={(key) => change({ keys: [...scenario.keys, key] })} />
      </div>
      {opened && <CircuitCard snapshot={snapshot} route={route} />}
    </>
  );
}

/**
 * The memo lets the urgent render after a key press skip the graph, since the route is still the
 * old one then.
 */
const CircuitCard = memo(({ snapshot, route }: { readonly snapshot: Snapshot; readonly route: Route }) => {
  const { viz, lang } = useT();
  const graph = withRouteInView(callGraphOf(snapshot, 'all', lang), route, MAX_PER_COLUMN);
  return (
    <Card>
      <CardHeader icon={KIND.aa.icon} title={viz.sim.routeInCircuit} subtitle={viz.sim.routeLit} />
      <GraphView graph={graph} highlight={route} nodeH={48} minWidth={700} />
    </Card>
  );
});
