import { itemAt } from './random';

/** Each prefix starts with the city's area code. */
export const SITES: readonly { readonly name: string; readonly prefix: string; readonly postalCode: string }[] = [
  { name: 'Gent', prefix: '92470', postalCode: '9000' },
  { name: 'Brugge', prefix: '50471', postalCode: '8000' },
  { name: 'Kortrijk', prefix: '56382', postalCode: '8500' },
  { name: 'Aalst', prefix: '53764', postalCode: '9300' },
  { name: 'Leuven', prefix: '16293', postalCode: '3000' },
  { name: 'Hasselt', prefix: '11358', postalCode: '3500' },
];

export function siteName(site: number): string {
  return itemAt(SITES, site).name;
}

/** A telephone number in the block of a site. */
export function num(site: number, tail: number): string {
  return `+32${itemAt(SITES, site).prefix}${String(tail).padStart(3, '0')}`;
}
