import type { CallRecord } from '../../dataset/record';
import type { CallLeg } from '../legs/record';
import { textNumbering } from '../textNumbering';
import { withoutCopies } from './copies';
import { recordsOf } from './legRecords';
import type { JourneyGrouping, LegGroup } from './record';
import { UnionFind } from './unionFind';

interface Row {
  readonly leg: CallLeg;
  readonly correlationId: string | undefined;
  /** It has a shared or a transfer id. */
  readonly namesOthers: boolean;
  /** The row's place in the sets of linked ids. */
  readonly key: number;
}

const IDS_PER_ROW = 3;

/** A transferred call goes on under a new correlation id and names the old one as its shared or transfer id. */
export function groupDirectRouting(legs: readonly CallLeg[], records: readonly CallRecord[]): LegGroup[] {
  const recordAt = recordsOf(legs, records);
  const numberOf = textNumbering(legs.length * IDS_PER_ROW);
  const links = new UnionFind<number>();
  const rows = legs.map((leg, at): Row => {
    const { correlationId, sharedCorrelationId, transferCorrelationId } = recordAt[at]?.values ?? {};
    // Ids are keyed in lower case, so none can pass for the key of a leg.
    const key = numberOf(correlationId?.toLowerCase() || `LEG:${leg.id}`);
    for (const id of [sharedCorrelationId, transferCorrelationId])
      if (id && id !== correlationId) links.union(key, numberOf(id.toLowerCase()));
    return { leg, correlationId, namesOthers: Boolean(sharedCorrelationId || transferCorrelationId), key };
  });
  return linkedRows(rows, links).map(toGroup);
}

/** Each set in the order of its rows, and the sets in the order of their first. */
function linkedRows(rows: readonly Row[], links: UnionFind<number>): Row[][] {
  const sets: Row[][] = [];
  const byRoot = new Array<Row[] | undefined>(rows.length * IDS_PER_ROW);
  for (const row of rows) {
    const root = links.find(row.key);
    const set = byRoot[root];
    if (set) set.push(row);
    else byRoot[root] = sets[sets.push([row]) - 1];
  }
  return sets;
}

function toGroup(rows: readonly Row[]): LegGroup {
  const { legs, alsoFrom } = withoutCopies(rows.map(({ leg }) => leg));
  const { basis, evidence } = groupingOf(rows, legs);
  const value = rows[0]?.correlationId;
  if (!value) return { legs, family: 'dr', basis, evidence, alsoFrom };
  return { legs, family: 'dr', basis, evidence, idType: 'drCorrelationId', value, alsoFrom };
}

function groupingOf(rows: readonly Row[], kept: readonly CallLeg[]): JourneyGrouping {
  if (kept.length === 1) return { basis: 'single-record', evidence: 'observed' };
  const shared = rows.some(({ namesOthers }) => namesOthers);
  return {
    basis: shared ? 'dr-shared-correlation-id' : 'dr-correlation-id',
    evidence: kept.some(({ source }) => source === 'manual') ? 'inferred' : 'correlated',
  };
}
