/*
 * Supplies short shared labels, such as empty states, location filters and yes/no words, with
 * functions only where a section name or a count is filled in.
 */
import { defineMessages } from '../../core/messages/table';

/** The words of the blocks that every section uses. */
export const commonMessages = defineMessages({
  nl: {
    noData: 'Geen gegevens beschikbaar.',
    allLocations: 'Alle noodlocaties',
    noLocationOption: 'Geen noodlocatie',
    filterByLocation: 'Filteren op noodlocatie',
    newBadge: 'Nieuw',
    unavailable: (section: string) => `${section}: gegevens niet beschikbaar`,
    // The count stands in brackets after the word, so no plural choice is needed: 4 gives "Overige
    // (4)".
    others: (count: number) => `Overige (${count})`,
    yes: 'Ja',
    no: 'Nee',
    on: 'Aan',
    off: 'Uit',
  },
  fr: {
    noData: 'Aucune donnée disponible.',
    allLocations: "Tous les emplacements d'urgence",
    noLocationOption: "Sans emplacement d'urgence",
    filterByLocation: "Filtrer par emplacement d'urgence",
    newBadge: 'Nouveau',
    // French sets a space before the colon; the no-break form stops the colon from starting a new
    // line.
    unavailable: (section) => `${section}\u00a0: données non disponibles`,
    others: (count) => `Autres (${count})`,
    yes: 'Oui',
    no: 'Non',
    // Said of speech recognition only, which is feminine.
    on: 'Activée',
    off: 'Désactivée',
  },
  en: {
    noData: 'No data available.',
    allLocations: 'All emergency locations',
    noLocationOption: 'No emergency location',
    filterByLocation: 'Filter by emergency location',
    newBadge: 'New',
    unavailable: (section) => `${section}: data not available`,
    others: (count) => `Others (${count})`,
    yes: 'Yes',
    no: 'No',
    on: 'On',
    off: 'Off',
  },
});
