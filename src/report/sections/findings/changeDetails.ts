import { h } from '../../../markup/escape';
import { icon } from '../../../markup/icons';
import { RL } from '../../../markup/language';
import { breakable } from '../../../markup/lineBreaks';
import { maskDestination, maskNames, person } from '../../../markup/masking';
import { type DetailPart, detailParts } from '../../../snapshot/comparison/detailParts';
import { standsForNoName } from '../../../snapshot/targetText';

/** The agents who came, "(+…)", or went, "(−…)". A name may hold brackets of its own. */
const NAME_LIST = /\([+−].*?\)(?=$|; | \(−| →)/gs;

/** These fields name a part of the set-up, however much that may look like a name. */
const IMPERSONAL = [
  'linked',
  'license',
  'language',
  'timeZone',
  'routing',
  'voiceRouting',
  'callingPolicy',
  'dialPlan',
  'emergencyLocation',
  'pattern',
  'gateways',
  'usages',
  'location',
] as const;

/** One chip for each difference that the comparison has put into words. `maskName` is for the item's own name. */
export function detailChips(details: string, maskName: (name: string) => string): string {
  return detailParts(details.replace(NAME_LIST, maskNames))
    .map((part) => chip(part, maskName))
    .join(' ');
}

function chip(part: DetailPart, maskName: (name: string) => string): string {
  if (part.form === 'phrase') return `<span class="chg">${breakable(part.text)}</span>`;
  const { field, older, newer } = part;
  const mask = field === RL().diff.name ? maskName : (value: string) => maskValue(field, value);
  const shown = (value: string) => breakable(mask(value));
  return `<span class="chg"><span class="chg-k">${h(field)}</span> <s>${shown(older)}</s> ${icon('arrow')} <b>${shown(newer)}</b></span>`;
}

function maskValue(key: string, value: string): string {
  const { diff } = RL();
  if (IMPERSONAL.some((field) => diff[field] === key) || standsForNoName(value, RL())) return value;
  const another = diff.other('');
  if (value.startsWith(another)) return another + maskValue(key, value.slice(another.length));
  const masked = maskDestination(value);
  const { assigned, operator } = diff;
  // These two name a person also when the tenant no longer knows the name.
  const isName = (key === assigned || key === operator) && /\p{L}/u.test(value);
  return masked === value && isName ? person(value) : masked;
}
