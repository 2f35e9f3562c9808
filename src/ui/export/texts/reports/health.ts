import { defineMessages } from '../../../../core/messages/table';

/** The health views. A `…Lower` follows a count in a tally. */
export const healthViewMessages = defineMessages({
  nl: {
    pass: 'In orde',
    warn: 'Let op',
    fail: 'Actie nodig',
    unknown: 'Niet beoordeeld',
    passLower: 'in orde',
    warnLower: 'let op',
    failLower: 'actie nodig',
    unknownLower: 'niet beoordeeld',
    caption: (word: string, coverage: number, total: number) =>
      `${word} · op basis van ${coverage}${coverage === total ? '' : ` van ${total}`} controles`,
    noneAssessed: 'Geen controles beoordeeld',
    more: (count: number) => `… en ${count} meer`,
    recommended: 'Aanbevolen:',
  },
  fr: {
    pass: 'Conforme',
    warn: 'Attention',
    fail: 'Action requise',
    unknown: 'Non évalué',
    passLower: 'conformes',
    warnLower: 'attention',
    failLower: 'action requise',
    unknownLower: 'non évalués',
    caption: (word, coverage, total) =>
      `${word} · sur la base de ${coverage}${coverage === total ? '' : ` sur ${total}`} contrôles`,
    noneAssessed: 'Aucun contrôle évalué',
    more: (count) => `… et ${count} de plus`,
    recommended: 'Recommandé :',
  },
  en: {
    pass: 'Passed',
    warn: 'Warning',
    fail: 'Action needed',
    unknown: 'Not assessed',
    passLower: 'passed',
    warnLower: 'warnings',
    failLower: 'action needed',
    unknownLower: 'not assessed',
    caption: (word, coverage, total) =>
      `${word} · based on ${coverage}${coverage === total ? '' : ` of ${total}`} checks`,
    noneAssessed: 'No checks assessed',
    more: (count) => `… and ${count} more`,
    recommended: 'Recommended:',
  },
});
