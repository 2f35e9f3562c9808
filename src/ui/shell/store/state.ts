import type { ComparisonResult } from '../../../app/reports/results';
import type { HistoryEntry } from '../../../core/history/record';
import type { CustomerProfile } from '../../../core/profiles/record';
import type { Settings, Theme } from '../../../core/settings/record';
import type { ExportProgress, ExportResult } from '../../../snapshot/collection/progress';
import type { CustomerTabId, ViewId } from './views';

export interface Toast {
  readonly id: string;
  readonly tone: 'ok' | 'info' | 'warn' | 'fail';
  readonly title: string;
  readonly body?: string;
  readonly actionLabel?: string;
  readonly onAction?: () => void;
  /** In milliseconds. */
  readonly duration?: number;
}

export interface ConfirmRequest {
  readonly title: string;
  readonly body?: string;
  readonly confirmLabel?: string;
  readonly cancelLabel?: string;
  readonly tone?: 'danger';
  readonly resolve: (confirmed: boolean) => void;
}

/** What the comparison page shows. Left is the older export. */
export interface LoadedComparison extends ComparisonResult {
  readonly leftId: string;
  readonly rightId: string;
}

export interface StoreFields {
  /** No page is drawn before profiles, history and settings have arrived. */
  readonly booted: boolean;
  /** Follows the settings, but runs ahead of them while a choice is being saved. */
  readonly theme: Theme;
  readonly view: ViewId;
  /** Oldest first. */
  readonly navStack: readonly ViewId[];
  /** What each page of `navStack` was about. */
  readonly navSubjects: readonly Subject[];
  readonly profiles: readonly CustomerProfile[];
  /** The customer of the export page. */
  readonly selectedProfileId: string | null;
  /** The customer of the customer page. */
  readonly detailProfileId: string | null;
  readonly customerTab: CustomerTabId;
  /** The filter of the reports page; null shows every customer. */
  readonly reportsProfileId: string | null;
  /** Newest first. */
  readonly history: readonly HistoryEntry[];
  readonly settings: Settings | null;
  /** Null while it is being checked. */
  readonly moduleInstalled: boolean | null;
  readonly moduleVersion?: string;
  readonly moduleError?: string;
  readonly exportProgress: ExportProgress | null;
  readonly terminalLines: readonly string[];
  readonly lastResult: ExportResult | null;
  readonly exportRunning: boolean;
  /** The customer of the running export, or of the last one. */
  readonly exportProfileId: string | null;
  readonly exportStartedAt: number | null;
  readonly exportDurationMs: number | null;
  readonly exportError: string | null;
  readonly exportDemo: boolean;
  readonly viewerHtmlPath: string | null;
  readonly viewerHistoryId: string | null;
  readonly diff: LoadedComparison | null;
  readonly sidebarCollapsed: boolean;
  readonly paletteOpen: boolean;
  readonly shortcutsOpen: boolean;
  readonly quickExportOpen: boolean;
  /** Oldest first. */
  readonly toasts: readonly Toast[];
  /** A new customer is a profile with only a name. */
  readonly editorProfile: Partial<CustomerProfile> | null;
  readonly confirmRequest: ConfirmRequest | null;
}

/** The fields that say whose page a view shows, or which report: none for most views. */
export type Subject = Partial<
  Pick<
    StoreFields,
    'detailProfileId' | 'customerTab' | 'selectedProfileId' | 'viewerHtmlPath' | 'viewerHistoryId' | 'diff'
  >
>;

export interface StoreActions {
  setBooted(): void;
  setView(view: ViewId): void;
  goBack(): void;
  /** Applying and saving it are the caller's. */
  setTheme(theme: Theme): void;
  setProfiles(profiles: readonly CustomerProfile[]): void;
  setHistory(history: readonly HistoryEntry[]): void;
  setSelectedProfileId(profileId: string | null): void;
  setReportsProfileId(profileId: string | null): void;
  setCustomerTab(tab: CustomerTabId): void;
  setExportProgress(progress: ExportProgress | null): void;
  setLastResult(result: ExportResult | null): void;
  setSettings(settings: Settings): void;
  setModule(installed: boolean | null, version?: string, error?: string): void;
  appendTerminal(line: string): void;
  clearTerminal(): void;
  openViewer(htmlPath: string, historyId?: string): void;
  openDiff(comparison: LoadedComparison): void;
  openCustomer(profileId: string): void;
  /** Shows the export page of a customer, without what another customer's finished export left there. */
  prepareExport(profileId: string): void;
  toggleSidebar(): void;
  setPaletteOpen(open: boolean): void;
  setShortcutsOpen(open: boolean): void;
  setQuickExportOpen(open: boolean): void;
  pushToast(toast: Omit<Toast, 'id'>): void;
  dismissToast(id: string): void;
  openEditor(profile: Partial<CustomerProfile>): void;
  closeEditor(): void;
  /** A question that is still open counts as declined. */
  askConfirm(question: Omit<ConfirmRequest, 'resolve'>): Promise<boolean>;
  settleConfirm(confirmed: boolean): void;
  /** Reloads profiles and history: both, or neither when it fails. */
  refreshData(): Promise<void>;
}

export type StoreState = StoreFields & StoreActions;
