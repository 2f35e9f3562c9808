import type { ImportRun } from './record';

/** What a caller asks of `importTable`. */
export interface TableImportRequest
  extends Pick<
    ImportRun,
    'profileId' | 'source' | 'mapping' | 'time' | 'requested' | 'requestedBasis' | 'extractedAt' | 'extractedBasis'
  > {
  readonly runId: string;
  readonly tenant: {
    readonly profileTenantId?: string;
    /** The user says that the file comes from this customer. */
    readonly confirmed: boolean;
  };
  readonly now: string;
  readonly demo?: boolean;
}
