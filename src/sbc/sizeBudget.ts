// A small file can describe a huge import: 50,000 columns over 50,000 empty rows take less than a megabyte. The
// stages count what they are about to build, and give up before memory runs out.

/** In characters of JSON, and below the longest text that JavaScript can hold. */
const LARGEST_IMPORT = 400_000_000;
/** Reading a row's line, or a column of its own, takes about as much memory as this many records. */
export const HEAVY = 10;
/** What a field, a parameter or a finding takes apart from its texts. */
const RECORD_SIZE = 80;

export interface SizeBudget {
  /** Counts records, and the names that the import repeats in them. Throws once the import has grown too large. */
  spend(records: number, name?: string, otherName?: string): void;
}

export function sizeBudget(): SizeBudget {
  let left = LARGEST_IMPORT;
  return {
    spend(records, name = '', otherName = '') {
      left -= records * (RECORD_SIZE + name.length + otherName.length);
      if (left < 0) throw new RangeError('The configuration is too large to import.');
    },
  };
}
