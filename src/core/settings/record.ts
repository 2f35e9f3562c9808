/*
 * Defines the stored settings and the patches that change them, and settles two values that may be
 * missing or unknown: the accent and the language of a report.
 */
import type { Lang } from '../languages';
import type { PdfSettings } from './reportOptions';

export type Theme = 'system' | 'dark' | 'light';
export type Accent = 'aurora' | 'ocean' | 'violet' | 'sunset';
export type LogLevel = 'debug' | 'info' | 'warn' | 'error';

/** The highest `dataRetentionCount` that the user can choose. */
export const MOST_EXPORTS_KEPT = 500;

export interface Settings {
  readonly language: Lang;
  readonly defaultExportFolder: string;
  readonly theme: Theme;
  readonly accent: Accent;
  readonly reduceMotion: boolean;
  readonly logLevel: LogLevel;
  readonly powershellTimeoutSeconds: number;
  /** Exports kept per customer. */
  readonly dataRetentionCount: number;
  readonly playSoundOnComplete: boolean;
  readonly desktopNotification: boolean;
  readonly defaultPdf: PdfSettings;
}

/** A key given without a value removes the stored one. */
export type SettingsPatch = Partial<Omit<Settings, 'defaultPdf'>> & { readonly defaultPdf?: Partial<PdfSettings> };

/**
 * Anything unrecognised, such as 'green', becomes 'aurora'. An accent added to the type must be
 * added here too, or it falls back as well.
 */
export function normaliseAccent(value: unknown): Accent {
  return value === 'ocean' || value === 'violet' || value === 'sunset' ? value : 'aurora';
}

export function reportLanguageFor(
  settings?: SettingsPatch | null,
  profile?: { readonly reportLanguage?: Lang } | null,
): Lang {
  // The customer's choice goes first and the UI language near the end; `||` also passes over an
  // empty text, which `??` would return.
  return profile?.reportLanguage || settings?.defaultPdf?.reportLanguage || settings?.language || 'nl';
}
