/*
 * Hands the bytes of a CSV file to the parser and labels its result as a `csv` table.
 */
import { parseCsvBytes } from '../csv/read';
import type { CallTable } from '../dataset/table';

export function tableFromCsv(bytes: Uint8Array): CallTable {
  const { headers, rows, rowNumbers, issues, encoding, delimiter } = parseCsvBytes(bytes);
  return { format: 'csv', headers, rows, rowNumbers, issues, encoding, delimiter };
}
