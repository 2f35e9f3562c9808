import type { CustomerProfile } from '../../../../core/profiles/record';
import type { Tone } from '../../../shell/kit/tone';

type LastExportStatus = NonNullable<CustomerProfile['lastExportStatus']>;

/** `key` names the word among the `status` texts. An imported profile can hold a status that is not listed here. */
export const exportStatus: Readonly<Record<LastExportStatus, { readonly tone: Tone; readonly key: LastExportStatus }>> =
  {
    success: { tone: 'ok', key: 'success' },
    partial: { tone: 'warn', key: 'partial' },
    failed: { tone: 'fail', key: 'failed' },
  };
