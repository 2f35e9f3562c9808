import type { CallDataset } from '../../calls/dataset/record';
import type { FolderScan, FolderScanSummary, FolderStatus } from '../../calls/folder/record';
import type { HistoryEntry } from '../../core/history/record';
import type { Lang } from '../../core/languages';
import type { CallImportFolder, CustomerProfile } from '../../core/profiles/record';
import type { Settings, SettingsPatch } from '../../core/settings/record';
import type { PdfPrintOptions, PdfSettings } from '../../core/settings/reportOptions';
import type { UnreadAnswer } from '../../core/storage/unreadAnswer';
import type { PdfResult } from '../../report/pdf/result';
import type { SbcImport } from '../../sbc/record';
import type { SbcIndexEntry } from '../../sbc/store/entry';
import type { ModuleCheckResult } from '../../snapshot/collection/moduleCheck';
import type { ExportProgress, ExportResult } from '../../snapshot/collection/progress';
import type { Snapshot } from '../../snapshot/record';
import type { ComparisonResult, StudioPage } from '../reports/results';
import type {
  CallExportRequest,
  CallFolderAnswer,
  CallImportAnswer,
  CallInspectAnswer,
  ImportPartRequest,
} from './callMessages';
import type { SbcImportAnswer, SbcPdfResult } from './sbcAnswers';

/** The answer of an operation that asks with a dialog first. */
export type Cancelable<Outcome> = { readonly canceled: true } | ({ readonly canceled: false } & Outcome);

/**
 * Every request that the UI can make of the back end. A `File` argument reaches its handler as the file's path on disk.
 * A new operation is added here and to `OPERATION_NAMES`; the compiler then holds handler and callers to it.
 */
export interface Operations {
  checkModule(): ModuleCheckResult;
  getSettings(): Settings;
  updateSettings(patch: SettingsPatch): Settings;
  chooseFolder(): string | undefined;
  getLogPath(): string;
  openLogs(): void;
  openDataFolder(): void;
  getVersion(): string;
  listProfiles(): readonly CustomerProfile[];
  getProfile(profileId: string): CustomerProfile | undefined;
  upsertProfile(profile: Partial<CustomerProfile>): CustomerProfile;
  deleteProfile(profileId: string): boolean;
  exportProfiles(): Cancelable<{ readonly path: string }>;
  importProfiles(): Cancelable<{ readonly imported: number; readonly skipped: number }>;
  listHistory(profileId?: string): readonly HistoryEntry[];
  loadSnapshot(jsonPath: string): Snapshot | null;
  /** `filesLeft` when the export is gone from the history, but not all of its folder from the disk. */
  deleteHistory(historyId: string): boolean | 'filesLeft';
  startExport(profileId: string): ExportResult;
  startDemoExport(profileId: string): ExportResult;
  openExternal(path: string): void;
  showFolder(path: string): void;
  saveHtmlCopy(htmlPath: string, suggestedName: string): Cancelable<{ readonly path: string }>;
  exportCsv(jsonPath: string): Cancelable<{ readonly paths: readonly string[] }>;
  exportJson(jsonPath: string): Cancelable<{ readonly path: string }>;
  /** `savePath` is the name that the dialog proposes. */
  exportPdf(options: PdfPrintOptions): Cancelable<PdfResult>;
  previewPdf(historyId: string, settings: PdfSettings): StudioPage;
  compareExports(olderId: string, newerId: string): ComparisonResult;
  sbcImportFile(file: File, profileId?: string): SbcImportAnswer;
  sbcList(profileId?: string): readonly SbcIndexEntry[];
  sbcLoad(importId: string): SbcImport | null;
  sbcDelete(importId: string): boolean;
  /** Without an existing customer, the import loses its link. */
  sbcAssign(importId: string, profileId?: string | null): SbcIndexEntry | undefined;
  sbcExportPdf(importId: string, lang: Lang): Cancelable<SbcPdfResult>;
  callsInspect(file: File): CallInspectAnswer;
  /** `path` and `sha256` are those that `callsInspect` answered. */
  callsImport(path: string, profileId: string, sha256: string, parts: readonly ImportPartRequest[]): CallImportAnswer;
  callsDataset(profileId: string): CallDataset | null;
  callsDeleteRun(profileId: string, runId: string): CallDataset | null;
  callsConfirmZero(profileId: string, runId: string, confirmed: boolean): CallDataset | null;
  callsDemo(profileId: string): CallDataset | null;
  callsFolderChoose(): string | undefined;
  callsFolderSet(profileId: string, folder: CallImportFolder | null): CallFolderAnswer;
  callsFolderScan(profileId: string): FolderScan | null;
  /** What a scan would bring now. */
  callsFolderPreview(profileId: string): FolderScanSummary | null;
  callsFolderStatus(profileId: string): FolderStatus | null;
  callsExport(profileId: string, request: CallExportRequest): Cancelable<{ readonly paths: readonly string[] }>;
}

/** What the back end pushes to the page, by stream. */
export interface Streams {
  progress: ExportProgress;
  terminal: string;
  /** The path of a store that gave nothing. The application goes on as if it were empty. */
  unreadStore: string;
  /** The path of a snapshot that an earlier run collected and could not store. */
  unsavedExport: string;
}

export type OperationName = keyof Operations;
export type StreamName = keyof Streams;

type Requests = {
  readonly [Name in OperationName]: (...args: Parameters<Operations[Name]>) => Promise<ReturnType<Operations[Name]>>;
};

/** Each answers the function that ends that one subscription. */
type Subscriptions = {
  readonly [Name in StreamName as `on${Capitalize<Name>}`]: (callback: (payload: Streams[Name]) => void) => () => void;
};

interface UnreadRequests {
  /** Makes a request without parsing the file in its answer. */
  unread<Name extends OperationName>(
    name: Name,
    ...args: Parameters<Operations[Name]>
  ): Promise<UnreadAnswer<ReturnType<Operations[Name]>>>;
}

/** The page global `api`. */
export type Api = Requests & UnreadRequests & Subscriptions;

// Written as records, so that a missing name fails to compile like an unknown one.
export const OPERATION_NAMES = Object.keys({
  checkModule: true,
  getSettings: true,
  updateSettings: true,
  chooseFolder: true,
  getLogPath: true,
  openLogs: true,
  openDataFolder: true,
  getVersion: true,
  listProfiles: true,
  getProfile: true,
  upsertProfile: true,
  deleteProfile: true,
  exportProfiles: true,
  importProfiles: true,
  listHistory: true,
  loadSnapshot: true,
  deleteHistory: true,
  startExport: true,
  startDemoExport: true,
  openExternal: true,
  showFolder: true,
  saveHtmlCopy: true,
  exportCsv: true,
  exportJson: true,
  exportPdf: true,
  previewPdf: true,
  compareExports: true,
  sbcImportFile: true,
  sbcList: true,
  sbcLoad: true,
  sbcDelete: true,
  sbcAssign: true,
  sbcExportPdf: true,
  callsInspect: true,
  callsImport: true,
  callsDataset: true,
  callsDeleteRun: true,
  callsConfirmZero: true,
  callsDemo: true,
  callsFolderChoose: true,
  callsFolderSet: true,
  callsFolderScan: true,
  callsFolderPreview: true,
  callsFolderStatus: true,
  callsExport: true,
} satisfies Record<OperationName, true>) as readonly OperationName[];

export const SUBSCRIPTIONS = {
  onProgress: 'progress',
  onTerminal: 'terminal',
  onUnreadStore: 'unreadStore',
  onUnsavedExport: 'unsavedExport',
} as const satisfies Record<keyof Subscriptions, StreamName>;
