import type { TraceIndex } from '../../../../models/trace/engine/record';
import type { TraceTexts } from '../../../../models/trace/texts';

/** What every part of a drawn route needs. */
export interface RouteProps {
  readonly ix: TraceIndex;
  readonly t: TraceTexts;
  readonly onPick: (ref: string) => void;
}
