/*
 * Describes the shortcuts for display and listens to no key itself. Texts are held as dictionary
 * ids, so an entry without a matching text doesn't compile. The page keys repeat those in
 * `navigation.ts`, so a change there has to be made here too.
 */
import type { UiDictionary } from '../language/dictionary';

export interface Shortcut {
  /**
   * Each string is drawn as a key cap of its own, which is why "+ / −" shares one.
   */
  readonly keys: readonly string[];
  readonly label: keyof UiDictionary['shell']['shortcutList'];
  readonly group: keyof UiDictionary['shell']['shortcutGroups'];
}

/** The keys as the user is told them. Those of the report group are handled by the report viewer. */
export const SHORTCUTS: readonly Shortcut[] = [
  { keys: ['Ctrl', 'K'], label: 'search', group: 'general' },
  { keys: ['Ctrl', 'E'], label: 'quickExport', group: 'general' },
  { keys: ['Ctrl', 'N'], label: 'newCustomer', group: 'general' },
  { keys: ['Ctrl', 'B'], label: 'sidebar', group: 'general' },
  { keys: ['Ctrl', 'Shift', 'L'], label: 'theme', group: 'general' },
  { keys: ['?'], label: 'shortcuts', group: 'general' },
  { keys: ['Ctrl', '1'], label: 'dashboard', group: 'nav' },
  { keys: ['Ctrl', '2'], label: 'customers', group: 'nav' },
  { keys: ['Ctrl', '3'], label: 'reports', group: 'nav' },
  { keys: ['Ctrl', '4'], label: 'sbc', group: 'nav' },
  { keys: ['Ctrl', ','], label: 'settings', group: 'nav' },
  { keys: ['Alt', '←'], label: 'back', group: 'nav' },
  { keys: ['Ctrl', 'F'], label: 'findInReport', group: 'report' },
  { keys: ['Ctrl', '+ / −'], label: 'zoom', group: 'report' },
  { keys: ['Ctrl', 'P'], label: 'print', group: 'report' },
];
