import type { Lang } from '../languages';

export const LONGEST_PERIOD_HOURS = 1440;

export interface CallImportFolder {
  readonly path: string;
  readonly tenantConfirmed: boolean;
  readonly periodHours?: number;
}

/** One customer, which is one Microsoft Teams tenant. */
export interface CustomerProfile {
  readonly id: string;
  readonly name: string;
  readonly tenantDomain?: string;
  readonly tenantId?: string;
  readonly contactName?: string;
  readonly contactEmail?: string;
  readonly notes?: string;
  /** Read it through `safeLogo`: an imported profile can hold any address here. */
  readonly logoDataUrl?: string;
  readonly favorite?: boolean;
  readonly tags?: readonly string[];
  readonly reportLanguage?: Lang;
  /** The zone in which call records are analysed. */
  readonly timeZone?: string;
  readonly lastExportAt?: string;
  readonly lastExportStatus?: 'success' | 'partial' | 'failed';
  readonly createdAt: string;
  readonly updatedAt: string;
  readonly callImport?: CallImportFolder;
}

/** No browser of ours draws a TIFF or an iPhone's HEIC. */
const LOGO = /^data:image\/(?!tiff?\b|hei[cf])/i;

/** Only an embedded image counts as a logo, so that no screen or report loads anything from outside. */
export function safeLogo(logoDataUrl: unknown): string | undefined {
  return typeof logoDataUrl === 'string' && LOGO.test(logoDataUrl) ? logoDataUrl : undefined;
}
