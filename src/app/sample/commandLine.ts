/*
 * Turns the command line into a request for a sample report and derives the name of its files from
 * that. Unknown arguments are ignored without an error.
 */
import { type Lang, normaliseLang } from '../../core/languages';
import { DEFAULT_PDF_SETTINGS } from '../../core/settings/reportOptions';

export interface SampleRequest {
  readonly large: boolean;
  readonly changes: boolean;
  readonly calls: boolean;
  readonly customerName?: string;
  readonly logoFile?: string;
  readonly sbcFile?: string;
  /** As given: one that names no preset still stands in the file names. */
  readonly profileKey: string;
  readonly lang: Lang;
  readonly preparedBy: string;
  readonly folder: string;
}

export function asksForSample(args: readonly string[]): boolean {
  return args.includes('--gen-sample');
}

export function sampleRequestOf(args: readonly string[]): SampleRequest {
  // Answers the text after the option, which includes its "=": "--lang=en" gives "en". The first
  // match counts, and an absent option gives undefined.
  const given = (option: string) => args.find((arg) => arg.startsWith(option))?.slice(option.length);
  // Below, "||" lets an empty value fall back, while "??" keeps an empty prepared-by name.
  return {
    large: args.includes('--large'),
    changes: args.includes('--changes'),
    calls: args.includes('--calls'),
    customerName: given('--name=') || undefined,
    logoFile: given('--logo=') || undefined,
    sbcFile: given('--sbc=') || undefined,
    profileKey: given('--profile=') || 'technical',
    lang: normaliseLang(given('--lang=')),
    preparedBy: given('--by=') ?? DEFAULT_PDF_SETTINGS.preparedBy,
    folder: given('--out=') || 'out',
  };
}

/** The name of both files, without their extensions. */
export function sampleBaseName({ large, profileKey, lang }: SampleRequest): string {
  // A large privacy sample in English becomes "sample-report-large-privacy-en"; Dutch gets no
  // suffix. Replacing the slashes keeps the preset name from adding folders to the path.
  return `sample-report-${large ? 'large-' : ''}${profileKey.replace(/[/\\]/g, '_')}${lang === 'nl' ? '' : `-${lang}`}`;
}
