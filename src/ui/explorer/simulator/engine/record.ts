import type { Lang } from '../../../../core/languages';
import type { CallTarget } from '../../../../models/refs';

/** A resource account as something to dial. */
export interface EntryPoint {
  /** Its phone number, else its UPN. */
  readonly id: string;
  readonly label: string;
  readonly sub: string;
  readonly target?: CallTarget;
  /** What becomes of the call when there is no target. */
  readonly end?: SimStep;
}

export interface SimInput {
  /** The id or label of an entry point. */
  readonly entry: string;
  readonly at: Date;
  /** In the order of pressing; each menu that asks for a key takes the next one. */
  readonly keys: readonly string[];
  readonly lang?: Lang;
  /** Without it a call ends at the first queue that has agents, with both of its outcomes. */
  readonly assume?: { readonly agentsAvailable: boolean };
}

export interface SimResult {
  readonly steps: readonly SimStep[];
  /** What had to be taken for granted where the configuration does not decide. */
  readonly assumptions: readonly string[];
}

export type SimStepKind =
  'entry' | 'time' | 'holiday' | 'hours' | 'flow' | 'menu' | 'queue' | 'rule' | 'end' | 'assumption' | 'warning';

export interface SimStep {
  readonly kind: SimStepKind;
  readonly title: string;
  readonly detail?: string;
  /** The reference of the attendant or queue at which the step happens. */
  readonly nodeId?: string;
  /** On a menu that waits for a key. */
  readonly options?: readonly SimOption[];
}

export interface SimOption {
  readonly key: string;
  readonly label: string;
}
