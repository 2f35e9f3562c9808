/*
 * Draws the 600 staff members of the large tenant from two name lists. The generator is passed in
 * and used twice per member, first name before last, so the order and length of the lists affect
 * who is drawn.
 */
import { stripAccents } from '../../../core/text';
import { draw } from './random';
import { SITES } from './sites';

export const FIRST: readonly string[] = [
  'An',
  'Bart',
  'Charlotte',
  'Dries',
  'Els',
  'Femke',
  'Geert',
  'Hanne',
  'Ilse',
  'Jan',
  'Katrien',
  'Lars',
  'Lotte',
  'Maarten',
  'Nathalie',
  'Olivier',
  'Pieter',
  'Robbe',
  'Sofie',
  'Stijn',
  'Thomas',
  'Tine',
  'Veerle',
  'Wim',
  'Wout',
  'Yasmine',
  'Zoë',
  'Karim',
  'Liesbeth',
  'Mathieu',
];

export const LAST: readonly string[] = [
  'Peeters',
  'Janssens',
  'Maes',
  'Jacobs',
  'Mertens',
  'Willems',
  'Claes',
  'Goossens',
  'Wouters',
  'De Smet',
  'Dubois',
  'Lambert',
  'Vermeulen',
  'Pauwels',
  'Hermans',
  'Aerts',
  'Michiels',
  'Martens',
  'Van Damme',
  'Coppens',
];

const STAFF_SIZE = 600;
const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ';

export interface StaffMember {
  readonly objectId: string;
  readonly displayName: string;
  readonly userPrincipalName: string;
  readonly site: number;
  /** The last digits of the member's number and extension. */
  readonly tail: number;
}

/**
 * Accents go first, or the ë in Zoë De Smet would turn into a dot: zo.de.smet instead of
 * zoe.de.smet.
 */
export function principalName(name: string, domain: string): string {
  return `${stripAccents(name.toLowerCase()).replace(/[^a-z0-9]+/g, '.')}@${domain}`;
}

/** The members are dealt to the sites in turn. */
export function drawStaff(rand: () => number, domain: string): StaffMember[] {
  // The lists allow 600 pairs, but pairs are drawn with repeats, so names that are in use must be
  // remembered.
  const taken = new Set<string>();
  return Array.from({ length: STAFF_SIZE }, (_, index) => {
    const displayName = freeName(`${draw(rand, FIRST)} ${draw(rand, LAST)}`, index, taken);
    taken.add(displayName);
    return {
      objectId: `user-${index + 1}`,
      displayName,
      userPrincipalName: principalName(displayName, domain),
      site: index % SITES.length,
      tail: 100 + Math.floor(index / SITES.length),
    };
  });
}

/** A namesake gets an initial. */
function freeName(name: string, index: number, taken: ReadonlySet<string>): string {
  let candidate = name;
  for (let attempt = 0; taken.has(candidate); attempt++) {
    // Index 27 tries B first, then C. After 26 failed letters the attempt number is added, as in
    // B26, so the search goes on to new names.
    const letter = LETTERS.charAt((index + attempt) % LETTERS.length);
    candidate = `${name} ${letter}${attempt >= LETTERS.length ? attempt : ''}.`;
  }
  return candidate;
}
