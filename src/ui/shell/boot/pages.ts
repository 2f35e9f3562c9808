import type { ComponentType } from 'react';
import { DiffViewer } from '../../export/comparison/DiffViewer';
import { ReportsPage } from '../../export/history/ReportsPage';
import { ExportWizard } from '../../export/run/ExportWizard';
import { SettingsPage } from '../../export/settings/SettingsPage';
import { ReportViewer } from '../../export/viewer/ReportViewer';
import { SbcPage } from '../../sbc/page/SbcPage';
import { CustomerDetail } from '../../workspace/customer/CustomerDetail';
import { ProfilesPage } from '../../workspace/customers/ProfilesPage';
import { Dashboard } from '../../workspace/dashboard/Dashboard';
import type { ViewId } from '../store/views';

/** The page of each view. A page takes no arguments: it reads what it needs from the store. */
export const PAGES: Readonly<Record<ViewId, ComponentType>> = {
  export: ExportWizard,
  settings: SettingsPage,
  dashboard: Dashboard,
  profiles: ProfilesPage,
  customer: CustomerDetail,
  reports: ReportsPage,
  history: ReportsPage,
  viewer: ReportViewer,
  diff: DiffViewer,
  sbc: SbcPage,
};
