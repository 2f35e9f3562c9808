import type { Draft } from '../../../core/values';
import type { CallRecord, ImportRun } from '../../dataset/record';
import type { SourceId } from '../../sources/profile';
import type { ConfigIndex } from '../configIndex';
import { bareLeg } from './bareLeg';
import type { CallLeg } from './record';
import { readDirectRoutingRow, readPstnRow } from './telephonyRows';
import { readCallFlowRow, readManualRow } from './voiceAppRows';

type RowReader = (leg: Draft<CallLeg>, record: CallRecord, config?: ConfigIndex) => void;

const READERS: Readonly<Record<SourceId, RowReader>> = {
  'vaac-call-flow': readCallFlowRow,
  demo: readCallFlowRow,
  manual: readManualRow,
  'tac-direct-routing': readDirectRoutingRow,
  'graph-direct-routing': readDirectRoutingRow,
  'tac-pstn': readPstnRow,
  'graph-pstn': readPstnRow,
  'graph-call-record': (leg) => {
    leg.kind = 'media-session';
  },
};

/** `anchorMs` stands in for the moment of the export when the run does not tell it. */
export function toLeg(record: CallRecord, run?: ImportRun, config?: ConfigIndex, anchorMs?: number): CallLeg {
  const leg = bareLeg(record, run, anchorMs);
  READERS[record.source](leg, record, config);
  // Fields without a value stay as `undefined`: a copy without them, for every row, slows the whole analysis.
  return leg;
}
