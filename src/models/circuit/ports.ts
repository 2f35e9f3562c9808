/*
 * Turns the options of a menu into its ports, each a key with an optional hint. While masking is
 * on, `personCalled` first works out whether the option calls a person, and its answer selects the
 * way the hint is masked. An empty string and undefined therefore mean different things
 * throughout: a person without a known name, and no person found.
 */
import { indexBy, oncePer } from '../../core/collections';
import type { Lang } from '../../core/languages';
import { L } from '../../core/messages/logic';
import { isMasking, maskKeyLabel, maskMailbox } from '../../markup/masking';
import { operatorDestination } from '../../snapshot/callFlows';
import type { AutoAttendant, CallFlow, MenuOption, VoiceUser } from '../../snapshot/record';
import { userFinder } from '../../snapshot/resolution/queues';
import { readableTarget } from '../../snapshot/targetText';
import { DIALLABLE, lineNumber } from '../phoneNumbers';
import { keyOf, promptHints } from '../schedule/menuKeys';
import type { MenuPort } from './model';
import { optionAction, optionTarget, type TargetResolver } from './targets';

interface PortSource {
  readonly lang: Lang;
  readonly resolver: TargetResolver;
  readonly users: readonly VoiceUser[];
}

/** The keys of a menu, each with what it is for, as the prompt or else the voice command says it. */
export function portsOf(
  { menuPrompt, menuOptions }: CallFlow,
  attendant: AutoAttendant,
  source: PortSource,
): MenuPort[] {
  const hints = promptHints(menuPrompt);
  return menuOptions.map((option) => {
    const key = keyOf(option);
    if (key === 'auto') return { key, hint: L(source.lang).flow.auto };
    // The prompt goes before the voice command. An empty hint from the prompt is not replaced, and
    // leaves the key without one.
    const hint = hints.get(key) ?? option.voiceResponses[0];
    if (!hint || typeof hint !== 'string') return { key };
    const callee = isMasking() ? personCalled(option, attendant, source) : undefined;
    // Compares with undefined rather than testing for truth, because an empty callee still has to
    // go through `maskKeyLabel`.
    return { key, hint: callee === undefined ? maskMailbox(hint) : maskKeyLabel(hint, callee) };
  });
}

/** Who has an id, and who a number. */
const peopleOf = oncePer((users: readonly VoiceUser[]) => ({
  findById: userFinder(users),
  byNumber: indexBy(users, ({ lineUri, telephoneNumber }) => lineNumber(lineUri || telephoneNumber)),
}));

/** By name and mailbox; empty where only an id or an address is known, absent when the option calls no person. */
function personCalled(
  option: MenuOption,
  attendant: AutoAttendant,
  { resolver, users }: PortSource,
): string | undefined {
  const action = optionAction(option);
  if (action === 'disconnect' || action === 'announcement') return undefined;
  // An operator key is judged by the attendant's operator, as the option itself does not say who
  // that is.
  const callee = action === 'operator' ? operatorDestination(attendant) : option;
  const { destination, destinationId, destinationType = '' } = callee;
  const isOther = /endpoint|voicemail/i.test(destinationType) || optionTarget(option, attendant, resolver);
  if (!destination || isOther) return undefined;

  const { findById, byNumber } = peopleOf(users);
  // A number is settled here: if no user has it, the answer is undefined and the hint goes through
  // `maskMailbox`.
  if (DIALLABLE.test(destination)) return namesOf(byNumber.get(lineNumber(destination) ?? ''));
  // A destination that could not be resolved still counts as a person, so its label is masked as
  // one.
  if (!['user', 'unknown', 'uncollected'].includes(resolver.endOf(callee))) return undefined;
  if (destination.includes('@') || !readableTarget(destination)) return '';
  // Without a matching user the destination text itself serves as the name.
  return namesOf(findById(destinationId, '')) ?? destination;
}

function namesOf(user: VoiceUser | undefined): string | undefined {
  // Both forms are joined, as a name shortened in one may be whole in the other.
  return user && `${user.userPrincipalName.split('@')[0]} ${user.displayName}`;
}
