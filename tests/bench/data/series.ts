// What the generated tenants are numbered with.

const KIND = { user: 1, account: 2, attendant: 3, queue: 4, location: 5, address: 6 };

/**
 * Indexes run from 0 to count - 1; a count of 0 gives an empty list.
 */
export function times<Item>(count: number, make: (index: number) => Item): Item[] {
  return Array.from({ length: count }, (_, index) => make(index));
}

/**
 * The multiplier is odd, so different indexes below 2^32 scramble differently; the kind's digit
 * separates equal indexes.
 */
export function guid(kind: keyof typeof KIND, index: number): string {
  const scrambled = (Math.imul(index + 1, 0x9e3779b1) >>> 0).toString(16).padStart(8, '0');
  return `${scrambled}-7c1e-4b5a-9d3${KIND[kind]}-${index.toString(16).padStart(12, '0')}`;
}

export function line(index: number): string {
  return `+329${2_000_000 + index}`;
}
