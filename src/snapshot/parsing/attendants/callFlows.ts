import type { Draft } from '../../../core/values';
import type { CallFlow, MenuOption } from '../../record';
import { filledRecord, list, optionalStr, pick, str, stringifyTarget } from '../readers';

const AFTER_HOURS_TYPE = /after.?hours|^0$/i;
const HOLIDAY_TYPE = /holiday|feestdag|^1$/i;
const BUSINESS_HOURS_NAME = /business|open/i;
const AFTER_HOURS_NAME = /after|closed|gesloten/i;
const HOLIDAY_NAME = /holiday|feestdag/i;

/** An attendant's flows by role. Where nothing assigns a flow to a role, the flows' names decide. */
export function parseCallFlows(attendant: unknown) {
  const flows = list(attendant, 'CallFlows');
  const businessHours =
    filledRecord(pick(attendant, 'CallFlow', 'BusinessHoursCallFlow')) ?? findNamedFlow(flows, BUSINESS_HOURS_NAME);
  const afterHours = findAssociatedFlow(attendant, flows, AFTER_HOURS_TYPE) ?? findNamedFlow(flows, AFTER_HOURS_NAME);
  const holiday = findAssociatedFlow(attendant, flows, HOLIDAY_TYPE) ?? findNamedFlow(flows, HOLIDAY_NAME);
  return {
    defaultCallFlow: parseCallFlow(pick(attendant, 'DefaultCallFlow'), 'Default Call Flow'),
    businessHoursCallFlow: parseCallFlow(businessHours, 'Business Hours'),
    afterHoursCallFlow: parseCallFlow(afterHours, 'After Hours'),
    holidayCallFlow: parseCallFlow(holiday, 'Holiday'),
  };
}

export function findNamedFlow(flows: readonly unknown[], namePattern: RegExp): unknown {
  return flows.find((flow) => namePattern.test(str(flow, 'Name')));
}

export function findAssociatedFlow(attendant: unknown, flows: readonly unknown[], typePattern: RegExp): unknown {
  const association = list(attendant, 'CallHandlingAssociations').find((entry) => typePattern.test(str(entry, 'Type')));
  const flowId = str(association, 'CallFlowId', 'CallFlow').toLowerCase();
  return flowId ? flows.find((flow) => str(flow, 'Id', 'Identity').toLowerCase() === flowId) : undefined;
}

export function parseCallFlow(flow: unknown, fallbackName: string): Draft<CallFlow> | undefined {
  if (!filledRecord(flow)) return undefined;
  const menu = pick(flow, 'Menu');
  const greeting = list(flow, 'Greetings')[0] ?? pick(flow, 'Greeting');
  const spokenGreeting = optionalStr(greeting, 'TextToSpeechPrompt');
  return {
    name: str(flow, 'Name') || fallbackName,
    greeting:
      spokenGreeting ??
      optionalStr(pick(greeting, 'AudioFilePrompt'), 'FileName') ??
      optionalStr(greeting, 'ActiveType', 'FileName'),
    greetingType: optionalStr(greeting, 'ActiveType') ?? (spokenGreeting && 'TextToSpeech'),
    menuPrompt:
      optionalStr(menu, 'Prompt') ??
      optionalStr(list(menu, 'Prompts')[0], 'TextToSpeechPrompt') ??
      optionalStr(menu, 'Name'),
    menuOptions: list(menu, 'MenuOptions').map(parseMenuOption),
    directorySearch: optionalStr(menu, 'DirectorySearchMethod'),
  };
}

export function parseMenuOption(option: unknown): Draft<MenuOption> {
  const target = filledRecord(pick(option, 'CallTarget', 'VoiceResponseTarget'));
  const action = optionalStr(option, 'Action');
  return {
    dtmfResponse: optionalStr(option, 'DtmfResponse', 'Tone'),
    voiceResponses: list(option, 'VoiceResponses'),
    action: action ?? 'Unknown',
    destination: stringifyTarget(target) ?? optionalStr(option, 'Prompt'),
    destinationType: optionalStr(target, 'Type') ?? action,
  };
}
