export type ViewId =
  'dashboard' | 'profiles' | 'customer' | 'reports' | 'history' | 'settings' | 'export' | 'viewer' | 'diff' | 'sbc';

/** Moving to one of these empties the back stack. */
export const ROOT_VIEWS: readonly ViewId[] = ['dashboard', 'profiles', 'reports', 'sbc', 'settings'];

export type CustomerTabId =
  | 'overview'
  | 'checks'
  | 'changes'
  | 'circuit'
  | 'flows'
  | 'numbers'
  | 'routing'
  | 'sbc'
  | 'search'
  | 'simulate'
  | 'calls'
  | 'reports';
