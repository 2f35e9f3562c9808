/*
 * Supplies the Dutch, French and English texts for a list of callers to ring back: its title, a
 * note on who qualifies, a line for when there is nobody, and a sentence that counts who was left
 * out and why.
 */
import { defineMessages, plural, pluralFr } from '../../../../core/messages/table';

export const callbackMessages = defineMessages({
  nl: {
    callbacks: {
      title: 'Terugbelkandidaten',
      note: 'Onbeantwoord, volledig en niet-gemaskeerd nummer, geen later contact in deze data. Hetzelfde nummer is niet altijd dezelfde persoon.',
      none: 'Geen betrouwbare terugbelkandidaten.',
      // Only the Dutch version spells out the argument type; the French and English ones take the
      // same four names without it, so a renamed count must change in all three. Each count is
      // used twice, once printed and once to choose the noun form. Zero counts are printed too,
      // since no part is conditional.
      excluded: ({
        masked,
        unknownCaller,
        notNumber,
        contactedLater,
      }: Record<'masked' | 'unknownCaller' | 'notNumber' | 'contactedLater', number>) =>
        `Niet meegeteld: ${masked} ${plural(masked, 'gemaskeerd nummer', 'gemaskeerde nummers')}, ${unknownCaller} ${plural(unknownCaller, 'onbekende beller', 'onbekende bellers')}, ${notNumber} ${plural(notNumber, 'onvolledig nummer', 'onvolledige nummers')}, ${contactedLater} ${plural(contactedLater, 'later contact', 'latere contacten')}.`,
    },
  },
  fr: {
    callbacks: {
      title: 'Candidats au rappel',
      note: "Sans réponse, numéro complet et non masqué, aucun contact ultérieur dans ces données. Un même numéro n'est pas toujours la même personne.",
      none: 'Aucun candidat fiable au rappel.',
      // French picks its noun forms with pluralFr instead of plural, so a part copied from another
      // language needs that call changed too.
      excluded: ({ masked, unknownCaller, notNumber, contactedLater }) =>
        `Non retenus : ${masked} ${pluralFr(masked, 'numéro masqué', 'numéros masqués')}, ${unknownCaller} ${pluralFr(unknownCaller, 'appelant inconnu', 'appelants inconnus')}, ${notNumber} ${pluralFr(notNumber, 'numéro incomplet', 'numéros incomplets')}, ${contactedLater} ${pluralFr(contactedLater, 'contact ultérieur', 'contacts ultérieurs')}.`,
    },
  },
  en: {
    callbacks: {
      title: 'Callback candidates',
      note: 'Unanswered, complete unmasked number, no later contact in this data. The same number is not always the same person.',
      none: 'No reliable callback candidates.',
      // With masked 2 and contactedLater 3 the sentence starts with “Left out: 2 masked numbers”
      // and ends with “3 later contacts.”
      excluded: ({ masked, unknownCaller, notNumber, contactedLater }) =>
        `Left out: ${masked} ${plural(masked, 'masked number', 'masked numbers')}, ${unknownCaller} ${plural(unknownCaller, 'unknown caller', 'unknown callers')}, ${notNumber} ${plural(notNumber, 'incomplete number', 'incomplete numbers')}, ${contactedLater} ${plural(contactedLater, 'later contact', 'later contacts')}.`,
    },
  },
});
