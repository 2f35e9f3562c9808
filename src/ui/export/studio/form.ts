/*
 * Holds the rules of the report form as functions that leave their input unchanged. `normalise`
 * comes first and turns stored settings into a complete `StudioForm`; the functions for profile,
 * masking and order then build on that form or its sections.
 */
import { APP_AUTHOR } from '../../../core/constants';
import type { Lang } from '../../../core/languages';
import {
  applyPreset,
  chosenSections,
  cleanPreparedBy,
  type PdfSettings,
  type ReportProfileKey,
  type ReportSection,
} from '../../../core/settings/reportOptions';

export const PROFILE_ORDER: readonly ReportProfileKey[] = ['technical', 'management', 'privacy'];

export interface StudioForm extends PdfSettings {
  /**
   * Unset in stored settings means the app's language; in the form it is always filled in.
   */
  readonly reportLanguage: Lang;
}

/** What every part of the sheet is given. */
export interface FormProps {
  readonly form: StudioForm;
  readonly onChange: (form: StudioForm) => void;
}

/** Settings of an older version lack some fields. */
export function normalise(defaults: PdfSettings, lang: Lang): StudioForm {
  // `??` replaces only null and undefined, so a stored false or an empty name survives.
  return {
    ...defaults,
    sections: [...defaults.sections],
    profile: defaults.profile ?? 'technical',
    maskPii: defaults.maskPii ?? false,
    includeAppendix: defaults.includeAppendix ?? true,
    includeChanges: defaults.includeChanges ?? true,
    preparedBy: defaults.preparedBy ?? APP_AUTHOR,
    reportLanguage: defaults.reportLanguage ?? lang,
  };
}

/**
 * The health checks are set after the preset, so they end up on whatever the form had before.
 */
export function applyProfile(form: StudioForm, profile: ReportProfileKey): StudioForm {
  return { ...applyPreset(form, profile), includeHealthChecks: true };
}

/** The full report with masking is what the privacy preset stands for. */
export function withMasking(form: StudioForm, maskPii: boolean): StudioForm {
  const fullReport = maskPii ? 'privacy' : 'technical';
  // Management keeps its name with or without masking; the other two profiles follow the switch.
  return { ...form, maskPii, profile: form.profile === 'management' ? form.profile : fullReport };
}

export function swapped(sections: readonly ReportSection[], index: number, step: 1 | -1): readonly ReportSection[] {
  // Both are read before anything is replaced. Moving index 1 of [A, B, C] up gives [A, A, C] and
  // then [B, A, C]. Past either end there is no neighbour, and the same list comes back.
  const [moved, neighbour] = [sections[index], sections[index + step]];
  return moved && neighbour ? sections.with(index, neighbour).with(index + step, moved) : sections;
}

export function plannedSections(form: PdfSettings, hasPrevious: boolean): number {
  // `Number` turns each condition into 0 or 1: four sections with changes and appendix make 6.
  return chosenSections(form).length + Number(form.includeChanges && hasPrevious) + Number(form.includeAppendix);
}

export function cleanName(name?: string | null): string {
  // Tabs, line breaks and no-break spaces become plain blanks first, so words they part stay
  // apart. Null is passed on as undefined.
  return cleanPreparedBy(name?.replace(/\s/g, ' '));
}
