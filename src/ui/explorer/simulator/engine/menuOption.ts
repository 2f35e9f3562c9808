/*
 * Puts a menu option into words: `describe` gives the short text for the choice itself, and
 * `lastStep` the closing step of a call that the option takes out of the menus. Both branch on the
 * same `optionAction`. Transfers, and an operator found by `lostOperator`, share `transferStep`,
 * which picks the text by the kind of end that the target resolver reports.
 */
import type { LogicTexts } from '../../../../core/messages/logic';
import { assertNever } from '../../../../core/values';
import { lostOperator, optionAction, targetResolver } from '../../../../models/circuit/targets';
import { codeText } from '../../../../snapshot/codeText';
import type { AutoAttendant, MenuOption, Snapshot } from '../../../../snapshot/record';
import { operatorText, optionTargetText, readableTarget } from '../../../../snapshot/targetText';
import type { SimStep } from './record';

export { keyOf as keyLabel } from '../../../../models/schedule/menuKeys';

/** What choosing the option does, in a few words. */
export function describe(option: MenuOption, texts: LogicTexts): string {
  const { sim } = texts;
  const { destination = '', destinationType, destinationKind } = option;
  // Built for every action, though just the transfer uses it, so it has to cope with an option
  // that has no destination.
  const target = sim.toTarget(destination ? optionTargetText(destination, destinationType, texts) : sim.unknown);
  // All the texts are made before one is picked by the action. A transfer adds its kind in
  // brackets when one is stored.
  return {
    disconnect: sim.hangUp,
    operator: sim.toOperator,
    announcement: sim.announcementOf(destination),
    transfer: destinationKind ? `${target} (${codeText(destinationKind, texts)})` : target,
  }[optionAction(option)];
}

/** How the call ends when the option leads to no attendant or queue. */
export function lastStep(snapshot: Snapshot, attendant: AutoAttendant, option: MenuOption, texts: LogicTexts): SimStep {
  const { sim } = texts;
  const operator = operatorText(attendant, texts);
  // Looked up for every option, but used by the operator action alone.
  const lostOne = lostOperator(attendant, targetResolver(snapshot));
  const action = optionAction(option);
  switch (action) {
    case 'disconnect':
      return { kind: 'end', title: sim.callEnded, detail: sim.aaHangsUp };
    case 'operator':
      // This operator is treated as a transfer, so its step can be a warning or a dead end and not
      // just "to operator".
      if (lostOne) return transferStep(snapshot, lostOne, texts);
      // Without a text for the operator the title stays the same, and the detail says that there
      // is none.
      return { kind: 'end', title: sim.toOperator, detail: operator ? sim.operatorDetail(operator) : sim.noOperator };
    case 'announcement':
      // A missing destination becomes an empty text, so that the detail can still be built.
      return { kind: 'end', title: sim.announcement, detail: sim.announcementDetail(option.destination ?? '') };
    case 'transfer':
      return transferStep(snapshot, option, texts);
    default:
      return assertNever(action);
  }
}

/**
 * Takes a partial option because an operator has no key or other menu fields.
 */
function transferStep(snapshot: Snapshot, option: Partial<MenuOption>, texts: LogicTexts): SimStep {
  const { destination = '', destinationType, destinationKind } = option;
  const { sim, graph } = texts;
  // Can be empty, hence the fallback texts in several cases below.
  const name = readableTarget(destination);
  const kind = targetResolver(snapshot).endOf(option);
  switch (kind) {
    case 'uncollected':
      // Where the call goes was not collected, so this is a warning and not a known end.
      return { kind: 'warning', title: sim.toTarget(name || texts.unknownDestination), detail: graph.notCollected };
    case 'unlinked':
      return { kind: 'end', title: sim.deadEnd, detail: sim.deadEndDetail };
    case 'external':
      return { kind: 'end', title: sim.external(name), detail: sim.externalDetail };
    case 'voicemail':
      // Without a readable name the general text for a shared voicemail is the title.
      return { kind: 'end', title: name ? sim.voicemailTo(name) : graph.sharedVoicemail, detail: sim.voicemailDetail };
    case 'unknown':
      // Shows the destination as stored and not its readable form, so that it can be looked up.
      return { kind: 'warning', title: sim.unknownDest, detail: sim.unknownDestDetail(destination) };
    case 'user': {
      // A stored kind comes first. Without one, the type `User` is put in the stored Dutch word,
      // which `codeText` then puts into the chosen language; any other type is reported as
      // unknown.
      const stored = destinationKind ?? (destinationType === 'User' ? 'Gebruiker' : undefined);
      const detail = sim.userOrExternal(stored ? codeText(stored, texts) : sim.typeUnknown);
      return { kind: 'end', title: sim.toTarget(name || sim.unknown), detail };
    }
    default:
      // A new kind of end without a case here fails to compile.
      return assertNever(kind);
  }
}
