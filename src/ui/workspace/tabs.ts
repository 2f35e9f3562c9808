import {
  Cable,
  Clock,
  FileText,
  FlaskConical,
  GitCompareArrows,
  LayoutDashboard,
  type LucideIcon,
  Phone,
  PhoneCall,
  ScanSearch,
  Server,
  ShieldCheck,
  Workflow,
} from 'lucide-react';
import type { CustomerTabId } from '../shell/store/views';

export interface WorkspaceGroup {
  readonly id: 'snapshot' | 'config' | 'analysis' | 'output';
  readonly tabs: readonly CustomerTabId[];
}

/** The tabs of a customer's workspace, as the sidebar lists them. */
export const WORKSPACE_GROUPS: readonly WorkspaceGroup[] = [
  { id: 'snapshot', tabs: ['overview', 'checks', 'changes'] },
  { id: 'config', tabs: ['circuit', 'flows', 'numbers', 'routing', 'sbc'] },
  { id: 'analysis', tabs: ['search', 'simulate', 'calls'] },
  { id: 'output', tabs: ['reports'] },
];

export const TAB_ICONS: Readonly<Record<CustomerTabId, LucideIcon>> = {
  overview: LayoutDashboard,
  checks: ShieldCheck,
  changes: GitCompareArrows,
  circuit: Workflow,
  flows: Clock,
  numbers: Phone,
  routing: Server,
  sbc: Cable,
  search: ScanSearch,
  simulate: FlaskConical,
  calls: PhoneCall,
  reports: FileText,
};

/** The tabs that have something to show for a customer who was never exported. */
export const TABS_WITHOUT_SNAPSHOT: ReadonlySet<CustomerTabId> = new Set(['overview']);
