import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { APP_NAME } from '../constants';
import { detectLang, isLang, normaliseLang } from '../languages';
import { logger } from '../log';
import { documentsFolder, userDataFolder } from '../storage/folders';
import { ensureFolder, readStore, writeStore } from '../storage/storeFile';
import { systemLocale } from '../system/locale';
import { definedFields, isRecord } from '../values';
import { MOST_EXPORTS_KEPT, normaliseAccent, type Settings, type SettingsPatch } from './record';
import { ALL_SECTIONS, DEFAULT_PDF_SETTINGS } from './reportOptions';

export const FILE = 'settings.json';

export function settingsPath(): string {
  return join(userDataFolder(), FILE);
}

export function defaultSettings(): Settings {
  return { language: detectLang(systemLocale()), defaultExportFolder: standardExportFolder(), ...fixedDefaults() };
}

/** Reads the file on every call. Never fails: the window must open whatever state the file is in. */
export function loadSettings(): Settings {
  const stored = readSettings();
  if (stored) return stored;
  const defaults = defaultSettings();
  // The next save writes these over the unreadable ones, which may have allowed any number of exports.
  if (existsSync(settingsPath())) return { ...defaults, dataRetentionCount: MOST_EXPORTS_KEPT };
  try {
    saveSettings(defaults);
  } catch (error) {
    logger.warn('Kon standaardinstellingen niet opslaan', error);
  }
  return defaults;
}

/** How many exports a customer keeps. */
export function exportsToKeep(): number {
  return Math.max(1, Math.floor(loadSettings().dataRetentionCount));
}

/** An export folder that cannot be created is only logged: what matters is that the settings are stored. */
export function saveSettings(settings: Settings): Settings {
  // The caller may not have loaded the settings, and only a read notices a broken file that must be kept.
  readSettings();
  writeStore(settingsPath(), settings);
  try {
    if (settings.defaultExportFolder) ensureFolder(settings.defaultExportFolder);
  } catch (error) {
    logger.warn('Kon exportmap niet aanmaken', error);
  }
  return settings;
}

/** Stores all of the patch or, when it names an export folder that cannot be created, nothing. */
export function updateSettings(patch: SettingsPatch): Settings {
  const current = loadSettings();
  const folder = patch.defaultExportFolder;
  if (folder && folder !== current.defaultExportFolder) ensureFolder(folder);
  const defaultPdf = definedFields({ ...current.defaultPdf, ...patch.defaultPdf });
  return saveSettings(definedFields({ ...current, ...patch, defaultPdf }));
}

function readSettings(): Settings | undefined {
  const stored = readStore(settingsPath(), isRecord);
  return stored && normaliseSettings(stored);
}

function standardExportFolder(): string {
  return join(documentsFolder(), `${APP_NAME} Reports`);
}

/** The defaults for which the system need not be asked. */
function fixedDefaults(): Omit<Settings, 'language' | 'defaultExportFolder'> {
  return {
    theme: 'system',
    accent: 'aurora',
    reduceMotion: false,
    logLevel: 'info',
    powershellTimeoutSeconds: 120,
    dataRetentionCount: 20,
    playSoundOnComplete: false,
    desktopNotification: true,
    defaultPdf: { ...DEFAULT_PDF_SETTINGS, sections: [...ALL_SECTIONS] },
  };
}

/** Keys that this version does not know pass through, so that they stay in the file. */
function normaliseSettings(stored: Record<string, unknown>): Settings {
  const { showVelmoraBranding: _retired, language, defaultExportFolder: folder, ...rest } = stored;
  const defaults = fixedDefaults();
  const pdf = isRecord(stored.defaultPdf) ? stored.defaultPdf : {};
  const reportLanguage = isLang(pdf.reportLanguage) ? pdf.reportLanguage : undefined;
  return {
    language: normaliseLang(language),
    defaultExportFolder: typeof folder === 'string' && folder ? folder : standardExportFolder(),
    ...defaults,
    ...rest,
    accent: normaliseAccent(stored.accent),
    powershellTimeoutSeconds: positiveOr(stored.powershellTimeoutSeconds, defaults.powershellTimeoutSeconds),
    dataRetentionCount: positiveOr(stored.dataRetentionCount, defaults.dataRetentionCount),
    defaultPdf: definedFields({ ...defaults.defaultPdf, ...pdf, reportLanguage }),
  };
}

function positiveOr(value: unknown, fallback: number): number {
  return typeof value === 'number' && Number.isFinite(value) && value > 0 ? value : fallback;
}
