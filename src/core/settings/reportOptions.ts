/*
 * Defines what a report can contain and how it is printed, and turns a preset into concrete
 * options. `applyPreset` copies the sections, masking and quality of a preset into the options,
 * which hold these values themselves from then on; `profile` merely records the key, so later
 * changes to the options can depart from it. `chosenSections` then gives the sections that remain
 * once the separate switch for the health checks is taken into account.
 */
import { APP_AUTHOR } from '../constants';
import type { Lang } from '../languages';

/** In report order. */
export const ALL_SECTIONS = [
  'resourceAccounts',
  'autoAttendants',
  'callQueues',
  'users',
  'directRouting',
  'emergencyLocations',
  'phoneNumbers',
  'healthChecks',
] as const;

export const PAGE_SIZES = ['A4', 'Letter', 'Legal'] as const;

/**
 * Derived from the list, so a section added to `ALL_SECTIONS` belongs to the type at once.
 */
export type ReportSection = (typeof ALL_SECTIONS)[number];
export type ReportProfileKey = 'technical' | 'management' | 'privacy';
export type PageSize = (typeof PAGE_SIZES)[number];

export interface ReportProfile {
  readonly label: string;
  readonly description: string;
  readonly sections: readonly ReportSection[];
  /**
   * Applied as quality "standard"; false gives "high".
   */
  readonly compact: boolean;
  /**
   * Applied as `maskPii`.
   */
  readonly mask: boolean;
}

/**
 * The keys here are the presets that `normaliseProfileKey` accepts. As options, technical and
 * privacy differ in masking alone.
 */
export const REPORT_PROFILES: Readonly<Record<ReportProfileKey, ReportProfile>> = {
  technical: {
    label: 'Technisch volledig',
    description: 'Alle secties en details, voor engineers en documentatie.',
    sections: ALL_SECTIONS,
    compact: false,
    mask: false,
  },
  management: {
    label: 'Management compact',
    description: 'Samenvatting, belcircuit, auto attendants, call queues en controles — zonder gebruikerslijsten.',
    sections: ['autoAttendants', 'callQueues', 'directRouting', 'healthChecks'],
    compact: true,
    mask: false,
  },
  privacy: {
    label: 'Privacy',
    description: 'Volledig rapport met gemaskeerde namen, e-mailadressen en nummers.',
    sections: ALL_SECTIONS,
    compact: false,
    mask: true,
  },
};

/**
 * The shape of the default options in the settings and, extended by `PdfPrintOptions`, of those
 * for one print.
 */
export interface PdfSettings {
  readonly pageSize: PageSize;
  /** "standard" prints the content slightly smaller. */
  readonly quality: 'high' | 'standard';
  readonly includeCoverPage: boolean;
  readonly includeToc: boolean;
  /** False drops the health checks even when `sections` lists them. */
  readonly includeHealthChecks: boolean;
  readonly includeHeader: boolean;
  readonly includeFooter: boolean;
  /**
   * `chosenSections` keeps the order of this list.
   */
  readonly sections: readonly ReportSection[];
  /** The preset last applied. */
  readonly profile: ReportProfileKey;
  readonly maskPii: boolean;
  readonly includeAppendix: boolean;
  readonly includeChanges: boolean;
  readonly preparedBy: string;
  /** Absent in the default options means: the language of the UI. */
  readonly reportLanguage?: Lang;
  /** Absent counts as true. */
  readonly includeCalls?: boolean;
  /** Absent counts as true. */
  readonly includeSbc?: boolean;
}

export interface PdfPrintOptions extends PdfSettings {
  readonly customerName: string;
  /** The report date as it is shown. */
  readonly date: string;
  readonly htmlPath: string;
  readonly savePath: string;
  readonly historyId?: string;
}

/**
 * The optional fields are absent because absence has a meaning of its own: a `reportLanguage` here
 * would win over the UI language in `reportLanguageFor`. The object is shared, so spread it rather
 * than change it.
 */
export const DEFAULT_PDF_SETTINGS: PdfSettings = {
  pageSize: 'A4',
  quality: 'high',
  includeCoverPage: true,
  includeToc: true,
  includeHealthChecks: true,
  includeHeader: true,
  includeFooter: true,
  sections: [...ALL_SECTIONS],
  profile: 'technical',
  maskPii: false,
  includeAppendix: true,
  includeChanges: true,
  preparedBy: APP_AUTHOR,
};

/**
 * `in` would also find inherited names such as 'constructor', for which there are no sections to
 * spread, and `applyPreset` would throw.
 */
export function normaliseProfileKey(key: unknown): ReportProfileKey {
  return typeof key === 'string' && Object.hasOwn(REPORT_PROFILES, key) ? (key as ReportProfileKey) : 'technical';
}

/** The checks have a switch of their own as well. */
export function chosenSections(
  options: Pick<PdfSettings, 'sections'> & Partial<PdfSettings>,
): readonly ReportSection[] {
  // An absent `includeHealthChecks` drops the checks just as false does.
  return options.sections.filter((section) => section !== 'healthChecks' || options.includeHealthChecks);
}

/**
 * An unknown key does not leave the options as they were: it applies the technical preset, which
 * also turns masking off.
 */
export function applyPreset<Options extends PdfSettings>(options: Options, key: unknown): Options {
  const profile = normaliseProfileKey(key);
  const { sections, mask, compact } = REPORT_PROFILES[profile];
  // The spread comes first so that the preset wins, and it carries along extra fields of a wider
  // `Options` type. Copying the sections keeps the result from sharing an array with the preset.
  return { ...options, profile, sections: [...sections], maskPii: mask, quality: compact ? 'standard' : 'high' };
}

/**
 * The cut comes last and counts the text after its white space has been reduced. It can therefore
 * end on a space: 79 letters, a space and 20 more letters give the 79 letters and the space. Null
 * and undefined give an empty text.
 */
export function cleanPreparedBy(value?: string | null): string {
  return (value ?? '')
    .replace(/[\r\n\t]+/g, ' ')
    .replace(/\s{2,}/g, ' ')
    .trim()
    .slice(0, 80);
}
