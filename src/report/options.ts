import type { Lang } from '../core/languages';
import type { ReportSection } from '../core/settings/reportOptions';
import type { SnapshotComparison } from '../snapshot/comparison/record';
import type { CallsChapterInput } from './calls/input';
import type { PreviousItems } from './identities';
import type { SbcReportInput } from './sbc/options';

export interface ReportOptions extends PreviousItems {
  /** Dutch when absent. */
  readonly lang?: Lang;
  /** Masks personal names, addresses and numbers, also in the embedded trace data. */
  readonly maskPii?: boolean;
  /** Shown in the page, and the source of its colours. Anything but the data URL of an image counts as no logo. */
  readonly logoDataUrl?: string;
  /** In the order in which they appear; all of them when absent or empty. */
  readonly sections?: readonly ReportSection[];
  readonly appendix?: boolean;
  /** Adds the SBC chapter, which masking leaves as it is. */
  readonly sbc?: SbcReportInput;
  /** Adds the calls chapter. */
  readonly calls?: CallsChapterInput;
  /** Adds the changes chapter. */
  readonly diff?: SnapshotComparison;
  /** The cover, the header and the appendix say that the data is made up. */
  readonly isDemo?: boolean;
  readonly preparedBy?: string;
}
