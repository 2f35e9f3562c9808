import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { importSbcConfig } from '../../src/sbc/importing/importConfig';
import type { SbcImport } from '../../src/sbc/record';

/**
 * "sbc01.ini" serves both gateways of the small sample tenant. Its flaws are meant: the recovery trunk listens on 5067,
 * one route leads to a group that is gone, and one profile is named in the wrong case.
 * "damaged.ini" has every finding that a file with content can have, and hostile names.
 */
export type SbcFixture = 'sbc01.ini' | 'damaged.ini';

/** Every secret in the fixtures holds this, and nothing else does. */
export const PLANTED_SECRET = 'hush';

const IMPORTED_AT = new Date('2025-05-12T09:00:00Z');

export function sbcFixturePath(name: SbcFixture = 'sbc01.ini'): string {
  return fileURLToPath(new URL(`../fixtures/sbc/${name}`, import.meta.url));
}

export function importedFixture(name: SbcFixture = 'sbc01.ini'): SbcImport {
  return importSbcConfig(readFileSync(sbcFixturePath(name)), name, IMPORTED_AT);
}

export function importedText(text: string, fileName = 'test.ini'): SbcImport {
  return importSbcConfig(new TextEncoder().encode(text), fileName, IMPORTED_AT);
}

/** A table as a device writes it, with its rows numbered from 0. It ends in a line break, so tables can be joined. */
export function iniTable(
  name: string,
  columns: readonly string[],
  rows: readonly (readonly (string | number)[])[],
): string {
  const written = (value: string | number) => (typeof value === 'string' ? `"${value}"` : value);
  return [
    `[ ${name} ]`,
    `FORMAT ${name}_Index = ${columns.map((column) => `${name}_${column}`).join(', ')};`,
    ...rows.map((row, index) => `${name} ${index} = ${row.map(written).join(', ')};`),
    `[ \\${name} ]\n`,
  ].join('\n');
}
