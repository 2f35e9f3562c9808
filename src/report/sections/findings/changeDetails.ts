import { h } from '../../../markup/escape';
import { icon } from '../../../markup/icons';
import { RL } from '../../../markup/language';
import { maskDestination, maskNames, person } from '../../../markup/masking';

/** The agents who came, "(+…)", or went, "(−…)". A name may hold brackets of its own. */
const NAME_LIST = /\([+−].*?\)(?=$|; | \(−| →)/gs;
const OLD_AND_NEW = /^([^:]+):(.*?)→(.*)$/s;

/** One chip for each difference that the comparison has put into words. */
export function detailChips(details: string): string {
  return details.replace(NAME_LIST, maskNames).split('; ').filter(Boolean).map(chip).join(' ');
}

function chip(part: string): string {
  const [, label, older = '', newer = ''] = OLD_AND_NEW.exec(part) ?? [];
  if (!label) return `<span class="chg">${h(part)}</span>`;
  const key = label.trim();
  const shown = (value: string) => h(maskValue(key, value.trim()));
  return `<span class="chg"><span class="chg-k">${h(key)}</span> <s>${shown(older)}</s> ${icon('arrow')} <b>${shown(newer)}</b></span>`;
}

function maskValue(key: string, value: string): string {
  const masked = maskDestination(value);
  const { assigned, operator } = RL().diff;
  // These two name a person also when the tenant no longer knows the name.
  const isName = (key === assigned || key === operator) && /\p{L}/u.test(value);
  return masked === value && isName ? person(value) : masked;
}
