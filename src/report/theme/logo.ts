import { h } from '../../markup/escape';
import { R } from '../../markup/language';
import { brandMarkSvg } from '../page/brandMark';
import { drawableLogo } from './brand';

/** The logo block of a page's header. Outside a report build, name the language. */
export function renderLogoHtml(logoDataUrl?: string, lang?: string): string {
  const logo = drawableLogo(logoDataUrl);
  if (!logo) return `<div class="logo-fallback">${brandMarkSvg(56)}</div>`;
  return `<div class="logo-mark">${logoImage(logo, lang)}</div>`;
}

export function logoImage(logoDataUrl: string, lang?: string): string {
  return `<img src="${h(logoDataUrl)}" alt="${h(R(lang).customerLogo)}">`;
}
