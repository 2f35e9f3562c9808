/*
 * Holds the health texts in three languages with the same keys in each. Fixed labels are plain
 * strings, while texts that name a collector or a menu key are functions that fill in their
 * arguments. The logic block takes these keys over one by one, so a renamed key must change there
 * too.
 */
import { defineMessages } from '../table';

/** The words around the health rules: their categories, their items and the score. */
export const healthMessages = defineMessages({
  nl: {
    categories: {
      routing: 'Belroutering',
      licensing: 'Licenties',
      emergency: 'Noodoproepen',
      numbers: 'Nummerplan',
      directRouting: 'Direct Routing',
      hygiene: 'Configuratiehygiëne',
    },
    // The verb is plural, so the collector's name must be a plural too. Parameter types stand only
    // in this Dutch block; the other languages have theirs inferred.
    notAssessed: (collector: string, error: string) =>
      `Niet beoordeeld: ${collector} konden niet opgehaald worden (${error})`,
    licenceUnknown: 'Niet beoordeeld: van minstens één resource account is de licentie niet bekend',
    // For example, "Onthaal: toets 1 → Verkoop".
    brokenRefItem: (attendant: string, key: string, destination: string) =>
      `${attendant}: toets ${key} → ${destination}`,
    score: {
      none: 'Niet beoordeeld',
      excellent: 'Uitstekend',
      good: 'Goed',
      attention: 'Aandacht nodig',
      critical: 'Kritiek',
    },
  },
  fr: {
    categories: {
      routing: 'Routage des appels',
      licensing: 'Licences',
      emergency: "Appels d'urgence",
      numbers: 'Plan de numérotation',
      directRouting: 'Routage direct',
      hygiene: 'Hygiène de configuration',
    },
    // The article is already in the sentence, so the collector's name must come without one.
    notAssessed: (collector, error) => `Non évalué : impossible de récupérer les ${collector} (${error})`,
    licenceUnknown: "Non évalué : la licence d'au moins un compte de ressources n'est pas connue",
    // French sets a space before the colon, so the parts cannot be joined the same way for every
    // language.
    brokenRefItem: (attendant, key, destination) => `${attendant} : touche ${key} → ${destination}`,
    score: {
      none: 'Non évalué',
      excellent: 'Excellent',
      good: 'Bon',
      attention: 'Attention requise',
      critical: 'Critique',
    },
  },
  en: {
    categories: {
      routing: 'Call routing',
      licensing: 'Licensing',
      emergency: 'Emergency calling',
      numbers: 'Number plan',
      directRouting: 'Direct Routing',
      hygiene: 'Configuration hygiene',
    },
    // The error goes in as it is given, so any translation of it has to happen before the call.
    notAssessed: (collector, error) => `Not assessed: ${collector} could not be collected (${error})`,
    licenceUnknown: 'Not assessed: the licence of at least one resource account is not known',
    // For example, "Reception: key 1 → Sales".
    brokenRefItem: (attendant, key, destination) => `${attendant}: key ${key} → ${destination}`,
    score: {
      none: 'Not assessed',
      excellent: 'Excellent',
      good: 'Good',
      attention: 'Needs attention',
      critical: 'Critical',
    },
  },
});
