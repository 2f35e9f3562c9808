/*
 * Puts the report together as an ordered list of chapters, each with its id, labels and finished
 * HTML. reportChapters first settles the chosen sections and the calls chapter, because the
 * summary and the appendix depend on them, and then sets everything in order. Regular sections
 * share one path, through a table that ties each to a list of the snapshot and a renderer. An
 * error in the SBC or calls chapter costs only that chapter; an error in any other ends the whole
 * call.
 */
import { distinct } from '../core/collections';
import { logger } from '../core/log';
import { ALL_SECTIONS, type ReportSection } from '../core/settings/reportOptions';
import { errorKind } from '../core/text';
import { R, RL, reportLang } from '../markup/language';
import { sbcsAreCarriers } from '../models/routing/chain';
import type { SnapshotComparison } from '../snapshot/comparison/record';
import type { Snapshot } from '../snapshot/record';
import { sectionAnchor } from './anchors';
import { callsTitle, callsTocDesc, renderCalls } from './calls/chapter';
import type { CallsChapterInput } from './calls/input';
import { type IdentityList, isIdentityList, newIdentities } from './identities';
import type { ReportOptions } from './options';
import type { TocEntry } from './page/toc';
import { renderSbc, sbcTitle, sbcTocDesc } from './sbc/chapter';
import type { SbcReportInput } from './sbc/options';
import { renderAutoAttendants } from './sections/attendants/autoAttendants';
import { renderAppendix } from './sections/findings/appendix';
import { renderChanges } from './sections/findings/changes';
import { renderHealthChecks } from './sections/findings/healthChecks';
import { renderEmergencyLocations } from './sections/inventory/emergencyLocations';
import { renderPhoneNumbers } from './sections/inventory/phoneNumbers';
import { countOf } from './sections/parts';
import { renderResourceAccounts } from './sections/people/resourceAccounts';
import { renderUsers } from './sections/people/users';
import { renderCallQueues } from './sections/queues/callQueues';
import { renderDirectRouting } from './sections/routing/directRouting';
import { renderDashboard } from './sections/summary/dashboard';

export interface Chapter extends TocEntry {
  /** When the sidebar calls it otherwise than the contents do. */
  readonly navLabel?: string;
  /** One `section` of class "sec": the style sheet numbers those, in step with sidebar and contents. */
  readonly html: string;
}

/**
 * Ties a section to its data and its renderer, so that counting and rendering look both up here.
 */
interface Section {
  /** The list of the snapshot that it counts and, where it marks new items, marks. */
  readonly list: IdentityList | 'emergencyLocations' | 'healthChecks';
  /**
   * The ids in newIds are the items to mark as new. The set is empty for a list without identities
   * to compare.
   */
  readonly render: (snapshot: Snapshot, newIds: ReadonlySet<string>) => string;
}

/**
 * The Record type requires an entry for each ReportSection, so a new section does not pass the
 * type check until it is added here. Section and list have the same name, except that
 * directRouting counts the gateways.
 */
const SECTIONS: Readonly<Record<ReportSection, Section>> = {
  resourceAccounts: { list: 'resourceAccounts', render: renderResourceAccounts },
  autoAttendants: { list: 'autoAttendants', render: renderAutoAttendants },
  callQueues: { list: 'callQueues', render: renderCallQueues },
  users: { list: 'users', render: renderUsers },
  directRouting: { list: 'gateways', render: renderDirectRouting },
  emergencyLocations: { list: 'emergencyLocations', render: renderEmergencyLocations },
  phoneNumbers: { list: 'phoneNumbers', render: renderPhoneNumbers },
  healthChecks: { list: 'healthChecks', render: renderHealthChecks },
};

export const ALL: readonly ReportSection[] = ALL_SECTIONS;

/**
 * Undefined means that no count is given, which is something else than 0. That is the case for the
 * gateways when sbcsAreCarriers holds.
 */
export function sectionCount(section: ReportSection, snapshot: Snapshot): number | string | undefined {
  const { list } = SECTIONS[section];
  if (list === 'gateways' && sbcsAreCarriers(snapshot)) return undefined;
  // countOf gets the items together with the entry for that list in snapshot.errors. Health checks
  // pass undefined in its place.
  return countOf(snapshot[list], list === 'healthChecks' ? undefined : snapshot.errors[list]);
}

/**
 * Leaves it to the caller to work out what is new; sectionChapter does so for a full report.
 */
export function renderSection(section: ReportSection, snapshot: Snapshot, newIds: ReadonlySet<string>): string {
  return SECTIONS[section].render(snapshot, newIds);
}

/** In the order of the report. */
export function reportChapters(snapshot: Snapshot, options: ReportOptions): Chapter[] {
  const sections = chosenSections(options);
  // Rendered before the list below is built, because the appendix has to know whether this chapter
  // is really there. The option alone does not tell: when rendering fails, the result is an empty
  // list and the appendix gets false.
  const calls = options.calls ? callsChapter(options.calls) : [];
  return [
    summaryChapter(snapshot, sections.includes('healthChecks')),
    ...sections.map((section) => sectionChapter(section, snapshot, options)),
    ...(options.sbc ? sbcChapter(options.sbc, options.isDemo) : []),
    ...calls,
    ...(options.diff ? [changesChapter(options.diff)] : []),
    ...(options.appendix ? [appendixChapter(snapshot, options.isDemo, calls.length > 0)] : []),
  ];
}

/** The choice comes from a settings file, which can hold anything. */
function chosenSections({ sections = [] }: ReportOptions): readonly ReportSection[] {
  // Duplicates and unknown names drop out. A choice of users, users and an unknown name leaves
  // users alone; a choice with only unknown names, an empty one or none at all gives all sections
  // and not an empty report.
  const known = distinct(sections).filter((section) => ALL.includes(section));
  return known.length > 0 ? known : ALL;
}

/**
 * hasChecks tells whether the health check section is part of this report, not whether the
 * snapshot contains any checks.
 */
function summaryChapter(snapshot: Snapshot, hasChecks: boolean): Chapter {
  const { nav, toc } = R();
  const html = renderDashboard(snapshot, hasChecks);
  return { id: 'dashboard', label: toc.dashboardLabel, navLabel: nav.summary, description: toc.dashboardDesc, html };
}

function sectionChapter(section: ReportSection, snapshot: Snapshot, options: ReportOptions): Chapter {
  const { list } = SECTIONS[section];
  // The guard also narrows the type, since newIdentities accepts only identity lists. For the
  // others the empty set means that nothing is marked as new.
  const newIds = isIdentityList(list) ? newIdentities(list, snapshot, options) : new Set<string>();
  return {
    id: sectionAnchor(section),
    label: RL().sections[section],
    description: R().tocDesc[section],
    count: sectionCount(section, snapshot),
    html: renderSection(section, snapshot, newIds),
  };
}

/** None when it cannot be rendered: a damaged stored import must not cost the customer the rest of the report. */
function sbcChapter(input: SbcReportInput, isDemo?: boolean): Chapter[] {
  // Read once and passed on, so that title, description and body are in the same language.
  const lang = reportLang();
  try {
    // The HTML is rendered while the entry is being made, so a failure leaves no entry in the
    // contents that points to a chapter which is not there.
    return [{ id: 'sbc', label: sbcTitle(lang), description: sbcTocDesc(lang), html: renderSbc(input, lang, isDemo) }];
  } catch (error) {
    logger.warn('[sbc] SBC-hoofdstuk overgeslagen', error);
    return [];
  }
}

/** None when it cannot be rendered. The error's message could quote a call record, so only its kind is logged. */
function callsChapter(input: CallsChapterInput): Chapter[] {
  try {
    // Read inside the try, so that an analysis without statistics also costs no more than this
    // chapter. It is the figure that the first tile of countsBlock shows.
    const count = input.analysis.stats.journeys;
    return [{ id: 'calls', label: callsTitle(), description: callsTocDesc(), count, html: renderCalls(input) }];
  } catch (error) {
    logger.warn('[calls] oproephoofdstuk overgeslagen', errorKind(error));
    return [];
  }
}

/**
 * The label comes from the sidebar texts and serves the contents as well, so navLabel is left out.
 * The appendix does the same.
 */
function changesChapter(diff: SnapshotComparison): Chapter {
  const { nav, toc } = R();
  const html = renderChanges(diff);
  return { id: 'changes', label: nav.changes, description: toc.changesDesc, count: diff.changes.length, html };
}

function appendixChapter(snapshot: Snapshot, isDemo: boolean | undefined, hasCalls: boolean): Chapter {
  const { nav, toc } = R();
  const html = renderAppendix(snapshot, isDemo, hasCalls);
  return { id: 'appendix', label: nav.appendix, description: toc.appendixDesc, html };
}
