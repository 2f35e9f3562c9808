import { COLON, type Lang, localeOf } from '../core/languages';
import { L, type LogicTexts } from '../core/messages/logic';
import { blockOf } from '../core/messages/table';
import { type ReportTexts, reportMessages } from './texts';

// One value serves the process, because a build never waits. Code outside a build names its language.
let current: Lang = 'nl';

export function setReportLang(lang: Lang): void {
  current = lang;
}

export function reportLang(): Lang {
  return current;
}

/** A label with its value, as the language puts them. */
export function labelled(label: string, value: string, lang: Lang = current): string {
  return `${label}${COLON[lang]}${value}`;
}

/** A count as the language writes it, and a dash for one that is not known. A text stays as it is. */
export function countText(count: number | string | undefined, lang: Lang = current): string {
  return typeof count === 'number' ? count.toLocaleString(localeOf(lang)) : (count ?? '—');
}

/** The report's own texts. */
export function R(lang: string = current): ReportTexts {
  return blockOf(reportMessages, lang);
}

/** The texts that the report shares with the UI. */
export function RL(lang: string = current): LogicTexts {
  return L(lang);
}

/** In this machine's time zone. No time means now; a text that is no time comes back as it is. */
export function fmtDateTime(iso?: string, lang: string = current): string {
  const time = iso ? new Date(iso) : new Date();
  if (iso && Number.isNaN(time.getTime())) return iso;
  return time.toLocaleString(localeOf(lang), {
    year: 'numeric',
    month: '2-digit',
    day: '2-digit',
    hour: '2-digit',
    minute: '2-digit',
  });
}
