import type { SbcAlignment } from '../../sbc/alignment/record';
import type { SbcImport } from '../../sbc/record';

/** A configuration, held against the snapshot of the report that it goes into. */
export interface SbcReportInput {
  readonly result: SbcImport;
  readonly alignment: SbcAlignment;
}

export interface SbcChapterOptions {
  /** Without one there is no Teams block. */
  readonly alignment?: SbcAlignment;
  /** The alignment is with the made-up gateways of a demo. */
  readonly isDemo?: boolean;
  /** Only the overview page names the customer. */
  readonly customer?: string;
}
