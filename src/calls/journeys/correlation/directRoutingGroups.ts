import { groupBy } from '../../../core/collections';
import type { CallRecord, RecordValues } from '../../dataset/record';
import { NO_ITEMS } from '../fitted';
import type { CallLeg } from '../legs/record';
import { recordsOf } from './legRecords';
import { beganAt } from './legTimes';
import type { JourneyGrouping, LegGroup } from './record';
import { UnionFind } from './unionFind';

interface Row {
  readonly leg: CallLeg;
  readonly values: RecordValues;
  /** The row's place in the sets of linked ids. */
  readonly key: string;
}

/** A transferred call goes on under a new correlation id and names the old one as its shared or transfer id. */
export function groupDirectRouting(legs: readonly CallLeg[], records: readonly CallRecord[]): LegGroup[] {
  const recordAt = recordsOf(legs, records);
  const links = new UnionFind();
  const rows = legs.map((leg, at): Row => {
    const values = recordAt[at]?.values ?? {};
    // Ids are keyed in lower case, so none can pass for the key of a leg.
    const key = values.correlationId?.toLowerCase() || `LEG:${leg.id}`;
    for (const id of [values.sharedCorrelationId, values.transferCorrelationId])
      if (id && id !== values.correlationId) links.union(key, id.toLowerCase());
    return { leg, values, key };
  });
  return Array.from(groupBy(rows, ({ key }) => links.find(key)).values(), toGroup);
}

function toGroup(rows: readonly Row[]): LegGroup {
  const { legs, alsoFrom } = withoutCopies(rows.map(({ leg }) => leg));
  const { basis, evidence } = groupingOf(rows, legs);
  const value = rows[0]?.values.correlationId;
  if (!value) return { legs, family: 'dr', basis, evidence, alsoFrom };
  return { legs, family: 'dr', basis, evidence, idType: 'drCorrelationId', value, alsoFrom };
}

function groupingOf(rows: readonly Row[], kept: readonly CallLeg[]): JourneyGrouping {
  if (kept.length === 1) return { basis: 'single-record', evidence: 'observed' };
  const shared = rows.some(({ values }) => values.sharedCorrelationId || values.transferCorrelationId);
  return {
    basis: shared ? 'dr-shared-correlation-id' : 'dr-correlation-id',
    evidence: kept.some(({ source }) => source === 'manual') ? 'inferred' : 'correlated',
  };
}

/** The admin center and Graph both list the same leg; two like rows of one source are two legs. */
function withoutCopies(all: readonly CallLeg[]): Pick<LegGroup, 'legs' | 'alsoFrom'> {
  if (all.every(({ source }) => source === all[0]?.source)) return { legs: all, alsoFrom: NO_ITEMS };
  const firstSource = new Map<string, CallLeg['source']>();
  const legs: CallLeg[] = [];
  const alsoFrom: CallLeg['source'][] = [];
  for (const leg of all) {
    const key = [beganAt(leg), leg.callType?.toLowerCase(), leg.from?.value, leg.to?.value].join('|');
    if (!firstSource.has(key)) firstSource.set(key, leg.source);
    if (firstSource.get(key) === leg.source) legs.push(leg);
    else alsoFrom.push(leg.source);
  }
  return { legs, alsoFrom };
}
