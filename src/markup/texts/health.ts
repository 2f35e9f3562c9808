/*
 * Words the health score, its coverage and the outcomes of the checks in three languages.
 * `severity` names an outcome on its own, while `severityLower` takes the count so that it can
 * agree with it. The formula is wording only: a change in how the score is computed needs the same
 * change in all three texts.
 */
import { defineMessages, plural, pluralFr } from '../../core/messages/table';

/** The score and the checks. A `severityLower` follows a count. */
export const healthMessages = defineMessages({
  nl: {
    health: 'Gezondheid',
    healthScore: 'Gezondheidsscore',
    scoreAria: (score: number) => `Score ${score} op 100`,
    // Below full coverage the text also tells how many checks were left out, as `total -
    // coverage`: (10, 12) reports 2 not assessed. At full coverage, as with (12, 12), only the
    // total is named.
    coverage: (coverage: number, total: number) =>
      coverage < total
        ? `Op basis van ${coverage} van ${total} controles — ${total - coverage} niet beoordeeld door ontbrekende gegevens.`
        : `Op basis van ${total} ${plural(total, 'controle', 'controles')}.`,
    severity: { fail: 'Actie nodig', warn: 'Waarschuwing', pass: 'OK', unknown: 'Niet beoordeeld' },
    severityLower: {
      fail: (count: number) => plural(count, 'actie nodig', 'acties nodig'),
      warn: (count: number) => plural(count, 'waarschuwing', 'waarschuwingen'),
      // Dutch keeps one form for every count; the parameter is there for French, which inflects
      // this word.
      pass: (_count: number): string => 'geslaagd',
      unknown: (_count: number): string => 'niet beoordeeld',
    },
    checks: {
      formula:
        'Score = (geslaagd + ½ × waarschuwingen) / beoordeelde controles. Controles die niet beoordeeld konden worden, tellen niet mee en gelden dus niet als “gezond”.',
      affected: 'Betrokken objecten',
      recommended: 'Aanbevolen:',
      // Takes a string that is ready to print. No noun follows, so no plural is chosen.
      more: (count: string) => `… en nog ${count}`,
    },
  },
  fr: {
    health: 'Santé',
    healthScore: 'Score de santé',
    scoreAria: (score) => `Score de ${score} sur 100`,
    // The noun agrees with the number just before it, `coverage` in the first text and `total` in
    // the second. The participle agrees with the remainder: (11, 12) gives "11 contrôles sur 12 —
    // 1 non évalué".
    coverage: (coverage, total) =>
      coverage < total
        ? `Sur la base de ${coverage} ${pluralFr(coverage, 'contrôle', 'contrôles')} sur ${total} — ${total - coverage} non ${pluralFr(total - coverage, 'évalué', 'évalués')} faute de données.`
        : `Sur la base de ${total} ${pluralFr(total, 'contrôle', 'contrôles')}.`,
    severity: { fail: 'Action requise', warn: 'Avertissement', pass: 'OK', unknown: 'Non évalué' },
    severityLower: {
      fail: (count) => pluralFr(count, 'action requise', 'actions requises'),
      warn: (count) => pluralFr(count, 'avertissement', 'avertissements'),
      // Agrees with the count, unlike the Dutch and English words: 1 gives "réussi", 5 gives
      // "réussis".
      pass: (count) => pluralFr(count, 'réussi', 'réussis'),
      unknown: (count) => pluralFr(count, 'non évalué', 'non évalués'),
    },
    checks: {
      formula:
        "Score = (réussis + ½ × avertissements) / contrôles évalués. Les contrôles qui n'ont pas pu être évalués ne comptent pas et ne sont donc pas «\u00a0sains\u00a0».",
      affected: 'Objets concernés',
      recommended: 'Recommandation\u00a0:',
      more: (count) => `… et ${count} de plus`,
    },
  },
  en: {
    health: 'Health',
    healthScore: 'Health score',
    scoreAria: (score) => `Score ${score} out of 100`,
    coverage: (coverage, total) =>
      coverage < total
        ? `Based on ${coverage} of ${total} checks — ${total - coverage} not assessed due to missing data.`
        : `Based on ${total} ${plural(total, 'check', 'checks')}.`,
    severity: { fail: 'Action needed', warn: 'Warning', pass: 'OK', unknown: 'Not assessed' },
    severityLower: {
      fail: (count) => plural(count, 'action needed', 'actions needed'),
      warn: (count) => plural(count, 'warning', 'warnings'),
      pass: (_count) => 'passed',
      unknown: (_count) => 'not assessed',
    },
    checks: {
      formula:
        'Score = (passed + ½ × warnings) / assessed checks. Checks that could not be assessed do not count and are therefore not “healthy”.',
      affected: 'Affected objects',
      recommended: 'Recommended:',
      more: (count) => `… and ${count} more`,
    },
  },
});
