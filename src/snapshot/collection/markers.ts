import { type ExportStep, STEP_IDS, type StepId } from './progress';

export type StepChange = Pick<ExportStep, 'status' | 'count' | 'error'>;

export interface StepMarker {
  readonly step: StepId;
  readonly change: StepChange;
}

/** The script has more steps than the progress list shows; the first rule that fits decides. */
const STEP_RULES: readonly (readonly [RegExp, StepId])[] = [
  [/connect|^tenant$/, 'connecting'],
  [/resource|association/, 'resourceAccounts'],
  [/autoattendant|holiday/, 'autoAttendants'],
  [/callqueue/, 'callQueues'],
  [/phone/, 'phoneNumbers'],
  [/user/, 'users'],
  [/civic|emergency|location/, 'emergencyLocations'],
  [/gateway|route|pstn|dial|calling/, 'directRouting'],
];

/** Each pattern captures a step or file name, and then what the marker says about it. */
const MARKERS: readonly (readonly [RegExp, (detail: string, name: string) => StepChange])[] = [
  [/^##STEP##(.+)/, () => ({ status: 'running' })],
  [/^##OK##([^#]+)##(\d+)/, (count, name) => ({ status: 'done', ...(isCounted(name) && { count: Number(count) }) })],
  [/^##ERR##([^#]+)##(.+)/, (error) => ({ status: 'error', error })],
];

/** Of a step's files, the one with what it is named for; the others tell more about the same things. */
function isCounted(file: string): boolean {
  const name = bareName(file);
  return name === 'gateways' || STEP_IDS.some((id) => id === name);
}

function bareName(file: string): string {
  return file.replace('.json', '');
}

/** The step of the progress list that a script step or a collector file belongs to. */
export function mapStep(name: string): StepId | undefined {
  const words = bareName(name).toLowerCase();
  return STEP_RULES.find(([pattern]) => pattern.test(words))?.[1];
}

/** What a line of the collection script means for the progress list; most lines mean nothing. */
export function readStepMarker(line: string): StepMarker | undefined {
  for (const [pattern, changeOf] of MARKERS) {
    const [, name = '', detail = ''] = pattern.exec(line) ?? [];
    const step = mapStep(name);
    if (step) return { step, change: changeOf(detail, name) };
  }
  return undefined;
}
