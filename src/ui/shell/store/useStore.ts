/*
 * Holds the shared state of the UI in one zustand store together with the actions that change it.
 * Moves to another view go through movedTo, which pushes the page being left and what it was about
 * on two parallel stacks; goBack pops both together. The opening actions set the new subject along
 * with the view, so no listener sees one without the other. Sidebar and language are also written
 * to the preferences.
 */
import { create } from 'zustand';
import { normaliseLang } from '../../../core/languages';
import { readCollapsed, rememberLang, writeCollapsed } from './preferences';
import type { StoreFields, StoreState } from './state';
import { subjectOf } from './subject';
import { ROOT_VIEWS, type ViewId } from './views';

const NAV_STACK_LIMIT = 12;
export const TERMINAL_LINE_LIMIT = 601;
const TOAST_LIMIT = 4;

const NO_EXPORT_OUTPUT = { exportProgress: null, terminalLines: [], lastResult: null, exportError: null } as const;

/**
 * Stands outside the state, so an id is not used again after its toast has gone.
 */
let toastSeq = 0;

function initialFields(): StoreFields {
  return {
    booted: false,
    theme: 'system',
    view: 'dashboard',
    navStack: [],
    navSubjects: [],
    profiles: [],
    selectedProfileId: null,
    detailProfileId: null,
    customerTab: 'overview',
    reportsProfileId: null,
    history: [],
    settings: null,
    moduleInstalled: null,
    exportProgress: null,
    terminalLines: [],
    lastResult: null,
    exportRunning: false,
    exportProfileId: null,
    exportStartedAt: null,
    exportDurationMs: null,
    exportError: null,
    exportDemo: false,
    viewerHtmlPath: null,
    viewerHistoryId: null,
    diff: null,
    sidebarCollapsed: readCollapsed(),
    paletteOpen: false,
    shortcutsOpen: false,
    quickExportOpen: false,
    toasts: [],
    editorProfile: null,
    confirmRequest: null,
  };
}

function appended<Item>(list: readonly Item[], item: Item, limit: number): Item[] {
  return [...list, item].slice(-limit);
}

/**
 * Both stacks get one entry under the same limit, so equal positions belong together. The subject
 * is taken from the state before the change, or the page being left would be stored with the
 * subject of the new one.
 */
function movedTo(target: ViewId, state: StoreFields): Partial<StoreFields> {
  if (target === state.view) return {};
  if (ROOT_VIEWS.includes(target)) return { view: target, navStack: [], navSubjects: [] };
  return {
    view: target,
    navStack: appended(state.navStack, state.view, NAV_STACK_LIMIT),
    navSubjects: appended(state.navSubjects, subjectOf(state), NAV_STACK_LIMIT),
  };
}

/** All state that outlives a page. A screen selects single fields, so that it is drawn again only for those. */
export const useStore = create<StoreState>()((set, get) => ({
  ...initialFields(),

  setBooted: () => set({ booted: true }),
  // Returning the state itself makes zustand skip its listeners; the empty object of movedTo would
  // still be merged into a new state.
  setView: (view) => set((state) => (view === state.view ? state : movedTo(view, state))),
  // The popped subject overwrites the fields of the page returned to. With an empty stack nothing
  // is spread and the dashboard comes up.
  goBack: () =>
    set(({ navStack, navSubjects }) => ({
      ...navSubjects.at(-1),
      view: navStack.at(-1) ?? 'dashboard',
      navStack: navStack.slice(0, -1),
      navSubjects: navSubjects.slice(0, -1),
    })),
  setTheme: (theme) => set({ theme }),
  setProfiles: (profiles) => set({ profiles }),
  setHistory: (history) => set({ history }),
  setSelectedProfileId: (selectedProfileId) => set({ selectedProfileId }),
  setReportsProfileId: (reportsProfileId) => set({ reportsProfileId }),
  setCustomerTab: (customerTab) => set({ customerTab }),
  setExportProgress: (exportProgress) => set({ exportProgress }),
  setLastResult: (lastResult) => set({ lastResult }),

  // The language is applied first, so the listeners, which set calls at once, already find it on
  // the page.
  setSettings(settings) {
    rememberLang(normaliseLang(settings.language));
    set({ settings, theme: settings.theme });
  },

  // Arguments left out are stored as undefined and so clear an earlier version or error.
  setModule: (moduleInstalled, moduleVersion, moduleError) => set({ moduleInstalled, moduleVersion, moduleError }),
  appendTerminal: (line) => set({ terminalLines: appended(get().terminalLines, line, TERMINAL_LINE_LIMIT) }),
  clearTerminal: () => set({ terminalLines: [] }),

  // Going from one report straight to another pushes no entry and just replaces the report. A
  // missing historyId becomes null, so the former one does not linger.
  openViewer: (viewerHtmlPath, historyId) =>
    set((state) => ({ ...movedTo('viewer', state), viewerHtmlPath, viewerHistoryId: historyId ?? null })),

  openDiff: (diff) => set((state) => ({ ...movedTo('diff', state), diff })),

  openCustomer: (profileId) =>
    set((state) => ({
      ...movedTo('customer', state),
      detailProfileId: profileId,
      customerTab: profileId === state.detailProfileId ? state.customerTab : 'overview',
    })),

  // Output is dropped only when no export runs and the last one was not this customer's; otherwise
  // false is spread, which adds nothing.
  prepareExport: (profileId) =>
    set((state) => ({
      ...(!state.exportRunning && state.exportProfileId !== profileId && NO_EXPORT_OUTPUT),
      ...movedTo('export', state),
      selectedProfileId: profileId,
    })),

  toggleSidebar() {
    const sidebarCollapsed = !get().sidebarCollapsed;
    writeCollapsed(sidebarCollapsed);
    set({ sidebarCollapsed });
  },

  setPaletteOpen: (paletteOpen) => set({ paletteOpen }),
  setShortcutsOpen: (shortcutsOpen) => set({ shortcutsOpen }),
  setQuickExportOpen: (quickExportOpen) => set({ quickExportOpen }),
  pushToast: (toast) => set({ toasts: appended(get().toasts, { ...toast, id: `t${++toastSeq}` }, TOAST_LIMIT) }),
  dismissToast: (id) => set({ toasts: get().toasts.filter((toast) => toast.id !== id) }),
  openEditor: (editorProfile) => set({ editorProfile }),
  closeEditor: () => set({ editorProfile: null }),

  // The open question is answered first, as replacing it loses its resolve and its caller would
  // wait forever. A promise runs its function at once, so the new question is in the state when
  // askConfirm returns.
  askConfirm(question) {
    get().confirmRequest?.resolve(false);
    return new Promise((resolve) => set({ confirmRequest: { ...question, resolve } }));
  },

  settleConfirm(confirmed) {
    get().confirmRequest?.resolve(confirmed);
    set({ confirmRequest: null });
  },

  // The single set comes after both answers, so a new list is not paired with an old one; a
  // failure goes to the caller.
  async refreshData() {
    const [profiles, history] = await Promise.all([window.api.listProfiles(), window.api.listHistory()]);
    set({ profiles, history });
  },
}));

/** The state of this moment with its actions, for code outside screens. */
export function store(): StoreState {
  // The object does not follow later changes, so call this again after an action to see its
  // result.
  return useStore.getState();
}

// Only while developing: a store that is made anew is empty, so the page starts anew with it.
import.meta.hot?.accept(() => location.reload());
