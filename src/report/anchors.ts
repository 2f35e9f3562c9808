import type { ReportSection } from '../core/settings/reportOptions';

/** The element id of each section, by which links lead to it and the PDF printer removes it. */
export const SECTION_IDS: Readonly<Record<ReportSection, string>> = {
  resourceAccounts: 'resource-accounts',
  autoAttendants: 'auto-attendants',
  callQueues: 'call-queues',
  users: 'users',
  directRouting: 'direct-routing',
  emergencyLocations: 'emergency',
  phoneNumbers: 'phone-numbers',
  healthChecks: 'health',
};

export function sectionAnchor(section: ReportSection): string {
  return SECTION_IDS[section];
}
