import { entryOf } from '../../core/values';
import { type ExportStep, STEP_IDS } from '../../snapshot/collection/progress';
import { tr } from '../shell/language/useT';

export function exportSteps(t = tr()): Pick<ExportStep, 'id' | 'label'>[] {
  return STEP_IDS.map((id) => ({ id, label: t.exporting.steps[id] }));
}

/** The name of an export step in the UI language; `fallback` is the back end's own label, which trails off in dots. */
export function exportStepLabel(stepId: string, t = tr(), fallback = ''): string {
  return entryOf<string>(t.exporting.steps, stepId) ?? fallback.replace(/\.+$/, '');
}

export function stepLabel({ id, label }: ExportStep, t = tr()): string {
  return exportStepLabel(id, t, label);
}
