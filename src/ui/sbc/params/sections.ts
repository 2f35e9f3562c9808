import { groupBy } from '../../../core/collections';
import { lc, norm } from '../../../core/text';
import type { SbcParam } from '../../../sbc/record';

export interface ParamSection {
  /** Empty for the parameters before the first section. */
  readonly name: string;
  readonly params: readonly SbcParam[];
}

/** The parameters that a search leaves, by section. A masked value is never searched. */
export function paramSections(params: readonly SbcParam[], search: string): ParamSection[] {
  const wanted = norm(search);
  const found = params.filter(
    ({ name, value, sensitive }) => lc(name).includes(wanted) || (!sensitive && lc(value).includes(wanted)),
  );
  return [...groupBy(found, ({ section }) => section ?? '')].map(([name, own]) => ({ name, params: own }));
}
