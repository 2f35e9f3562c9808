/*
 * Words the outcome of health checks in three languages, as fixed labels and as functions of a
 * count. The functions choose between singular and plural through `plural`, or through `pluralFr`
 * in the French block. Only the Dutch block spells out parameter types; the other two leave them
 * to be inferred through `defineMessages`.
 */
import { defineMessages, plural, pluralFr } from '../../../../core/messages/table';

/** The health views. A `…Lower` follows a count in a tally. */
export const healthViewMessages = defineMessages({
  nl: {
    pass: 'In orde',
    warn: 'Let op',
    fail: 'Actie nodig',
    unknown: 'Niet beoordeeld',
    // Dutch has one form here for every count. The parameter is there so that all four tally words
    // are called alike; French does need it.
    passLower: (_count: number): string => 'in orde',
    warnLower: (count: number) => plural(count, 'waarschuwing', 'waarschuwingen'),
    failLower: (count: number) => plural(count, 'actie nodig', 'acties nodig'),
    unknownLower: (_count: number): string => 'niet beoordeeld',
    // Coverage 8 of total 10 gives "op basis van 8 van 10 controles"; 10 of 10 drops the second
    // number and gives "op basis van 10 controles". The noun follows the total, not the coverage.
    caption: (word: string, coverage: number, total: number) =>
      `${word} · op basis van ${coverage}${coverage === total ? '' : ` van ${total}`} ${plural(total, 'controle', 'controles')}`,
    noneAssessed: 'Geen controles beoordeeld',
    // The count comes in as text, so the caller decides how the number is formatted.
    more: (count: string) => `… en ${count} meer`,
    recommended: 'Aanbevolen:',
  },
  fr: {
    pass: 'Conforme',
    warn: 'Attention',
    fail: 'Action requise',
    unknown: 'Non évalué',
    // The adjective agrees with the count in French, so this entry varies where Dutch and English
    // keep one form.
    passLower: (count) => pluralFr(count, 'conforme', 'conformes'),
    warnLower: (count) => pluralFr(count, 'avertissement', 'avertissements'),
    failLower: (count) => pluralFr(count, 'action requise', 'actions requises'),
    unknownLower: (count) => pluralFr(count, 'non évalué', 'non évalués'),
    caption: (word, coverage, total) =>
      `${word} · sur la base de ${coverage}${coverage === total ? '' : ` sur ${total}`} ${pluralFr(total, 'contrôle', 'contrôles')}`,
    noneAssessed: 'Aucun contrôle évalué',
    more: (count) => `… et ${count} de plus`,
    recommended: 'Recommandé :',
  },
  en: {
    pass: 'Passed',
    warn: 'Warning',
    fail: 'Action needed',
    unknown: 'Not assessed',
    passLower: (_count) => 'passed',
    warnLower: (count) => plural(count, 'warning', 'warnings'),
    failLower: (count) => plural(count, 'action needed', 'actions needed'),
    unknownLower: (_count) => 'not assessed',
    caption: (word, coverage, total) =>
      `${word} · based on ${coverage}${coverage === total ? '' : ` of ${total}`} ${plural(total, 'check', 'checks')}`,
    noneAssessed: 'No checks assessed',
    more: (count) => `… and ${count} more`,
    recommended: 'Recommended:',
  },
});
