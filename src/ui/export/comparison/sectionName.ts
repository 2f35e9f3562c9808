/*
 * Looks up a section's name in the current language and falls back on the key itself.
 */
import { entryOf } from '../../../core/values';
import { tr } from '../../shell/language/useT';

export function sectionName(section: string): string {
  return entryOf(tr().logic.sections, section) ?? section;
}
