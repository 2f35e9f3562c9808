import { defineMessages } from '../../../../core/messages/table';

export const callbackMessages = defineMessages({
  nl: {
    callbacks: {
      title: 'Terugbelkandidaten',
      note: 'Onbeantwoord, volledig en niet-gemaskeerd nummer, geen later contact in deze data. Hetzelfde nummer is niet altijd dezelfde persoon.',
      none: 'Geen betrouwbare terugbelkandidaten.',
      excluded: ({
        masked,
        unknownCaller,
        notNumber,
        contactedLater,
      }: Record<'masked' | 'unknownCaller' | 'notNumber' | 'contactedLater', number>) =>
        `Niet meegeteld: ${masked} gemaskeerd nummer, ${unknownCaller} beller onbekend, ${notNumber} geen volledig nummer, ${contactedLater} later contact.`,
    },
  },
  fr: {
    callbacks: {
      title: 'Candidats au rappel',
      note: "Sans réponse, numéro complet et non masqué, aucun contact ultérieur dans ces données. Un même numéro n'est pas toujours la même personne.",
      none: 'Aucun candidat fiable au rappel.',
      excluded: ({ masked, unknownCaller, notNumber, contactedLater }) =>
        `Non retenus : ${masked} numéro(s) masqué(s), ${unknownCaller} appelant(s) inconnu(s), ${notNumber} numéro(s) incomplet(s), ${contactedLater} contact(s) ultérieur(s).`,
    },
  },
  en: {
    callbacks: {
      title: 'Callback candidates',
      note: 'Unanswered, complete unmasked number, no later contact in this data. The same number is not always the same person.',
      none: 'No reliable callback candidates.',
      excluded: ({ masked, unknownCaller, notNumber, contactedLater }) =>
        `Left out: ${masked} masked number, ${unknownCaller} caller unknown, ${notNumber} not a complete number, ${contactedLater} later contact.`,
    },
  },
});
