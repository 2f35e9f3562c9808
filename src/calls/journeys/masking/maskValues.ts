/*
 * Masks the raw cells of a source row by column, using a table that ties groups of fields to a
 * rule. The result is a copy, and columns outside the table pass through unchanged.
 */
import { maskEmail } from '../../../markup/masking';
import type { RecordValues } from '../../dataset/record';
import type { CallField } from '../../sources/fields';
import { maskPerson, maskPhone, maskUsername } from './textRules';

export const PHONE_FIELDS = ['callerNumber', 'calleeNumber', 'pstnCallerId', 'pstnDestinationNumber'] as const;
export const PERSON_FIELDS = ['userDisplayName'] as const;
export const UPN_FIELDS = ['userUpn', 'aaResourceAccount', 'cqResourceAccount'] as const;

/**
 * A new column with personal data must be added here, or it will be shown in clear.
 */
const RULES: readonly (readonly [fields: readonly CallField[], rule: (text: string) => string])[] = [
  [PHONE_FIELDS, maskPhone],
  [PERSON_FIELDS, maskPerson],
  [UPN_FIELDS, maskEmail],
  [['agentUsername'], maskUsername],
  [['userObjectId'], () => '•'],
];

/** Masks the raw values of a source row. */
export function maskValues(values: RecordValues, on: boolean): RecordValues {
  if (!on) return values;
  const masked = { ...values };
  for (const [fields, rule] of RULES) {
    for (const field of fields) {
      const text = values[field];
      // Empty and absent cells are skipped, so masking adds no keys to the row.
      if (text) masked[field] = rule(text);
    }
  }
  return masked;
}
