/*
 * Supplies the start page's banner and tile texts in three languages with the same keys. Texts
 * with figures are functions, and each language decides for itself which words follow the count,
 * so the blocks differ in more than vocabulary. Some arguments are numbers that select a word
 * form, others are finished pieces of text that are only inserted.
 */
import { defineMessages, plural, pluralFr } from '../../../../core/messages/table';

/** The banner and the figure tiles. `heroSummary`, `heroLatest` and a full stop make one sentence. */
export const figureMessages = defineMessages({
  nl: {
    heroEmpty: 'Maak je eerste klant aan en breng de volledige Teams Voice-omgeving in enkele minuten in kaart.',
    // Has no full stop, because `heroLatest` may follow: “3 klanten en 12 exports in beheer”.
    heroSummary: (customers: number, exports: number) =>
      `${customers} ${plural(customers, 'klant', 'klanten')} en ${exports} ${plural(exports, 'export', 'exports')} in beheer`,
    // The leading space and dash join it to the summary. `ago` must be a complete phrase in the
    // same language, since no block adds a word such as “geleden” or “ago”.
    heroLatest: (ago: string, name: string) => ` — de laatste ${ago} voor ${name}`,
    newExport: 'Nieuwe export',
    newCustomer: 'Nieuwe klant',
    moduleMissing: 'Teams-module ontbreekt',
    moduleChecking: 'Module controleren…',
    moduleName: 'MicrosoftTeams-module',
    tileCustomers: 'Klanten',
    // The verb follows the count too: “1 vraagt aandacht”, but “2 vragen aandacht”.
    tileCustomersSub: (favorites: number, attention: number) =>
      `${favorites} ${plural(favorites, 'favoriet', 'favorieten')} · ${attention} ${plural(attention, 'vraagt', 'vragen')} aandacht`,
    tileExports: 'Exports',
    tileExportsSub: (count: number) => `${count} in de laatste 4 weken`,
    tileUsers: 'Gebruikers met telefonie',
    tileNumbers: 'Nummergebruik',
    // Both figures come in as text, already formatted. The noun follows `total`, the number right
    // before it.
    tileNumbersSub: (used: string, total: string) =>
      `${used} van ${total} ${plural(total, 'nummer', 'nummers')} in gebruik`,
    sinceLast: 'sinds vorige export',
  },
  fr: {
    heroEmpty: "Créez votre premier client et cartographiez tout l'environnement Teams Voice en quelques minutes.",
    heroSummary: (customers, exports) =>
      `${customers} ${pluralFr(customers, 'client', 'clients')} et ${exports} ${pluralFr(exports, 'export', 'exports')} gérés`,
    heroLatest: (ago, name) => ` — le dernier ${ago} pour ${name}`,
    newExport: 'Nouvel export',
    newCustomer: 'Nouveau client',
    moduleMissing: 'Module Teams manquant',
    moduleChecking: 'Vérification du module…',
    moduleName: 'Module MicrosoftTeams',
    tileCustomers: 'Clients',
    // “à surveiller” has one form for every count, so `attention` needs no `pluralFr`.
    tileCustomersSub: (favorites, attention) =>
      `${favorites} ${pluralFr(favorites, 'favori', 'favoris')} · ${attention} à surveiller`,
    tileExports: 'Exports',
    tileExportsSub: (count) => `${count} ces 4 dernières semaines`,
    tileUsers: 'Utilisateurs avec téléphonie',
    tileNumbers: 'Utilisation des numéros',
    // Here the noun and participle stand beside `used` and agree with it, not with `total`: “1
    // numéro utilisé sur 500”.
    tileNumbersSub: (used, total) => `${used} ${pluralFr(used, 'numéro utilisé', 'numéros utilisés')} sur ${total}`,
    sinceLast: "depuis l'export précédent",
  },
  en: {
    heroEmpty: 'Create your first customer and map the complete Teams Voice environment in a few minutes.',
    heroSummary: (customers, exports) =>
      `${customers} ${plural(customers, 'customer', 'customers')} and ${exports} ${plural(exports, 'export', 'exports')} managed`,
    heroLatest: (ago, name) => ` — the latest ${ago} for ${name}`,
    newExport: 'New export',
    newCustomer: 'New customer',
    moduleMissing: 'Teams module missing',
    moduleChecking: 'Checking module…',
    moduleName: 'MicrosoftTeams module',
    tileCustomers: 'Customers',
    // The verb runs opposite to the noun in English: 1 “needs”, 2 “need”.
    tileCustomersSub: (favorites, attention) =>
      `${favorites} ${plural(favorites, 'favourite', 'favourites')} · ${attention} ${plural(attention, 'needs', 'need')} attention`,
    tileExports: 'Exports',
    tileExportsSub: (count) => `${count} in the last 4 weeks`,
    tileUsers: 'Voice-enabled users',
    tileNumbers: 'Number usage',
    tileNumbersSub: (used, total) => `${used} of ${total} ${plural(total, 'number', 'numbers')} in use`,
    sinceLast: 'since previous export',
  },
});
