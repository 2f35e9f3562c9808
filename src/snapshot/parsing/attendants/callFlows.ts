/*
 * Sorts an attendant's flows into default, business hours, after hours and holiday, and brings
 * each into one shape. Associations in force decide on after hours and holidays, while business
 * hours come from a property of the attendant; names are the fallback for all three. A chosen flow
 * then yields its greeting, menu prompt and menu options, with one shared rule for what a prompt
 * says.
 */
import type { Draft } from '../../../core/values';
import type { CallFlow, MenuOption } from '../../record';
import { filledRecord, list, optionalStr, pick, str, stringifyTarget } from '../readers';
import { AFTER_HOURS_TYPE, associatedFlow, associationsOf, HOLIDAY_TYPE, isInForce } from './associations';

/**
 * These patterns match anywhere in a name and in any case, Dutch names included. They have no g
 * flag, so repeated tests do not carry over a position from one flow to the next.
 */
const BUSINESS_HOURS_NAME = /business|open/i;
const AFTER_HOURS_NAME = /after|closed|gesloten/i;
const HOLIDAY_NAME = /holiday|feestdag/i;

/** An attendant's flows by role. Where nothing assigns a flow to a role, the names of the unassigned flows decide. */
export function parseCallFlows(attendant: unknown) {
  const flows = list(attendant, 'CallFlows');
  // Associations that are switched off are included on purpose: their flows count as assigned, so
  // a name such as "After hours" cannot bring one back. The set compares by reference and so
  // depends on getting the very objects of the list.
  const assigned = new Set(associationsOf(attendant).map((association) => associatedFlow(association, flows)));
  const unassigned = flows.filter((flow) => !assigned.has(flow));
  // No association is consulted for this role, so without a filled property an unassigned flow
  // must have a fitting name.
  const businessHours =
    filledRecord(pick(attendant, 'CallFlow', 'BusinessHoursCallFlow')) ??
    findNamedFlow(unassigned, BUSINESS_HOURS_NAME);
  const afterHours =
    findAssociatedFlow(attendant, flows, AFTER_HOURS_TYPE) ?? findNamedFlow(unassigned, AFTER_HOURS_NAME);
  const holiday = findAssociatedFlow(attendant, flows, HOLIDAY_TYPE) ?? findNamedFlow(unassigned, HOLIDAY_NAME);
  return {
    defaultCallFlow: parseCallFlow(pick(attendant, 'DefaultCallFlow'), 'Default Call Flow'),
    businessHoursCallFlow: parseCallFlow(businessHours, 'Business Hours'),
    afterHoursCallFlow: parseCallFlow(afterHours, 'After Hours'),
    holidayCallFlow: parseCallFlow(holiday, 'Holiday'),
  };
}

export function findNamedFlow(flows: readonly unknown[], namePattern: RegExp): unknown {
  // The first match in list order wins.
  return flows.find((flow) => namePattern.test(str(flow, 'Name')));
}

export function findAssociatedFlow(attendant: unknown, flows: readonly unknown[], typePattern: RegExp): unknown {
  return associatedFlow(associationsOf(attendant, typePattern).find(isInForce), flows);
}

export function parseCallFlow(flow: unknown, fallbackName: string): Draft<CallFlow> | undefined {
  // A role without a filled flow stays undefined, so the fallback name cannot produce an empty
  // flow.
  if (!filledRecord(flow)) return undefined;
  const menu = pick(flow, 'Menu');
  // When there are several greetings, the first one stands for the flow.
  const greeting = list(flow, 'Greetings')[0] ?? pick(flow, 'Greeting');
  return {
    name: str(flow, 'Name') || fallbackName,
    greeting: promptText(greeting),
    greetingType:
      optionalStr(greeting, 'ActiveType') ?? (optionalStr(greeting, 'TextToSpeechPrompt') && 'TextToSpeech'),
    menuPrompt: promptText(pick(menu, 'Prompt') ?? list(menu, 'Prompts')[0]),
    menuOptions: list(menu, 'MenuOptions').map(parseMenuOption),
    directorySearch: optionalStr(menu, 'DirectorySearchMethod'),
  };
}

/** What callers hear: the text that is read out, or the name of the recording. A prompt keeps both, also when off. */
function promptText(prompt: unknown): string | undefined {
  if (typeof prompt === 'string') return prompt;
  const text = optionalStr(prompt, 'TextToSpeechPrompt');
  // The file name may sit in a nested audio prompt or on the prompt itself.
  const recording = optionalStr(pick(prompt, 'AudioFilePrompt') ?? prompt, 'FileName');
  // The active type decides which of the two is heard. With the text "Welcome" and the recording
  // "hi.wav", AudioFile gives "hi.wav", None gives nothing, and a missing or other type gives
  // "Welcome".
  switch (str(prompt, 'ActiveType')) {
    case 'None':
      return undefined;
    case 'TextToSpeech':
      return text;
    case 'AudioFile':
      return recording;
    default:
      return text ?? recording;
  }
}

export function parseMenuOption(option: unknown): Draft<MenuOption> {
  // An empty target counts as none, so that the destination falls back to the option's prompt and
  // its type to the action.
  const target = filledRecord(pick(option, 'CallTarget', 'VoiceResponseTarget'));
  // Kept apart from its "Unknown" default below, so an option with neither target type nor action
  // has no destination type.
  const action = optionalStr(option, 'Action');
  return {
    dtmfResponse: optionalStr(option, 'DtmfResponse', 'Tone'),
    voiceResponses: list(option, 'VoiceResponses'),
    action: action ?? 'Unknown',
    destination: stringifyTarget(target) ?? promptText(pick(option, 'Prompt')),
    destinationType: optionalStr(target, 'Type') ?? action,
  };
}
