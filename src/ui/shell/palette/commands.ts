/*
 * Builds the full list of palette commands from the customers, the export history and the texts of
 * the current language. Small builders make the commands of one area without a group, and
 * paletteCommands adds the group and fixes the order. Nothing is searched or ranked here. Each
 * command carries its own run function, which mostly acts through the store or a workspace action.
 */
import {
  Building2,
  ChevronsLeftRight,
  Database,
  Download,
  FileChartColumn,
  FileText,
  FolderOpen,
  Keyboard,
  LayoutDashboard,
  type LucideIcon,
  Moon,
  Pencil,
  Play,
  Plus,
  RefreshCw,
  Rocket,
  ScrollText,
  Settings,
  Upload,
  Users,
} from 'lucide-react';
import { type HistoryEntry, isDemoExport } from '../../../core/history/record';
import type { CustomerProfile } from '../../../core/profiles/record';
import { openOutside } from '../../workspace/actions/files';
import { exportProfiles, importProfiles, openNewCustomer } from '../../workspace/actions/profiles';
import { recheckModule } from '../../workspace/actions/recheckModule';
import { toggleTheme } from '../appearance/toggleTheme';
import type { UiDictionary } from '../language/dictionary';
import { formatDateTime } from '../language/format';
import { reportFailure } from '../store/reportFailure';
import { store } from '../store/useStore';

/**
 * The names come from the dictionary's group titles, so a new group needs a text there first. Four
 * of them are given out here; "recent" and "latest" are set when the rows to show are chosen.
 */
export type PaletteGroup = keyof UiDictionary['shell']['palette']['groups'];

export interface PaletteCommand {
  /** Also its key in the list of recent commands. */
  readonly id: string;
  readonly label: string;
  readonly group: PaletteGroup;
  readonly icon: LucideIcon;
  /** Shown and searched. */
  readonly hint?: string;
  /** Searched, never shown. */
  readonly keywords?: string;
  /**
   * The palette neither awaits nor inspects the result, so work that can fail must report that
   * itself.
   */
  readonly run: () => unknown;
}

/**
 * The builders leave the group out, so that it is set in one place.
 */
type Command = Omit<PaletteCommand, 'group'>;
type ShellTexts = UiDictionary['shell'];

const REPORT_LIMIT = 60;

/** Everything the palette can do. Commands that match a query equally well keep this order. */
export function paletteCommands(
  profiles: readonly CustomerProfile[],
  history: readonly HistoryEntry[],
  t: UiDictionary,
): PaletteCommand[] {
  const { shell } = t;
  const under = (group: PaletteGroup, commands: Command[]) => commands.map((command) => ({ ...command, group }));
  const customers = profiles.flatMap((profile) => customerCommands(profile, shell));
  // Takes the first sixty entries, which are the newest only if the history comes newest first. An
  // older report gets no command, so no query can find it.
  const reports = history.slice(0, REPORT_LIMIT).map((entry) => reportCommand(entry, t));
  return [
    ...under('nav', navigationCommands(shell)),
    ...under('actions', [...customerActions(shell), ...windowActions(shell), ...folderActions(shell)]),
    ...under('customers', customers),
    ...under('reports', reports),
  ];
}

function navigationCommands({ views, palette }: ShellTexts): Command[] {
  const pages = [
    { id: 'nav-dash', view: 'dashboard', icon: LayoutDashboard, hint: 'Ctrl 1' },
    { id: 'nav-prof', view: 'profiles', icon: Users, hint: 'Ctrl 2' },
    { id: 'nav-rep', view: 'reports', icon: FileChartColumn, hint: 'Ctrl 3' },
    { id: 'nav-set', view: 'settings', icon: Settings, hint: 'Ctrl ,' },
  ] as const;
  // The view is taken out of the copied fields, since it is no part of a command. It serves as the
  // key for the label and keywords and as the target of run.
  return pages.map(({ view, ...command }) => ({
    ...command,
    label: views[view],
    keywords: palette.keywords[view],
    // The store is asked when the command runs, not when the list is built, so a list kept in a
    // memo still acts on the current state.
    run: () => store().setView(view),
  }));
}

function customerActions({ palette }: ShellTexts): Command[] {
  const { keywords } = palette;
  return [
    {
      id: 'quick-export',
      label: palette.startExport,
      icon: Rocket,
      hint: 'Ctrl E',
      run: () => store().setQuickExportOpen(true),
    },
    {
      id: 'new-profile',
      label: palette.newCustomer,
      icon: Plus,
      hint: 'Ctrl N',
      keywords: keywords.newProfile,
      run: openNewCustomer,
    },
    { id: 'import-profiles', label: palette.importProfiles, icon: Upload, run: importProfiles },
    {
      id: 'export-profiles',
      label: palette.exportProfiles,
      icon: Download,
      keywords: keywords.backup,
      run: exportProfiles,
    },
    { id: 'check-module', label: palette.checkModule, icon: RefreshCw, keywords: keywords.module, run: recheckModule },
  ];
}

function windowActions({ palette }: ShellTexts): Command[] {
  return [
    {
      id: 'toggle-theme',
      label: palette.toggleTheme,
      icon: Moon,
      hint: 'Ctrl Shift L',
      keywords: palette.keywords.theme,
      run: toggleTheme,
    },
    {
      id: 'toggle-sidebar',
      label: palette.toggleSidebar,
      icon: ChevronsLeftRight,
      hint: 'Ctrl B',
      run: () => store().toggleSidebar(),
    },
    {
      id: 'shortcuts',
      label: palette.showShortcuts,
      icon: Keyboard,
      hint: '?',
      run: () => store().setShortcutsOpen(true),
    },
  ];
}

function folderActions({ palette }: ShellTexts): Command[] {
  // The folder is read from the settings at the moment of running, so a changed folder needs no
  // new list. Without settings or a folder the command does nothing.
  const openExportFolder = () => {
    const folder = store().settings?.defaultExportFolder;
    if (folder) void openOutside(folder);
  };
  return [
    { id: 'open-export-folder', label: palette.openExportFolder, icon: FolderOpen, run: openExportFolder },
    {
      id: 'open-logs',
      label: palette.openLogs,
      icon: ScrollText,
      // The catch belongs here because the caller drops the promise, and a rejection would
      // otherwise go unhandled.
      run: () => window.api.openLogs().catch(reportFailure),
    },
    {
      id: 'open-data',
      label: palette.openData,
      icon: Database,
      run: () => window.api.openDataFolder().catch(reportFailure),
    },
  ];
}

/**
 * The prefixes keep the three commands of one customer apart in the recent list, and the id rather
 * than the name keeps them valid after a rename. The edit command has no hint, so a search for the
 * tenant domain finds the first two but not that one.
 */
function customerCommands(profile: CustomerProfile, { palette }: ShellTexts): Command[] {
  const { id, name, tenantDomain: hint } = profile;
  return [
    {
      id: `cust-${id}`,
      label: name,
      icon: Building2,
      hint,
      keywords: palette.keywords.customer,
      run: () => store().openCustomer(id),
    },
    { id: `run-${id}`, label: palette.exportFor(name), icon: Play, hint, run: () => store().prepareExport(id) },
    { id: `edit-${id}`, label: palette.editFor(name), icon: Pencil, run: () => store().openEditor(profile) },
  ];
}

/**
 * The date is formatted while the list is built. It follows a change of language because the new
 * texts cause the list to be built again. The tenant domain is searched but not shown.
 */
function reportCommand(entry: HistoryEntry, { shell, customer }: UiDictionary): Command {
  const when = formatDateTime(entry.createdAt);
  return {
    id: `open-${entry.id}`,
    label: shell.palette.reportFor(entry.customerName),
    icon: FileText,
    hint: isDemoExport(entry) ? `${when} · ${customer.demoData}` : when,
    keywords: entry.tenantDomain,
    run: () => store().openViewer(entry.htmlPath, entry.id),
  };
}
