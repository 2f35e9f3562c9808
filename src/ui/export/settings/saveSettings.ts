import type { Settings, SettingsPatch } from '../../../core/settings/record';
import type { PdfSettings, ReportSection } from '../../../core/settings/reportOptions';
import { applyAccent, applyMotion, applyTheme } from '../../shell/appearance/appearance';
import { tr } from '../../shell/language/useT';
import { reportFailure } from '../../shell/store/reportFailure';
import { store } from '../../shell/store/useStore';

/** A function is asked when its turn has come, with the newest settings that the back end answered. */
export type SettingsChange = SettingsPatch | ((settings: Settings) => SettingsPatch);

let lastSave: Promise<boolean> | undefined;

/** The one queue for saving settings. Answers whether the change was stored; a refusal shows a toast. */
export async function saveSettings(change: SettingsChange): Promise<boolean> {
  const save = lastSave ? lastSave.then(() => send(change)) : send(change);
  lastSave = save;
  const stored = await save;
  if (lastSave === save) {
    lastSave = undefined;
    showStoredLook();
  }
  return stored;
}

/** A change of the default report options, which travel as a whole. */
export function pdfChange(change: (options: PdfSettings) => Partial<PdfSettings>): SettingsChange {
  return ({ defaultPdf }) => ({ defaultPdf: { ...defaultPdf, ...change(defaultPdf) } });
}

export function sectionChange(section: ReportSection, included: boolean): SettingsChange {
  return pdfChange(({ sections }) => {
    const others = sections.filter((other) => other !== section);
    return { sections: included ? [...others, section] : others };
  });
}

async function send(change: SettingsChange): Promise<boolean> {
  try {
    const patch = typeof change === 'function' ? change(store().settings ?? (await window.api.getSettings())) : change;
    store().setSettings(await window.api.updateSettings(patch));
    return true;
  } catch (error) {
    reportFailure(error, tr().common.settingsNotSaved);
    return false;
  }
}

/** A look is shown before it is saved. Once nothing waits any more, the stored one holds. */
function showStoredLook(): void {
  const { settings, setTheme } = store();
  if (!settings) return;
  setTheme(settings.theme);
  applyTheme(settings.theme);
  applyAccent(settings.accent);
  applyMotion(settings.reduceMotion);
}
