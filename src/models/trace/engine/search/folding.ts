import { stripAccents } from '../../../../core/text';
import { digitsOf } from '../../../phoneNumbers';

/** The form in which texts are matched: case and accents never matter. */
export function fold(text?: string | null): string {
  return stripAccents((text ?? '').toLowerCase());
}

export function digits(text?: string | null): string {
  return digitsOf(text ?? '');
}
