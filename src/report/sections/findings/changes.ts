/*
 * Renders the outcome of a snapshot comparison: three tiles with totals, a callout for sections
 * that could not be compared, and one table of changes per section. `renderChanges` groups the
 * changes and passes each group through `changeGroup` to `changeRow`, which returns cells that are
 * already HTML. `labelMask` ties the parts of a row together, since the object cell and the detail
 * chips use the same mask for an item's own name. `skippedCallout` and `sectionLabel` also accept
 * a language, for use where no report language is set.
 */
import { groupBy } from '../../../core/collections';
import type { Lang } from '../../../core/languages';
import { entryOf } from '../../../core/values';
import { sectionHead, stat, warning } from '../../../markup/blocks/sections';
import { dataTable } from '../../../markup/blocks/tables';
import { dash } from '../../../markup/blocks/values';
import { h } from '../../../markup/escape';
import { CHANGE_KIND, icon } from '../../../markup/icons';
import { countText, fmtDateTime, labelled, R, RL } from '../../../markup/language';
import { breakable } from '../../../markup/lineBreaks';
import { maskDestination, maskMailbox, person, phone } from '../../../markup/masking';
import type {
  ChangeKind,
  SkippedSection,
  SnapshotChange,
  SnapshotComparison,
} from '../../../snapshot/comparison/record';
import { attentionStat, badge, countChip, section, stats, subTitle } from '../parts';
import { detailChips } from './changeDetails';

/**
 * Applies to each section separately, not to the whole comparison.
 */
const MOST_ROWS = 300;

export function renderChanges({ leftDate, rightDate, changes, skipped }: SnapshotComparison): string {
  const t = R().changes;
  const { tally } = RL().diff;
  // Counts one kind over all sections, before any table is cut short. The count also goes to
  // `tally`, so that the label can agree with it in number.
  const tileOf = (kind: ChangeKind, tile: (count: number, label: string) => string) => {
    const count = changes.filter((change) => change.kind === kind).length;
    return tile(count, tally[kind](count));
  };
  const groups = [...groupBy(changes, (change) => change.section)].map(([name, group]) => changeGroup(name, group));
  // Without changes the joined groups are an empty string, which is falsy, so the "no differences"
  // block takes their place. Skipped sections do not prevent that.
  return section('changes', [
    sectionHead(t.title, t.desc(fmtDateTime(leftDate), fmtDateTime(rightDate)), countChip(changes.length)),
    stats([tileOf('added', stat), tileOf('removed', attentionStat), tileOf('changed', stat)]),
    skippedCallout(skipped),
    groups.join('\n') ||
      `<div class="all-good">${icon('check')}<div><b>${h(t.noDiff)}</b><span>${h(t.noDiffBody)}</span></div></div>`,
  ]);
}

/** Outside a report build, name the language. */
export function skippedCallout(skipped: readonly SkippedSection[], lang?: Lang): string {
  if (skipped.length === 0) return '';
  const t = R(lang).changes;
  // Each line is escaped before the lines are joined, so that the `<br>` between them remains
  // markup.
  const lines = skipped.map((entry) => h(labelled(sectionLabel(entry.section, lang), entry.reason, lang)));
  const details = [lines.join('<br>'), h(t.missingNote)].map((html) => `<div class="callout-detail">${html}</div>`);
  return warning(t.notCompared, details.join(''));
}

/**
 * A section without a label in the chosen language is shown by its own key.
 */
export function sectionLabel(name: string, lang?: string): string {
  return entryOf(RL(lang).sections, name) ?? name;
}

function changeGroup(name: string, changes: readonly SnapshotChange[]): string {
  const t = R().changes;
  // Zero or negative up to 300 changes, in which case no closing line is added; 305 changes give
  // 5. The heading still shows the full count.
  const unlisted = changes.length - MOST_ROWS;
  return [
    subTitle(sectionLabel(name), changes.length),
    dataTable('', t.headers, changes.slice(0, MOST_ROWS).map(changeRow)),
    unlisted > 0 ? `<p class="fine">${h(t.more(countText(unlisted)))}</p>` : '',
  ].join('');
}

function changeRow(change: SnapshotChange): string[] {
  const { kind, section: name, details } = change;
  return [
    badge(CHANGE_KIND[kind].tone, R().changes.kinds[kind]),
    objectCell(change),
    details ? detailChips(details, labelMask(name)) : dash(details),
  ];
}

/** What the other sections list is named after a place or a task. */
const OBJECT_MASKS: Partial<Record<SnapshotChange['section'], (label: string) => string>> = {
  users: person,
  phoneNumbers: phone,
};

/**
 * Users are masked as people and phone numbers as numbers; every other section falls back to
 * `maskMailbox`. Add a section to `OBJECT_MASKS` if its labels can be the names of people.
 */
function labelMask(name: SnapshotChange['section']): (label: string) => string {
  return OBJECT_MASKS[name] ?? maskMailbox;
}

/**
 * The first line falls back to the identity when the label is empty. The second line appears only
 * for an identity that differs from the label, so an object known by its number alone is not shown
 * twice.
 */
function objectCell({ section: name, label, identity }: SnapshotChange): string {
  const secondLine =
    identity && identity !== label ? `<div class="upn sub">${breakable(maskDestination(identity))}</div>` : '';
  return `<b>${breakable(labelMask(name)(label || identity))}</b>${secondLine}`;
}
