/*
 * Builds one attendant draft for each raw item. Collected holidays and schedules are indexed once,
 * and both indexes then serve the whole list. For an attendant, its holidays are looked up, joined
 * with the flows played on them, and merged with its opening hours and its flows by role. Actions,
 * targets and ids stay as they were collected, and resource accounts start out empty.
 */
import { distinct } from '../../../core/collections';
import type { Draft } from '../../../core/values';
import type { AutoAttendant } from '../../record';
import { bool, list, optionalStr, pick, str, stringifyTarget } from '../readers';
import { indexSchedules } from './associations';
import { parseOpeningHours } from './businessHours';
import { parseCallFlows } from './callFlows';
import { holidaysByAttendant, parseEmbeddedHolidays, withCallFlows } from './holidays';

/** Menu options keep their raw codes and ids; resolution turns those into names. */
export function parseAutoAttendants(
  items: readonly unknown[],
  holidayItems: readonly unknown[],
  scheduleItems: readonly unknown[] = [],
): Draft<AutoAttendant>[] {
  const holidaysOf = holidaysByAttendant(holidayItems);
  const schedules = indexSchedules(scheduleItems);
  return items.map((item) => {
    const identity = str(item, 'Identity', 'Id', 'Guid');
    const name = str(item, 'Name');
    // The sources are tried in order and not merged: holidays collected under the identity, then
    // under the name, then the ones embedded in the attendant's own schedules.
    const listed = holidaysOf.get(identity) ?? holidaysOf.get(name) ?? parseEmbeddedHolidays(item);
    // Needs the schedule index, and drops holidays whose association is switched off, so the
    // holiday flow chosen below cannot come from one of those.
    const holidays = withCallFlows(listed, item, schedules);
    const flows = parseCallFlows(item);
    // The order of the properties matters. The holiday flow stands after the spread of the flows
    // and so replaces theirs; placed before it, the first flow found on a holiday would be
    // overwritten.
    return {
      identity,
      name: name || identity,
      languageId: optionalStr(item, 'LanguageId'),
      timeZone: optionalStr(item, 'TimeZoneId', 'TimeZone'),
      voiceId: optionalStr(item, 'VoiceId'),
      operator: stringifyTarget(pick(item, 'Operator')),
      operatorType: optionalStr(pick(item, 'Operator'), 'Type'),
      enableVoiceResponse: bool(item, 'EnableVoiceResponse', 'VoiceResponseEnabled'),
      ...parseOpeningHours(item, schedules),
      holidays,
      ...flows,
      holidayCallFlow: holidays.find(({ callFlow }) => callFlow)?.callFlow ?? flows.holidayCallFlow,
      resourceAccounts: [],
      dialScope: formatDialScope(item),
      audioFiles: collectAudioFiles(item),
    };
  });
}

export function formatDialScope(attendant: unknown): string | undefined {
  const scope = pick(attendant, 'DialScope', 'DirectoryLookupScope');
  // Counts the group ids nested under one side of the scope. A count of 0 makes the lines below
  // look at the flat target lists.
  const groupsIn = (side: string) => list(pick(pick(scope, side), 'GroupScope'), 'GroupIds').length;
  const included = groupsIn('InclusionScope') || list(scope, 'IncludeTargets', 'GroupIds').length;
  const excluded = groupsIn('ExclusionScope') || list(scope, 'ExcludeTargets').length;
  // A count of 0 stays the number 0 here and is filtered out below. With 3 included and 0 excluded
  // groups the text is "Include: 3"; with neither it is undefined.
  const parts = [included && `Include: ${included}`, excluded && `Exclude: ${excluded}`];
  return parts.filter(Boolean).join(', ') || undefined;
}

/** Prompts sit at many depths, so the item is searched as text. */
export function collectAudioFiles(item: unknown): string[] {
  // Without the null, an undefined item would stringify to undefined and the match would throw.
  // The pattern relies on stringify putting no space after the colon, and an empty file name does
  // not match.
  return distinct(JSON.stringify(item ?? null).match(/(?<="FileName":")[^"]+/g) ?? []);
}
