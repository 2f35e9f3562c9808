/*
 * Walks a call through one attendant: it converts the instant to the attendant's own wall clock,
 * lets that choose a flow, and takes an option from the flow's menu. Steps are added in that same
 * order, as the call would meet them. The result steers the outer walk: a target means another
 * visit, the waiting marker an open menu, and undefined a call that ends here.
 */
import { type Lang, localeOf } from '../../../../core/languages';
import type { LogicTexts } from '../../../../core/messages/logic';
import { optionAction, optionTarget, targetResolver } from '../../../../models/circuit/targets';
import { attendantRef, type CallTarget } from '../../../../models/refs';
import { hhmm } from '../../../../models/schedule/timeOfDay';
import { asUtcDate, ianaZone, minuteOfDay, type WallClock, wallClock } from '../../../../models/schedule/wallClock';
import { directorySearchOf } from '../../../../snapshot/callFlows';
import type { AutoAttendant, CallFlow, MenuOption, Snapshot } from '../../../../snapshot/record';
import { describe, keyLabel, lastStep } from './menuOption';
import { periodAt } from './period';
import type { SimStep } from './record';

/** The call stands at a menu, and no key is left to press. */
export const WAITING = 'waiting';

type AddStep = (step: SimStep) => void;

/** One visit: adds its steps, takes a key from the front of `keys` if it asks for one, and answers where the call goes. */
export function walkAttendant(
  snapshot: Snapshot,
  attendant: AutoAttendant,
  instant: Date,
  keys: string[],
  steps: SimStep[],
  assumptions: string[],
  lang: Lang,
  texts: LogicTexts,
): CallTarget | typeof WAITING | undefined {
  const { sim } = texts;
  // Stamps each step of this visit with the attendant's reference, so that it can be traced to its
  // node.
  const add: AddStep = (step) => steps.push({ ...step, nodeId: attendantRef(attendant.identity) });

  const { clock, zoneText, resolved } = wallClock(instant, ianaZone(attendant.timeZone), lang);
  // The walk goes on with the clock it was given; the doubt is only recorded.
  if (!resolved) assumptions.push(sim.tzUnresolved(attendant.timeZone ?? '', attendant.name));
  add({ kind: 'time', title: sim.aaTitle(attendant.name), detail: sim.evaluatedAt(clockText(clock, lang), zoneText) });

  const { step, flow, flowName } = periodAt(attendant, clock, lang);
  add(step);
  if (!flow) {
    add({ kind: 'end', title: sim.noFlow, detail: sim.noFlowDetail });
    return undefined;
  }
  add({ kind: 'flow', title: sim.flowTitle(flowName), detail: spokenText(flow, texts) });

  const option = choose(flow, keys, add, texts);
  if (!option || option === WAITING) return option;
  if (keyLabel(option) === 'auto') {
    // A transfer to the operator counts as connecting too; only hanging up and an announcement get
    // the plain title.
    const connects = !['disconnect', 'announcement'].includes(optionAction(option));
    add({ kind: 'menu', title: connects ? sim.autoTransfer : texts.flow.auto, detail: describe(option, texts) });
  }
  // Without a target there is no next visit to tell the rest, so the closing step has to be added
  // here.
  const target = optionTarget(option, attendant, targetResolver(snapshot));
  if (!target) add(lastStep(snapshot, attendant, option, texts));
  return target;
}

function clockText(clock: WallClock, lang: Lang): string {
  // The clock's local fields are held as if they were UTC, so formatting in another zone could
  // shift the date and weekday.
  const format = { weekday: 'long', day: 'numeric', month: 'short', timeZone: 'UTC' } as const;
  return `${asUtcDate(clock).toLocaleDateString(localeOf(lang), format)} ${hhmm(minuteOfDay(clock))}`;
}

function spokenText({ greeting, menuPrompt }: CallFlow, { sim }: LogicTexts): string | undefined {
  const spoken = [greeting && sim.greeting(greeting), menuPrompt && sim.menuPrompt(menuPrompt)];
  return spoken.filter(Boolean).join(' · ') || undefined;
}

/** The option by which the call leaves the menu; nothing when it ends there. */
function choose(
  flow: CallFlow,
  keys: string[],
  add: AddStep,
  texts: LogicTexts,
): MenuOption | typeof WAITING | undefined {
  const { sim } = texts;
  const menu = flow.menuOptions;
  const search = directorySearchOf(flow);
  const directory = search && `${texts.flow.directorySub[search]}.`;
  const [first] = menu;
  if (!first) {
    add(
      search
        ? { kind: 'menu', title: texts.flow.directory[search], detail: directory }
        : { kind: 'end', title: sim.noOptions, detail: sim.noOptionsDetail },
    );
    return undefined;
  }
  // A lone automatic option consumes no key, so the keys remain for the next menu. Among several
  // options even an automatic one has to be picked, by the key auto.
  if (menu.length === 1 && keyLabel(first) === 'auto') return first;

  const key = keys.shift();
  if (key === undefined) {
    const options = menu.map((option) => ({ key: keyLabel(option), label: describe(option, texts) }));
    add({ kind: 'menu', title: sim.menu, detail: [sim.menuDetail, directory].filter(Boolean).join(' '), options });
    return WAITING;
  }
  // With duplicate keys the first option wins. A key that is not found ends the call, and the keys
  // after it stay unread.
  const chosen = menu.find((option) => keyLabel(option) === key);
  if (chosen) add({ kind: 'menu', title: sim.key(key), detail: describe(chosen, texts) });
  else add({ kind: 'warning', title: sim.keyMissing(key), detail: sim.keyMissingDetail });
  return chosen;
}
