import { isRecord } from '../../core/values';

/** Valid JSON with something else where Graph puts an object: the file as a whole cannot be read. */
export class GraphJsonError extends TypeError {
  override readonly name = 'GraphJsonError';
}

/** Objects and lists are never flattened. */
export function textOf(value: unknown): string {
  return value === undefined || typeof value === 'object' ? '' : String(value);
}

export function listOf(value: unknown): readonly unknown[] {
  return Array.isArray(value) ? value : [];
}

/** The properties of an item or a session; a bare value has none. */
export function propertiesOf(entry: unknown): Record<string, unknown> {
  if (entry === null) throw new GraphJsonError('An entry is null');
  return isRecord(entry) ? entry : {};
}
