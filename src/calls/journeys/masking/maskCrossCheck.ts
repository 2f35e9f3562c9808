import { maskEmail } from '../../../markup/masking';
import type { Snapshot } from '../../../snapshot/record';
import { configIndex, lookup } from '../configIndex';
import { NAMELESS_EXITS } from '../explanation/configuredTargets';
import type { ConfigCrossCheck, ConfigSignal } from '../explanation/crossCheck';
import { maskSomebody } from './textRules';

/** "Operator" is the exit to whoever is the attendant's operator. */
const NOBODY: ReadonlySet<string> = new Set(['Operator', ...NAMELESS_EXITS]);

/** Attendants and queues keep their names. Any other exit leads to a person or an outside number. */
export function maskCrossCheck(check: ConfigCrossCheck, snapshot: Snapshot | undefined, on: boolean): ConfigCrossCheck {
  if (!on) return check;
  const config = configIndex(snapshot);
  const maskExit = (to: string) => (NOBODY.has(to) || lookup(config, to) ? maskEmail(to) : maskSomebody(to));
  return {
    signals: check.signals.map(maskSignal),
    hints: check.hints.map((hint) => ({ ...hint, from: maskEmail(hint.from), to: maskExit(hint.to) })),
  };
}

/** It names an application without a name by the address of its account. */
function maskSignal(signal: ConfigSignal): ConfigSignal {
  const args = Object.entries(signal.args).map(([name, value]) => [
    name,
    typeof value === 'string' ? maskEmail(value) : value,
  ]);
  return { ...signal, args: Object.fromEntries(args) };
}
