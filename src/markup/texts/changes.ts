/*
 * Holds the wording for two views of the same differences, the report's chapter under `changes`
 * and the separate page under `diffPage`, in Dutch, French and English. Fixed words are strings;
 * texts that depend on a name or count are functions, so each language sets its own word order and
 * plural. The Dutch table spells out the parameter types and the other two leave them to
 * `defineMessages`. Heading lists keep one column order across the languages: three entries for
 * the chapter, four for the page.
 */
import { defineMessages, plural, pluralFr } from '../../core/messages/table';

/** The report's chapter of changes, and the comparison page that stands alone. */
export const changeMessages = defineMessages({
  nl: {
    changes: {
      kinds: { added: 'Toegevoegd', removed: 'Verwijderd', changed: 'Gewijzigd' },
      title: 'Wijzigingen sinds de vorige export',
      desc: (from: string, to: string) =>
        `Inhoudelijke vergelijking van ${from} met ${to}: objecten worden herkend aan hun vaste identiteit, verschillen in volgorde tellen niet mee.`,
      notCompared: 'Niet vergeleken',
      missingNote: 'Gegevens die ontbreken door een mislukte collector tellen niet als verwijdering.',
      noDiff: 'Geen verschillen',
      noDiffBody: 'De vergeleken instellingen zijn gelijk.',
      headers: ['Wijziging', 'Object', 'Details (voor → na)'],
      // The count arrives as a string, ready to print, and the same string picks the noun, so it
      // must be a form that `plural` can read.
      more: (count: string) => `… en nog ${count} ${plural(count, 'wijziging', 'wijzigingen')} in deze sectie.`,
    },
    diffPage: {
      title: (customer: string) => `Vergelijking — ${customer}`,
      kicker: 'Vergelijking van twee momentopnames',
      // Gives the noun without the number; whoever shows it has to print the count next to it.
      changes: (count: number) => plural(count, 'wijziging', 'wijzigingen'),
      kinds: { added: 'Nieuw', changed: 'Gewijzigd', removed: 'Verwijderd' },
      pills: {
        // Dutch uses one word for any count. The parameter stays because French inflects here, and
        // the `string` return type leaves room for its two forms.
        added: (_count: number): string => 'nieuw',
        changed: (_count: number): string => 'gewijzigd',
        removed: (_count: number): string => 'verwijderd',
      },
      headers: ['Wijziging', 'Sectie', 'Item', 'Details'],
      empty: 'Geen verschillen gevonden in de vergeleken instellingen.',
    },
  },
  fr: {
    changes: {
      kinds: { added: 'Ajouté', removed: 'Supprimé', changed: 'Modifié' },
      title: "Modifications depuis l'export précédent",
      // Both values follow "du", so they must read well after it, as a date does. The no-break
      // space keeps the colon on the line of the word before it.
      desc: (from, to) =>
        `Comparaison sémantique de l'export du ${from} avec celui du ${to}\u00a0: les objets sont reconnus à leur identité stable, les différences d'ordre ne comptent pas.`,
      notCompared: 'Non comparé',
      missingNote: "Les données manquantes dues à l'échec d'un collecteur ne comptent pas comme une suppression.",
      noDiff: 'Aucune différence',
      noDiffBody: 'Les paramètres comparés sont identiques.',
      headers: ['Modification', 'Objet', 'Détails (avant → après)'],
      // "Autre" agrees with the noun, so the helper picks the whole phrase: "3 autres
      // modifications", not just the last word.
      more: (count) =>
        `… et ${count} ${pluralFr(count, 'autre modification', 'autres modifications')} dans cette section.`,
    },
    diffPage: {
      title: (customer) => `Comparaison — ${customer}`,
      kicker: 'Comparaison de deux instantanés',
      changes: (count) => pluralFr(count, 'modification', 'modifications'),
      kinds: { added: 'Nouveau', changed: 'Modifié', removed: 'Supprimé' },
      pills: {
        // The French pills do use their count: with 3 this gives "nouveaux", where Dutch and
        // English keep one form.
        added: (count) => pluralFr(count, 'nouveau', 'nouveaux'),
        changed: (count) => pluralFr(count, 'modifié', 'modifiés'),
        removed: (count) => pluralFr(count, 'supprimé', 'supprimés'),
      },
      headers: ['Modification', 'Section', 'Élément', 'Détails'],
      empty: 'Aucune différence trouvée dans les paramètres comparés.',
    },
  },
  en: {
    changes: {
      kinds: { added: 'Added', removed: 'Removed', changed: 'Changed' },
      title: 'Changes since the previous export',
      desc: (from, to) =>
        `Semantic comparison of ${from} with ${to}: objects are matched on stable identity, differences in order do not count.`,
      notCompared: 'Not compared',
      missingNote: 'Missing data caused by a failed collector does not count as a removal.',
      noDiff: 'No differences',
      noDiffBody: 'The compared settings are equal.',
      headers: ['Change', 'Object', 'Details (before → after)'],
      more: (count) => `… and ${count} more ${plural(count, 'change', 'changes')} in this section.`,
    },
    diffPage: {
      title: (customer) => `Comparison — ${customer}`,
      kicker: 'Comparison of two snapshots',
      changes: (count) => plural(count, 'change', 'changes'),
      kinds: { added: 'New', changed: 'Changed', removed: 'Removed' },
      pills: { added: (_count) => 'new', changed: (_count) => 'changed', removed: (_count) => 'removed' },
      headers: ['Change', 'Section', 'Item', 'Details'],
      empty: 'No differences found in the compared settings.',
    },
  },
});
